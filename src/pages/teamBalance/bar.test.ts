/*
 * Checks the colour at each upper limit, which still belongs to its own step, and the amounts that
 * give no bar.
 */
import { expect, it } from 'vitest'
import { barOf } from './bar'

it.each([
  [5, 20, '25%', '#FF0100'],
  [10, 20, '50%', '#B4D921'],
  ['7.5', '10', '75%', '#FA8A2C'],
  [20, 20, '100%', '#2BD73F'],
])('draws %s of %s as %s in %s', (available, balance, width, backgroundColor) => {
  expect(barOf(available, balance)).toEqual({ width, backgroundColor })
})

// 21 of 20 is 105%, past the last step; -1 of -2 would be 50%, but what is left must be above
// zero.
it.each([[21, 20], [0, 20], [-1, 20], [-1, -2], [3, 0], [3, ''], ['many', 20]])('draws no bar for %s of %s', (available, balance) => {
  expect(barOf(available, balance)).toBeUndefined()
})
