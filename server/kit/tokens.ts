/*
 * Issues and reads session tokens that need no storage: the session and its expiry as base64url
 * JSON, a dot, and an HMAC over that encoded part. Issuing and reading share one secret.
 */
import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto'
import type { Lang } from '../language'

export interface Session {
  userId: string
  roleId: string
  lang: Lang
}

/**
 * Without HR_TOKEN_SECRET each process draws its own key, so a restart ends the sessions issued
 * before.
 */
const secret = process.env.HR_TOKEN_SECRET || randomBytes(32)
const lifetime = Number(process.env.HR_TOKEN_MINUTES || 720) * 60_000

const sign = (content: string) => createHmac('sha256', secret).update(content).digest('base64url')

export function issueToken(session: Session, now = Date.now()): string {
  const content = Buffer.from(JSON.stringify({ ...session, until: now + lifetime })).toString('base64url')
  return `${content}.${sign(content)}`
}

/** The session of a token that we issued and that has not expired. */
export function readToken(token: string, now = Date.now()): Session | undefined {
  const [content = '', signature = ''] = token.split('.')
  const expected = Buffer.from(sign(content))
  const given = Buffer.from(signature)
  // timingSafeEqual throws when the lengths differ, so they are compared first.
  if (expected.length !== given.length || !timingSafeEqual(expected, given))
    return undefined
  const { until, ...session } = JSON.parse(Buffer.from(content, 'base64url').toString())
  return until > now ? session : undefined
}
