/** The phone's key-value storage: a text is kept as it stands, anything else as JSON. */
export const storage = {
  text(key: string): string {
    return localStorage.getItem(key) ?? ''
  },

  record<T>(key: string): T | undefined {
    const text = localStorage.getItem(key)
    if (!text)
      return undefined
    try {
      return JSON.parse(text) as T
    }
    catch {
      return undefined
    }
  },

  write(key: string, value: unknown): void {
    localStorage.setItem(key, typeof value === 'string' ? value : JSON.stringify(value))
  },

  keys: () => Object.keys(localStorage),

  remove(...keys: string[]): void {
    keys.forEach(key => localStorage.removeItem(key))
  },
}
