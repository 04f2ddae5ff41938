import { computed, type Ref, ref } from 'vue'
import type { PayRow } from './payGrid'

/** Which items the user compares: the saved choice, and the marks on the way to the next one. */
export function useItemChoice(rows: Ref<PayRow[]>) {
  /** Keys; without any there is no choice, and everything shows. */
  const choice = ref<string[]>([])
  const marked = ref<string[]>([])
  /** Keys in the server's order; without a search there are none. */
  const found = ref<string[]>()
  const isChoiceFirst = ref(false)

  const entries = computed(() => {
    if (found.value)
      return found.value.flatMap(key => rows.value.find(row => row.key === key) ?? [])
    return isChoiceFirst.value ? rows.value.toSorted((a, b) => Number(isChosen(b)) - Number(isChosen(a))) : rows.value
  })
  const markedEntries = computed(() => entries.value.filter(({ key }) => marked.value.includes(key)))

  function isChosen({ key }: PayRow): boolean {
    return choice.value.includes(key)
  }

  /** Marks what is chosen; without a choice that is everything. */
  function restore(): void {
    marked.value = choice.value.length ? [...choice.value] : rows.value.map(({ key }) => key)
    isChoiceFirst.value = false
  }

  function showFound(keys: string[]): void {
    found.value = keys
    restore()
  }

  function markAll(isMarked: boolean): void {
    marked.value = isMarked ? entries.value.map(({ key }) => key) : []
  }

  /** What a search has left out is not chosen. */
  function confirm(): void {
    choice.value = markedEntries.value.map(({ key }) => key)
    restore()
  }

  /** Brings all entries back. Marks stay where no choice could replace them. */
  function cancel(): void {
    found.value = undefined
    if (choice.value.length === 0)
      return
    restore()
    isChoiceFirst.value = true
  }

  return { choice, marked, entries, markedEntries, restore, showFound, markAll, confirm, cancel }
}

export type ItemChoice = ReturnType<typeof useItemChoice>
