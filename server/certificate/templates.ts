/*
 * Describes the form of each kind of certificate as a list of controls, and derives from that list
 * the starting values, the rows the app draws and the values kept from a request. Values are keyed
 * by control id throughout, so an id has to be unique within its template. Values for ids that the
 * template lacks are dropped, since reading walks the template and not what was sent.
 */
import { type Employee, nameOf } from '../company/people'
import { day, matching, text } from '../kit/read'
import { inLang, type Lang, type Text } from '../language'

export type CertificateKey = 'INCUMBENCY' | 'INCUMBENCYEN' | 'INCOME' | 'INCOMEEN' | 'LEAVING'

interface Option { value: string, name: Text }

/** One field of a certificate's form. Its label is the text "prove-apply_" + `id`. */
interface Control {
  id: string
  /**
   * Decides how valueOf reads what was sent. A label is not read at all: readValues computes it
   * again from the applicant.
   */
  dataType: 'label' | 'text' | 'number' | 'date' | 'radio' | 'select'
  options?: Option[]
  /** What a new request starts with; a label always has it. */
  preset?(applicant: Employee): string
  /** What a label says. */
  shown?(applicant: Employee, lang: Lang): string
  /**
   * readValues does not look at this; a required field left out still comes back as a value.
   */
  isRequired?: boolean
}

export type Values = Record<string, string>

const employee: Control = {
  id: 'employee',
  dataType: 'label',
  preset: ({ employeeNo }) => employeeNo,
  shown: (applicant, lang) => `${nameOf(applicant, lang)} ${applicant.employeeNo}`,
}

const recipient = (name: string): Control => ({ id: 'recipient', dataType: 'text', preset: () => name })

const income: Control = { id: 'income', dataType: 'number', isRequired: true }

const period: Control = {
  id: 'period',
  dataType: 'select',
  // Has to be the value of one of the options below, as valueOf keeps no other.
  preset: () => '12',
  options: [
    { value: '3', name: ['近三个月', 'Last 3 months'] },
    { value: '6', name: ['近六个月', 'Last 6 months'] },
    { value: '12', name: ['近十二个月', 'Last 12 months'] },
  ],
}

const delivery: Control = {
  id: 'delivery',
  dataType: 'radio',
  preset: () => 'picture',
  options: [
    { value: 'picture', name: ['电子版', 'Digital'] },
    { value: 'paper', name: ['纸质原件', 'On paper'] },
  ],
}

/**
 * The order of the controls is the order in which controlsOf returns them.
 */
export const templates: Record<CertificateKey, Control[]> = {
  INCUMBENCY: [employee, recipient('有关单位'), delivery],
  INCUMBENCYEN: [employee, recipient('Whom it may concern'), delivery],
  INCOME: [employee, recipient('有关单位'), income, period, delivery],
  INCOMEEN: [employee, recipient('Whom it may concern'), income, period, delivery],
  LEAVING: [
    employee,
    { id: 'leavingDay', dataType: 'date', isRequired: true },
    delivery,
    // The offices that hand out paper are still to be named.
    { id: 'office', dataType: 'select' },
  ],
}

/**
 * Fields without a preset, such as income, start as '' so that every control of the template has
 * an entry.
 */
export const presetsOf = (key: CertificateKey, applicant: Employee): Values =>
  Object.fromEntries(templates[key].map(({ id, preset }) => [id, preset?.(applicant) ?? '']))

/** The controls as the app draws them. */
export const controlsOf = (key: CertificateKey, values: Values, applicant: Employee, lang: Lang) =>
  templates[key].map(({ id, dataType, options, shown }) => ({
    id,
    dataType,
    value: values[id],
    defaultValue: shown?.(applicant, lang) ?? '',
    itemStr: options && JSON.stringify(options.map(({ value, name }) => ({ value, text: inLang(name, lang) }))),
  }))

function valueOf({ dataType, options = [] }: Control, sent: unknown): string {
  switch (dataType) {
    case 'date':
      return day(sent)
    case 'number':
      // Up to nine digits, then optionally a point with one or two decimals, as in 16800.50.
      return matching(sent, /\d{1,9}(\.\d{1,2})?/)
    case 'radio':
    case 'select':
      // The comparison is strict: the text '6' is kept for the period, the number 6 becomes ''. A
      // select without options has nothing to match, so it reads as ''.
      return options.some(({ value }) => value === sent) ? text(sent) : ''
    default:
      return text(sent).trim()
  }
}

/** What the form keeps of the values sent; nobody else's name gets onto a certificate. */
export const readValues = (key: CertificateKey, sent: Map<string, unknown>, applicant: Employee): Values =>
  Object.fromEntries(templates[key].map(control =>
    [control.id, control.dataType === 'label' ? control.preset!(applicant) : valueOf(control, sent.get(control.id))]))
