import { expect, it } from 'vitest'
import { validate, type ValidationRule } from './validate'

const isValid = (rule: ValidationRule, value: unknown) => validate({ field: value }, new Map([['field', [rule]]])).flag

it.each<[rule: ValidationRule, passing: unknown[], failing: unknown[]]>([
  [{ required: true }, [false, 0, [], 'x'], ['', null, undefined]],
  [{ required: false, validatorType: 'number' }, ['', null, '12', '-3.5', '0.25', 7], ['1.0', '01', '+1', '.5', '1e3', '12a', 'abc', 'NaN']],
  [{ validatorType: 'phone' }, ['13800138000', 13800138000], ['12800138000', '1380013800', '']],
  [{ validatorType: 'idcard' }, ['110101900101123', '11010119900101123x', '110101199001011234'], ['1101011990010112', '']],
  [{ validatorType: 'constructor' }, ['x'], []],
  [{ type: 'email' }, ['a.b+c@mail.example.com'], ['a@b', 'a b@c.de', '']],
  [{ type: 'url' },
    ['http://example.com', 'HTTPS://a-b.例子.中国:8080/x?y#z', '//localhost', 'ftp://me:secret@10.0.0.1/', 'http://223.255.255.254'],
    ['example.com', 'mailto:a@b.cd', 'http://a--b.com', 'http://example.c0m', 'http://224.0.0.1', 'http://a b.com', 'http://example.com:1', '']],
  [{ pattern: '/^\\d+$/g' }, ['123', '123'], ['12a']],
  [{ pattern: '/^a$/i' }, ['A'], ['b']],
  [{ pattern: '^\\d+$' }, ['x'], []],
  [{ pattern: '/(/' }, ['x'], []],
  [{}, [''], []],
])('%j', (rule, passing, failing) => {
  expect(passing.filter(value => !isValid(rule, value))).toEqual([])
  expect(failing.filter(value => isValid(rule, value))).toEqual([])
})

it('names the first failure, in the order of the fields', () => {
  const rules = new Map([
    ['name', [{ required: true, message: 'missing' }]],
    ['phone', [{ required: true, message: 'needed' }, { validatorType: 'phone', message: 'no phone' }]],
  ])
  expect(validate({ name: 'x', phone: '12' }, rules)).toEqual({ flag: false, message: 'no phone', model: 'phone' })
  expect(validate({}, rules)).toMatchObject({ message: 'missing', model: 'name' })
})
