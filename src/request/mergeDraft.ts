/** The fields of a form as the server holds them, to tell later what the user has changed. */
export type Snapshot = Record<string, string | undefined>

export const snapshotOf = (form: object): Snapshot =>
  Object.fromEntries(Object.entries(form).map(([name, value]) => [name, JSON.stringify(value)]))

/** A form with what is stored of it. Where that is null the form stays as it begins. */
export const filledForm = (empty: object, stored: object = {}): object =>
  ({ ...empty, ...Object.fromEntries(Object.entries(stored).filter(([name, value]) => value !== null || !(name in empty))) })

/** A fresh record of the server, with what was typed since the last one laid over it. */
export function keepTyped(stored: object, typed: object, last: Snapshot): object {
  const changes = Object.entries(typed).filter(([name, value]) => JSON.stringify(value) !== last[name])
  return { ...stored, ...Object.fromEntries(changes) }
}
