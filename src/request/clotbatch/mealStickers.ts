/*
 * Offers the server's meal stickers as choices, with each value as text.
 */
import { serverChoices } from '../serverChoices'

export const mealStickers = serverChoices(
  { url: '/biz/mbClOtBatch/findMealStickers', type: 'GET' },
  ({ name, value }: { name: string, value: string | number }) => ({ text: name, value: String(value) }),
)
