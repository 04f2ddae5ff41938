/*
 * Feeds JSON text to `readFieldRules` and checks which rules come out and in what order, then that
 * unusable text gives an empty record.
 */
import { expect, test } from 'vitest'
import { readFieldRules } from './fieldRules'

test('each known field takes its first rule; what the app does not know stays hidden', () => {
  const json = JSON.stringify([
    { key: 'other', attr: 'required' },
    { key: 'note', attr: '' },
    { key: 'end', attr: 'visible' },
    { key: 'start', attr: 'required' },
    { key: 'start', attr: 'readonly' },
    { key: 'days', attr: 'readonly' },
    { key: 'total', attr: 'hidden' },
    { key: 'city', attr: 'constructor' },
  ])
  const rules = readFieldRules(json, ['start', 'end', 'days', 'note', 'total', 'city', 'absent'])
  // `city` drops out because "constructor" is no own key of the rule table, only an inherited one.
  expect(rules).toEqual({ start: 'required', end: 'editable', days: 'readonly', note: 'editable' })
  // `toEqual` ignores the order of keys, so the order needs this check.
  expect(Object.keys(rules)).toEqual(['start', 'end', 'days', 'note'])
})

test.each([undefined, '', 'no list', '{"key":"start"}', '[null]'])('%j holds no rules', (json) => {
  expect(readFieldRules(json, ['start'])).toEqual({})
})
