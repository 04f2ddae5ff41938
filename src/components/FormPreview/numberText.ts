export interface NumberOptions {
  decimalPlaces?: number | string
  min?: number | string
  max?: number | string
  /** Whether thousands are set apart where the number is typed. */
  thousandths?: boolean
}

const isSet = (option: unknown) => option !== undefined && option !== null && option !== ''

/** Rounds the text itself, since a number would lose the last digits of long ones. */
const round = (text: string, places: number) =>
  new Intl.NumberFormat('en', { useGrouping: false, maximumFractionDigits: places, signDisplay: 'negative' }).format(text as `${number}`)

function digitsOf(text: string, places: number | undefined): string {
  const sign = text.startsWith('-') ? '-' : ''
  const [whole, ...fraction] = text.replaceAll('-', '').replace(/^00+(?=\d)/, '').replace(places === 0 ? /\D/g : /[^\d.]/g, '').split('.')
  const digits = whole + (fraction.length > 0 ? `.${fraction.join('')}` : '')
  return /\d/.test(digits) ? sign + digits : ''
}

/** What somebody has typed as the number that it comes to, within the field's bounds. */
export function readNumber(text: string, { decimalPlaces, min, max }: NumberOptions): string {
  if (!text)
    return ''
  const places = isSet(decimalPlaces) ? Number(decimalPlaces) : undefined
  const digits = digitsOf(text, places)
  const number = places ? round(digits || '0', places) : digits
  if (Number(max) > Number(min ?? '') && Number(number) > Number(max))
    return String(max)
  // A least value of 0 binds nobody.
  return Number(min) && Number(number) < Number(min) ? String(min) : number
}

/** What an untouched field holds. */
export function firstNumber(defaultValue: unknown, options: NumberOptions): string {
  const isTooSmall = isSet(defaultValue) && isSet(options.min) && Number(defaultValue) < Number(options.min)
  return readNumber(String(isTooSmall ? options.min : isSet(defaultValue) ? defaultValue : 'none'), options)
}

/** The number as it stands in its field: 1,234,567.5 */
export function showNumber(number: string, { thousandths }: NumberOptions): string {
  if (!thousandths)
    return number
  const [whole, ...fraction] = number.split('.')
  return [whole.replace(/\B(?=(\d{3})+$)/g, ','), ...fraction].join('.')
}
