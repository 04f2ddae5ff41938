// @vitest-environment node
import { expect, it } from 'vitest'
import { createHrServer } from './app'
import { MOST_BYTES } from './files/store'
import { type Client, signIn } from './testClient'

const server = createHrServer()

/**
 * Passes the body on as it stands, so that a test can send broken JSON, which a client that
 * encodes its records could not.
 */
async function send(token: string, path: string, body: BodyInit, type = 'application/json') {
  const headers = { 'Authorization': `Bearer ${token}`, 'Content-Type': type }
  return (await server.request(path, { method: 'POST', headers, body })).json()
}

const login = async (username: string) =>
  (await send('', '/biz/user/mbLogin', JSON.stringify({ username, password: 'demo1234' }))).data.token

// An `undefined` type falls back to JSON. That matters for the empty body: under a JSON type it is
// parsed and fails, where without one it would count as an empty record. `null` does parse, and is
// refused for being no record.
it.each([
  ['cut off', '{"leaveCode":"AL","rem', undefined],
  ['empty', '', undefined],
  ['no record', 'null', undefined],
  ['a broken form', '--x\r\nContent-Disposition: form-data; name="remark"\r\n\r\nDent', 'multipart/form-data; boundary=x'],
])('refuses a body that is %s, and the draft stays', async (_, body, type) => {
  const token = await login('second')
  const person = await signIn('second')
  await person.post('/biz/Leave/tempSave', { leaveCode: 'AL', remark: 'Dentist' })
  expect(await send(token, '/biz/Leave/tempSave', body, type)).toMatchObject({ code: 10000, message: 'server_unreadable' })
  expect((await person.get('/biz/Leave/getLoadLeave')).data.remark).toBe('Dentist')
})

it('takes no file beyond the limit, in whichever way it comes', async () => {
  const token = await login('employee')
  // The 100,000 bytes on top are more than the 65,536 that the server grants for the form around a
  // file, so the whole body is over its limit.
  const picture = JSON.stringify({ fileName: 'a.png', cipherText: `data:image/png;base64,${'A'.repeat(MOST_BYTES + 100_000)}` })
  expect((await send(token, '/filemanage/filemanage/imgBase64Upload', picture)).message).toBe('file_too-large')
  // This stream never closes and states no length, so the server has to count the bytes as they
  // arrive; waiting for the end would hang the test. Node accepts a stream as a body only with
  // `duplex: 'half'`.
  const endless = new ReadableStream({ pull: controller => controller.enqueue(new Uint8Array(1_000_000)) })
  const answer = await server.request('/filemanage/filemanage/upload', { method: 'POST', headers: { Authorization: `Bearer ${token}` }, body: endless, duplex: 'half' } as RequestInit)
  expect((await answer.json()).message).toBe('file_too-large')
})

it('keeps a conversation among those who may read the application', async () => {
  const [employee, manager, admin] = await Promise.all(['employee', 'manager', 'admin'].map(signIn))
  const { appId } = (await employee.get('/workflow/workflow/getMbSelfApply', { appStatus: 'Rebut', page: 1, pageSize: 1 })).data[0]
  const thread = (who: Client) => who.get('/biz/exchange/mbFindList', { appId })
  const { exchangeUuid } = (await thread(employee)).data
  // Everybody writes to the thread id that the employee was given, so the admin is refused for
  // lack of access and not for lack of the id.
  const say = (who: Client) => who.post('/biz/exchange/mbAdd', { exchangeUuid, exchangeContent: 'Hello', exchangeDate: '2049-01-01 09:00:00.0' })

  expect((await say(manager)).code).toBe(200)
  expect((await say(admin)).message).toBe('exchange_unknown-thread')
  expect((await thread(admin)).message).toBe('exchange_unknown-thread')
  // The one message is the manager's; the refused one has left nothing behind.
  expect((await thread(employee)).data.listValue).toHaveLength(1)
})
