/*
 * Checks how a designed form becomes values and rules: what typed numbers and defaults turn into,
 * how a step of the process alters the fields, and which values are sent for which table. The form
 * tests build their elements with one small helper and compare whole results, so a stray key or a
 * changed order fails them too.
 */
import { describe, expect, it } from 'vitest'
import { firstNumber, readNumber, showNumber } from './numberText'
import { atNode, bizDataOf, type FormElement, type FormSchema, startValues } from './schema'

const field = (type: string, model: string, options: FormElement['options'] = {}, rules?: FormElement['rules']): FormElement => ({ type, model, options, rules })
const ab = [{ label: 'A', value: 'a' }, { label: 'B', value: 'b' }]

describe('numbers', () => {
  // The typed text is worked on as text, so 1.005 rounds up to 1.01 and twenty digits survive.
  // With 0 places the point is dropped like any other non-digit, which makes 12.7 into 127.
  // Leading zeros go only from two on: "007" becomes "7", "05" stays.
  it.each([
    ['1234567', { thousandths: true }, '1234567', '1,234,567'],
    ['-1,234.5', { thousandths: true, decimalPlaces: 2 }, '-1234.5', '-1,234.5'],
    ['3.14159', { decimalPlaces: 2 }, '3.14', '3.14'],
    ['1.005', { decimalPlaces: 2 }, '1.01', '1.01'],
    ['12345678901234567890.5', { decimalPlaces: 1 }, '12345678901234567890.5', '12345678901234567890.5'],
    ['12.7', { decimalPlaces: 0 }, '127', '127'],
    ['007', {}, '7', '7'],
    ['05', {}, '05', '05'],
    ['1.2.3x', {}, '1.23', '1.23'],
    ['5', { min: 10, max: 100 }, '10', '10'],
    ['500', { min: '10', max: '100' }, '100', '100'],
    ['-5', { min: 0, max: 100 }, '-5', '-5'],
    ['-', { decimalPlaces: 2 }, '0', '0'],
    ['', { min: 10 }, '', ''],
  ])('%s with %j', (typed, options, number, shown) => {
    expect(readNumber(typed, options)).toBe(number)
    expect(showNumber(number, options)).toBe(shown)
  })

  // Without a default the text "none" is read, which has no digits: it ends as the least value, as
  // "0" when places are set, or else empty.
  it.each([
    [undefined, { min: 10 }, '10'],
    [undefined, { decimalPlaces: 2 }, '0'],
    [undefined, {}, ''],
    [3, { min: 5 }, '5'],
    ['7', { min: 5 }, '7'],
    [0, {}, '0'],
  ])('a default of %s with %j starts as "%s"', (value, options, first) => {
    expect(firstNumber(value, options)).toBe(first)
  })
})

it('starts each field with its default', () => {
  // Choices that are not offered fall out ("x"), and the rest keep the order of the default. A
  // remote field takes its own default unchecked. The type "Number " still counts as a number,
  // because types are trimmed and lowercased.
  expect(startValues([
    field('switchwidget', 'off', { defaultValue: false }),
    field('rate', 'none', { defaultValue: 0 }),
    field('input', 'empty', { defaultValue: null }),
    field('checkbox', 'known', { defaultValue: ['b', 'x', 'a'], options: ab }),
    field('selectmulti', 'text', { defaultValue: 'a,b', options: ab }),
    field('checkbox', 'remote', { remote: true, remoteDefaultField: 'x,y', defaultValue: 'a', options: ab }),
    field('Number ', 'least', { min: 10 }),
  ])).toEqual({ off: false, none: 0, empty: '', known: 'b,a', text: 'a,b', remote: 'x,y', least: '10' })
})

it('changes the fields as a step of the process asks, and leaves the design alone', () => {
  const needed = [{ required: true, message: 'own' }, { type: 'email' }]
  // Each field gets its own copy of the rules, so a change to one cannot show up in another.
  const schema: FormSchema = {
    addedFields: ['readonly', 'hidden', 'visible', 'required', ''].map(attr => field('input', attr || 'same', {}, structuredClone(needed)))
      .concat(field('input', 'free', {}, [{ required: false }]), field('input', 'bare')),
  }
  // "bare" is named twice: the rules apply in turn, and the later "required" decides.
  const rules = ['readonly', 'hidden', 'visible', 'required'].map(attr => ({ key: attr, attr }))
    .concat({ key: 'same', attr: '' }, { key: 'free', attr: 'required' }, { key: 'bare', attr: 'readonly' }, { key: 'bare', attr: 'required' })
  const before = structuredClone(schema)
  const result = atNode(schema, rules, 'needed here')
  expect(schema).toEqual(before)
  // A second call on the same schema gives the same result, which would break if the first had
  // removed rules from the design.
  expect(atNode(schema, rules, 'needed here')).toEqual(result)
  // An empty attr leaves both the rules and outAttr untouched. "free" has its { required: false }
  // turned into the required rule, while "bare" has none and gets a new one.
  expect(result.addedFields!.map(({ options, rules }) => [options.outAttr, rules])).toEqual([
    ['readonly', [{ type: 'email' }]],
    ['hidden', [{ type: 'email' }]],
    ['visible', [{ type: 'email' }]],
    ['required', [{ required: true, message: 'needed here' }, { type: 'email' }]],
    [undefined, needed],
    ['required', [{ required: true, message: 'needed here' }]],
    ['required', [{ required: true, message: 'needed here' }]],
  ])
})

it('sends one table, or several that share the hidden fields', () => {
  const schema: FormSchema = {
    addedFields: [field('html', 'note'), field('titleline', 'head'), field('input', 'name'), field('input', 'place')],
    hiddenFields: [{ value: 'appId', label: '' }],
  }
  const values = { note: '<b>', head: 'x', name: 'Lin', place: 'Hall', appId: 'A1', other: 1 }
  // The html and titleline fields only show something and are left out; "other" belongs to no
  // field and is not sent.
  expect(bizDataOf({ ...schema, config: { createTable: true, tableName: 'visit' } }, values))
    .toEqual({ visit: { name: 'Lin', place: 'Hall', appId: 'A1' } })
  // Here the config names the fields of each table, and the hidden appId is added to both.
  expect(bizDataOf({ ...schema, config: { bizData: { visit: ['place'], guest: ['name'] } } }, values))
    .toEqual({ visit: { place: 'Hall', appId: 'A1' }, guest: { name: 'Lin', appId: 'A1' } })
})
