/*
 * Puts a certificate request into words, without any layout. The kind decides the language, not
 * the reader, so everybody sees the same letter. Applicant, form and status fill the sentences,
 * and the current time plays no part: as long as these stay the same, so does the letter, which
 * lets the drawn picture be reused.
 */
import { departmentOf, nameOf } from '../company/people'
import { unitById } from '../company/units'
import { inLang, type Lang } from '../language'
import { isUnderWay } from '../workflow/engine'
import type { Application } from '../workflow/process'
import { statuses } from '../workflow/wording'
import type { CertificateForm } from './process'
import type { CertificateKey } from './templates'

/** What a certificate says. */
export interface Letter {
  title: string
  number: string
  paragraphs: string[]
  company: string
  date: string
  /** With the company's seal; without it the letter is marked with how things stand. */
  isFinal: boolean
  /**
   * Filled in for a final letter too, where the drawing leaves it out.
   */
  mark: string
}

/**
 * Typed by kind, as the titles are, so the compiler asks for an entry when a kind is added.
 */
const LANGUAGES: Record<CertificateKey, Lang> = { INCUMBENCY: 'zh', INCOME: 'zh', LEAVING: 'zh', INCUMBENCYEN: 'en', INCOMEEN: 'en' }

const TITLES: Record<CertificateKey, string> = {
  INCUMBENCY: '在职证明',
  INCOME: '收入证明',
  LEAVING: '离职证明',
  INCUMBENCYEN: 'Certificate of Employment',
  INCOMEEN: 'Certificate of Income',
}

/**
 * The time is added so that the day is read as local midnight. A date alone is read as UTC, and
 * 2049-01-31 would come out as 30 January west of Greenwich.
 */
const inWords = (day: string | Date, lang: Lang) =>
  new Date(typeof day === 'string' ? `${day}T00:00` : day).toLocaleDateString(lang === 'zh' ? 'zh-CN' : 'en-GB', { year: 'numeric', month: 'long', day: 'numeric' })

/**
 * Groups thousands and shows at least two decimals: 18500 becomes 18,500.00.
 */
const money = (amount: string) => Number(amount).toLocaleString('en-US', { minimumFractionDigits: 2 })

export function letterOf(application: Application<CertificateForm>): Letter {
  const { appId, applicant, process, form, status, startedAt, history } = application
  const key = process.key as CertificateKey
  const lang = LANGUAGES[key]
  const { values, reason } = form
  const company = inLang(unitById('c')!.name, lang)
  const name = nameOf(applicant, lang)
  const joined = inWords(applicant.joined, lang)
  const position = inLang(applicant.position, lang)
  const department = departmentOf(applicant, lang)
  const isFinal = status === 'Completed'

  // A function, so only the sentences of the chosen language are built. Optional values spread an
  // empty list when they are blank and leave no empty paragraph behind.
  const chinese = () => [
    ...values.recipient ? [`致：${values.recipient}`] : [],
    values.leavingDay
      ? `兹证明${name}（工号 ${applicant.employeeNo}）自${joined}至${inWords(values.leavingDay, lang)}在我公司${department}任职，担任${position}，现已办理离职手续。`
      : `兹证明${name}（工号 ${applicant.employeeNo}）自${joined}起在我公司${department}任职，担任${position}。`,
    ...values.income ? [`${values.period ? `近 ${values.period} 个月` : ''}平均月收入为人民币 ${money(values.income)} 元。`] : [],
    `本证明用于：${reason}`,
    '特此证明。',
  ]

  // Has no sentence for a leaving day, since the leaving certificate is written in Chinese.
  const english = () => [
    ...values.recipient ? [`To: ${values.recipient}`] : [],
    `This is to certify that ${name} (staff no. ${applicant.employeeNo}) has worked for ${company} since ${joined}, at present as ${position}, ${department} department.`,
    ...values.income ? [`The average monthly income${values.period ? ` of the last ${values.period} months` : ''} is CNY ${money(values.income)}.`] : [],
    `Issued for: ${reason}`,
  ]

  // A completed letter bears the day of the last entry in its history, which must therefore have
  // one; until then it bears the day of the request.
  return {
    title: TITLES[key],
    number: lang === 'zh' ? `编号 ${appId}` : `No. ${appId}`,
    paragraphs: lang === 'zh' ? chinese() : english(),
    company,
    date: inWords(isFinal ? history.at(-1)!.at : startedAt, lang),
    isFinal,
    mark: isUnderWay(application) ? inLang(['审批中', 'DRAFT'], lang) : inLang(statuses[status].text, lang),
  }
}
