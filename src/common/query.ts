// What would end or split a parameter is encoded. "+", "/", "=", "," and ":" stay as the HR server expects
// them in wrapped texts, lists and dates.
const UNSAFE = /[^\x21-\x7E]+|[%&#]/g

/** An unpaired half of a character cannot be sent. */
const encode = (text: string) => text.replace(UNSAFE, part => encodeURIComponent(part.toWellFormed()))

export function toQuery(data: object): string {
  return Object.entries(data)
    .map(([key, value]) => `${encode(key)}=${encode(String(value ?? ''))}`)
    .join('&')
}
