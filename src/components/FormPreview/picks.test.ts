/*
 * Plays a picker through from the stored value and text, over the pages of rows it meets and the
 * choices made, to the result the form gets. Rows count as equal by their value, not by identity.
 */
import { describe, expect, it } from 'vitest'
import { usePicks } from './picks'

const ann = { no: 'E1', name: 'Ann' }
const bo = { no: 'E2', name: 'Bo' }
const cy = { no: 'E3', name: 'Cy' }
const toPick = ({ no, name }: typeof ann) => ({ value: no, text: name })

describe('several picks', () => {
  it('keep those whose rows no page has shown, behind the others', () => {
    const picks = usePicks(true, toPick)
    picks.begin('E1,E2', 'A,B')
    picks.meet([bo, cy])
    expect([ann, bo, cy].map(picks.isChosen)).toEqual([false, true, false])
    // Bo's row was met, so its own text replaces the stored "B"; E1 is still carried and follows
    // the met rows.
    expect(picks.result()).toEqual({ value: 'E2,E1', text: 'Bo,A' })
    picks.choose(cy)
    picks.choose(bo)
    picks.meet([bo, cy])
    // Bo left the carried picks at the first meeting, so seeing the page again does not tick him
    // anew.
    expect(picks.result()).toEqual({ value: 'E3,E1', text: 'Cy,A' })
  })

  it('count somebody once who stands in several tables', () => {
    const picks = usePicks(true, toPick)
    picks.begin('E1', 'Ann')
    picks.meet([ann])
    picks.meet([{ ...ann }])
    picks.choose({ ...ann })
    expect(picks.result()).toEqual({ value: '', text: '' })
  })

  it('lose nothing of a text with a comma of its own', () => {
    const picks = usePicks(true, toPick)
    picks.begin('E1', 'Hall, ground floor')
    // One value means one part, so the comma does not split the text.
    expect(picks.result().text).toBe('Hall, ground floor')
  })
})

it('a single pick shows the stored one until another is made', () => {
  const picks = usePicks(false, toPick)
  picks.begin('E1', 'Ann')
  // Meeting a page changes nothing for a single pick; the carried value marks Ann until a row is
  // chosen.
  picks.meet([ann, bo])
  expect([ann, bo].map(picks.isChosen)).toEqual([true, false])
  picks.choose(bo)
  expect([ann, bo].map(picks.isChosen)).toEqual([false, true])
  expect(picks.result()).toEqual({ value: 'E2', text: 'Bo' })
})
