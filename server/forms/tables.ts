/*
 * Keeps the rows of tables that are edited one by one, apart from the form's values. Each call
 * passes through withRows, which finds the design, checks the right to read or write, and hands
 * over the stored rows. They live in memory under application and field, and the handlers change
 * that array in place.
 */
import type { Employee } from '../company/people'
import { type Call, type Handler, ok, refuse, type Reply } from '../kit/feature'
import { applicationById, draftOf, isChangeable, mayRead } from '../workflow/engine'
import { pageOfRows } from '../workflow/lists'
import { type Design, sayIn, type Values } from './design'
import { designByKey, processOf } from './process'

// Tables whose rows the server takes one by one, by application and field.
const tables = new Map<string, Values[]>()
let lastId = 0

/** Who has an application, or the draft of one, under their hands. */
function rightsOf(user: Employee, design: Design, appId: string) {
  // The number must be that of the user's own draft for this very process, so knowing somebody
  // else's number opens nothing.
  const isDraft = draftOf(user, processOf(design))?.appId === appId
  const application = applicationById(appId)
  return {
    reads: isDraft || Boolean(application && mayRead(user, application)),
    writes: isDraft || Boolean(application?.applicant === user && isChangeable(application)),
  }
}

function rowsOf(design: Design, { body, lang }: Call): Values[] {
  const key = `${body.appId} ${body.itemKey}`
  // The first access creates the rows, in that caller's language, and they stay so for later
  // readers. A field without prepared rows starts empty.
  if (!tables.has(key))
    tables.set(key, (design.rows?.[body.itemKey]?.(sayIn(lang)) ?? []).map(row => ({ ...row, rowId: ++lastId })))
  return tables.get(key)!
}

const withRows = (right: 'reads' | 'writes', work: (rows: Values[], call: Call) => Reply): Handler => (call) => {
  const { user, body } = call
  const design = designByKey(body.formKey)
  // The right is checked before rowsOf, so a refused call creates no table.
  if (!design || !rightsOf(user, design, body.appId)[right])
    return refuse('workflow_not-allowed')
  return work(rowsOf(design, call), call)
}

export const tableCalls: Record<string, Handler> = {
  'POST /workflow/frmDesignEcho/queryGridTableLoad': withRows('reads', (rows, { body }) => pageOfRows(rows, body, row => row)),

  'POST /workflow/frmDesignEcho/gridTableAdd': withRows('writes', (rows, { body }) => {
    // The new number is set last and thus replaces any rowId that was sent.
    rows.push({ ...body.gridMap, rowId: ++lastId })
    return ok(undefined, undefined, 'save_success')
  }),

  'POST /workflow/frmDesignEcho/gridTableEdit': withRows('writes', (rows, { body }) => {
    const index = rows.findIndex(({ rowId }) => rowId === body.gridMap.rowId)
    if (index < 0)
      return refuse('forms_row-gone')
    // The row is replaced as a whole, so a value left out of gridMap is gone.
    rows[index] = body.gridMap
    return ok(undefined, undefined, 'save_success')
  }),

  'POST /workflow/frmDesignEcho/gridTableDelete': withRows('writes', (rows, { body }) => {
    const index = rows.findIndex(({ rowId }) => rowId === body.gridMap.rowId)
    // A row already gone counts as deleted. Without this test, an index of -1 would make splice
    // remove the last row.
    if (index >= 0)
      rows.splice(index, 1)
    return ok(undefined, undefined, 'my-flow_delete_success')
  }),
}
