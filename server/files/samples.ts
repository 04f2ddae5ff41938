import { createPdf, createPng } from './documents'
import { storeFile } from './store'

/** Attachments for the sample data of any feature, by their uuids. */
export const SAMPLE_PDF = 'sample-itinerary'
export const SAMPLE_PICTURE = 'sample-photo'

storeFile('差旅行程单 Itinerary.pdf', 'application/pdf', createPdf('差旅行程单 Itinerary', [
  '晨岸科技 Harbour Light Tech',
  '上海虹桥 Shanghai - 北京南 Beijing    G2    07:00 - 11:29',
  '北京南 Beijing - 上海虹桥 Shanghai    G21   17:00 - 21:18',
  '合计 Total: ¥1,324.00',
]), SAMPLE_PDF)

/** Hills by the sea on a clear morning. */
storeFile('现场照片 Photo.png', 'image/png', createPng(480, 320, (x, y) => {
  const hill = 190 + 28 * Math.sin(x / 62) + 14 * Math.sin(x / 23)
  if (y > 250)
    return [58 + y % 7, 128 + y % 5, 158]
  if (y > hill)
    return [84, 140 - (y - hill) / 2, 112]
  if (Math.hypot(x - 350, y - 80) < 30)
    return [255, 236, 179]
  return [150 + y / 3, 200 + y / 8, 236]
}), SAMPLE_PICTURE)
