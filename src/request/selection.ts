import { computed, ref, shallowRef } from 'vue'
import type { ApprovalRow } from './definition'

type Choosable = Pick<ApprovalRow, 'canSelect' | 'isInBatch'>

/** The rows chosen for a decision on many of them at once. */
export function useSelection<Row extends Choosable>(rows: () => Row[]) {
  const isOn = ref(false)
  const chosen = shallowRef<ReadonlySet<Row>>(new Set())

  /** Those that "select all" takes: a row that no batch would send is left out. */
  const open = computed(() => rows().filter(({ canSelect, isInBatch }) =>
    canSelect && (!isInBatch || isInBatch('agree') || isInBatch('reject'))))
  const hasAll = computed(() => open.value.length > 0 && open.value.every(row => chosen.value.has(row)))

  function toggle(row: Row): void {
    const rest = [...chosen.value].filter(other => other !== row)
    chosen.value = new Set(chosen.value.has(row) ? rest : [...rest, row])
  }

  function toggleAll(): void {
    chosen.value = new Set(hasAll.value ? [] : open.value)
  }

  return { isOn, chosen, open, hasAll, toggle, toggleAll, clear: () => chosen.value = new Set() }
}
