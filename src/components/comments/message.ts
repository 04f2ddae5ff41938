import { toDay } from '@/common/dates'

/** A message as the HR server lists it. */
export interface ExchangeEntry {
  exchangeContent: string
  exchangeDate: string
  employeeName: string
  employeeNo: string
  /** The writer's photo; empty without one. */
  staffPhoto: string
}

export interface OutgoingMessage {
  id: string
  exchangeUuid: string
  exchangeContent: string
  exchangeDate: string
}

/** A random uuid (version 4). The browser's own is missing where the app is opened over plain http. */
function randomUuid(): string {
  const bytes = crypto.getRandomValues(new Uint8Array(16))
  bytes[6] = bytes[6] & 0x0F | 0x40
  bytes[8] = bytes[8] & 0x3F | 0x80
  const digits = Array.from(bytes, byte => byte.toString(16).padStart(2, '0')).join('')
  return digits.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-')
}

export function compose(exchangeContent: string, exchangeUuid: string, now = new Date()): OutgoingMessage {
  return {
    id: randomUuid(),
    exchangeUuid,
    exchangeContent,
    exchangeDate: `${toDay(now)} ${now.toTimeString().slice(0, 8)}.0`,
  }
}
