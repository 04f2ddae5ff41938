/*
 * Serves the personal record: reading it, changing it directly, and changing it through an
 * application that others approve. The section modules are imported before defineFeature runs,
 * because their texts and routes are collected from the sections list at that moment. Direct calls
 * first ask the access rules whether this person may change the data at once; everything else goes
 * through recordProcess and the workflow engine. Single records are handled field by field,
 * sections row by row.
 */
import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import type { Employee } from '../company/people'
import { type Call, defineFeature, type Handler, ok, refuse } from '../kit/feature'
import type { Lang } from '../language'
import { detailOf } from '../workflow/detail'
import { applicationById, mayRead, modify, openTask, resubmit, submit } from '../workflow/engine'
import { batchDecision, decision, rebut, withdraw } from '../workflow/handlers'
import { homeCalls } from '../workflow/lists'
import { accessOf, configuration, editorOf, isRunning } from './access'
import { educationLevels, lookUp, races } from './lookUps'
import { changedFields, type ChangeForm, recordProcess } from './process'
import { addRow, changedRows, recordRows, removeRow, type SentEntry } from './rows'
import { seedRecord } from './seed'
import { changeRow, directRow, isSound, rowFromBody, sections, type StoredSection } from './section'
import { changeValue, isSingle, otherRecord, singleChoices, singleFields, type SingleGroup, singleRecord, textOf } from './single'
import { texts } from './texts'

// Every section defines itself.
for (const file of readdirSync(join(import.meta.dirname, 'sections')).sort())
  await import(/* @vite-ignore */ `./sections/${file}`)

/** The rows of an application, or those on file. */
const rowsFor = (section: StoredSection): Handler => ({ user, query: { appId }, lang }) => {
  // Without an application the rows on file are shown, in the same shape that an application's
  // rows have.
  if (!appId)
    return ok(recordRows(user, section).map(row => ({ ...changeRow(section, row, lang), employee_no: user.employeeNo })))
  const application = applicationById(appId)
  // An unknown id, an application of another process and one this person may not read all get the
  // same answer, so the reply does not tell which it was.
  if (application?.process.key !== recordProcess.key || !mayRead(user, application))
    return refuse('workflow_not-found')
  const { valueList } = application.form as ChangeForm
  // Here v6 carries the earlier state for comparison. An added row has none, so its bare status is
  // passed on without going through changeRow.
  return ok(changedRows(section, valueList as SentEntry[][], appId)
    .map(({ row, before }) => ({ ...changeRow(section, row, lang), v6: row.status === 'add' ? before : changeRow(section, before, lang) })))
}

/**
 * Two separate reasons lock a section: an application for it is under way, or this person has no
 * direct editing there. An employee's family-members always need approval, while a manager edits
 * them directly unless an application is running.
 */
const isLocked = (user: Employee, section: StoredSection) =>
  isRunning(user, section.groupKey) || editorOf(user, section.groupKey) !== 'editable'

/**
 * Builds the calls of one section from its paths. The section's own routes are spread last, so
 * they replace a standard call with the same method and path.
 */
function rowCalls(section: StoredSection): Record<string, Handler> {
  const { direct, change } = section.paths
  const home = `/biz/personalInformation/${direct}`
  const guarded = (work: (call: Call) => ReturnType<Handler>): Handler => call =>
    isLocked(call.user, section) ? refuse('record_not-at-once') : work(call)
  // The lock is tested before the body is read, so a locked section answers record_not-at-once
  // even when the row is unreadable too.
  const withRow = (work: (call: Call, row: Record<string, unknown>) => ReturnType<Handler>) => guarded((call) => {
    const row = rowFromBody(section, call.body)
    return isSound(section, row) ? work(call, row) : refuse('record_unreadable')
  })
  return {
    [`GET ${home}Select`]: ({ lang }) => ok(section.choices?.(lang) ?? []),
    [`GET ${home}`]: ({ user, lang }) => ok(recordRows(user, section).map(row => directRow(section, row, lang))),
    [`POST ${home}Add`]: withRow(({ user }, row) => ok(addRow(user, section, row))),
    [`${section.editMethod ?? 'PUT'} ${home}Edit`]: withRow(({ user, body }, changed) => {
      // The row found is the stored object itself, so assigning to it is what saves the change.
      // The void keeps the row out of the answer.
      const row = recordRows(user, section).find(({ id }) => id === body.id)
      return row ? ok(void Object.assign(row, changed)) : refuse('record_unknown-row')
    }),
    [`DELETE ${home}Del`]: guarded(({ user, query }) => {
      const rows = recordRows(user, section)
      // A section can pick the row to remove from the query in its own way; otherwise the id
      // decides.
      const row = section.removed ? section.removed(rows, query) : rows.find(({ id }) => id === query.id)
      return row ? ok(removeRow(user, section, row)) : refuse('record_unknown-row')
    }),
    [`GET /biz/personalInfoResume/${change}`]: rowsFor(section),
    ...section.routes,
  }
}

/** Only what may be changed at once is kept; the rest of the body repeats what is on file. */
const saveSingle = (group: SingleGroup): Handler => ({ user, body }) => {
  // Access is worked out once, before the first field is written, and holds for the whole save.
  const { map, map3 } = accessOf(user, group)
  for (const field of singleFields[group]) {
    // A field needs code B and no pending change of its own. Others are skipped without a refusal,
    // since the body repeats them anyway. Only undefined counts as not sent: an empty text is
    // written and so clears the field. Note the two names: access goes by name, the request by
    // body.
    if (map[field.name] === 'B' && !map3[`${field.name}_processing`] && body[field.body] !== undefined)
      changeValue(user, field, body[field.body])
  }
  return ok()
}

const singleCalls = (group: SingleGroup, read: string, choices: string, save: string): Record<string, Handler> => ({
  [`GET /biz/personalInformation/${read}`]: ({ user, lang }) => ok(singleRecord(user, group, lang)),
  [`GET /biz/personalInformation/${choices}`]: ({ lang }) => ok(singleChoices[group](lang)),
  [`PUT /biz/personalInformation/${save}`]: saveSingle(group),
})

/** An objection to filing, before anybody is bothered; an empty message is a go-ahead. */
const validate: Handler = ({ user, body }) => {
  // The application does not exist yet, so the check gets an empty id and every running
  // application counts as another one.
  const form = recordProcess.read(body, user)
  const faults = recordProcess.check!(form, user, '')
  // For sections of rows this objection travels as the message of a successful answer; for a
  // single record the same key is a refusal.
  if (faults.includes('record_under-way') && !isSingle(form.groupKey))
    return ok(undefined, undefined, 'record_under-way')
  if (faults.length > 0)
    return refuse(faults.join(';'))
  // Only single records can be unchanged in this sense, because changedFields is empty for rows
  // whatever they contain.
  const isUnchanged = isSingle(form.groupKey) && changedFields(form).length === 0
  return ok(undefined, undefined, isUnchanged ? 'record_nothing-to-approve' : '')
}

/** The fields of a single record as people read them, beside the values that are stored. */
function readable(form: ChangeForm, lang: Lang): unknown {
  return changedFields(form).map(({ fieldName, oldValue, newValue }) => {
    const field = singleFields[form.groupKey as SingleGroup].find(({ name }) => name === fieldName) ?? { name: fieldName, body: '' }
    return { fieldName, oldValue: textOf(field, oldValue, lang), newValue: textOf(field, newValue, lang), oldKey: oldValue, newKey: newValue }
  })
}

const detail = detailOf(recordProcess, ({ form }, { lang }, task) => ({
  valueList: readable(form, lang),
  wfTaskComment: task?.decision?.comment ?? '',
}))

/** Who may not choose a step names their own, and the application goes back to its applicant. */
const sendBack: Handler = (call) => {
  // The request spells it taskDefkey, while rebut is given taskDefKey. With the leader step open,
  // naming leader becomes an empty key; with the director step open, leader is passed on as it is.
  const { appId, taskDefkey } = call.body
  const application = applicationById(appId)
  const isOwn = application && openTask(application)?.node.key === taskDefkey
  return rebut({ ...call, body: { ...call.body, taskDefKey: isOwn ? '' : taskDefkey } })
}

// Texts are merged from left to right, so a section's wording wins over a general one with the
// same key.
defineFeature({
  texts: Object.assign({}, texts, ...sections.map(section => section.texts)),
  seed: seedRecord,

  routes: {
    'GET /biz/personalInformation/personalInformationConfigurationShow': ({ user }) => ok(configuration(user)),
    'GET /biz/personalInformation/employeePersonalInformationOther': ({ user, lang }) => ok(otherRecord(user, lang)),
    ...singleCalls('base_info', 'companyInformation', 'basicInformationSelect', 'basicInformationEdit'),
    ...singleCalls('personInfo', 'employeePersonalInformation', 'personalInformationSelect', 'personalInformationEdit'),
    ...singleCalls('spouseInfo', 'spouseInformation', 'spouseInformationSelect', 'spouseInformationEdit'),
    'GET /biz/perInfoEject/nationEject': lookUp('race', races),
    'GET /biz/perInfoEject/culLvEject': lookUp('education_level', educationLevels),
    ...Object.assign({}, ...sections.map(rowCalls)) as Record<string, Handler>,

    'POST /workflow/epersonal/validate': validate,
    'POST /workflow/epersonal/submit': ({ user, body }) => submit(recordProcess, user, body),
    'POST /workflow/epersonal/modify': ({ user, body }) => modify(user, body.appId, body),
    'POST /workflow/epersonal/reSubmit': ({ user, body }) => resubmit(user, body.appId, body),
    'POST /workflow/epersonal/recall': withdraw,
    'GET /workflow/epersonal/getSelfApply': detail,
    'GET /workflow/epersonal/getSelfApproval': detail,
    'POST /workflow/epersonal/approve': decision('agree'),
    'POST /workflow/epersonal/reject': decision('reject'),
    'POST /workflow/epersonal/confirm': decision('confirm'),
    'POST /workflow/epersonal/batchApprove': batchDecision('agree'),
    'POST /workflow/epersonal/batchReject': batchDecision('reject'),
    'POST /workflow/epersonal/rebut': sendBack,
    ...homeCalls('/biz/mbepersonal/query', recordProcess),
  },
})

