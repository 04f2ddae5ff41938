import type { Component } from 'vue'
import Attachments from './widgets/Attachments.vue'
import Choices from './widgets/Choices.vue'
import DateField from './widgets/DateField.vue'
import NumberInput from './widgets/NumberInput.vue'
import RateField from './widgets/RateField.vue'
import SelectField from './widgets/SelectField.vue'
import ShownText from './widgets/ShownText.vue'
import SwitchField from './widgets/SwitchField.vue'
import TextArea from './widgets/TextArea.vue'
import TextInput from './widgets/TextInput.vue'
import TimeField from './widgets/TimeField.vue'

/** What draws a field, by its type. Each is given the field as `element` and does the rest through `useField`. */
export const widgets: Record<string, Component> = {
  input: TextInput,
  textarea: TextArea,
  editor: TextArea,
  number: NumberInput,
  switchwidget: SwitchField,
  rate: RateField,
  textwidget: ShownText,
  html: ShownText,
  titleline: ShownText,
  fileupload: Attachments,
  imgupload: Attachments,
  radio: Choices,
  checkbox: Choices,
  selectsingle: SelectField,
  selectmulti: SelectField,
  date: DateField,
  time: TimeField,
}
