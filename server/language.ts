export type Lang = 'zh' | 'en'

/** A text in Chinese and in English. */
export type Text = readonly [zh: string, en: string]

export const inLang = (text: Text, lang: Lang) => text[lang === 'zh' ? 0 : 1]
