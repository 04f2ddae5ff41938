/*
 * Checks that a token reads back as its session while it is fresh and is refused once it has
 * expired or been altered. The cases share one token and hand the time in, so none has to wait.
 */
import { expect, it } from 'vitest'
import { issueToken, readToken } from './tokens'

const session = { userId: 'u1', roleId: '1', lang: 'zh' as const }
const now = Date.now()
const token = issueToken(session, now)

it('reads its own tokens until they expire', () => {
  expect(readToken(token, now + 60_000)).toEqual(session)
  // Holds while HR_TOKEN_MINUTES is at most 43200, which is thirty days.
  expect(readToken(token, now + 30 * 24 * 3_600_000)).toBeUndefined()
})

it.each([
  ['another user', `${Buffer.from(JSON.stringify({ ...session, userId: 'u2', until: now * 2 })).toString('base64url')}.${token.split('.')[1]}`],
  ['no signature', token.split('.')[0]],
  ['a cut signature', token.slice(0, -1)],
  ['nothing', ''],
])('refuses a token with %s', (_case, forged) => {
  expect(readToken(forged, now)).toBeUndefined()
})
