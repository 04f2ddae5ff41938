// @vitest-environment node
import { beforeAll, describe, expect, it } from 'vitest'
import { createHrServer } from '../app'
import { type Client, signIn } from '../testClient'
import { drawPaper, linesOf } from './paper'

const HOME = '/biz/mbProveApply'

/**
 * Signed in once and shared by the tests below. Requests filed by one test stay there for the
 * next, so each test finds its own by appId.
 */
let employee: Client
let manager: Client
let second: Client
let admin: Client

beforeAll(async () => {
  // The names on the left take the clients by position, so both lists must keep the same order.
  [employee, manager, second, admin] = await Promise.all(['employee', 'manager', 'second', 'admin'].map(signIn))
})

/**
 * The given values are spread after the default income, so a test can replace it or add further
 * controls.
 */
const request = (values: Record<string, string>, reason = 'Rental contract') => ({
  formKey: 'INCOME',
  reason,
  otCc: 'E1003',
  proveApplyDataList: Object.entries({ income: '18500', ...values }).map(([controlId, controlValue]) => ({ controlId, controlValue })),
})
const file = async (values = {}) => (await employee.post(`${HOME}/startApply`, request(values))).data.appId as string
const shown = async (who: Client, appId: string) => (await who.get(`${HOME}/getApplyData`, { appId })).data
/**
 * Turns the list of control entries into an object by control id, so that one comparison covers
 * names and values.
 */
const stored = async (appId: string) => Object.fromEntries((await employee.get(`${HOME}/getEditApplyData`, { appId })).data.proveApplyDataList
  .map((entry: { controlId: string, controlValue: string }) => [entry.controlId, entry.controlValue]))

/**
 * Asks without signing in, as a picture's address is opened. The new server still finds the
 * picture because the pictures are kept at module level. Failure gives the status number instead
 * of the content.
 */
const preview = async (uuid: string) => {
  const answer = await createHrServer().request(`${HOME}/preview?uuid=${uuid}`)
  return answer.ok ? Buffer.from(await answer.arrayBuffer()).toString('base64') : answer.status
}

// Drawing takes its time on a busy machine.
it('draws the certificate anew when it changes, for its readers alone', async () => {
  // Holds a control character that XML forbids and characters that have a meaning in markup; the
  // drawing has to survive both.
  const appId = await file({ recipient: 'Landlord \u0007 <&>' })
  const first = await shown(employee, appId)
  // A PNG file starts with one byte outside ASCII, followed by the letters PNG, hence bytes 1 to
  // 3.
  expect(Buffer.from(first.base64Str, 'base64').subarray(1, 4).toString()).toBe('PNG')
  expect(await preview(first.imageUuid)).toBe(first.base64Str)
  expect((await shown(manager, appId)).imageUuid).toBe(first.imageUuid)
  // This reader is refused while the request is in approval, and is let in at the end of the test,
  // once it is confirmed.
  expect((await second.get(`${HOME}/getApplyData`, { appId })).message).toBe('workflow_not-found')

  expect((await employee.put(`${HOME}/editApply`, { appId, ...request({ income: '9000' }) })).code).toBe(200)
  const changed = await shown(employee, appId)
  expect(changed.base64Str).not.toBe(first.base64Str)
  // The new picture took the old one's place, so the old id leads nowhere.
  expect(await preview(first.imageUuid)).toBe(404)

  await manager.post('/biz/proveApply/approve', { appId })
  expect((await admin.post('/biz/proveApply/confirm', { appId })).code).toBe(200)
  // The words are the same as before, but the draft mark has given way to the seal, so the picture
  // must differ.
  expect((await shown(second, appId)).base64Str).not.toBe(changed.base64Str)
})

it('keeps only what the template offers, and says what is missing', async () => {
  // Each value tests another rule: a foreign employee number gives way to the applicant's own, a
  // period that is not accepted becomes empty, an accepted delivery is kept, and an unknown
  // control is dropped.
  const appId = await file({ employee: 'E1003', period: '99', delivery: 'paper', salary: '1' })
  expect(await stored(appId)).toEqual({ employee: 'E1001', recipient: '', income: '18500', period: '', delivery: 'paper' })
  // Here 1e9 does not pass as an amount and counts as missing, and a reason of one space is
  // trimmed to nothing. The messages come in the order of the checks, joined by semicolons.
  expect((await employee.post(`${HOME}/startApply`, request({ income: '1e9' }, ' '))).message).toBe('prove-apply_income-empty;prove-apply_reason-empty')
  // Every plain object inherits a property named constructor, so a simple lookup would find
  // something under this key.
  expect((await employee.post(`${HOME}/startApply`, { ...request({}), formKey: 'constructor' })).message).toBe('workflow_not-found')
})

it('waits in the to-do list and in the list of its own kind, with an opinion where one is needed', async () => {
  const appId = await file()
  const rowIn = async (url: string, query: object) => (await manager.get(url, { ...query })).data.find((row: { appId: string }) => row.appId === appId)
  expect(await rowIn('/workflow/workflow/getMbSelfAgent', { myapprovalstatus: 'UC' })).toMatchObject({ formFlag: 'Z', formKey: 'INCOME' })
  expect(await rowIn(`${HOME}/queryApprovePendingList`, { processDefinitionKey: 'INCOME' })).toMatchObject({ isBatchApprove: 1, diffTime: { Day: 0, Hour: 0 } })
  // The same request must not show up under another kind.
  expect(await rowIn(`${HOME}/queryApprovePendingList`, { processDefinitionKey: 'LEAVING' })).toBeUndefined()
  expect((await manager.post(`${HOME}/batchApprove`, { templateId: 'INCOME', proveApplyList: [{ appId }] })).code).toBe(200)

  // A leaving certificate needs an opinion from the team lead: the empty comment is refused and
  // the same call with words goes through.
  const leaving = (await employee.post(`${HOME}/startApply`, { ...request({ leavingDay: '2049-01-31' }), formKey: 'LEAVING' })).data.appId
  expect((await manager.post(`${HOME}/mbApprove`, { appId: leaving, wfTaskComment: '' })).message).toBe('approval_opinions')
  expect((await manager.post(`${HOME}/mbApprove`, { appId: leaving, wfTaskComment: 'Good luck' })).code).toBe(200)
})

describe('the paper', () => {
  // At a width of 4, small letters count 0.55 each: seven make 3.85 and fit, eight make 4.4 and do
  // not. A Chinese character counts 1, and 晓 moves down together with its comma, though it would
  // have fitted alone.
  it.each([
    ['words', 'one ten three', ['one ten', 'three']],
    ['Chinese, with its marks', '兹证明晓，雨', ['兹证明', '晓，雨']],
    ['a word without an end', 'a'.repeat(9), ['aaaaaaa', 'aa']],
    ['lines of their own', 'a\n\nb', ['a', '', 'b']],
  ])('breaks %s', (_, text, lines) => {
    expect(linesOf(text, 4)).toEqual(lines)
  })

  it('holds whatever was typed as text', () => {
    // A final letter draws no mark, so the empty one does not matter.
    const letter = { title: '', number: '', company: '', date: '', mark: '', isFinal: true }
    // The null character, the lone surrogate and U+FFFF vanish, while the markup characters stay
    // as entities.
    expect(drawPaper({ ...letter, paragraphs: ['\u0000<b>\uD800&"\uFFFF'] })).toContain('>&lt;b&gt;&amp;&quot;</text>')
  })
})
