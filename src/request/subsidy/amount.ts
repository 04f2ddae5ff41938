/** An amount as the server keeps it, "12.500", from the number that a text begins with; empty without one. */
export function toAmount(text: string | number | null | undefined): string {
  const [number] = /^\s*-?(?:\d+\.?\d*|\.\d+)/.exec(String(text ?? '')) ?? []
  return number ? Number(number).toFixed(3) : ''
}
