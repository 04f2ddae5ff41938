/*
 * Defines the approval of the certificates with one builder, since the kinds differ only in name,
 * icon, controls and the need for an opinion. A request is read from the raw body into a form and
 * checked, then goes to the team lead and on to HR.
 */
import { employeeByNo } from '../company/people'
import { text } from '../kit/read'
import { inLang, type Text } from '../language'
import { leaderOf } from '../workflow/approvers'
import { defineProcess, type ProcessDefinition } from '../workflow/process'
import { type CertificateKey, readValues, templates, type Values } from './templates'

export interface CertificateForm {
  /** By control. */
  values: Values
  /** What it is for. */
  reason: string
  /**
   * Employee numbers, separated by commas.
   */
  otCc: string
}

const LONGEST = 200

/**
 * Zero counts as blank, so an income of 0.00 is refused as missing. Other words give NaN and pass.
 */
const isBlank = (value: string) => !value || Number(value) === 0

function valuesIn(entries: unknown): Map<string, unknown> {
  // Anything but a list reads as no entries. If an id comes twice, the last value wins.
  const list: { controlId?: string, controlValue?: unknown }[] = Array.isArray(entries) ? entries : []
  return new Map(list.map(entry => [text(entry?.controlId), entry?.controlValue]))
}

const certificate = (key: CertificateKey, icon: string, name: Text): ProcessDefinition<CertificateForm> => defineProcess({
  key,
  formKey: key,
  name,
  icon,
  isCertificate: true,

  nodes: [
    {
      key: 'leader',
      name: ['直属上级审批', 'Team lead'],
      approvers: applicant => [leaderOf(applicant)],
      // Only the leaving certificate asks the team lead for an opinion.
      rules: () => ({ needsOpinion: key === 'LEAVING' }),
    },
    {
      key: 'hr',
      name: ['人事确认', 'HR confirms'],
      approvers: () => ['E1004', 'E1005'].map(no => employeeByNo(no)!),
      confirms: true,
      // Keeps this step out of the batch decisions in the list.
      rules: () => ({ fromList: false }),
    },
  ],

  // Only values the template knows get through, and trimming lets a reason of spaces fail the
  // check.
  read: ({ proveApplyDataList, reason, otCc }, applicant) => ({
    values: readValues(key, valuesIn(proveApplyDataList), applicant),
    reason: text(reason).trim(),
    otCc: text(otCc),
  }),

  // Gives the keys of all faults at once, missing controls first. A text of 200 characters passes,
  // one of 201 does not.
  check: ({ values, reason }) => [
    ...templates[key].filter(({ id, isRequired }) => isRequired && isBlank(values[id])).map(({ id }) => `prove-apply_${id}-empty`),
    ...reason ? [] : ['prove-apply_reason-empty'],
    ...[reason, ...Object.values(values)].some(({ length }) => length > LONGEST) ? ['prove-apply_too-long'] : [],
  ],

  // Pay and leaving day appear only where they are filled in.
  summary: ({ values, reason }, lang) => [
    [inLang(['事由', 'Reason'], lang), reason],
    ...values.income ? [[inLang(['月收入', 'Monthly pay'], lang), values.income] as [string, string]] : [],
    ...values.leavingDay ? [[inLang(['离职日期', 'Last day'], lang), values.leavingDay] as [string, string]] : [],
  ],

  informed: ({ otCc }) => otCc,
})

/**
 * The name of each entry must match the key passed to it: calls look the process up by name, and
 * the process finds its template by key.
 */
export const certificates: Record<CertificateKey, ProcessDefinition<CertificateForm>> = {
  INCUMBENCY: certificate('INCUMBENCY', 'incumbency', ['在职证明', 'Work certificate']),
  INCUMBENCYEN: certificate('INCUMBENCYEN', 'incumbency-en', ['英文在职证明', 'Work certificate in English']),
  INCOME: certificate('INCOME', 'income', ['收入证明', 'Pay certificate']),
  INCOMEEN: certificate('INCOMEEN', 'income-en', ['英文收入证明', 'Pay certificate in English']),
  LEAVING: certificate('LEAVING', 'leaving', ['离职证明', 'Leaving certificate']),
}
