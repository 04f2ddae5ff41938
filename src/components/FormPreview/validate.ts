/** What a field's value has to be; the first of these that is set is checked. */
export interface ValidationRule {
  required?: boolean
  validatorType?: string
  type?: string
  /** A regular expression as it is written in code: "/^\d+$/i". */
  pattern?: string
  /** Ready to read. */
  message?: string
}

export interface Validation {
  flag: boolean
  message: string
  /** The field that fails. */
  model: string
}

type Check = (text: string) => boolean

const matches = (pattern: RegExp): Check => text => pattern.test(text)

const HOST = (() => {
  const letter = 'a-z\\u00a1-\\uffff'
  const label = `[${letter}0-9]+(?:-[${letter}0-9]+)*`
  const address = '(?:[1-9]\\d?|1\\d\\d|2[01]\\d|22[0-3])(?:\\.(?:1?\\d{1,2}|2[0-4]\\d|25[0-5])){2}\\.(?:1?\\d{1,2}|2[0-4]\\d|25[0-4])'
  return `(?:${address}|(?:${label}\\.)+[${letter}]{2,}|localhost)`
})()

const CHECKS: Record<string, Check> = {
  // The same text again, so no "1.0" and no "1e3"; nothing at all is fine.
  number: text => text === '' || (Number.isFinite(Number.parseFloat(text)) && String(Number.parseFloat(text)) === text),
  phone: matches(/^1[345789]\d{9}$/),
  idcard: matches(/^(?:\d{15}|\d{17}[\dXx])$/),
}

const TYPE_CHECKS: Record<string, Check> = {
  url: matches(new RegExp(`^(?:(?:https?|ftp):)?//(?:\\S+@)?${HOST}(?::\\d{2,5})?(?:[/?#]\\S*)?$`, 'i')),
  email: matches(/^\w+([-+.]\w+)*@\w+([-.]\w+)*\.\w+([-.]\w+)*$/),
}

function matchesPattern(text: string, pattern: string): boolean {
  const [, source, flags] = /^\/(.+)\/([a-z]*)$/s.exec(pattern) ?? []
  if (source === undefined)
    return true
  try {
    // Made anew each time, as one with the flag "g" would go on where it last stopped.
    return new RegExp(source, flags).test(text)
  }
  catch {
    console.warn('正则表达示错误', pattern)
    return true
  }
}

function passes(value: unknown, { required, validatorType, type, pattern }: ValidationRule): boolean {
  const isMissing = value === undefined || value === null || value === ''
  if (required)
    return !isMissing
  const text = isMissing ? '' : String(value)
  if (validatorType)
    return !Object.hasOwn(CHECKS, validatorType) || CHECKS[validatorType](text)
  if (type)
    return !Object.hasOwn(TYPE_CHECKS, type) || TYPE_CHECKS[type](text)
  return !pattern || matchesPattern(text, pattern)
}

/** The first field that fails one of its rules, in the order of the rules. */
export function validate(models: Record<string, unknown>, rules: Map<string, ValidationRule[]>): Validation {
  for (const [model, list] of rules) {
    const value = Object.hasOwn(models, model) ? models[model] : undefined
    const failed = list.find(rule => !passes(value, rule))
    if (failed)
      return { flag: false, message: failed.message ?? '', model }
  }
  return { flag: true, message: '', model: '' }
}
