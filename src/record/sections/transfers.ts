/*
 * Describes the section for the transfer of an employee's personal file, in and out, with its
 * names for both ways of saving.
 */
import type { RecordSection } from '../definition'

/**
 * Both days and the file number are required, and archive_export_date is held against
 * archive_import_date, so the file can't leave before it came in. No field has a separate direct
 * name here, and there is no file entry for an attachment.
 */
export const section: RecordSection = {
  groupKey: 'entry-file',
  paths: { direct: 'entryFile', change: 'entryArc' },
  titles: { section: 'personal-info_entry_file', unchanged: 'personal-info_entryfileNochange' },
  rowId: 'archive_id',
  fields: [
    { name: 'archive_import_date', label: 'personal-info_file_in_time', kind: 'day', required: 'personal-info_transfer_in_empty' },
    {
      name: 'archive_export_date',
      label: 'personal-info_file_time',
      kind: 'day',
      required: 'personal-info_transfer_out_empty',
      notBefore: { field: 'archive_import_date', message: 'personal-info_transfer_date_than' },
    },
    { name: 'archive_source', label: 'personal-info_file_source', kind: 'text' },
    { name: 'archive_whither', label: 'personal-info_where_file', kind: 'text' },
    { name: 'archive_no', label: 'personal-info_file_number', kind: 'text', required: 'personal-info_file_number_empty' },
    { name: 'remark', label: 'remark', kind: 'longText' },
  ],
  added: ['archive_export_date', 'archive_import_date', 'archive_no', 'archive_source', 'archive_whither', 'remark'],
}
