/*
 * Defines what a seal request is and how it travels. `read` turns the sent body into a `SealForm`,
 * `check` names what is wrong with it, the nodes say who decides, and `summary` gives its short
 * lines. The applicant's leader decides first, then the holder of the `admin` account confirms.
 */
import { employeeByAccount } from '../company/people'
import { matching, text } from '../kit/read'
import { dayOf } from '../kit/time'
import { inLang, type Lang, type Text } from '../language'
import { leaderOf } from '../workflow/approvers'
import { defineProcess } from '../workflow/process'

export interface SealForm {
  sealType: string
  /** Days as "yyyy-MM-dd". */
  applyDate: string
  startDate: string
  returnDate: string
  purpose: string
  remark: string
  attachment: string
  meetCCRcvr: string
}

export const sealTypes: { key: string, name: Text }[] = [
  { key: 'company', name: ['公章', 'Official seal'] },
  { key: 'contract', name: ['合同专用章', 'Contract seal'] },
  { key: 'finance', name: ['财务专用章', 'Finance seal'] },
]

/**
 * An unknown key yields an empty name rather than an error, because the fallback is a pair of
 * empty strings.
 */
export const typeName = (sealType: string, lang: Lang) => inLang(sealTypes.find(({ key }) => key === sealType)?.name ?? ['', ''], lang)

/**
 * When this yields nothing, `applyDate` falls back to today; the start and return days have no
 * such fallback and are left to `check`.
 */
const day = (value: unknown) => matching(value, /\d{4}-\d\d-\d\d/)

export const sealProcess = defineProcess<SealForm>({
  key: 'seal',
  formKey: 'seal',
  name: ['用章申请', 'Company seal'],
  icon: 'seal',
  approveUrl: 'biz/MbSeal/mbApprove',
  rejectUrl: 'biz/MbSeal/mbReject',

  nodes: [
    {
      key: 'leader',
      name: ['直属上级审批', 'Team lead'],
      approvers: applicant => [leaderOf(applicant)],
      // What binds the company to pay is never waved through.
      rules: ({ sealType }) => ({ needsOpinion: sealType === 'finance' }),
    },
    {
      key: 'keeper',
      name: ['印章保管人盖章', 'Keeper of the seals'],
      // The assertion holds as long as the company has an employee with the account `admin`.
      approvers: () => [employeeByAccount('admin')!],
      confirms: true,
    },
  ],

  read: sent => ({
    sealType: text(sent.sealType),
    applyDate: day(sent.applyDate) || dayOf(new Date()),
    startDate: day(sent.startDate),
    returnDate: day(sent.returnDate),
    purpose: text(sent.purpose),
    remark: text(sent.remark),
    attachment: text(sent.attachment),
    meetCCRcvr: text(sent.meetCCRcvr),
  }),

  // Both faults can be reported at once: a body with nothing but the seal type `wax` gives
  // `seal_no-type` and `seal_submit_verification`. The two days are required but not compared with
  // each other.
  check: ({ sealType, startDate, returnDate, purpose }) => [
    ...sealTypes.some(({ key }) => key === sealType) ? [] : ['seal_no-type'],
    ...startDate && returnDate && purpose ? [] : ['seal_submit_verification'],
  ],

  // A seal that goes and returns on one day shows that day once; otherwise both appear, as in
  // `2049-03-02 ~ 2049-03-04`.
  summary: ({ sealType, startDate, returnDate, purpose }, lang) => [
    [inLang(['印章', 'Seal'], lang), typeName(sealType, lang)],
    [inLang(['日期', 'Days'], lang), startDate === returnDate ? startDate : `${startDate} ~ ${returnDate}`],
    [inLang(['用途', 'Purpose'], lang), purpose],
  ],

  informed: form => form.meetCCRcvr,
})
