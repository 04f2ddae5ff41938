/*
 * Defines the request for a missing card or for another time on an existing one, both under the
 * process "CRA". `handedOver` reads what the attendance record left in storage, and `cardMakeup`
 * takes such a start and fixes the kind of a new request from it. The kind decides how a draft is
 * read and where it is submitted; an existing request goes by its own `dataType` instead. Each
 * call has a mapping of its own, because the server names the same values differently from call to
 * call. A submit clears both the stored start and the one held in the closure, so the same card is
 * not offered twice.
 */
import { getDateToday, toMinute } from '@/common/dates'
import { unwrap } from '@/common/handover'
import { untilTotal } from '@/common/pagedList'
import { getUUID } from '@/common/uuid'
import { waitingText } from '@/common/waiting'
import { loadAnswer } from '@/common/loading'
import type { WorkflowTask } from '@/components/workflow/task'
import { goBack, relaunch } from '@/platform/pageStack'
import { storage } from '@/platform/storage'
import { HOME } from '@/platform/tabBar'
import { t } from '@/session/messages'
import { decisionUrls } from '../calls'
import { type ApprovalRow, defineRequest } from '../definition'
import { readYears } from '../genericLists'
import { rowRights, type RowFlags } from '../rowRights'
import CardForm from './CardForm.vue'

/** A missing card, or another time for one that is there. */
type Kind = 'add' | 'modify'

/** What the attendance record hands over: a day without a card, or the card to change. */
interface CardMakeupStart {
  /**
   * "move" becomes the kind "modify" in the form; anything else is treated as "add".
   */
  type: 'add' | 'move'
  date?: string
  cardDate?: string
  cardTimeShow?: string
  cardMachine?: string
  remark?: string
  appId?: string
  annex?: string
  otcc?: string
  cardNumber?: string
  cardRecId?: string
}

const emptyForm = () => ({
  dataType: 'add' as Kind,
  /** "yyyy-MM-dd" */
  date: getDateToday(),
  cardTimeOld: '',
  cardTimeNew: '09:00',
  /** "Entry" or "Exit" */
  machine: 'Entry',
  remark: '',
  annex: '',
  otcc: '',
  appId: '',
  cardNumber: '',
  cardRecId: '',
})

/**
 * One shape serves both kinds; a missing card leaves the old time and the card's number and record
 * blank.
 */
export type CardForm = ReturnType<typeof emptyForm>

/** A request as the server keeps it. */
interface CardMakeupDetail extends CardForm {
  id: string
  cardNo: string
  uuid: string
  /**
   * Can be a number, which is why `resubmit` turns it into text.
   */
  processInstance: string | number
  employeeNumber: string
  employeeName: string
  level5Desc: string
  statusTran: string
  color: string
  comment?: string
}

/**
 * Both kinds must have the same keys, since callers take a word without asking for the kind.
 */
const WORDS = {
  add: {
    hub: 'mb-card_card_replacement',
    details: 'mb-card_card_details',
    direction: 'mb-card_card_type',
    time: 'mb-card_card_replacement_time',
    reason: 'mb-card_reasons_card_replacement',
    why: 'mb-card_please_card_replacement',
  },
  modify: {
    hub: 'mb-card_change_card',
    details: 'mb-card_card_change_details',
    direction: 'mb-card_change_card_type',
    time: 'mb-card_card_change_time',
    reason: 'mb-card_reason_card_change',
    why: 'mb-card_please_change_card_replacement',
  },
}

/** The message keys of a kind. */
export const wordsOf = ({ dataType }: { dataType?: string }) => WORDS[dataType === 'modify' ? 'modify' : 'add']

/**
 * Anything but "Entry" reads as going out, a blank value included.
 */
const directionOf = (machine: string) => t(machine === 'Entry' ? 'mb-card_into_the_card' : 'mb-card_card_out')
export const directions = () => ['Entry', 'Exit'].map(key => ({ key, label: directionOf(key) }))

/**
 * A change with both times gives "08:10 -> 09:00". Without an old time, or for a missing card,
 * only the new time stands there.
 */
const timesOf = ({ dataType, cardTimeOld, cardTimeNew }: Pick<CardForm, 'dataType' | 'cardTimeOld' | 'cardTimeNew'>) =>
  dataType === 'modify' && cardTimeOld ? `${cardTimeOld} -> ${cardTimeNew ?? ''}` : cardTimeNew ?? ''

/**
 * Cuts "2026-05-06 08:00:00" to "2026-05-06"; null and undefined become blank, so rows and records
 * can pass their dates unchecked.
 */
const dayOf = (moment?: string | null) => (moment ?? '').slice(0, 10)
/**
 * Cuts first and then adds midnight, so a date that already has a time does not get a second one:
 * "2026-05-06" becomes "2026-05-06 00:00:00.0".
 */
const dateOf = ({ date }: CardForm) => `${dayOf(date)} 00:00:00.0`

// No two calls name the same things alike.

const filed = ({ remark, otcc, annex, appId }: CardForm) => ({ remark, otcc, annex, appId, bizTypeKey: 'CRA', formKey: 'CRA' })
/**
 * For saving and submitting a missing card. It has no old time and no card to point to.
 */
const missing = (form: CardForm) => ({ ...filed(form), date: dateOf(form), cardTimeNew: form.cardTimeNew, machine: form.machine })
/**
 * The new time goes as `time` and the direction as `cardMachine` here, unlike in the other two
 * bodies. The card's number and record tell the server which card is meant.
 */
const moved = (form: CardForm) => ({
  ...filed(form),
  date: dateOf(form),
  time: form.cardTimeNew,
  cardMachine: form.machine,
  cardNumber: form.cardNumber,
  cardRecId: form.cardRecId,
})
/**
 * What identifies the request comes from the stored record, what the user can edit comes from the
 * form. The applicant's `read` does not fill `appId` or `cardNumber`, so taking them from the form
 * would send blanks.
 */
const changed = (form: CardForm, { appId, cardNo, cardNumber, dataType, id, uuid }: CardMakeupDetail) => ({
  appId,
  cardNo,
  cardNumber,
  dataType,
  id,
  uuid,
  annex: form.annex,
  cardTimeNew: form.cardTimeNew,
  date: dateOf(form),
  machine: form.machine,
  otcc: form.otcc,
  remark: form.remark,
})

/**
 * A row gives the direction as `cardMachineKey` and the day as `cardDate`, where the form has
 * `machine` and `date`.
 */
interface CardMakeupRow extends Pick<CardForm, 'dataType' | 'cardTimeOld' | 'cardTimeNew' | 'appId'> {
  processInstance: string
  inputDate?: string
  cardDate?: string
  cardMachineKey: string
  statusTran: string
  color: string
  bizStatusDtoList?: { prefix: string, employeeName: string, suffix: string }[]
}

interface CardApprovalRow extends CardMakeupRow, RowFlags {
  taskId: string
  employeeName: string
  uuid?: string
  level5Desc: string
  stayTime?: { Day?: number, Hour?: number, Minute?: number }
  /** "UC" until everybody has decided. */
  appResult?: string
}

/**
 * Serves the pending, the batch and the done list. `isDone` changes two things: whether the linked
 * page is told to show its actions through `show`, and whether the second date text tells the
 * state of the process or the time waited.
 */
function approvalRow(row: CardApprovalRow, isDone: boolean): ApprovalRow {
  const { processInstance, appId, taskId, dataType, stayTime } = row
  // A row without a `dataType` takes the words of a missing card for its labels, while its type
  // stays blank.
  const words = wordsOf(row)
  // Passed on as they came, because the batch call sends these flags back with each item.
  const { isBatchApprove, isCommentEmpty, isReject, isApprove } = row
  return {
    taskRef: { processInstance, show: !isDone, appId, taskId },
    uuid: row.uuid ?? '',
    employeeName: row.employeeName,
    type: dataType ? t(words.hub) : '',
    dates: [
      toMinute(row.inputDate),
      isDone ? t(row.appResult === 'UC' ? 'mb-card_process_not_over' : 'mb-card_process_over') : waitingText(stayTime?.Day, stayTime?.Hour, stayTime?.Minute),
    ],
    lines: [
      { label: t('department'), value: row.level5Desc },
      { label: t(words.direction), value: directionOf(row.cardMachineKey) },
      { label: t(words.time), value: `${dayOf(row.cardDate)} ${timesOf(row)}` },
    ],
    status: { text: row.statusTran, color: row.color },
    ...rowRights(row, { processInstance, wfTaskComment: '', taskId, wfTaskApproveMode: '2' }),
    canSelect: isBatchApprove === 1,
    batchItem: { processInstanceId: processInstance, taskId, wfTaskApproveMode: '2', isBatchApprove, isCommentEmpty, isReject, isApprove },
  }
}

async function loadStart(): Promise<WorkflowTask | undefined> {
  const answer = await loadAnswer<WorkflowTask | undefined>({
    url: '/workflow/workflow/getInitDetail',
    type: 'GET',
    data: { processDefinitionKey: 'CRA' },
    noLoading: true,
  })
  // A failed call gives no task rather than an error, so callers have to cope with undefined.
  return answer.done ? answer.data : undefined
}

/** The day or the card that the attendance record has left. An absent value may come as "null". */
export function handedOver(): CardMakeupStart {
  // With nothing in storage the request is for a missing card, with no day given.
  const given = unwrap<CardMakeupStart>(storage.text('applyCard')) ?? { type: 'add' }
  // Only the exact text "null" is blanked. Otherwise it would count as a filled value: a `date` of
  // "null" would win over today in the draft's `read`.
  return Object.fromEntries(Object.entries(given).map(([name, value]) => [name, value === 'null' ? '' : value])) as unknown as CardMakeupStart
}

/** Missing cards and wrong times. A new request is one of the two; those that exist say themselves what they are. */
export function cardMakeup(start?: CardMakeupStart) {
  // Kept in a variable of its own because `submitted` empties it.
  let given = start
  // Fixed once for this definition. Clearing `given` after a submit does not turn a change into a
  // missing card.
  const kind: Kind = given?.type === 'move' ? 'modify' : 'add'

  /** The fields of the card that is to be changed; after a submit there is none. */
  function cardToMove(): Partial<CardForm> {
    // Works with nothing given as well: every field is then blank except the direction, which
    // falls back to "Entry".
    const { cardDate, cardTimeShow, cardMachine, remark, annex, otcc, appId, cardNumber, cardRecId } = given ?? {}
    return {
      date: dayOf(cardDate),
      cardTimeOld: cardTimeShow ?? '',
      machine: cardMachine || 'Entry',
      remark: remark ?? '',
      annex: annex ?? '',
      otcc: otcc ?? '',
      appId: appId ?? '',
      cardNumber: cardNumber ?? '',
      cardRecId: cardRecId ?? '',
    }
  }

  return defineRequest<CardForm, CardMakeupDetail>({
    processKey: 'CRA',
    formKey: 'cra',
    titles: {
      hub: WORDS[kind].hub,
      // Goes by the record and not by `kind`, since a page may show a request of the other kind.
      // Until a detail is there, the title is that of a missing card.
      applicant: ({ detail }) => t(wordsOf(detail ?? {}).details),
      approver: ({ detail }) => t(wordsOf(detail ?? {}).details),
    },
    applyTab: 'mb-card_application',
    start: loadStart,

    form: CardForm,
    // The kind is laid over the default "add", and has to come after the spread.
    emptyForm: () => ({ ...emptyForm(), dataType: kind }),
    peopleField: 'otcc',
    // A change without a date has no card behind it, as after a submit, when `cardToMove` gives
    // blanks. The user is told to start from the record; a missing card is not checked here.
    check: ({ dataType, date }) => dataType === 'modify' && !date ? 'mb-card_open-record' : undefined,
    // Asks for confirmation only before a submit or a change; other actions get no question from
    // here.
    question: filing => filing === 'submit' || filing === 'modify' ? 'mb-card_confirm' : undefined,

    draft: {
      ...kind === 'add' && {
        // Only a missing card has a stored draft. For a change the condition is false, and
        // spreading false adds neither `load` nor `save`.
        load: () => ({ url: '/biz/mbCRA/findTemp', type: 'GET', data: { bizTypeKey: 'CRA' } }),
        save: ({ form }) => ({ url: '/biz/mbCRA/tempDeposit', data: missing(form) }),
      },
      read(data: Partial<CardForm>) {
        // A change is filled from the card handed over, and the data passed in is ignored.
        if (kind === 'modify')
          return cardToMove()
        // The day is the draft's, else the one handed over, else today. A draft without a date,
        // opened for 2026-05-06, therefore shows that day. `dataType` is not returned, as it
        // follows from the kind.
        const { annex, cardTimeNew, date, machine, remark, otcc, appId } = data
        return {
          date: dayOf(date) || given?.date || getDateToday(),
          cardTimeNew: cardTimeNew || '09:00',
          machine: machine || 'Entry',
          remark: remark ?? '',
          annex: annex ?? '',
          otcc: otcc ?? '',
          appId: appId ?? '',
        }
      },
      // The two kinds differ in address, method and body. The identifier is made anew at each
      // call, so two submits do not share one.
      submit: ({ form }) => kind === 'add'
        ? { url: '/biz/mbCRA/addSupplementCard', data: { ...missing(form), uuid: getUUID() } }
        : { url: '/biz/mbCRA/modifyStaffCard', type: 'PUT', data: { ...moved(form), uuid: getUUID() } },
      submitted({ processInstance, appId }: { processInstance: string, appId: string }, { form }) {
        // Both copies must go: the variable serves this definition, the stored text the next call
        // of `handedOver`.
        given = undefined
        storage.remove('applyCard')
        // A missing card that was just submitted is opened among those under way, a change among
        // the completed ones.
        const type = kind === 'add' ? 'underway' : 'completed'
        return { processInstance, type, typeCard: form.machine === 'Entry' ? 'add' : 'modify', appId }
      },
      // Built from the form as submitted, so a change shows the old and the new time together.
      receipt: ({ form }) => [
        { label: t(wordsOf(form).time), value: `${form.date} ${timesOf(form)}` },
        { label: t(wordsOf(form).direction), value: directionOf(form.machine) },
      ],
      // After saving a draft the user goes back by two; after anything else the app starts again
      // at the home page.
      leave: after => after === 'save' ? goBack(2) : relaunch(HOME),
    },

    applicant: {
      // The approver's `load` asks the same address with the same data.
      load: ({ processInstanceId, taskId }) => ({ url: '/biz/mbCRA/findProcess', type: 'GET', data: { processInstance: processInstanceId, taskId } }),
      // The date is cut to its day, as the form expects, and absent texts become blank. The fields
      // that identify the card stay in the detail, where `changed` picks them up.
      read: ({ dataType, date, cardTimeOld, cardTimeNew, machine, remark, annex, otcc }) => ({
        dataType,
        date: dayOf(date),
        cardTimeOld: cardTimeOld ?? '',
        cardTimeNew,
        machine,
        remark: remark ?? '',
        annex: annex ?? '',
        otcc: otcc ?? '',
      }),
      // Takes the process from the task, while `resubmit` below takes it from the stored record.
      modify: ({ form, detail, task }) => ({
        url: '/biz/mbCRA/modifyApplication',
        type: 'PUT',
        data: { ...changed(form, detail), bizTypeKey: 'CRA', processInstance: task.processInstanceId },
      }),
      // Also sends the task and its approval mode, which a plain change does not need.
      resubmit: ({ form, detail, task: { processDefinitionKey, taskId, wfTaskApproveMode } }) => ({
        url: '/biz/CRA/backAddApplication',
        data: { ...changed(form, detail), bizTypeKey: processDefinitionKey, processInstance: String(detail.processInstance), taskId, wfTaskApproveMode },
      }),
      // Sends only what identifies the request; edits in the form are not part of it.
      recall: ({ task: { processInstanceId, appId } }) => ({
        url: '/biz/mbCRA/mbCancel',
        data: { processInstance: processInstanceId, wfTaskApproveMode: '2', appId },
      }),
      refusal: 'submitted_error',
    },

    approver: {
      load: ({ processInstanceId, taskId }) => ({ url: '/biz/mbCRA/findProcess', type: 'GET', data: { processInstance: processInstanceId, taskId } }),
      // Fills the opinion from the comment stored with the record, which may be absent.
      opinion: detail => detail.comment,
      // One body for the decisions below; the opinion travels as `wfTaskComment`.
      body: ({ task: { processInstanceId, taskId }, opinion }) => ({ processInstance: processInstanceId, wfTaskComment: opinion, taskId, wfTaskApproveMode: '2' }),
      agree: '/biz/mbCRA/mbApprove',
      reject: '/biz/mbCRA/mbReject',
      confirm: '/biz/CRA/confirm',
      rebut: '/biz/CRA/back',
      success: { agree: 'agreed', reject: 'rejected', confirm: 'my-flow_confirm_success' },
    },

    view: {
      // What is left over in `times` still holds the kind and both times, which `timesOf` needs. A
      // change then reads like "2026-05-06 08:10 -> 09:00" with the direction in brackets.
      applicant: ({ uuid, employeeNumber, employeeName, level5Desc, date, machine, statusTran, color, ...times }) => ({
        uuid,
        employeeNo: employeeNumber,
        employeeName,
        department: level5Desc,
        type: `${dayOf(date)} ${timesOf(times)} (${directionOf(machine)})`,
        status: { text: statusTran, color },
      }),
      // The time line gives only the new time; the old one is seen in the applicant's `type`
      // above.
      lines: detail => [
        { label: t('mb-card_attendance_card_type'), value: directionOf(detail.machine) },
        { label: t(wordsOf(detail).time), value: `${dayOf(detail.date)} ${detail.cardTimeNew ?? ''}` },
        { label: t(wordsOf(detail).reason), value: detail.remark },
      ],
      files: detail => detail.annex,
      people: detail => detail.otcc,
    },

    applications: {
      // "UC" asks for the years of requests under way, any other value for those of completed
      // ones. `call` makes the same choice, so the years fit the list.
      years: appResult => ({ url: `/biz/mbCRA/findCard${appResult === 'UC' ? 'Underway' : 'Completed'}Year`, type: 'GET' }),
      readYears,
      opensSeveral: true,
      call: ({ appResult, year }, page) => ({
        url: `/biz/mbCRA/findCard${appResult === 'UC' ? 'Underway' : 'Completed'}`,
        type: 'GET',
        data: { page, pageSize: 10, year },
      }),
      // `type` follows the tab the row stands in, and `typeCard` follows the row's own kind.
      row(row: CardMakeupRow, { appResult }) {
        // Takes the first entry alone. With an empty or absent list this is undefined, and the row
        // shows nobody it waits for.
        const [waiting] = row.bizStatusDtoList ?? []
        return {
          taskRef: { id: row.processInstance, type: appResult === 'UC' ? 'underway' : 'completed', typeCard: row.dataType, appId: row.appId },
          heading: dayOf(row.inputDate),
          lines: [
            { label: t(row.dataType === 'add' ? 'mb-card_repair' : 'mb-card_change_card'), value: `${dayOf(row.cardDate)} ${timesOf(row)}` },
            { label: t(wordsOf(row).direction), value: directionOf(row.cardMachineKey) },
          ],
          waiting: waiting && { prefix: waiting.prefix, names: waiting.employeeName, suffix: waiting.suffix },
          status: { text: row.statusTran, color: row.color },
        }
      },
    },

    approvals: {
      pending: {
        // A search replaces the page and its size, while the plain list comes ten at a time.
        call: ({ search }, page) => ({
          url: '/biz/mbCRA/findUCProcess',
          type: 'GET',
          data: search ? { queryCondition: search } : { page, pageSize: 10 },
        }),
        hasMore: untilTotal,
        row: (row: CardApprovalRow) => approvalRow(row, false),
      },
      batchList: {
        // Asks for no page, with or without a search, unlike the pending list at the same address.
        call: ({ search }) => ({ url: '/biz/mbCRA/findUCProcess', type: 'GET', data: search ? { queryCondition: search } : {} }),
        row: (row: CardApprovalRow) => approvalRow(row, false),
      },
      done: {
        // Here the search is added to the page instead of replacing it. A blank search spreads
        // nothing, so no empty condition is sent.
        call: ({ search }, page) => ({ url: '/biz/mbCRA/findCProcess', type: 'GET', data: { page, pageSize: 10, ...search && { queryCondition: search } } }),
        row: (row: CardApprovalRow) => approvalRow(row, true),
      },
      search: { placeholder: 'mb-card_keywords_search', delay: 700, batchDelay: 0 },
      countsLoaded: true,
      saysItems: true,
      ...decisionUrls('/biz/mbCRA'),
      // The server expects the selected items wrapped under this name, each being the `batchItem`
      // of its row.
      batchBody: proveApplyList => ({ proveApplyList }),
      success: { agree: 'agreed', reject: 'rejected' },
    },
  })
}
