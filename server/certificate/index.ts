/*
 * Connects the certificate pages to the workflow. Calls that start a request or list requests name
 * the kind, and forKind picks its process; calls about an existing request find it by appId, and
 * decisions go straight to the shared handlers. The detail call draws the picture and returns its
 * id, and the open preview route then serves that same picture, so a preview can only follow a
 * detail call.
 */
import { departmentOf } from '../company/people'
import { type Call, defineFeature, type Handler, ok, refuse } from '../kit/feature'
import type { Lang } from '../language'
import { headerOf } from '../workflow/detail'
import { applicationById, draftOf, informedOf, mayRead, submit, type TaskOfUser, taskFor } from '../workflow/engine'
import { batchDecision, decision, flatModify, flatResubmit, holdDraft, rebut, withdraw } from '../workflow/handlers'
import { homeCalls } from '../workflow/lists'
import type { Application, ProcessDefinition } from '../workflow/process'
import { flaggedApprovalRow } from '../workflow/rows'
import { pictureByUuid, pictureOf } from './pictures'
import { type CertificateForm, certificates } from './process'
import { seedCertificates } from './seed'
import { type CertificateKey, controlsOf, presetsOf } from './templates'
import { texts } from './texts'

type Process = ProcessDefinition<CertificateForm>

/** All kinds share their calls, which name the kind. */
const forKind = (keyIn: (call: Call) => string, handlerOf: (process: Process) => Handler): Handler => (call) => {
  // Only own keys count: "constructor" would otherwise find what every object inherits. The
  // handler is made per call, once the kind is known.
  const key = keyIn(call)
  return Object.hasOwn(certificates, key) ? handlerOf(certificates[key as CertificateKey])(call) : refuse('workflow_not-found')
}

/**
 * A missing formKey becomes the text "undefined", which is no kind and is refused as such.
 */
const inBody = ({ body }: Call) => String(body.formKey)

/**
 * Splitting an empty string gives one empty part, which the filter drops; otherwise nobody chosen
 * would read as one person without a number.
 */
const peopleIn = (otCc: string) => otCc.split(',').filter(Boolean).map(employeeNo => ({ employeeNo }))

const template = (process: Process): Handler => ({ user, lang }) => {
  const key = process.key as CertificateKey
  const draft = draftOf(user, process)
  // A draft brings back what was typed; without one the form opens with the presets for this user,
  // and an empty appId tells the page so.
  const { values, reason, otCc } = (draft?.form ?? { values: presetsOf(key, user), reason: '', otCc: '' }) as CertificateForm
  return ok({ appId: draft?.appId ?? '', otCcList: peopleIn(otCc), controlList: controlsOf(key, values, user, lang), reason })
}

/** Gives a certificate to those who may read it. */
const withCertificate = (answer: (application: Application<CertificateForm>, call: Call) => object | Promise<object>): Handler => async (call) => {
  const application = applicationById(call.query.appId)
  // An unknown id, a request of another process and one the user may not read get the same answer,
  // so the caller cannot tell them apart. The test for a certificate is also what allows the cast
  // below.
  if (!application?.process.isCertificate || !mayRead(call.user, application))
    return refuse('workflow_not-found')
  // Awaiting serves both kinds of answer, the plain object of stored and the promise of detail.
  return ok(await answer(application as Application<CertificateForm>, call))
}

async function detail(application: Application<CertificateForm>, { user, lang, query }: Call) {
  // The picture may still be rendering at this point, so its bytes are awaited further down.
  // Asking for it here also makes it available to the preview.
  const { uuid, png } = pictureOf(application)
  return {
    ...headerOf(application, lang),
    level5Desc: departmentOf(application.applicant, lang),
    reason: application.form.reason,
    otCcList: informedOf(application).map(({ employeeNo }) => ({ employeeNo })),
    base64Str: Buffer.from(await png).toString('base64'),
    imageUuid: uuid,
    wfTaskComment: taskFor(user, application, query.taskId)?.decision?.comment ?? '',
  }
}

function stored({ appId, applicant, process, form: { values, reason } }: Application<CertificateForm>, { lang }: Call) {
  // The controls are built for the applicant, not the caller, since an approver may open the
  // request too.
  const controlList = controlsOf(process.key as CertificateKey, values, applicant, lang)
  return {
    controlList,
    reason,
    proveApplyDataList: controlList.map(({ id, dataType, value }) => ({ proveApplyId: appId, controlId: id, controlValue: value, dateType: dataType })),
  }
}

function approvalRow(found: TaskOfUser, lang: Lang) {
  // The three parts of the waiting time are taken out of the row and come back nested under
  // diffTime, so they do not appear twice.
  const { waitDay, waitHour, waitMinute, ...row } = flaggedApprovalRow(found, lang)
  return { ...row, diffTime: { Day: waitDay, Hour: waitHour, Minute: waitMinute }, workflowSelfApplyRuleDto: { formKey: row.formKey } }
}

const LISTS = '/biz/mbProveApply/query'
const listsOf = (process: Process) => homeCalls(LISTS, process, { approval: approvalRow })
/**
 * The income process serves here only to learn the names of the calls. Each request then builds
 * the lists of the kind it names and takes the call of the same name, so all kinds must offer the
 * same calls.
 */
const lists = Object.fromEntries(Object.keys(listsOf(certificates.INCOME)).map(call =>
  [call, forKind(({ query }) => query.processDefinitionKey, process => listsOf(process)[call])]))

/**
 * The page wraps its list in proveApplyList, while the shared batch handler expects the list as
 * the body itself.
 */
const batch = (handler: Handler): Handler => call => handler({ ...call, body: call.body.proveApplyList })

defineFeature({
  texts,
  seed: seedCertificates,

  routes: {
    'GET /biz/mbProveApply/queryTempHtml': forKind(({ query }) => query.tempId, template),
    'POST /biz/mbProveApply/hold': forKind(inBody, holdDraft),
    'POST /biz/mbProveApply/startApply': forKind(inBody, process => ({ user, body }) => submit(process, user, body)),

    'GET /biz/mbProveApply/getApplyData': withCertificate(detail),
    'GET /biz/mbProveApply/getApproveApplyData': withCertificate(detail),
    'GET /biz/mbProveApply/getEditApplyData': withCertificate(stored),
    'PUT /biz/mbProveApply/editApply': flatModify,
    'POST /biz/proveApply/backAddApplication': flatResubmit,
    'POST /biz/mbProveApply/mbCancel': withdraw,

    ...lists,
    'POST /biz/mbProveApply/mbApprove': decision('agree'),
    'POST /biz/mbProveApply/mbReject': decision('reject'),
    'POST /biz/mbProveApply/batchApprove': batch(batchDecision('agree')),
    'POST /biz/mbProveApply/batchReject': batch(batchDecision('reject')),
    'POST /biz/proveApply/approve': decision('agree'),
    'POST /biz/proveApply/reject': decision('reject'),
    'POST /biz/proveApply/confirm': decision('confirm'),
    'POST /biz/proveApply/reback': rebut,
  },

  openRoutes: {
    // Shown by its address alone, so no token comes with it; only readers of the request know the id.
    'GET /biz/mbProveApply/preview': async ({ query, context }) => {
      // Finds only the latest picture of a request, and only if it was drawn since the server
      // started.
      const picture = pictureByUuid(query.uuid)
      if (!picture)
        return context.body(null, 404)
      // An hour in the browser's cache does no harm: a certificate that changes gets a new id, so
      // what lies behind an id stays the same.
      return context.body(await picture.png, 200, { 'Content-Type': 'image/png', 'Cache-Control': 'private, max-age=3600' })
    },
  },
})
