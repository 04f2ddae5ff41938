import { shallowRef } from 'vue'
import { tabBar } from '@/platform/tabBar'

export type MessageTable = Record<string, string>

const current = shallowRef<MessageTable>({})

/** Installs the table of a language and makes it the current one. */
export function loadLanguageAsync(langId: string, messages?: MessageTable | null): void {
  current.value = messages ?? {}
  document.documentElement.lang = langId
}

/** False until somebody's language is known. */
export const hasTexts = () => Object.keys(current.value).length > 0

/** The text of a message key; a key that the table lacks shows itself. */
export function t(key: string): string {
  return Object.hasOwn(current.value, key) ? current.value[key] ?? key : key
}

/** Translates each ";"-separated key of a server message. */
export function translateParts(message: string): string[] {
  return message.split(';').map(t)
}

/** A server message as text for a dialog, one line for each key. */
export function getTranslateContent(message = ''): string {
  return message && translateParts(message).join('\n\r')
}

export function setBarLabel(texts: string[]): void {
  texts.forEach((text, index) => tabBar.items[index].text = text)
}

export function translateTabBar(): void {
  setBarLabel(['messages', 'mailList', 'workbench', 'clockIn', 'mine'].map(t))
}
