/*
 * Serves business trips from the draft to the confirmation of what they cost. `tripProcess` ties
 * the calls together: the shared workflow functions take it to save, submit and list applications,
 * while this module adds the day count, the draft and the detail view. All of it is handed to
 * `defineFeature` when the module is loaded.
 */
import { type Call, defineFeature, ok } from '../kit/feature'
import { inLang } from '../language'
import { detailOf } from '../workflow/detail'
import { draftOf, saveDraft, submit } from '../workflow/engine'
import { decision, decisionCalls, flatModify, flatResubmit, withdraw } from '../workflow/handlers'
import { homeCalls } from '../workflow/lists'
import { tripProcess } from './process'
import { seedTrips } from './seed'
import { texts } from './texts'
import { ACTUAL, daysBetween } from './types'

/**
 * Without a draft the empty value itself goes into the reply. `appId` and `employeeNo` follow the
 * form, so they win over fields of the same name in it.
 */
function loadDraft({ user }: Call) {
  const draft = draftOf(user, tripProcess)
  return ok(draft && { ...draft.form, appId: draft.appId, employeeNo: user.employeeNo })
}

/**
 * Serves the applicant and the approver alike. `isShowField` turns to '1' once any of the `ACTUAL`
 * fields is filled in, and the comment stays blank where there is no task or no decision yet.
 */
const detail = detailOf(tripProcess, ({ appId, processInstanceId, status, form }, { lang }, task) => ({
  appId,
  appStatus: status,
  processInstance: processInstanceId,
  cityName: form.cityKey,
  isRoomName: inLang(form.isRoomKey === '1' ? ['是', 'Yes'] : ['否', 'No'], lang),
  isShowField: ACTUAL.some(field => form[field]) ? '1' : '0',
  wfTaskComment: task?.decision?.comment ?? '',
}))

defineFeature({
  texts,
  seed: seedTrips,

  routes: {
    'GET /biz/MbBusiness/getLoadData': loadDraft,
    'GET /biz/MbBusiness/findCalculateDays': ({ query: { startDate, endDate } }) => ok(daysBetween(startDate, endDate)),
    'POST /biz/MbBusiness/temporaryData': ({ user, body }) => saveDraft(tripProcess, user, body),
    'POST /biz/MbBusiness/submitApply': ({ user, body }) => submit(tripProcess, user, body),

    'GET /biz/MbBusiness/getMyApply': detail,
    'POST /biz/MbBusiness/updateMyApply': flatModify,
    'POST /biz/Business/backAndSubmit': flatResubmit,
    'POST /biz/MbBusiness/cancel': withdraw,

    ...homeCalls('/biz/MbBusiness/query', tripProcess),
    'GET /biz/MbBusiness/getMyApproval': detail,
    // Sending back is shared with cars and dormitories.
    ...decisionCalls('/biz/MbBusiness'),
    'POST /biz/Business/affirm': decision('confirm'),
  },
})
