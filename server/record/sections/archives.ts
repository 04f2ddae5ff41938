/*
 * Registers the section of titled records, each with a day, a number, a text and an image. Loading
 * the module is enough: defineSection puts the description into the shared list, and the row
 * functions then translate stored rows, direct rows and applications by its field table. The same
 * titles feed the dictionary call and the names in rows.
 */
import { defineSection, type Entry, listOf } from '../section'

const titles: Entry[] = [
  { key: 'health', name: ['体检报告', 'Health check'] },
  { key: 'locker', name: ['更衣柜编号', 'Locker number'] },
  { key: 'shoes', name: ['工鞋尺码', 'Shoe size'] },
]

// user_define_title means two things: the key in stored rows and applications, but the readable
// name in direct rows, where the key stands under usrdtl_user_define_title_key.
defineSection({
  groupKey: 'attached-files',
  name: ['附加档案', 'Other records'],
  paths: { direct: 'attachedFile', change: 'subsidiaryArc' },
  rowId: 'usrdtl_id',
  fields: [
    { name: 'record_date', body: 'recordDate', isDay: true },
    {
      name: 'user_define_title',
      direct: 'usrdtl_user_define_title_key',
      body: 'userDefineTitle',
      choice: { entries: titles, text: 'user_define_title_name', directText: 'user_define_title' },
    },
    { name: 'number', body: 'number' },
    { name: 'string', body: 'string' },
    { name: 'image', body: 'image' },
    { name: 'imagefile', body: 'imagefile' },
  ],
  choices: lang => listOf(titles, 'usrdtl_user_define_title_key', 'usrdtl_user_define_title_name', lang),

  // The number 0 stays 0 in a direct row, because only null and undefined become an empty string
  // there.
  samples: () => [
    { record_date: '2026-03-02', user_define_title: 'health', number: 0, string: '各项指标正常', image: '体检报告.png', imagefile: 'sample-photo' },
    { record_date: '2024-05-13', user_define_title: 'locker', number: 117, string: '', image: '', imagefile: '' },
  ],

  texts: {
    'personal-info_attachedfilesNochange': ['附加档案没有变化', 'Nothing has changed in your other records.'],
    'personal-info_custom_title': ['标题', 'Title'],
    'personal-info_digital': ['数值', 'Value'],
    'personal-info_character_data': ['文字', 'Text'],
    'personal-info_custom_title_empty': ['请选择标题', 'Please choose a title.'],
    'personal-info_number_empty': ['请填写数值', 'Please enter a value.'],
  },
})
