/*
 * Describes open positions in the list and in detail, and turns the code of an employment kind
 * into a translated text.
 */
import { t } from '@/session/messages'

export interface OpenPosition {
  positionId: string
  positionName: string
  publishDate: string
  /** In yuan a month. */
  salaryMin: number | string
  salaryMax: number | string
  department: string
}

export interface PositionDetail extends Omit<OpenPosition, 'positionId' | 'publishDate'> {
  positionCode: string
  educationRequireName: string
  workExperienceName: string
  /** The kind of employment, a key of `KINDS`. */
  posType: string
  posDescription: string
}

/**
 * Number keys of an object are strings, so a `posType` of '2' finds its entry; a code without an
 * entry gives an empty text.
 */
const KINDS: Record<string, string> = {
  1: 'post-job_part-time',
  2: 'post-job_full-time',
  4: 'post-job_internship',
  5: 'post-job_campus',
}

export const kindText = ({ posType }: PositionDetail) => KINDS[posType] ? t(KINDS[posType]) : ''
