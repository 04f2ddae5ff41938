/*
 * Checks how a day's cards and its shift become marks. Cards and planned shifts stay in maps that
 * outlive a single test, so each case uses a day of its own. The moment of judging is handed to
 * `marksOn`, which keeps the results independent of the clock.
 */
import { expect, it } from 'vitest'
import { employeeByAccount } from '../company/people'
import { addCard, cardsOn, moveCard } from './cards'
import { marksOn } from './marks'
import { planShift, shiftByKey, shiftOn } from './shifts'

const lin = employeeByAccount('employee')!
const nothing = { missingCards: 0, minutesLate: 0, minutesEarly: 0, workedHours: 0 }

/**
 * Gives no direction, so `addCard` works it out: the first card is an entry, unless the shift is
 * over by then, as at 18:20.
 */
const clock = (day: string, ...times: string[]) =>
  times.map(time => addCard(lin, { day, time, way: 'GPS', place: 'Gate', isField: false }))

// Late case: 09:12 to 18:00 is 528 minutes, less the 60 of the break makes 468, or 7.8 hours; the
// exit at noon does not count, as the last one does. A morning of 180 minutes loses no break,
// since only more than five hours do. Seconds are dropped, so 09:00:59 is on time.
it.each([
  ['on time', '2031-03-03', ['08:58:12', '18:05:00'], { workedHours: 8.1 }],
  ['late, and a look outside at noon', '2031-03-04', ['09:12:00', '12:10:00', '18:00:00'], { minutesLate: 12, workedHours: 7.8 }],
  ['left early', '2031-03-05', ['09:00:59', '17:15:00'], { minutesEarly: 45, workedHours: 7.3 }],
  ['a morning only', '2031-03-06', ['09:00:00', '12:00:00'], { minutesEarly: 360, workedHours: 3 }],
  ['no exit', '2031-03-07', ['08:50:00'], { missingCards: 1 }],
  ['no entry', '2031-03-10', ['18:20:00'], { missingCards: 1 }],
  ['not there', '2031-03-11', [], { missingCards: 2 }],
  ['a Saturday at work', '2031-03-08', ['10:00:00', '12:30:00'], { workedHours: 2.5 }],
])('marks a day: %s', (_, day, times, marks) => {
  clock(day, ...times)
  expect(marksOn(lin, day, new Date('2031-04-01T08:00'))).toEqual({ ...nothing, ...marks })
})

it('waits for the end of the shift before anything is missing', () => {
  const day = '2031-03-12'
  expect(marksOn(lin, day, new Date(`${day}T17:59`))).toEqual(nothing)
  clock(day, '09:05:00')
  expect(marksOn(lin, day, new Date(`${day}T10:00`))).toEqual({ ...nothing, minutesLate: 5 })
  // The end itself counts as over, so the missing exit shows at 18:00 sharp.
  expect(marksOn(lin, day, new Date(`${day}T18:00`))).toMatchObject({ missingCards: 1 })
})

it('keeps the cards in order when one moves', () => {
  const [card] = clock('2031-03-13', '09:30:00', '18:00:00')
  moveCard(lin, card, { time: '18:30:00', direction: 'Exit' })
  expect(cardsOn(lin, card.day).map(({ time, direction }) => [time, direction])).toEqual([['18:00:00', 'Exit'], ['18:30:00', 'Exit']])
})

it('measures a day by the shift that was planned for it', () => {
  const later = new Date('2031-04-01T08:00')
  planShift(lin, '2031-03-14', shiftByKey('SPLIT')!)
  // The split shift spans 690 minutes for 480 of work, so 210 are rest. 08:40 to 20:00 is 680
  // minutes, which leaves 470, rounded to 7.8 hours.
  clock('2031-03-14', '08:40:00', '20:00:00')
  expect(marksOn(lin, '2031-03-14', later)).toEqual({ ...nothing, minutesLate: 10, workedHours: 7.8 })

  // This is a Monday, so the plan has to win over the usual office hours.
  planShift(lin, '2031-03-17', shiftByKey('OFF')!)
  expect(shiftOn(lin, '2031-03-17')).toBeUndefined()
  expect(marksOn(lin, '2031-03-17', later)).toEqual(nothing)
})
