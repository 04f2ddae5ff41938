/*
 * Defines how a dormitory request is read, checked, approved and carried out. `read` turns what
 * was sent into a form, `check` returns the keys of texts for what is missing, and the nodes
 * choose the approvers from the form's type. Beds change only in `completed`, so a request that is
 * still waiting leaves the register alone.
 */
import { employeeByAccount } from '../company/people'
import { day, text } from '../kit/read'
import { inLang, type Lang, type Text } from '../language'
import { leaderOf } from '../workflow/approvers'
import { defineProcess } from '../workflow/process'
import { buildingName, buildings, moveIn, moveOut } from './rooms'

/**
 * These values are stored in forms and sent by clients, and the keys of the rules in `texts.ts`
 * end in the same digits. Changing one means changing all of them.
 */
const MOVE_IN = '1'
const MOVE = '2'
const MOVE_OUT = '3'

/** In the order in which people ask for them. */
export const types: { key: string, name: Text }[] = [
  { key: MOVE_IN, name: ['入住', 'Move in'] },
  { key: MOVE_OUT, name: ['退宿', 'Move out'] },
  { key: MOVE, name: ['调换宿舍', 'Change rooms'] },
]

/**
 * An unknown type gives an empty name instead of failing, which lets `summary` leave the line out.
 */
export const typeName = (key: string, lang: Lang) => inLang(types.find(type => type.key === key)?.name ?? ['', ''], lang)

export interface DormitoryForm {
  apply_type: string
  current_address: string
  /** "yyyy-MM-dd" */
  check_out_time: string
  contactk_number: string
  building_key: string
  apply_reason: string
  /** Uuids joined by ",". */
  attachment: string
  cc_employee_nos: string
  employee_no: string
}

export const dormitoryProcess = defineProcess<DormitoryForm>({
  key: 'dormitory',
  formKey: 'dormitory',
  name: ['宿舍', 'Dormitory'],
  icon: 'dormitory',
  acceptsBlanks: true,

  nodes: [
    {
      key: 'leader',
      name: ['直属上级审批', 'Team lead'],
      // The applicant's own team lead decides on requests of each type; type 2 also asks the lead
      // for an opinion.
      approvers: applicant => [leaderOf(applicant)],
      // Rooms are short, so a change wants a good word.
      rules: ({ apply_type }) => ({ needsOpinion: apply_type === MOVE }),
    },
    {
      key: 'keys',
      name: ['人事确认交还钥匙', 'HR has the keys back'],
      // The `!` takes it for granted that the account "admin" exists; without it the list would
      // hold undefined.
      approvers: () => [employeeByAccount('admin')!],
      // Moving in or changing rooms ends with the team lead, since this step applies to type 3
      // alone.
      when: ({ apply_type }) => apply_type === MOVE_OUT,
      confirms: true,
    },
  ],

  // The employee number is taken from the applicant and not from what was sent, so nobody can file
  // under another number.
  read: (sent, { employeeNo }) => ({
    apply_type: text(sent.apply_type),
    current_address: text(sent.current_address),
    check_out_time: day(sent.check_out_time),
    contactk_number: text(sent.contactk_number),
    building_key: text(sent.building_key),
    apply_reason: text(sent.apply_reason),
    attachment: text(sent.attachment),
    cc_employee_nos: text(sent.cc_employee_nos),
    employee_no: employeeNo,
  }),

  // The unknown type is dealt with first, so one fault at most is reported. A building is never
  // required, because `completed` has a fallback.
  check({ apply_type, check_out_time }) {
    if (!types.some(({ key }) => key === apply_type))
      return ['dormitory_apply_type_empty']
    return apply_type === MOVE_OUT && !check_out_time ? ['dormitory_select-time'] : []
  },

  // Values may be empty, such as the leaving date of somebody who moves in.
  summary({ apply_type, building_key, check_out_time, apply_reason }, lang) {
    const lines: [string, string][] = [
      [inLang(['申请类型', 'Request'], lang), typeName(apply_type, lang)],
      [inLang(['宿舍楼', 'Building'], lang), buildingName(building_key, lang)],
      [inLang(['退宿日期', 'Leaving on'], lang), check_out_time],
      [inLang(['申请事由', 'Reason'], lang), apply_reason],
    ]
    // Drops the lines without a value, so a move out with no building shows no building line.
    return lines.filter(([, value]) => value)
  },

  informed: form => form.cc_employee_nos,

  // A change of rooms takes the same path as moving in, because `moveIn` replaces the bed that
  // somebody has. With no building chosen, both end up in the first of the list, "east".
  completed({ applicant, form: { apply_type, building_key } }) {
    if (apply_type === MOVE_OUT)
      moveOut(applicant)
    else
      moveIn(applicant, building_key || buildings[0].key)
  },
})
