import { inLang, type Lang } from '../language'
import { features } from './feature'

/** The message table of a language, from the texts of all features. */
export function tableOf(lang: Lang): Record<string, string> {
  return Object.fromEntries(features.flatMap(({ texts = {} }) =>
    Object.entries(texts).map(([key, text]) => [key, inLang(text, lang)])))
}
