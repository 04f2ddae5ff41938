import type { Component } from 'vue'
import { routes } from './routes'

/** A page stands in the file that its route names; files of components start with a capital. */
export const files: Record<string, () => Promise<{ default: Component }>> = import.meta.glob<{ default: Component }>([
  '../pages/**/[a-z]*.vue',
  // Nearly every start leads to the workbench, so it comes with the app.
  '!../pages/index/index.vue',
])

export function pageFile(path: string): (() => Promise<{ default: Component }>) | undefined {
  return Object.hasOwn(routes, path) ? files[`..${path}.vue`] : undefined
}

/** Whether a new document would arrive: without a connection the open one is all there is. */
export async function isServed(): Promise<boolean> {
  try {
    return (await fetch(location.pathname, { cache: 'no-store' })).ok
  }
  catch {
    return false
  }
}
