import type { Component } from 'vue'
import Attachments from './widgets/Attachments.vue'
import Choices from './widgets/Choices.vue'
import DataTable from './widgets/DataTable.vue'
import DateField from './widgets/DateField.vue'
import GridField from './widgets/GridField.vue'
import NumberInput from './widgets/NumberInput.vue'
import PeopleField from './widgets/PeopleField.vue'
import RateField from './widgets/RateField.vue'
import SelectField from './widgets/SelectField.vue'
import ShownText from './widgets/ShownText.vue'
import SwitchField from './widgets/SwitchField.vue'
import TextArea from './widgets/TextArea.vue'
import TextInput from './widgets/TextInput.vue'
import TimeField from './widgets/TimeField.vue'
import TreeField from './widgets/TreeField.vue'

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
  datatable: DataTable,
  date: DateField,
  time: TimeField,
  popradio: GridField,
  popcheckbox: GridField,
  singleemployee: PeopleField,
  multiemployee: PeopleField,
  relateman: PeopleField,
  organizationstucture: TreeField,
  positionstucture: TreeField,
}
