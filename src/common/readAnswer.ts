/**
 * An answer as the app reads it: some servers send null for what others leave out, at any depth, and defaults stand
 * in only for what is left out. What goes back to the server is taken from the answer itself.
 */
export function withoutNulls<T>(answer: T): T {
  if (Array.isArray(answer))
    return answer.map(withoutNulls) as T
  if (answer === null || typeof answer !== 'object')
    return answer
  return Object.fromEntries(Object.entries(answer).flatMap(([name, value]) => value === null ? [] : [[name, withoutNulls(value)]])) as T
}

/** The list in a JSON text, without empty entries; none where it cannot be read. */
export function readList<Entry>(json: unknown): Entry[] {
  try {
    const list: unknown = JSON.parse(String(json))
    return Array.isArray(list) ? list.filter(Boolean) : []
  }
  catch {
    return []
  }
}
