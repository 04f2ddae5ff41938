/*
 * Tests rowRights by starting from a row that allows everything and overriding the flags that each
 * case is about.
 */
import { expect, it } from 'vitest'
import { rowRights } from './rowRights'

const ROW = { isApprove: 1, isReject: 1, isBatchApprove: 1, isCommentEmpty: 1 }

it.each([
  ['everything', {}, 'agree reject select +agree +reject'],
  ['no reject', { isReject: 0 }, 'agree select +agree'],
  ['an opinion first', { isCommentEmpty: 0 }, 'select +agree +reject'],
  ['its own page only', { isBatchApprove: 0 }, 'select'],
  ['nothing', { isApprove: 0, isReject: 0 }, ''],
  ['no buttons once deleted', { appstatus: 'Delete' }, 'select +agree +reject'],
])('a row allows %s', (_, flags, expected) => {
  const { canAgree, canReject, canSelect, isInBatch } = rowRights({ ...ROW, ...flags }, {})
  // The names are joined in a fixed order, so one comparison also catches a right that should be
  // absent. Batch rights carry a "+", which shows them surviving when the buttons go.
  const allowed = [canAgree && 'agree', canReject && 'reject', canSelect && 'select', isInBatch!('agree') && '+agree', isInBatch!('reject') && '+reject']
  expect(allowed.filter(Boolean).join(' ')).toBe(expected)
})
