/** The number that a text begins with; any other text stays what it is. */
export function leadingNumber(text: string): number | string {
  const number = Number.parseFloat(text)
  return Number.isFinite(number) ? number : text
}

/** An amount as a number, 0 where there is none. Halves go up, also those that a binary number just misses. */
export const toCents = (value: unknown) => Math.round(Number((Number(value) * 100).toPrecision(15))) / 100 || 0

/** An amount with its two decimals; what is no number stays what it is. */
export const withCents = (value: unknown) => value == null || value === '' || Number.isNaN(Number(value)) ? value : toCents(value).toFixed(2)
