/*
 * Exercises the profile calls over HTTP requests to one server built in this process. Its state
 * lasts from test to test, so each test signs in with an account of its own: the first leaves the
 * employee's login password changed, which would break a later sign-in with the default.
 */
import { describe, expect, it } from 'vitest'
import { createHrServer } from '../app'

const app = createHrServer()

async function call(token: string, path: string, body: object) {
  const answer = await app.request(path, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', 'Authorization': `Bearer ${token}` },
    body: JSON.stringify(body),
  })
  return answer.json()
}

const login = (username: string, password = 'demo1234') => call('', '/biz/user/mbLogin', { username, password })

describe('the own profile', () => {
  it('changes the login password, and with it what opens the door', async () => {
    const { data: { token } } = await login('employee')
    const change = (oldPassword: string, newPassword: string) => call(token, '/biz/switch/mbChangePassword', { oldPassword, newPassword })

    // The old password is checked first, so a wrong one is reported even though the new one keeps
    // the rules.
    expect(await change('guess', 'harbour22')).toMatchObject({ code: 10000, message: 'personal-info_wrong-password' })
    // One letter is shorter than eight characters and has no digit, so both keys come back, joined
    // by a semicolon.
    expect(await change('demo1234', 'x')).toMatchObject({ code: 10000, message: 'personal-info_password-length;personal-info_password-characters' })
    expect(await change('demo1234', 'harbour22')).toMatchObject({ code: 200 })

    expect(await login('employee')).toMatchObject({ code: 10001 })
    expect(await login('employee', 'harbour22')).toMatchObject({ code: 200 })
  })

  it('keeps the pay-slip password apart from it', async () => {
    const { data: { token } } = await login('manager')
    const change = (initialPayPass: string, newPayPass: string) => call(token, '/biz/bizuser/mbModifyPayPassword', { initialPayPass, newPayPass })

    expect(await change('demo1234', 'slips2025')).toMatchObject({ code: 200 })
    // The first change has replaced demo1234, so this fails on the old password and not on the new
    // one.
    expect(await change('demo1234', 'slips2026')).toMatchObject({ code: 10000 })
    expect(await change('slips2025', 'slips2026')).toMatchObject({ code: 200 })
    // The default still signs in after two pay-slip changes, which shows that the two passwords
    // are stored apart.
    expect(await login('manager')).toMatchObject({ code: 200 })
  })

  it('lets nobody take a role or replace a photo that is not theirs', async () => {
    const { data: { token } } = await login('second')
    expect(await call(token, '/biz/switch/mbSwitchRole', { roleId: '3' })).toMatchObject({ code: 10000 })

    const picture = { cipherText: 'data:image/png;base64,AAAA', fileName: 'a.png' }
    const { data: { uuid } } = await call(token, '/filemanage/filemanage/imgBase64Upload', picture)
    expect(await call(token, '/biz/staffPhoto/madStaffPhoto', { employeeNo: 'E1001', staffPhotoUuid: uuid })).toMatchObject({ code: 10000 })
    // The same uuid is refused for E1001 and accepted for E1003, the account signed in here, so
    // only the employee number decides.
    expect(await call(token, '/biz/staffPhoto/madStaffPhoto', { employeeNo: 'E1003', staffPhotoUuid: uuid })).toMatchObject({ code: 200 })
  })
})
