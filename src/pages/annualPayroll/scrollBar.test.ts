import { expect, it } from 'vitest'
import { thumbOf } from './scrollBar'

it.each([
  ['at the top', 200, 800, 0, { height: 25, top: 0 }],
  ['halfway', 200, 800, 300, { height: 25, top: 37.5 }],
  ['at the end', 200, 800, 600, { height: 25, top: 75 }],
  ['where the list just fits', 200, 200, 0, { height: 100, top: 0 }],
  ['of a short list', 200, 150, 0, undefined],
  ['of no list', 0, 0, 0, undefined],
])('places the thumb %s', (_, visible, content, offset, thumb) => {
  expect(thumbOf(visible, content, offset)).toEqual(thumb)
})
