/*
 * Runs stored texts through a read and a write in one go, and compares lists of day times, which
 * are plain minutes, as text.
 */
import { expect, it } from 'vitest'
import { nearestTime, readMoment, timesOf, timeText, writeMoment } from './dateText'

const STORED = 'yyyy-MM-dd HH:mm:ss.S'

it.each([
  ['2024-05-06 00:00:00.0', STORED, '2024-05-06 00:00:00.0'],
  ['2024-05-06 00:00:00.0', 'yyyy年M月d日', '2024年5月6日'],
  ['2024-05-06T09:07:05', 'yy/MM/dd H:mm ss', '24/05/06 9:07 05'],
  ['2024-05-06', 'YYYY-MM-DD', '2024-05-06'],
  ['2024', STORED, '2024-01-01 00:00:00.0'],
  ['2024-02', 'yyyy-MM', '2024-02'],
  ['20240506', 'yyyy-MM-dd', '2024-05-06'],
  ['2024年05月06日', 'yyyy-MM-dd', '2024-05-06'],
  ['06/05/2024', 'yyyy-MM-dd', undefined],
  ['2023-02-29', 'yyyy-MM-dd', undefined],
  ['soon', 'yyyy-MM-dd', undefined],
])('writes %s as %s', (text, pattern, written) => {
  // A text that cannot be read gives undefined, which passes through the && as the expected
  // result.
  const moment = readMoment(text)
  expect(moment && writeMoment(moment, pattern)).toBe(written)
})

// Steps of 20 minutes from 08:30 stop at 09:50, as 10:10 would pass the end. A start after the end
// drops both bounds, so 12-hour steps run from 00:00.
it.each([
  [{ startTime: '08:30', endTime: '10:00', timeInterval: '00:20' }, '08:30 08:50 09:10 09:30 09:50'],
  [{ startTime: '23:57', timeInterval: 'noInterval' }, '23:57 23:58 23:59'],
  [{ startTime: '23:58', endTime: '23:59', timeInterval: '00:00' }, '23:58 23:59'],
  [{ startTime: '18:00', endTime: '08:00', timeInterval: '12:00' }, '00:00 12:00'],
])('offers the times of %j', (range, times) => {
  expect(timesOf(range).map(timeText).join(' ')).toBe(times)
})

it('opens on the nearest time', () => {
  const times = timesOf({ startTime: '08:30', endTime: '10:00', timeInterval: '00:20' })
  // 09:18 lies 8 minutes from 09:10 but 12 from 09:30. Texts that are no time give the first
  // entry.
  expect(['', '06:00', '09:18', '09:50', '23:00', 'noon'].map(text => timeText(nearestTime(times, text))))
    .toEqual(['08:30', '08:30', '09:10', '09:50', '09:50', '08:30'])
})
