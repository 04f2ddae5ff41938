import { format } from '@/common/dates'
import { getUUID } from '@/common/uuid'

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

export function compose(exchangeContent: string, exchangeUuid: string, now = new Date()): OutgoingMessage {
  return {
    id: getUUID(),
    exchangeUuid,
    exchangeContent,
    exchangeDate: format(now, 'yyyy-MM-dd hh:mm:ss.0'),
  }
}
