/*
 * Checks how a typed form fares through two loads in a row.
 */
import { expect, it } from 'vitest'
import { keepTyped, snapshotOf } from './mergeDraft'

it('keeps what was typed over every load, lists and emptied fields too', () => {
  // A function, so that no load shares its list with the typed form.
  const stored = () => ({ reason: 'saved', place: 'Bern', lines: [{ hours: 1 }] })
  const first = snapshotOf(stored())
  const typed = { ...stored(), reason: '', lines: [{ hours: 1 }, { hours: 2 }] }

  // The typed place still equals the first snapshot, so the newly stored one wins.
  const second = keepTyped({ ...stored(), place: 'Genf' }, typed, first)
  expect(second).toEqual({ reason: '', place: 'Genf', lines: [{ hours: 1 }, { hours: 2 }] })
  expect(keepTyped(stored(), second, snapshotOf({ ...stored(), place: 'Genf' }))).toEqual({ ...typed, place: 'Bern' })
})
