/*
 * Defines what a subsidy application holds, when it is acceptable and who decides on it. `read`
 * turns the sent values into a form, and the checks, approval steps and summary work on that. The
 * team lead comes first; a large amount then goes on to the head of department. Amounts stay text
 * and become numbers only where they are compared.
 */
import { day, text } from '../kit/read'
import { inLang, type Lang, type Text } from '../language'
import { directorOf, leaderOf } from '../workflow/approvers'
import { defineProcess } from '../workflow/process'

export interface SubsidyForm {
  /**
   * A `key` of `subsidyTypes`; `check` refuses one that is not among them.
   */
  subsidyItem: string
  /** With three decimals, "120.000". */
  subsidyAmount: string
  /** "yyyy-MM-dd"; either may be empty. */
  subsidyStart: string
  subsidyEnd: string
  remark: string
  attachmentList: { attachment: string, remark: string }[]
  otCc: string
}

interface SubsidyType {
  key: string
  name: Text
  /** The amount above which the approver says why. */
  usual: number
  /** Only old applications have it. */
  isGone?: boolean
}

/**
 * A type that is no longer offered has to stay in this list, or old applications would lose its
 * name.
 */
export const subsidyTypes: SubsidyType[] = [
  { key: 'meal', name: ['餐费补贴', 'Meals'], usual: 300 },
  { key: 'transport', name: ['交通补贴', 'Transport'], usual: 300 },
  { key: 'phone', name: ['通讯补贴', 'Phone'], usual: 200 },
  { key: 'housing', name: ['住房补贴', 'Housing'], usual: 2000 },
  { key: 'heat', name: ['高温补贴', 'Hot weather'], usual: 300, isGone: true },
]

const typeOf = (key: string) => subsidyTypes.find(type => type.key === key)
/**
 * An unknown or empty key gives an empty name instead of failing.
 */
export const typeName = (key: string, lang: Lang) => inLang(typeOf(key)?.name ?? ['', ''], lang)

/**
 * Exactly 1000 still ends with the team lead; the second step begins above it.
 */
const LARGE_AMOUNT = 1000

/**
 * Anything but an array counts as no files, and entries without an `attachment` are dropped. The
 * length of the result decides whether the application may be approved from the list.
 */
const filesIn = (value: unknown): SubsidyForm['attachmentList'] => (Array.isArray(value) ? value : [])
  .filter(file => file?.attachment)
  .map(({ attachment, remark }) => ({ attachment: String(attachment), remark: text(remark) }))

export const subsidyProcess = defineProcess<SubsidyForm>({
  key: 'subsidy',
  formKey: 'subsidy',
  name: ['补贴', 'Subsidy'],
  icon: 'subsidy',
  acceptsBlanks: true,
  approveUrl: 'biz/mbsubsidy/mbApprove',
  rejectUrl: 'biz/mbsubsidy/mbReject',

  nodes: [
    {
      key: 'leader',
      name: ['直属上级审批', 'Team lead'],
      approvers: applicant => [leaderOf(applicant)],
      // "300.000" for meals needs no opinion, since 300 is not above 300, while "260.000" for the
      // phone does, its limit being 200. An unknown type has the limit 0.
      rules: ({ subsidyItem, subsidyAmount, attachmentList }) => ({
        // Somebody has to look at the receipts.
        fromList: attachmentList.length === 0,
        needsOpinion: Number(subsidyAmount) > (typeOf(subsidyItem)?.usual ?? 0),
      }),
    },
    {
      key: 'director',
      name: ['部门负责人确认', 'Head of department'],
      approvers: applicant => [directorOf(applicant)],
      // Independent of the limit of the type: housing at 1900 needs no opinion from the team lead,
      // yet goes on to this step.
      when: ({ subsidyAmount }) => Number(subsidyAmount) > LARGE_AMOUNT,
      confirms: true,
    },
  ],

  read: sent => ({
    subsidyItem: text(sent.subsidyItem),
    subsidyAmount: text(sent.subsidyAmount),
    subsidyStart: day(sent.subsidyStart),
    subsidyEnd: day(sent.subsidyEnd),
    remark: text(sent.remark),
    attachmentList: filesIn(sent.attachmentList),
    otCc: text(sent.otCc),
  }),

  // The negated comparison also catches text that is no number, as NaN is never above 0. Dates
  // written "yyyy-MM-dd" compare correctly as text. If one is missing, the chain ends in an empty
  // string, which the filter removes.
  check: ({ subsidyItem, subsidyAmount, subsidyStart, subsidyEnd }) => [
    !typeOf(subsidyItem) && 'subsidy_no-type',
    !(Number(subsidyAmount) > 0) && 'subsidy_no-amount',
    subsidyStart && subsidyEnd && subsidyStart > subsidyEnd && 'end_date_small_start_date',
  ].filter(key => typeof key === 'string' && key !== '') as string[],

  summary: ({ subsidyItem, subsidyAmount, subsidyStart, subsidyEnd }, lang) => {
    // The set merges equal dates and the filter drops empty ones, so a single day appears once and
    // no dates leave the line out.
    const days = [...new Set([subsidyStart, subsidyEnd])].filter(Boolean).join(' ~ ')
    return [
      [inLang(['补贴项目', 'Subsidy'], lang), typeName(subsidyItem, lang)],
      [inLang(['金额', 'Amount'], lang), subsidyAmount],
      ...days ? [[inLang(['日期', 'Dates'], lang), days] satisfies [string, string]] : [],
    ]
  },

  informed: form => form.otCc,
})
