/*
 * Describes dated entries with a custom title, a number, a longer text and an attached file as
 * plain data, from which the shared code builds rows, checks and requests.
 */
import { isNumeric } from '../changeSet'
import type { RecordSection } from '../definition'

/** Blanks alone are let through. */
const isWrong = (value: unknown) => String(value).trim() !== '' && !isNumeric(value)

/**
 * The definition module loads this one eagerly and changeSet imports definition, so isNumeric may
 * still be unset while this object is built; call it only later, as isWrong does.
 */
export const section: RecordSection = {
  groupKey: 'attached-files',
  paths: { direct: 'attachedFile', change: 'subsidiaryArc' },
  titles: { section: 'personal-info_attached_file', unchanged: 'personal-info_attachedfilesNochange' },
  rowId: 'usrdtl_id',
  fields: [
    { name: 'record_date', label: 'personal-info_date', kind: 'day', required: 'personal-info_date_cant_be_empty' },
    {
      name: 'user_define_title',
      direct: 'usrdtl_user_define_title_key',
      label: 'personal-info_custom_title',
      kind: 'choice',
      options: { key: 'usrdtl_user_define_title_key', text: 'usrdtl_user_define_title_name' },
      required: 'personal-info_custom_title_empty',
    },
    {
      name: 'number',
      label: 'personal-info_digital',
      kind: 'number',
      required: 'personal-info_number_empty',
      zeroCounts: true,
      // Unlike `isNumber`, this lets blanks alone pass; 0 and "1e3" pass too, while "12a" gives
      // both keys, joined into one message.
      check: value => isWrong(value) ? ['personal-info_digital', 'personal-info_number_please'] : undefined,
    },
    { name: 'string', label: 'personal-info_character_data', kind: 'longText' },
  ],
  file: { category: 'sysFilev6Path_subsidiaryArc', name: 'image', uuid: 'imagefile' },
  added: ['image', 'imagefile', 'number', 'record_date', 'string', 'user_define_title'],
}
