import type { AttachmentType } from '../../src/components/files/fileInfo'
import { inLang, type Lang, type Text } from '../language'

const TYPES: Record<string, Record<string, Text>> = {
  base_info: {
    idcard: ['身份证', 'ID card'],
    residence: ['户口簿', 'Household register'],
  },
  personInfo: {
    diploma: ['学历证书', 'Diploma'],
    medical: ['体检报告', 'Medical report'],
  },
  spouseInfo: {
    marriage: ['结婚证', 'Marriage certificate'],
  },
}

const OTHER: Text = ['其他证明', 'Other proof']

/** The kinds of proof that a section of the employee record takes; those of all sections without one. */
export function attachmentTypes(lang: Lang, groupKey?: string): AttachmentType[] {
  const types = groupKey ? TYPES[groupKey] : Object.assign({}, ...Object.values(TYPES)) as Record<string, Text>
  return Object.entries({ ...types, other: OTHER }).map(([name, text]) => ({ field_name: name, field_value: inLang(text, lang) }))
}
