/*
 * Checks the pay routes through signed-in clients, and periodsOf directly with a fixed day.
 * Figures stay locked until a session has sent the pay slip password, so the tests call unlock
 * before they read any. Amounts are compared between replies instead of with fixed numbers,
 * because salaries and periods move with the calendar.
 */
import { expect, it } from 'vitest'
import { employeeByAccount } from '../company/people'
import { type Client, signIn } from '../testClient'
import { periodsOf } from './slips'

const SLIP = '/biz/mbHrPayslip/showPayslip'
const BILL = '/biz/mbAnnualHrPayslip'

/**
 * Hands back the reply, so that a test can also look at a refusal.
 */
const unlock = (client: Client, payslipPassword = 'demo1234') => client.post('/biz/hrPayslip/validate', { payslipPassword })

interface Figure { figureName: string, figValue: string, saveToFig: number | null }
interface Line { payValue: number }

/**
 * Number gives NaN for text with thousands separators, so "19,355.00" loses its comma first.
 */
const amount = ({ figValue }: Figure) => Number(figValue.replaceAll(',', ''))
/**
 * Rounds to cents so that toBe can compare exactly: 0.1 + 0.2 becomes 0.3.
 */
const sum = (amounts: number[]) => Math.round(amounts.reduce((total, next) => total + next, 0) * 100) / 100

it('gives no figure to a session without the password, whichever way it asks', async () => {
  const [asker, other] = [await signIn('manager'), await signIn('employee')]
  // Another session is unlocked first, to show that this does not open the asker's.
  await unlock(other)
  const calls = [SLIP, `${SLIP}Detail`, `${BILL}/findYearOptions`, `${BILL}/findFullYearStatistics`, `${BILL}/findPayBills`]
  // One query serves all five routes, and Promise.all keeps the codes in the order of calls.
  const ask = async () => Promise.all(calls.map(async call => (await asker.get(call, { payEnd: '', payEndStr: '', year: 2020, itemKey: 'group1' })).code))

  expect(await unlock(asker, 'guess')).toMatchObject({ code: 10000 })
  expect(await ask()).toEqual(calls.map(() => 10000))
  await unlock(asker)
  // The same queries now succeed, so the refusals above came from the lock and not from the query.
  expect(await ask()).toEqual(calls.map(() => 200))
})

it('asks for the password as it was changed last', async () => {
  const client = await signIn('second')
  await client.post('/biz/bizuser/mbModifyPayPassword', { initialPayPass: 'demo1234', newPayPass: 'slips2026' })
  expect(await unlock(client)).toMatchObject({ code: 10000 })
  expect(await unlock(client, 'slips2026')).toMatchObject({ code: 200 })
  expect((await client.get(SLIP, { payEnd: '' })).data.payEndList).toHaveLength(1)
})

// Day 0 of a month is the last day of the one before: from June 2026, day 0 of May is 30 April.
// The second case crosses a year, and starts on a 31st to show that the day of the month plays no
// part.
it.each([
  ['2026-06-15', '2026-04-30', '2024-05-31'],
  ['2027-01-31', '2026-11-30', '2024-12-31'],
])('has slips for all months before the last one, seen from %s', (today, newest, oldest) => {
  const periods = periodsOf(employeeByAccount('employee')!, new Date(`${today}T12:00`))
  expect([periods[0], periods[periods.length - 1], periods.length]).toEqual([newest, oldest, 24])
})

it('adds a slip up, and a year from its slips', async () => {
  const client = await signIn('employee')
  await unlock(client)
  const { data: { headerAmount, payEndList, groupShowList, diffPayValue } } = await client.get(SLIP, { payEnd: '' })
  // Leaves out the group whose total has no key, which is what the company pays on top.
  const paidOut = groupShowList.filter(({ totalFigInfo }: { totalFigInfo: Figure }) => totalFigInfo.saveToFig !== null)
  expect(sum(paidOut.flatMap((group: { flatColFigList: Figure[] }) => group.flatColFigList.map(amount)))).toBe(amount(headerAmount))

  const { data: { toShowFigMap: months } } = await client.get(`${SLIP}Detail`, { payEndStr: payEndList.join() })
  const [newest, before] = payEndList.slice(0, 2).map((period: string) => amount(months[period][0]))
  expect(sum([newest, -before])).toBe(Number(diffPayValue.replaceAll(',', '')))
  // One of the 24 periods has no figures.
  expect(Object.keys(months)).toHaveLength(23)

  const { data: [year] } = await client.get(`${BILL}/findYearOptions`)
  const { data: { annularStatistics } } = await client.get(`${BILL}/findFullYearStatistics`, { year })
  // Figure 0 of a month is net pay and figure 1 the base salary. The period without figures is
  // skipped, as it is in the year's sums.
  const base = payEndList.filter((period: string) => period.startsWith(year) && months[period]).map((period: string) => amount(months[period][1]))
  const bills = await Promise.all(annularStatistics.map(async (_: Line, index: number) =>
    (await client.get(`${BILL}/findPayBills`, { year, itemKey: `group${index + 1}` })).data.annularStatistics))
  expect(bills[0][0].payValue).toBe(sum(base))
  expect(bills.map((lines: Line[]) => sum(lines.map(({ payValue }) => payValue)))).toEqual(annularStatistics.map(({ payValue }: Line) => payValue))
})
