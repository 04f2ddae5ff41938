import { ref, shallowRef } from 'vue'
import { listOf } from './schema'

/** One pick as the form keeps it: the value and the text that people read. */
export interface Pick { value: string, text: string }

/** A text of several picks in parts; the last part takes what is left over. */
function partsOf(text: string, count: number): string[] {
  const parts = text.split(',')
  return [...parts.slice(0, count - 1), parts.slice(count - 1).join(',')]
}

function stored(value: string, text: string, isSeveral: boolean): Pick[] {
  const values = isSeveral ? listOf(value) : [value].filter(Boolean)
  const texts = partsOf(text, values.length)
  return values.map((value, index) => ({ value, text: texts[index] ?? '' }))
}

/**
 * What is ticked in an open picker. It begins with what the form holds; those picks are `carried` until a page
 * shows their rows, and stay in the field also if none does.
 */
export function usePicks<Row extends object>(isSeveral: boolean, toPick: (row: Row) => Pick) {
  const rows = shallowRef<Row[]>([])
  const carried = ref<Pick[]>([])

  const isPicked = (row: Row) => rows.value.some(other => toPick(other).value === toPick(row).value)

  return {
    rows,
    carried,

    begin(value: string, text: string): void {
      rows.value = []
      carried.value = stored(value, text, isSeveral)
    },

    /** Finds the carried picks among the rows of a page. */
    meet(page: Row[]): void {
      if (!isSeveral)
        return
      const met = page.filter(row => carried.value.some(({ value }) => value === toPick(row).value))
      carried.value = carried.value.filter(({ value }) => !met.some(row => toPick(row).value === value))
      rows.value = [...rows.value, ...met.filter(row => !isPicked(row))]
    },

    isChosen: (row: Row) => isPicked(row) || (!isSeveral && rows.value.length === 0 && carried.value[0]?.value === toPick(row).value),

    /** One pick replaces the other; several are ticked and unticked. */
    choose(row: Row): void {
      if (!isSeveral)
        rows.value = [row]
      else if (isPicked(row))
        rows.value = rows.value.filter(other => toPick(other).value !== toPick(row).value)
      else
        rows.value = [...rows.value, row]
    },

    /** What the form is to hold. */
    result(): Pick {
      const picks = [...rows.value.map(toPick), ...isSeveral ? carried.value : []]
      const join = (parts: string[]) => parts.filter(Boolean).join(',')
      return { value: join(picks.map(({ value }) => value)), text: join(picks.map(({ text }) => text)) }
    },
  }
}
