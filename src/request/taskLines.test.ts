/*
 * Checks the lines that a task summary turns into, and how an amount is cut. No message table is
 * loaded here, so t hands each key back and the expected labels are the keys themselves.
 */
import { expect, it } from 'vitest'
import { cutNumber, plainNumber, type TaskLabels, taskLines, type TaskSummary } from './taskLines'

const labels: TaskLabels = {
  department: 'dept', nobody: 'none', leaveType: 'type', leaveDate: 'when', overtimeType: 'ot', overtimeDate: 'otWhen', amount: plainNumber,
}

// In the leave row plainNumber makes 1.5 of "1.50", and eighthDetail follows as its unit; overtime
// takes its unit from the key "hour" and uses thirdDetail as the day at both ends.
it.each<[string, TaskSummary, string[]]>([
  ['leave', { processDefinitionKey: 'Leave', firstDetail: 'Annual', thirdDetail: '2026-05-06', fourthDetail: '09:00:00.0', fifDetail: '2026-05-07', sixDetail: '18:00:00.0', seventhDetail: '1.50', eighthDetail: 'd' }, ['dept=none', 'type=Annual', 'when=2026-05-06 09:00 ~ 2026-05-07 18:00 (1.5d)']],
  ['overtime', { processDefinitionKey: 'OT', firstDetail: 'Weekday', secondDetail: 'IT', thirdDetail: 'd', fourthDetail: '18:00', fifDetail: '20:30', sixDetail: '2.50' }, ['dept=IT', 'ot=Weekday', 'otWhen=d 18:00 ~ 20:30 (2.5hour)']],
  ['a changed shift', { processDefinitionKey: 'appAdminscheduling', firstDetail: 'a:IT<br>b:Day<br>c:Mon<br>d:<br>e:<br>f:09:00<br>g:18:00' }, ['dept=IT', 'adminscheduling_class-type=Day', 'adminscheduling_class-time=Mon -- --\n-> Mon 09:00 18:00']],
  ['anything else, with a ":" in a value', { processDefinitionKey: 'CAR', firstDetail: 'from:08:30<br>note<br>to:' }, ['from=08:30', 'note=', 'to=']],
  ['no summary', { processDefinitionKey: 'CAR' }, []],
])('tells what a task says: %s', (_, task, expected) => {
  expect(taskLines(task, labels).map(({ label, value }) => `${label}=${value}`)).toEqual(expected)
})

it('cuts an amount after two decimals', () => {
  // The digits after the second decimal are dropped, not rounded, so 2.567 gives 2.56. A text that
  // does not begin with a digit gives an empty one.
  expect(['2.567', '1.50', '3', 'x'].map(cutNumber)).toEqual(['2.56', '1.50', '3', ''])
})
