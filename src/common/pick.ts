/** A record with only these fields of another; what a server wants and nothing besides. */
export function pick<T extends object, Name extends keyof T>(record: T, ...names: Name[]): Pick<T, Name> {
  return Object.fromEntries(names.map(name => [name, record[name]])) as Pick<T, Name>
}

/** A record without these fields. */
export function omit<T extends object, Name extends keyof T>(record: T, ...names: Name[]): Omit<T, Name> {
  return Object.fromEntries(Object.entries(record).filter(([name]) => !names.includes(name as Name))) as Omit<T, Name>
}
