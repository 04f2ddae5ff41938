/*
 * Tests the car request without a server: the order and the limits of its checks, and how a draft
 * is read and submitted. Each check case changes a few fields of one form that passes as it
 * stands.
 */
import { describe, expect, it } from 'vitest'
import type { Draft } from '../definition'
import { car, type CarBlock, checkCar } from './car'

/**
 * The two times are written differently on purpose, one with seconds and one without, since the
 * check compares them by the minute.
 */
const filled: CarBlock = {
  ...car.emptyForm('E1001'),
  CAR_GROUP: 'A', CAR_APPLY_TELEPHONE: '1', CAR_DESTINATION: 'B', CAR_PLACE_OF_DEPT: 'C', CAR_RIDE_TELEPHONE: '2',
  CAR_DEPT_TIME: '2026-05-01 08:30:00.0', CAR_RTN_FACTORY_TIME: '2026-05-01 09:00',
}

// Cases with two blank fields show that the earlier one in the list is reported. Equal minutes
// count as a wrong period, a blank number of passengers counts as 0, and "007" as 7.
it.each<[string | undefined, Partial<CarBlock>]>([
  [undefined, {}],
  ['apply-car_group-empty', { CAR_GROUP: '', CAR_DESTINATION: '' }],
  ['apply-car_end-date-empty', { CAR_RTN_FACTORY_TIME: '', CAR_RIDE_TELEPHONE: '' }],
  ['apply-car_start-later-end', { CAR_RTN_FACTORY_TIME: '2026-05-01 08:30' }],
  ['apply-car_number-passengers-least-one', { CAR_RIDE_NUMBER: '' }],
  [undefined, { CAR_RIDE_NUMBER: '007' }],
])('finds what is wrong first: %s', (message, change) => {
  expect(checkCar({ ...filled, ...change })).toBe(message)
})

describe('a draft', () => {
  const draftOf = (form: CarBlock): Draft<CarBlock> => ({ form, appId: '', employeeNo: 'E1001', start: { showname: 'CAR', applyname: 'CAR' } })

  it('gives the fields that hold something, and only those of the form', () => {
    // `CAR_WAIT` is blank and `STRANGE` is no field of the form, so neither may come through and
    // overwrite a default.
    const data = { appId: '7', bizData: { CAR: { CAR_DESTINATION: 'Airport', CAR_WAIT: '', STRANGE: 'x' } } }
    expect(car.draft.read!(data, draftOf(filled))).toEqual({ CAR_DESTINATION: 'Airport' })
  })

  it('is submitted under a number of its own each time', () => {
    const [first, second] = [1, 2].map(() => car.draft.submit(draftOf(filled)).data as { exchangeUuid: string, bizData: object })
    expect(first.bizData).toMatchObject({ CAR: { CAR_GROUP: 'A', employee_no: 'E1001' } })
    expect(first.exchangeUuid).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/)
    expect(first.exchangeUuid).not.toBe(second.exchangeUuid)
  })
})
