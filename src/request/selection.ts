import { computed, ref } from 'vue'
import type { ApprovalRow } from './definition'

type Choosable = Pick<ApprovalRow, 'taskRef' | 'canSelect' | 'isInAll'>

/** The rows chosen for a decision on many of them at once. They stay chosen when the list is loaded again. */
export function useSelection<Row extends Choosable>(rows: () => Row[]) {
  const isOn = ref(false)
  const marks = ref(new Set<string>())

  const keyOf = ({ taskRef }: Row) => JSON.stringify(taskRef)
  const isChosen = (row: Row) => marks.value.has(keyOf(row))

  const chosen = computed(() => rows().filter(isChosen))
  /** Those that "select all" takes. */
  const open = computed(() => rows().filter(({ canSelect, isInAll = true }) => canSelect && isInAll))
  const hasAll = computed(() => open.value.length > 0 && open.value.every(isChosen))

  function toggle(row: Row): void {
    if (!marks.value.delete(keyOf(row)))
      marks.value.add(keyOf(row))
  }

  function toggleAll(): void {
    marks.value = new Set(hasAll.value ? [] : open.value.map(keyOf))
  }

  return { isOn, chosen, open, hasAll, isChosen, toggle, toggleAll, clear: () => marks.value.clear() }
}
