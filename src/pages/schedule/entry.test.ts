/*
 * Checks that an entry survives the way into the editor's controls and back, and that missing
 * fields are reported one at a time.
 */
import { expect, it } from 'vitest'
import { controlsOf, emptyEntry, fieldsOf, missingIn } from './entry'

// "2" has no minutes and returns as "2:". A lone ":" is not empty, so its tick stays on and the
// text comes back unchanged. `isAlertNow` returns as text even when it was stored as a number.
it.each([
  ['nothing', {}, { reminderMethod: 0, isAlertNow: '0', beforeRemind: '', endRemind: '' }],
  ['mail, half an hour before', { reminderMethod: 1, isAlertNow: 1, beforeRemind: '0:30' }, { reminderMethod: 1, isAlertNow: '1', beforeRemind: '0:30' }],
  ['both ways, hours alone', { reminderMethod: 3, isAlertNow: '1', endRemind: '2' }, { reminderMethod: 3, isAlertNow: '1', endRemind: '2:' }],
  ['a tick without numbers', { reminderMethod: 2, beforeRemind: ':' }, { reminderMethod: 2, beforeRemind: ':' }],
])('keeps the reminders of an entry with %s', (_, stored, sent) => {
  // The end lies before the start on purpose: the conversion carries both over without comparing
  // them.
  const entry = { ...emptyEntry('E1'), startDatetime: '2024-05-06 09:05:00.0', endDatetime: '2024-05-05 08:00:00.0', ...stored }
  expect(fieldsOf(controlsOf(entry))).toMatchObject({ startDatetime: entry.startDatetime, endDatetime: entry.endDatetime, ...sent })
})

it('asks for receivers, title and urgency in this order', () => {
  const entry = emptyEntry('E1')
  // All three fields are empty here, yet just the first in the order is named.
  expect(missingIn(entry)).toBe('schedule_select_acceptno')
  expect(missingIn({ ...entry, acceptNo: 'E2' })).toBe('schedule_title')
  expect(missingIn({ ...entry, acceptNo: 'E2', schedTitle: 'Fair' })).toBe('schedule_urgentKey')
  expect(missingIn({ ...entry, acceptNo: 'E2', schedTitle: 'Fair', urgentKey: 'normal' })).toBeUndefined()
})
