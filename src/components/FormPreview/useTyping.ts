import { ref, watch } from 'vue'

/**
 * The text of an input. While somebody is in it the text is theirs: neither what it comes to as a value
 * nor a value from elsewhere changes it.
 *
 *     const { text, on } = useTyping(() => value.value, text => report(text))
 *     <input :value="text" v-on="on" />
 */
export function useTyping(shown: () => string, store: (text: string) => void, { atEachKey = true, left = () => {} } = {}) {
  const text = ref(shown())
  let isInside = false
  let hasTyped = false

  watch(shown, value => isInside || (text.value = value))

  const on = {
    focus() {
      isInside = true
      hasTyped = false
    },
    input(event: Event) {
      text.value = (event.target as HTMLInputElement).value
      hasTyped = true
      if (atEachKey)
        store(text.value)
    },
    blur() {
      if (hasTyped)
        store(text.value)
      isInside = false
      text.value = shown()
      left()
    },
  }

  return { text, on }
}
