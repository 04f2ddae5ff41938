import { onBeforeUnmount, type Ref, watch } from 'vue'
import { takeBack } from '@/platform/pageStack'

/** While something is open over the page, a step back closes it and leaves the page where it is. */
export function useBackCloses(isOpen: Ref<boolean>, close = () => { isOpen.value = false }): void {
  let release = () => {}
  // At once, since closing may itself lead a page back.
  watch(isOpen, (isOpen) => {
    release()
    release = isOpen ? takeBack(close) : () => {}
  }, { immediate: true, flush: 'sync' })
  onBeforeUnmount(() => release())
}
