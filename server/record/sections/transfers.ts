/*
 * Registers the section for transfers of an employee's personnel file: when it came in and went
 * out, from where, to where and under which number. Its fields are days and free text, so it needs
 * no lists of choices.
 */
import { defineSection } from '../section'

// The two samples form a chain around the day of joining: the older row sends the file to the
// place from which the newer one receives it, on that same day. The chain reads in order for
// somebody who joined between 2014-07-01 and 2024-06-30, the fixed dates at its ends.
defineSection({
  groupKey: 'entry-file',
  name: ['档案转移', 'File transfers'],
  paths: { direct: 'entryFile', change: 'entryArc' },
  rowId: 'archive_id',
  fields: [
    { name: 'archive_import_date', body: 'archiveImportDate', isDay: true },
    { name: 'archive_export_date', body: 'archiveExportDate', isDay: true },
    { name: 'archive_source', body: 'archiveSource' },
    { name: 'archive_whither', body: 'archiveWhither' },
    { name: 'archive_no', body: 'archiveNo' },
    { name: 'remark', body: 'remark' },
  ],

  // The file of the manager has never been moved.
  samples: ({ account, joined }) => account === 'manager'
    ? []
    : [
        { archive_import_date: joined, archive_export_date: '2024-06-30', archive_source: '市人才服务中心', archive_whither: '总部档案室', archive_no: 'DA-2019-0318', remark: '随合同续签转入' },
        { archive_import_date: '2014-07-01', archive_export_date: joined, archive_source: '', archive_whither: '市人才服务中心', archive_no: 'DA-2014-1077', remark: '' },
      ],

  texts: {
    'personal-info_entryfileNochange': ['档案转移没有变化', 'Nothing has changed in your file transfers.'],
    'personal-info_file_in_time': ['转入时间', 'Received on'],
    'personal-info_file_time': ['转出时间', 'Sent on'],
    'personal-info_file_source': ['档案来源', 'Received from'],
    'personal-info_where_file': ['档案去向', 'Sent to'],
    'personal-info_file_number': ['档案编号', 'File number'],
    'personal-info_transfer_in_empty': ['请选择转入时间', 'Please choose when the file was received.'],
    'personal-info_transfer_out_empty': ['请选择转出时间', 'Please choose when the file was sent on.'],
    'personal-info_transfer_date_than': ['转出时间不能早于转入时间', 'It cannot be sent on before it is received.'],
    'personal-info_file_number_empty': ['请填写档案编号', 'Please enter the file number.'],
  },
})
