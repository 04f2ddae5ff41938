/*
 * Checks that a notice's texts come out alike from JSON text and from a ready record, and that
 * unreadable texts or a missing notice give undefined.
 */
import { expect, it } from 'vitest'
import { parseNotice } from './notice'

const texts = { noticeType: '公司公告', zh: [{ noticeTitle: '体检' }] }

it.each([
  ['a JSON text', JSON.stringify(texts), texts],
  ['a record', texts, texts],
  ['a broken text', '{"zh":', undefined],
  ['a text without a record', 'null', undefined],
  ['an empty text', '', undefined],
])('reads the texts of a notice from %s', (_, showJson, expected) => {
  expect(parseNotice({ id: '1', showJson })?.showJson).toEqual(expected)
})

it('has no notice without data', () => expect(parseNotice(undefined)).toBeUndefined())
