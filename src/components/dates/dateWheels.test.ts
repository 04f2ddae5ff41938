import { describe, expect, it } from 'vitest'
import { dayWheels, readSelection, settle, wheelsOf } from './dateWheels'

const moment = { isRange: false, startYear: 2015, endYear: 2050 }
const range = { ...moment, isRange: true }

describe('reading a stored text', () => {
  it.each([
    ['keeps a moment', moment, '2024-02-10 08:30:00', '2024-02-10 08:30:00', '2024 02 10 08 30 00'],
    ['keeps its tail', moment, '2024-02-10 08:30:00.0', '2024-02-10 08:30:00.0', '2024 02 10 08 30 00'],
    ['reads a day whose time is none', moment, '2024-02-10 AM', '2024-02-10 AM', '2024 02 10 00 00 00'],
    ['moves an early year, and 29 February with it', moment, '2012-02-29 08:30:00', '2015-02-28 08:30:00', '2015 02 28 08 30 00'],
    ['moves a late year', moment, '9999-12-31 00:00:00', '2050-12-31 00:00:00', '2050 12 31 00 00 00'],
    ['keeps a span', range, '2024-05-06 18:30~21:00', '2024-05-06 18:30~21:00', '2024 05 06 18 30 21 00'],
    ['moves a span to the half hours', range, '2024-05-06 18:45~21:10', '2024-05-06 18:30~21:00', '2024 05 06 18 30 21 00'],
  ])('%s', (_, limits, value, selectRes, parts) => {
    expect(readSelection(value, limits)).toEqual({ selectRes, selectArr: parts.split(' ') })
  })

  it.each(['', 'tomorrow'])('finds no day in "%s"', (value) => {
    expect(readSelection(value, moment)).toBeUndefined()
  })
})

it.each([
  ['2024 04 31', '30'],
  ['2024 02 31', '29'],
  ['2023 02 29', '28'],
  ['2024 12 31', '31'],
])('settles %s on day %s', (parts, day) => {
  expect(settle(parts.split(' '), wheelsOf(moment))[2]).toBe(day)
})

it.each([
  ['before the first day', '1960 05 01', '1966 12 25'],
  ['after the last day', '2030 12 31', '2028 12 25'],
  ['in the last year', '2028 03 31', '2028 03 31'],
])('keeps a day %s within what is offered', (_, parts, settled) => {
  expect(settle(parts.split(' '), dayWheels('1966-12-25', '2028-12-25')).join(' ')).toBe(settled)
})
