import type { Text } from '../language'

/** What the pages of all designed forms say. The forms' own texts come from their designs. */
export const texts: Record<string, Text> = {
  'form_untitled': ['表单', 'Form'],
  'apply-form_required-item': ['请填写', 'please fill this in'],
  'formdesign_year': ['年', 'yr'],
  'formdesign_month': ['月', 'mo'],
  'formdesign_day': ['日', 'd'],
  'formdesign_time-hour': ['时', 'h'],
  'formdesign_time-minute': ['分', 'min'],
  'formdesign_commonly': ['常用', 'Recent'],
  'formdesign_department': ['本部门', 'Department'],
  'formdesign_subordinate': ['下属', 'My people'],
  'formdesign_allemp': ['全部', 'Everybody'],
  'position': ['岗位', 'Position'],
  'subform_noFields': ['还没有明细', 'No rows yet'],
  'subform_list': ['明细', 'Row'],
  'subform_addLi': ['添加一行', 'Add a row'],
  'subform_save': ['保存', 'Save'],
  'subform_delete': ['删除', 'Delete'],
  'subform_ifdelete': ['确定删除这一行吗？', 'Delete this row?'],
  'dataTable_somethingNotDone': ['请先保存或取消正在编辑的一行', 'Please save or cancel the row you are editing first.'],
  'forms_row-gone': ['这一行已不存在', 'This row is no longer there.'],
  'forms_incomplete': ['还有必填项没有填写', 'Something that is required is still missing.'],
}
