import { type Component, inject, type InjectionKey, nextTick, onBeforeUnmount, onMounted, type Ref, type ShallowRef, watch } from 'vue'
import { events } from '@/platform/events'
import { goBack, type Page, type Query, topPage } from '@/platform/pageStack'
import { isTab } from '@/platform/tabBar'
import { $onLaunched } from '@/session/launched'
import { t } from '@/session/messages'
import { setBadge } from './messageCount'

/** Said when something essential did not arrive. */
export const LOAD_FAILED = '加载失败,请检查你的网络设置'

/** What the frame around a page hands to it. */
export interface PageFrame {
  page: Page
  setTitle: (title: () => string) => void
  setButtonText: (text: () => string | Component) => void
  handlers: {
    refresh?: () => unknown
    reachBottom?: () => void
    titleButton?: () => void
  }
  /** Where `PageBar` puts what does not scroll. */
  bars: { top?: HTMLElement, bottom?: HTMLElement }
  /** Stands in the place of a page that has nothing to show. */
  failure: ShallowRef<{ text: string, retry: () => void } | undefined>
  scrollTo: (top: number) => void
  scrollTop: Ref<number>
  /** Tells the page when its end is on screen. Rows that do not fill the screen leave nothing to scroll. */
  watchEnd: () => void
}

export const pageFrame: InjectionKey<PageFrame> = Symbol('page frame')

const LATE = 'late answer'

export interface PageSetup {
  /** The message key of the title, or the ready text from a function. Without it the route's own title stays. */
  title?: string | (() => string)
  /** Once, when the launch has decided where the session starts. */
  load?: (query: Query) => unknown
  /** After `load`, and each time the page comes back on top. */
  show?: () => unknown
  /** While the page is on screen, an operation was answered whose own page had been left by then. */
  late?: () => unknown
  /** When the page is closed for good. */
  leave?: () => void
  /** Returns true to deal with a step back itself. */
  back?: () => boolean
  /** The pull-down; its mark stays until the promise settles. */
  refresh?: () => unknown
  reachBottom?: () => void
  titleButton?: () => void
  /** What the title bar's button shows; the route's own stays while it is empty. */
  buttonText?: () => string | Component
}

/** Everything a page has in common with the others. */
export function usePage(setup: PageSetup = {}) {
  const frame = inject(pageFrame)!
  const { page } = frame

  if (setup.title !== undefined) {
    const { title } = setup
    frame.setTitle(typeof title === 'function' ? title : () => t(title))
  }
  if (setup.buttonText)
    frame.setButtonText(setup.buttonText)
  Object.assign(frame.handlers, { refresh: setup.refresh, reachBottom: setup.reachBottom, titleButton: setup.titleButton })
  page.onBack = setup.back

  let isOpen = true
  let loading: unknown
  const hearLate = () => topPage.value === page && setup.late?.()
  events.on(LATE, hearLate)

  async function show(): Promise<void> {
    frame.failure.value = undefined
    if (isTab(page.path)) {
      // A new page is at its top; asking it to scroll would cost a layout before its first call.
      if (loading)
        frame.scrollTo(0)
      setBadge()
    }
    await $onLaunched
    if (!isOpen)
      return
    loading ??= Promise.resolve(setup.load?.(page.query))
    await loading
    if (isOpen && topPage.value === page)
      await setup.show?.()
  }

  /** For want of something essential, the page offers nothing but to be shown again. */
  function fail(text = LOAD_FAILED): void {
    frame.failure.value = { text, retry: show }
  }

  onMounted(() => {
    watch(
      () => topPage.value === page,
      isShown => isShown && void nextTick(show),
      { immediate: true, flush: 'post' },
    )
  })

  onBeforeUnmount(() => {
    isOpen = false
    events.off(LATE, hearLate)
    setup.leave?.()
  })

  return { query: page.query, scrollTo: frame.scrollTo, scrollTop: frame.scrollTop, fail }
}

/** Tells whether the page is the one on screen, or has been covered or left. */
export function useIsOnTop(): () => boolean {
  const { page } = inject(pageFrame)!
  return () => topPage.value === page
}

/**
 * Closes the page when its work is done. Whoever stepped back in the meantime stays where they are, and sees it there.
 *
 *     const leave = useLeave()
 *     if (await tellResult(await ajax(call)))
 *       await leave()
 */
export function useLeave(): (way?: () => unknown) => Promise<void> {
  const isOnTop = useIsOnTop()
  return async (way = goBack) => {
    if (isOnTop())
      await way()
    else
      events.emit(LATE)
  }
}
