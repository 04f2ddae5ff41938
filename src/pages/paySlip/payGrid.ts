/** One figure of a pay slip. */
export interface PaySlipItem {
  figureName: string
  /** The amount, ready to read. */
  figValue: string
  /** The item's key, the same in every period; none on some totals. */
  saveToFig: string | number | null
  /** Shown even when nothing was paid. */
  isDisplayZero?: boolean
}

export interface PayColumn {
  period: string
  items: PaySlipItem[]
}

export interface PayRow {
  key: string
  name: string
  /** One for each column. */
  amounts: string[]
  differs: boolean
}

export const keyOf = ({ saveToFig }: PaySlipItem) => String(saveToFig)

export const isWorthShowing = ({ isDisplayZero, figValue }: PaySlipItem) => isDisplayZero === true || figValue !== '0.00'

/** What a comparison starts with: the period last seen and the one before it, oldest to the right. */
export function firstPeriods(current = '', periods: string[] = []): string[] {
  const place = Math.min(Math.max(0, periods.indexOf(current)), Math.max(0, periods.length - 2))
  return periods.slice(place, place + 2)
}

/** Every item that has something to show in one of the periods. All periods hold the same items in the same order. */
export function payRows(columns: PayColumn[]): PayRow[] {
  const [first] = columns
  return (first?.items ?? []).flatMap((item, index) => {
    const cells = columns.map(({ items }) => items[index])
    if (!cells.some(cell => cell && isWorthShowing(cell)))
      return []
    const amounts = cells.map(cell => cell?.figValue ?? '')
    return { key: keyOf(item), name: item.figureName, amounts, differs: amounts.some(amount => amount !== amounts[0]) }
  })
}

/** The rows that are left by the switch, which needs something to compare, and by the user's choice, if there is one. */
export const narrow = (rows: PayRow[], hidesSame: boolean, choice: string[]) => rows.filter(({ key, amounts, differs }) =>
  (differs || !hidesSame || amounts.length < 2) && (choice.length === 0 || choice.includes(key)))
