// @vitest-environment node
import { expect, it } from 'vitest'
import { createHrServer } from '../app'
import { signIn } from '../testClient'

/**
 * Shared by the tests below, so a course marked as read in one stays read for those after it.
 */
const server = createHrServer()

/**
 * Without a range no header is sent, which asks for the whole file.
 */
const play = (uuid: string, range?: string) =>
  server.request(`/filemanage/filemanage/playMp4?uuid=${uuid}`, { headers: range ? { Range: range } : {} })

it('plays a video from any place', async () => {
  const whole = new Uint8Array(await (await play('course-video')).arrayBuffer())
  const { length } = whole
  const cases: [range: string, start: number, end: number][] = [
    ['bytes=0-1', 0, 1],
    ['bytes=100-', 100, length - 1],
    ['bytes=-10', length - 10, length - 1],
    [`bytes=5-${length * 2}`, 5, length - 1],
  ]
  // Both ends of a range are included, hence end + 1 for slice. An end beyond the file is cut to
  // its last byte.
  for (const [range, start, end] of cases) {
    const answer = await play('course-video', range)
    expect([answer.status, answer.headers.get('Content-Range')]).toEqual([206, `bytes ${start}-${end}/${length}`])
    expect(new Uint8Array(await answer.arrayBuffer())).toEqual(whole.slice(start, end + 1))
  }
  // The first byte asked for is one past the last, so there is nothing to send.
  expect((await play('course-video', `bytes=${length}-`)).status).toBe(416)
})

it('plays nothing but videos without a token', async () => {
  // This file exists but is no video, and gets the same answer as an unknown id.
  expect((await play('course-pdf')).status).toBe(404)
  expect((await play('nothing')).status).toBe(404)
})

it('remembers who has read what', async () => {
  const [employee, manager] = await Promise.all(['employee', 'manager'].map(signIn))
  const unread = async (person: typeof employee) =>
    (await person.get('/biz/bizTrainCourse/employeeAffirm', { appId: 'safety-data', acknowledged: 0, page: 1, pageSize: 10 })).data
  // The category safety-data holds exactly two courses; another one there would break these
  // expectations.
  const [first, second] = await unread(employee)
  expect((await employee.post('/biz/bizTrainCourse/affirm', first)).code).toBe(200)
  expect(await unread(employee)).toEqual([second])
  expect(await unread(manager)).toHaveLength(2)
})
