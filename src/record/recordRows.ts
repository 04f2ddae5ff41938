import { ref } from 'vue'
import { showRefusal } from '@/common/operation'
import { ajax } from '@/common/request'
import { getUUID } from '@/common/uuid'
import { tip } from '@/platform/feedback'
import { t } from '@/session/messages'
import { type ChangeEntry, changeSet, faultOf } from './changeSet'
import { useChoices } from './choices'
import type { Editor, RecordSection, Row, RowState } from './definition'
import { blankRow, isBlank, keepEdits, stateOf } from './readRow'

const OPEN = 'personal-info_savetip'

/** The rows of a section in one of its editors: opened, checked, closed, marked and restored, all before anything is sent. */
export function useRecordRows(section: RecordSection, editor: Editor, appId = '') {
  const choices = useChoices(section, editor)
  const rows = ref<RowState[]>([])
  const state = ref<'loading' | 'ready' | 'failed'>('loading')

  const othersOf = (row?: RowState) => rows.value.filter(other => other.key !== row?.key)
  const isAnyOpen = () => rows.value.some(({ isOpen }) => isOpen)

  const call = editor === 'direct'
    ? { url: `/biz/personalInformation/${section.paths.direct}` }
    : { url: `/biz/personalInfoResume/${section.paths.change}`, data: { appId } }

  /** What is being typed outlives the load; everything else is as the server has it now. */
  function renew(fresh: RowState[]): RowState[] {
    const kept = rows.value.filter(({ isOpen, status }) => editor === 'direct' && isOpen && status === 'add')
      .map((row) => {
        const blank = blankRow(section, editor, fresh)
        return { ...row, data: keepEdits(section, editor, blank, row.data, blankRow(section, editor, othersOf(row))) }
      })
    return [...kept, ...fresh.map((row) => {
      const old = rows.value.find(({ key, isOpen }) => editor === 'direct' && isOpen && key === row.key)
      return old ? { ...row, isOpen: true, data: keepEdits(section, editor, row.data, old.data, old.base!) } : row
    })]
  }

  async function reload(): Promise<boolean> {
    const answer = await ajax<Row[] | undefined>({ ...call, type: 'GET', noLoading: true })
    if (answer.done)
      rows.value = renew((answer.data ?? []).map(record => stateOf(section, record, editor)))
    if (answer.refused)
      await showRefusal(answer)
    return answer.done
  }

  /** The lists to pick from come first; without them a row could lose what it holds. */
  async function load(): Promise<void> {
    state.value = 'loading'
    state.value = await choices.load() && await reload() ? 'ready' : 'failed'
  }

  /** Says why something cannot be done now, and whether that is so. */
  function isRefused(reason?: string | string[]): boolean {
    if (reason)
      tip([reason].flat().map(t).join(''))
    return Boolean(reason)
  }

  /** A new row of the table into which nobody has typed may go without a word. */
  const isUntouched = (row: RowState) =>
    editor === 'table' && row.isOpen && row.status === 'add' && !row.opened && isBlank(section, editor, row, othersOf(row))

  function isBusy(): boolean {
    rows.value = rows.value.filter(row => !isUntouched(row))
    return isRefused(isAnyOpen() ? OPEN : undefined)
  }

  return {
    rows,
    state,
    choices,
    load,
    reload,
    isBusy,

    add(): void {
      const isFull = () => isRefused(section.admits?.(undefined, rows.value))
      if (editor === 'table' ? isBusy() || isFull() : isFull() || isBusy())
        return
      const data = blankRow(section, editor, rows.value)
      rows.value = [{ key: getUUID(), data, status: 'add', isOpen: true }, ...rows.value]
    },

    /** Only the table keeps to one open row. */
    open(row: RowState): void {
      if (editor === 'table' && isBusy())
        return
      row.opened = { ...row.data }
      row.isOpen = true
    },

    /** What speaks against the row as it stands; the user has been told. */
    isFaulty: (row: RowState) => isRefused(faultOf(section, row.data, editor)),

    close(row: RowState): void {
      row.isOpen = false
      row.opened = { ...row.data }
    },

    cancel(row: RowState): void {
      if (editor === 'table' && row.opened)
        Object.assign(row, { data: row.opened, isOpen: false })
      else if (row.base)
        Object.assign(row, { data: { ...row.base }, status: '', isOpen: false })
      else
        rows.value = othersOf(row)
    },

    remove(row: RowState): void {
      if (isBusy())
        return
      if (row.status === 'add')
        rows.value = othersOf(row)
      else
        row.status = 'delete'
    },

    restore(row: RowState): void {
      if (isRefused(section.admits?.(row.data, othersOf(row))))
        return
      if (editor !== 'table')
        row.status = ''
      else
        row.status = row.stored === 'edit' ? 'edit' : 'noedit'
    },

    /** Only one row may be flagged in some sections. */
    flag(row: RowState, name: string, value: boolean): void {
      row.data[name] = value
      if (value && isRefused(section.admits?.(row.data, othersOf(row))))
        row.data[name] = false
    },

    /** The changes for an application, or the message key that says why there are none. */
    changes(): ChangeEntry[][] | string {
      const written = rows.value.filter(row => !isUntouched(row))
      return written.some(({ isOpen }) => isOpen) ? OPEN : changeSet(section, written) ?? section.titles.unchanged
    },
  }
}
