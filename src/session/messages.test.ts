/*
 * Checks how message keys become texts and how the tabs get their labels. The table is shared by
 * the whole module, so it is installed afresh before each test.
 */
import { beforeEach, expect, it } from 'vitest'
import { tabBar } from '@/platform/tabBar'
import { getTranslateContent, loadLanguageAsync, setBarLabel, t } from './messages'

beforeEach(() => loadLanguageAsync('en', { 'leave_too-long': 'Too long', 'leave_overlap': 'Overlaps' }))

// The first three names are inherited by plain objects, so a bare index would find something there
// that is no text; Object.hasOwn keeps them out.
it.each(['constructor', 'toString', '__proto__', 'leave_unknown'])('shows the unknown key "%s" itself', (key) => {
  expect(t(key)).toBe(key)
})

it('gives each key of a refusal its own line', () => {
  expect(getTranslateContent('leave_too-long;leave_overlap')).toBe('Too long\n\rOverlaps')
  expect(getTranslateContent('leave_overlap')).toBe('Overlaps')
  expect(getTranslateContent()).toBe('')
})

it('forgets the table of the language before', () => {
  // Without messages an empty table is installed, so the key comes back.
  loadLanguageAsync('zh')
  expect(t('leave_overlap')).toBe('leave_overlap')
})

it('leaves the tabs alone that get no text', () => {
  const last = tabBar.items[4].text
  setBarLabel(['One', 'Two'])
  expect(tabBar.items.map(item => item.text)).toEqual(['One', 'Two', expect.any(String), expect.any(String), last])
})
