// @vitest-environment node
import { expect, it } from 'vitest'
import { type Client, signIn, taskOf } from '../testClient'

/**
 * The two path prefixes of the calls under test: reading and looking things up goes through the
 * first, submitting and deciding through the second.
 */
const ECHO = '/workflow/frmDesignEcho'
const OPERATIONS = '/workflow/frmDesignWorkflow'

/**
 * The values lie under one table name, here "any". Any name would do, since the server merges the
 * tables of bizData into one set of values.
 */
const body = (formKey: string, values: object, more = {}) => ({ formKey, bizTypeKey: formKey, bizData: { any: values }, ...more })

/**
 * Files an application in the order the server needs: queryApplyLoad finds or makes the draft and
 * gives its number, then submit sends the values under that number.
 */
async function file(client: Client, formKey: string, values: object) {
  const { data: { appId } } = await client.post(`${ECHO}/queryApplyLoad`, { formKey })
  return (await client.post(`${OPERATIONS}/submit`, body(formKey, values, { appId }))).data
}

it('an approver changes only what the step leaves open', async () => {
  const [employee, manager] = await Promise.all(['employee', 'manager'].map(signIn))
  const { appId } = await file(employee, 'equipment', { purpose: 'new', device: 'screen-27', price: '1899', quantity: '3' })
  const task = await taskOf(manager, { appId })
  expect(task).toMatchObject({ formKey: 'equipment', isApprove: 1 })

  // Only quantity should get through, from 3 to 2. Price stays 1899 and purpose stays new, and an
  // appId among the values must not replace the application's own.
  const call = body('equipment', { quantity: '2', price: '1', purpose: 'swap', appId: 'other' }, { appId, taskId: task.taskId })
  expect(await manager.post(`${OPERATIONS}/approve`, call)).toMatchObject({ code: 200 })
  const { data } = await employee.post(`${ECHO}/queryMyapplyLoad`, { appId })
  expect(data).toMatchObject({ quantity: '2', price: '1899', purpose: 'new', appId, employeeNo: 'E1001' })
  // An application that is unknown, not designed or not readable for the user gets one and the
  // same refusal.
  expect((await manager.post(`${ECHO}/queryMyapproveLoad`, { appId: 'A1' })).code).toBe(10000)
})

it('a decision from the list leaves the form as it is', async () => {
  const [employee, manager] = await Promise.all(['employee', 'manager'].map(signIn))
  const { appId } = await file(employee, 'visitor', { guest: 'Ann', phone: 13800138000, day: '2030-01-02 00:00:00.0' })
  const { data: rows } = await manager.get('/workflow/workflow/getMbSelfAgent', { myapprovalstatus: 'UC', page: 1, pageSize: 50 })
  expect(rows.find((row: { appId: string }) => row.appId === appId)).toMatchObject({ formFlag: 'D', formKey: 'visitor' })
  // With empty bizData there is nothing to lay over the stored form, so the guest must survive the
  // decision.
  await manager.post(`${OPERATIONS}/approve`, { appId, bizTypeKey: 'visitor', bizData: {} })
  expect((await employee.post(`${ECHO}/queryMyapplyLoad`, { appId })).data.guest).toBe('Ann')
})

it('keeps the rows of a table to those whose application it is', async () => {
  const [employee, manager, admin] = await Promise.all(['employee', 'manager', 'admin'].map(signIn))
  const { data: { appId } } = await employee.post(`${ECHO}/queryApplyLoad`, { formKey: 'event' })
  const table = { formKey: 'event', itemKey: 'checklist', appId }
  const page = async (client: Client, number: number) => client.post(`${ECHO}/queryGridTableLoad`, { ...table, page: number, pageSize: 10 })

  // 23 prepared rows at ten a page leave three for the third page.
  expect(await page(employee, 3)).toMatchObject({ total: 23, data: { length: 3 } })
  const [first] = (await page(employee, 1)).data
  expect((await employee.post(`${ECHO}/gridTableDelete`, { ...table, gridMap: first })).code).toBe(200)
  // The row was deleted just before, so its rowId is no longer found and the edit must not bring
  // it back.
  expect((await employee.post(`${ECHO}/gridTableEdit`, { ...table, gridMap: first })).message).toBe('forms_row-gone')
  expect((await page(employee, 1)).total).toBe(22)
  // While the application is a draft, only its owner reads the rows, and not even an administrator
  // gets in.
  expect((await page(admin, 1)).code).toBe(10000)

  const values = { topic: 'Hike', place: 'outdoor', day: '2030-01-02 00:00:00.0', people: '8', host: 'E1001' }
  // Submitting keeps the draft's number. The rows are stored under it, so the manager then finds
  // the same 22.
  expect((await employee.post(`${OPERATIONS}/submit`, body('event', values, { appId }))).data.appId).toBe(appId)
  expect((await page(manager, 1)).total).toBe(22)
  // An approver may read the rows, but writing stays with the applicant.
  expect((await manager.post(`${ECHO}/gridTableAdd`, { ...table, gridMap: { duty: 'x' } })).code).toBe(10000)
})

it('takes the name of a prepared table, and nothing else in its place', async () => {
  const employee = await signIn('employee')
  const rows = (frmDesigSql: string, more = {}) => employee.post(`${ECHO}/queryGridList`, { frmDesigSql, page: 3, queryValue: '', ...more })
  // Five districts times five kinds make 25 venues, so page three holds the last five.
  expect(await rows('venues')).toMatchObject({ total: 25, data: { length: 5 } })
  // A query is no key of the prepared tables, so it yields an empty table with a normal code, not
  // a refusal.
  expect(await rows('select * from venues')).toMatchObject({ code: 200, total: 0, data: [] })
  const { data } = await rows('venues', { page: 1, sortOrder: [{ orderName: 'seats', orderDir: 'desc' }] })
  // Sorted downwards, the first row has 220 seats and the tenth 160.
  expect(data[0].seats).toBeGreaterThan(data[9].seats)
})
