/*
 * Serves batch overtime: lines are collected one by one, filed together as one application and
 * then decided on. Reading goes through batchToRead and changing through batchToChange, which pick
 * the batch and check the user's right to it; the handlers then write through the batch's own
 * keep. The same code thus serves the next batch and a filed one. Deciding, rejecting and
 * withdrawing are left to the shared workflow handlers.
 */
import { type Employee, nameOf } from '../company/people'
import { type Call, defineFeature, flag, ok, refuse, type Reply } from '../kit/feature'
import { inLang, type Lang } from '../language'
import { detailHead, overtimeLists } from '../overtime/lists'
import { texts as overtimeTexts } from '../overtime/texts'
import { optionsFor, typeName } from '../overtime/types'
import { detailOf } from '../workflow/detail'
import { applicationById, draftOf, rulesOf, saveDraft, submit, type TaskOfUser } from '../workflow/engine'
import { batchDecision, decision, flatResubmit, rebut, withdraw } from '../workflow/handlers'
import { type Batch, batchToChange, batchToRead, mayCorrect } from './batches'
import { type BatchLine, faultOf, mealStickers, readLine, totalsOf } from './lines'
import { type BatchForm, batchProcess, keepNextLines, nextLinesOf } from './process'
import { seedBatches } from './seed'
import { texts } from './texts'

/** Engineers and sales people have no meal stickers, their heads and the office have. */
const categoryOf = ({ unitId, account }: Employee) =>
  /^(?:rd|sa)/.test(unitId) && !['manager', 'second'].includes(account ?? '') ? '专业技术' : '办公室'

/**
 * Splitting an empty text yields one empty key, which the filter removes before the lookup.
 */
const optionNames = (keys: string, lang: Lang) =>
  keys.split(',').filter(Boolean).map(key => inLang(overtimeTexts[`mb-ot_${key}`], lang)).join(',')

/**
 * otMessage is worked out at each reading against the other lines, so correcting one line can also
 * clear the message of its neighbour.
 */
const rowOf = (line: BatchLine, { owner, lines }: Batch, lang: Lang) => ({
  ...line,
  employeeNo: owner.employeeNo,
  employeeName: nameOf(owner, lang),
  otTypeName: inLang(typeName(line.otType), lang),
  mealStickersName: inLang(mealStickers.find(({ value }) => value === line.mealStickers)?.name ?? ['', ''], lang),
  otApplyOptionsName: optionNames(line.otApplyOptions, lang),
  otMessage: faultOf(line, lines),
})

function loadDraft({ user }: Call) {
  const draft = draftOf(user, batchProcess)
  if (!draft)
    return ok()
  // The lines stay out of the reply, which carries just their total hours; queryPage lists them.
  const { lines, ...form } = draft.form as BatchForm
  return ok({ ...form, appId: draft.appId, otHours: totalsOf(lines).totalOtHours })
}

function submitBatch({ user, body }: Call): Reply {
  // Has to be asked before submit, which files the application and would make the answer false.
  const isNew = !applicationById(body.appId)
  const { data, ...reply } = submit(batchProcess, user, body)
  // A refused batch keeps its lines for another try. Resubmitting a batch that came back leaves
  // the next batch alone, as its lines are not from there.
  if (reply.code === 200 && isNew)
    keepNextLines(user, [])
  // The app gets the bare id here, while submit wraps it in an object.
  return { ...reply, data: (data as { appId: string } | undefined)?.appId }
}

function saveLine({ user, body }: Call, batch: Batch | undefined): Reply {
  if (!batch)
    return refuse('workflow_not-allowed')
  // The line is checked against its owner, but the right to type hours is that of the user, who
  // may be the owner's team lead.
  const line = readLine(body, batch.owner, mayCorrect(user))
  if (typeof line === 'string')
    return refuse(line)
  const isKnown = batch.lines.some(({ id }) => id === line.id)
  // An edited line keeps its place and a new one goes last. A new array is built either way, so
  // other holders of the old one see no change.
  batch.keep(isKnown ? batch.lines.map(other => other.id === line.id ? line : other) : [...batch.lines, line])
  return ok()
}

function deleteLine({ user, query }: Call): Reply {
  const batch = batchToChange(user, query.id)
  if (!batch)
    return refuse('workflow_not-allowed')
  // batchToChange has found the line in this batch, so a length of 1 means it is the last. Owners
  // may empty their own batches, as needsOne is set just for those who decide.
  if (batch.needsOne && batch.lines.length === 1)
    return refuse('clotbatch_last-line')
  batch.keep(batch.lines.filter(({ id }) => id !== query.id))
  return ok()
}

/**
 * Setting lines to undefined leaves them out of the JSON.
 */
const detail = detailOf(batchProcess, (application, { lang }, task) => ({
  ...detailHead(application, lang, task),
  ...totalsOf(application.form.lines),
  bizTypeKey: batchProcess.key,
  lines: undefined,
}))

function rightsOf({ application, task }: TaskOfUser<BatchForm>) {
  const { agree, reject, fromList, needsOpinion } = rulesOf(task, application)
  // isCommentEmpty says that the opinion may stay empty, hence the negation. A holiday batch of 14
  // hours gives isBatchApprove 0 and isCommentEmpty 0 to the team lead.
  return { isApprove: flag(agree), isReject: flag(reject), isBatchApprove: flag(fromList), isCommentEmpty: flag(!needsOpinion) }
}

const HOME = '/biz/mbClOtBatch'

defineFeature({
  texts,
  seed: seedBatches,

  routes: {
    [`GET ${HOME}/findEmployeeCategory`]: ({ user }) => ok({ a07: categoryOf(user) }),
    [`GET ${HOME}/getTempData`]: loadDraft,
    [`POST ${HOME}/tempDeposit`]: ({ user, body }) => saveDraft(batchProcess, user, body),
    [`POST ${HOME}/submitApply`]: submitBatch,

    [`GET ${HOME}/queryPage`]: ({ user, query, lang }) => {
      const batch = batchToRead(user, query.appId)
      return batch ? ok(batch.lines.map(line => rowOf(line, batch, lang)), batch.lines.length) : refuse('workflow_not-found')
    },
    [`GET ${HOME}/addDetailInfo`]: ({ user }) => ok({
      ...optionsFor(user),
      // Mostly as in the line before.
      otApplyOptions: nextLinesOf(user).at(-1)?.otApplyOptions ?? '',
      otAllowModifyOtHours: flag(mayCorrect(user)),
    }),
    [`GET ${HOME}/findMealStickers`]: ({ lang }) => ok(mealStickers.map(({ value, name }) => ({ value, name: inLang(name, lang) }))),
    // The options are those of the batch's owner, which matters when a team lead opens the line.
    [`GET ${HOME}/findDetailInfo`]: ({ user, query, lang }) => {
      const batch = batchToChange(user, query.id)
      const line = batch?.lines.find(({ id }) => id === query.id)
      return batch && line ? ok({ ...optionsFor(batch.owner), ...rowOf(line, batch, lang) }) : refuse('workflow_not-allowed')
    },
    // Blanking the id makes readLine give out a new one, so a copied line is added instead of
    // replacing its source. Lines can be added to the next batch but not to an application already
    // filed.
    [`POST ${HOME}/addDetail`]: call =>
      saveLine({ ...call, body: { ...call.body, id: '' } }, applicationById(call.body.appId) ? undefined : batchToRead(call.user, '')),
    [`PUT ${HOME}/editDetail`]: call => saveLine(call, batchToChange(call.user, call.body.id)),
    [`DELETE ${HOME}/deleteDetail`]: deleteLine,

    ...overtimeLists(HOME, batchProcess, ({ form }) => totalsOf(form.lines), rightsOf),
    [`GET ${HOME}/getMyApply`]: detail,
    [`POST ${HOME}/reApply`]: flatResubmit,
    [`POST ${HOME}/cancel`]: withdraw,

    [`GET ${HOME}/findModifyPermissions`]: ({ user }) => ok(flag(mayCorrect(user))),
    [`GET ${HOME}/getMyApproval`]: detail,
    [`POST ${HOME}/approve`]: decision('agree'),
    [`POST ${HOME}/reject`]: decision('reject'),
    [`POST ${HOME}/confirm`]: decision('confirm'),
    [`POST ${HOME}/batchApprove`]: batchDecision('agree'),
    [`POST ${HOME}/batchReject`]: batchDecision('reject'),
    [`POST ${HOME}/rebut`]: rebut,
  },
})
