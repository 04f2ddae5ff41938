import { computed, markRaw, shallowReactive } from 'vue'
import { HOME, isTab } from './tabBar'

export type Query = Record<string, string>

export interface Page {
  id: number
  /** Its path and query, as the address bar shows them. */
  address: string
  path: string
  query: Query
  /** Its place in the browser's history, counted from where the app started. */
  depth: number
  openedAt: number
  /** Returns true when the page deals with the step back itself. */
  onBack?: () => boolean
}

interface Place { depth: number }

/** The second tap of a double tap comes within this time. */
const DOUBLE_TAP = 300

const state = shallowReactive({
  /** Bottom first; the last one is on screen. */
  stack: [] as Page[],
  /** Tab pages that were left for another tab stay alive. */
  tabs: [] as Page[],
})

let lastId = 0

function parse(address: string): Pick<Page, 'path' | 'query'> {
  const [path, query = ''] = address.split(/\?(.*)/s)
  return {
    path: path.startsWith('/') ? path : `/${path}`,
    query: Object.fromEntries(new URLSearchParams(query)),
  }
}

function createPage(address: string, depth: number): Page {
  return markRaw({ id: ++lastId, address, depth, openedAt: Date.now(), ...parse(address) })
}

const top = () => state.stack[state.stack.length - 1]
const addressNow = () => location.hash.slice(1) || HOME
const depthNow = () => (history.state as Place | null)?.depth ?? 0

function keepPlace(address: string, depth: number): void {
  history.replaceState({ depth } satisfies Place, '', `#${address}`)
}

// Moving through the browser's history takes a moment; every step waits for the one before.
let arrived: (() => void) | undefined
let lastStep = Promise.resolve()

function travel(steps: number): Promise<void> {
  if (steps === 0)
    return Promise.resolve()
  return new Promise((resolve) => {
    const timer = setTimeout(() => arrived?.(), 1000)
    arrived = () => {
      clearTimeout(timer)
      arrived = undefined
      resolve()
    }
    history.go(steps)
  })
}

function step(move: () => void | Promise<void>): Promise<void> {
  // A step that fails must not hold up the next one.
  lastStep = lastStep.then(move, move)
  return lastStep
}

function showDepth(depth: number): void {
  const below = state.stack.filter(page => page.depth <= depth)
  // After a reload, or on the way forward, the page has to be made again.
  if (below[below.length - 1]?.depth !== depth)
    below.push(createPage(addressNow(), depth))
  state.stack = below
}

/** What lies over the pages; the last one is on top. */
const overlays: { page: Page, close: () => void }[] = []

/** True when something over the page, or the page itself, has dealt with a step back. */
function takesStep(page: Page): boolean {
  const overlay = overlays.findLast(other => other.page === page)
  overlay?.close()
  return Boolean(overlay || page.onBack?.())
}

function onPopState(event: PopStateEvent): void {
  if (arrived)
    return arrived()
  const place = event.state as Place | null
  const current = top()
  if (!place) {
    // Somebody typed an address.
    const address = addressNow()
    keepPlace(address, current.depth + 1)
    if (isTab(parse(address).path))
      void relaunch(address)
    else
      state.stack = [...state.stack, createPage(address, current.depth + 1)]
    return
  }
  const steps = current.depth - place.depth
  let isTaken = false
  if (steps > 0) {
    // Where the page takes over, the browser returns to it before anything that the page starts.
    void step(() => isTaken ? travel(steps) : undefined)
    isTaken = takesStep(current)
  }
  if (!isTaken)
    showDepth(place.depth)
}

/** Every living page; those not on top are kept, unseen. */
export const livingPages = computed(() => [...state.tabs, ...state.stack])
export const topPage = computed(top)

export function startPages(): void {
  const depth = depthNow()
  const address = addressNow()
  keepPlace(address, depth)
  state.stack = [createPage(address, depth)]
  window.addEventListener('popstate', onPopState)
}

/** Opens a page on top of the others; a double tap opens it once. */
export function goPage(address: string): Promise<void> {
  return step(() => {
    if (top().address === address && Date.now() - top().openedAt < DOUBLE_TAP)
      return
    const depth = top().depth + 1
    history.pushState({ depth } satisfies Place, '', `#${address}`)
    state.stack = [...state.stack, createPage(address, depth)]
  })
}

/** Opens a page in place of the one on screen. */
export function replacePage(address: string): Promise<void> {
  return step(() => {
    const { depth } = top()
    keepPlace(address, depth)
    state.stack = [...state.stack.slice(0, -1), createPage(address, depth)]
  })
}

async function openAlone(address: string): Promise<void> {
  await travel(-depthNow())
  keepPlace(address, 0)
  state.tabs = []
  state.stack = [createPage(address, 0)]
}

/** Opens a page in place of all others. */
export function relaunch(address: string): Promise<void> {
  return step(() => openAlone(address))
}

/** The same, unless that page is on screen already. */
export function relaunchOnce(path: string): Promise<void> {
  return step(() => top().path === path ? undefined : openAlone(path))
}

export function switchTab(path: string): Promise<void> {
  return step(async () => {
    if (top().path === path)
      return
    await travel(-depthNow())
    keepPlace(path, 0)
    const living = [...state.tabs, ...state.stack.filter(page => isTab(page.path))]
    const tab = living.find(page => page.path === path) ?? createPage(path, 0)
    state.tabs = living.filter(page => page !== tab)
    state.stack = [tab]
  })
}

/** What lies over the page takes the next step back. Call the result when it is gone. */
export function takeBack(close: () => void): () => void {
  const overlay = { page: top(), close }
  overlays.push(overlay)
  return () => {
    if (overlays.includes(overlay))
      overlays.splice(overlays.indexOf(overlay), 1)
  }
}

/** The title bar's arrow, the browser's button and the pages themselves all go back this way. */
export function goBack(steps = 1): Promise<void> {
  return step(async () => {
    if (takesStep(top()))
      return
    const { depth, path } = top()
    if (depth > 0) {
      const target = Math.max(0, depth - steps)
      await travel(target - depth)
      return showDepth(target)
    }
    // A page opened by its address has nothing below it but the workbench.
    if (!isTab(path)) {
      keepPlace(HOME, 0)
      state.stack = [createPage(HOME, 0)]
    }
  })
}
