/*
 * Checks that the readers of server answers treat null like a field that was left out.
 * `withoutNulls` does so for whole records; the other functions meet the nulls themselves, in
 * texts, people, steps, task lines and choices.
 */
import { expect, it } from 'vitest'
import { about, parseShowJson } from '@/components/messages/message'
import { toPerson } from '@/components/people/person'
import { toStep } from '@/components/workflow/timeline'
import { filledForm } from '@/request/mergeDraft'
import { serverChoices } from '@/request/serverChoices'
import { type TaskLabels, taskLines } from '@/request/taskLines'
import { detailLines } from './applyDetail'
import { toMinute } from './dates'
import { readList, withoutNulls } from './readAnswer'

/** Some servers send null for what others leave out. */
const sent = <T>(record: Record<string, unknown>) => record as T

it('leaves nulls out at any depth, and everything else as it is', () => {
  const answer = { id: 0, name: null, flag: false, text: '', rows: [{ a: null, b: 1 }, null], in: { c: null } }
  // The strict comparison would also fail on a key left behind with undefined. A null inside a
  // list stays, since dropping it would shift the rows after it.
  expect(withoutNulls(answer)).toStrictEqual({ id: 0, flag: false, text: '', rows: [{ b: 1 }, null], in: {} })
  // The answer passed in keeps its nulls, as the result is a copy.
  expect(answer.name).toBeNull()
})

it('reads null as absent', () => {
  const choices = serverChoices({ url: '' }, (row: { text: string, value: string }) => row)
  expect(detailLines(null)).toEqual([])
  expect(toMinute(null)).toBe('')
  // `readList` gives an empty list for whatever isn't a list, and unlike `withoutNulls` it drops
  // null rows.
  expect([null, 'null', '{"a":1}', '[null,{"a":1}]'].map(readList)).toEqual([[], [], [], [{ a: 1 }]])
  expect(parseShowJson(null)).toBeUndefined()
  expect(about('employeeName stays', null)).toBe(' stays')
  expect(toPerson(sent({ employeeName: null, uuId: null }))).toMatchObject({ name: '', img: '' })
  expect(toStep(sent({ appStatus: null, employeeName: null, uuid: null, isMultiapprove: 1, prefix: null }))).toEqual(toStep({ isMultiapprove: 1 }))
  expect(taskLines(sent({ processDefinitionKey: 'CAR', firstDetail: null }), sent<TaskLabels>({}))).toEqual([])
  expect(choices.known(null)).toBe('')
  // What the form does not know goes back as it came.
  expect(filledForm({ remark: '', days: 1 }, { remark: null, days: 2, version: null })).toEqual({ remark: '', days: 2, version: null })
})
