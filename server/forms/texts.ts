import type { Text } from '../language'

/** What the pages of all designed forms say. The forms' own texts come from their designs. */
export const texts: Record<string, Text> = {
  'apply-form_required-item': ['请填写', 'please fill this in'],
  'formdesign_year': ['年', 'yr'],
  'formdesign_month': ['月', 'mo'],
  'formdesign_day': ['日', 'd'],
  'formdesign_time-hour': ['时', 'h'],
  'formdesign_time-minute': ['分', 'min'],
  'forms_incomplete': ['还有必填项没有填写', 'Something that is required is still missing.'],
}
