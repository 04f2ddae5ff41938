import { tabBar } from '@/platform/tabBar'

export const themeObj = {
  purple: '#8b6ad9',
  red: '#e16e50',
  cyan: '#53cbc1',
  blue: '#2e82ff',
  green: '#00bf7f',
  pink: '#d7617e',
  white: '#ffffff',
}

export type ThemeName = keyof typeof themeObj

/** The colour of marks, buttons and the selected tab; the white theme borrows the blue one. */
export function accentOf(theme: ThemeName): string {
  return themeObj[theme === 'white' ? 'blue' : theme] ?? themeObj.cyan
}

/** Colours title bars and everything marked as primary. */
export function initTheme(theme: ThemeName): void {
  const root = document.documentElement
  root.dataset.theme = theme
  root.style.setProperty('--primary', accentOf(theme))
  root.style.setProperty('--bar', themeObj[theme] ?? themeObj.cyan)
  root.style.setProperty('--on-bar', theme === 'white' ? '#000000' : '#ffffff')
  document.querySelector('meta[name=theme-color]')?.setAttribute('content', themeObj[theme])
}

export function initTabBar(theme: ThemeName): void {
  tabBar.selectedColor = accentOf(theme)
}
