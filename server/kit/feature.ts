import type { Context } from 'hono'
import type { Employee } from '../company/people'
import type { Lang, Text } from '../language'

/** What a handler is given: who asks, and what for. */
export interface Call {
  user: Employee
  roleId: string
  lang: Lang
  query: Record<string, string>
  // The features read the bodies as the app sends them, each with fields of its own.
  body: any // eslint-disable-line @typescript-eslint/no-explicit-any
  context: Context
}

export type OpenCall = Pick<Call, 'query' | 'body' | 'context'>

export interface Reply {
  code: number
  message: string
  data?: unknown
  total?: number
}

export type Handler<C = Call> = (call: C) => Reply | Response | Promise<Reply | Response>

export interface Feature {
  /** Message keys of the feature's screens and answers. */
  texts?: Record<string, Text>
  /** By method and path: `'GET /biz/…'`. */
  routes?: Record<string, Handler>
  /** The same, for calls that need no token. */
  openRoutes?: Record<string, Handler<OpenCall>>
  /** Fills in sample data, once all features are defined. */
  seed?: () => void
}

export const features: Feature[] = []

export function defineFeature(feature: Feature): void {
  features.push(feature)
}

/** Yes and no as the app reads them. */
export const flag = (value: boolean) => value ? 1 : 0

export const ok = (data?: unknown, total?: number, message = 'success'): Reply => ({ code: 200, message, data, total })

/** A refusal that the app shows: one message key, or several joined by ";". */
export const refuse = (message: string, data?: unknown): Reply => ({ code: 10000, message, data })

/** One page of a list, as the paged calls answer it. */
export function pageOf<T>(rows: T[], page: unknown, pageSize: unknown): Reply {
  const size = Number(pageSize) || rows.length
  const start = (Math.max(1, Number(page) || 1) - 1) * size
  return ok(rows.slice(start, start + size), rows.length)
}
