// Bodies may hold anything; a form keeps only what has the right shape.

export const text = (value: unknown) => typeof value === 'string' ? value : ''

/** The text, if it has this shape from end to end. */
export const matching = (value: unknown, pattern: RegExp) => text(value) === pattern.exec(text(value))?.[0] ? text(value) : ''

/** "yyyy-MM-dd" */
export const day = (value: unknown) => matching(value, /20\d\d-\d\d-\d\d/)

/** "HH:mm" */
export const time = (value: unknown) => matching(value, /[0-2]\d:[0-5]\d/)
