/** Lays the sources over the target, skipping whatever is empty, 0 or false in them. */
export function extend<T extends object>(target: T, ...sources: object[]): T {
  for (const source of sources)
    Object.assign(target, Object.fromEntries(Object.entries(source).filter(([, value]) => value)))
  return target
}
