import { expect, it } from 'vitest'
import { periodsOf } from './periods'

const lines = (detail: Parameters<typeof periodsOf>[0]) => periodsOf(detail).map(({ start = '', end = '', kind }) => `${start} —— ${end}${kind ? ` ${kind.label}` : ''}`)

it.each([
  ['only an end', { showEndTime: '18:00' }, [' —— 18:00']],
  ['no shift', { showStartTime: '', showEndTime: '' }, []],
  ['a break', { hasBreak1: true, showStartTime: '08:30-12:00', showEndTime: '13:30-17:30' }, ['08:30 —— 12:00', '13:30 —— 17:30']],
  ['half of a split shift', { hasBreak1: true, showStartTime: '08:30-12:00', showEndTime: '' }, ['08:30 —— 12:00']],
])('a day with %s', (_, detail, expected) => {
  expect(lines(detail)).toEqual(expected)
})

it('names overtime, leave and errands after the shift', () => {
  expect(lines({
    goOutInfo: [{ outStartTime: '10:00', outEndTime: '12:00' }],
    lvInfo: [{ lvTimeFrom: '13:00', lvTimeTo: '15:00' }],
    otInfo: [{ otStartTime: '19:00', otEndTime: '21:00' }],
    showStartTime: '09:00',
    showEndTime: '18:00',
  })).toEqual(['09:00 —— 18:00', '19:00 —— 21:00 team-attendance_over', '13:00 —— 15:00 team-attendance_take', '10:00 —— 12:00 team-attendance_go_out'])
})
