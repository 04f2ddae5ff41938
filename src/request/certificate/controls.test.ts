/*
 * Checks how the controls treat unreadable options, options that share a text, and entries and
 * controls without a counterpart.
 */
import { expect, it } from 'vitest'
import { changedEntries, optionsOf, valueOfPick } from './controls'

it('offers nothing where the options cannot be read', () => {
  const control = { id: 'period', dataType: 'select', value: '' }
  expect([undefined, '', '[{', 'null'].map(itemStr => optionsOf({ ...control, itemStr }))).toEqual([[], [], [], []])
})

// The value 13 belongs to "Year", whose first option has 12, so 12 is taken.
it('takes the first of two options with the same text', () => {
  const options = [{ text: 'Year', value: '12' }, { text: 'Half', value: '6' }, { text: 'Year', value: '13' }]
  expect(['13', '6'].map(value => valueOfPick(options, value))).toEqual(['12', '6'])
})

// The emptied income replaces 1, because an empty string is still a value.
it('changes the stored values alone, and keeps what else the server knows of them', () => {
  const stored = [{ id: 7, controlId: 'income', controlValue: '1' }, { id: 8, controlId: 'gone', controlValue: 'x' }]
  const controls = [{ id: 'new', dataType: 'text', value: 'y' }, { id: 'income', dataType: 'number', value: '' }]
  expect(changedEntries(stored, controls)).toEqual([{ id: 7, controlId: 'income', controlValue: '' }, stored[1]])
})
