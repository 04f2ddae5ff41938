/** Up to which percentage a bar has a colour. */
const COLORS: [upTo: number, color: string][] = [[25, '#FF0100'], [50, '#B4D921'], [75, '#FA8A2C'], [100, '#2BD73F']]

/** How much of a period's balance is left, as a bar; more than there was has none. The amounts may come as texts. */
export function barOf(available: number | string, balance: number | string): { width: string, backgroundColor: string } | undefined {
  const percentage = Number(available) / Number(balance) * 100
  const color = Number(available) > 0 && COLORS.find(([upTo]) => percentage <= upTo)?.[1]
  return color ? { width: `${percentage}%`, backgroundColor: color } : undefined
}
