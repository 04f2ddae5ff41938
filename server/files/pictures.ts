/*
 * Draws an SVG portrait for each employee who has a photo set and stores it with that photo value
 * as its uuid, once, when the module is imported.
 */
import { people } from '../company/people'
import { storeFile } from './store'

const skins = ['#f6d3b8', '#eec19f', '#f9dcc6', '#e3b18c']
const hairs = ['#2d2a32', '#4a3528', '#1f1d24', '#6b4a34']
const shirts = ['#5b8def', '#e9806e', '#4fb3a5', '#9b7fd4', '#f0b45b', '#7a8ba3']
const walls = ['#dceaf7', '#fbe6dc', '#dff3ec', '#ece6f8', '#fdf1d9']

/** A drawn portrait, always the same for the same number. */
function portrait(number: number, isWoman: boolean): string {
  // The remainder keeps any number inside the list: 7 takes skin 3, hair 3, shirt 1 and wall 2,
  // counted from 0.
  const pick = (list: string[]) => list[number % list.length]
  const hair = pick(hairs)
  // Goes into the picture before body and face, so it lies behind them; short hair comes after the
  // face and lies on top.
  const longHair = `<path d="M26 46c0-18 10-28 24-28s24 10 24 28v26H26z" fill="${hair}"/>`
  const shortHair = `<path d="M30 44c-3-16 8-26 20-26s23 10 20 26l-5-9c-9 2-20 1-28-3z" fill="${hair}"/>`
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100"><rect width="100" height="100" fill="${pick(walls)}"/>${isWoman ? longHair : ''}<path d="M14 104c2-22 16-30 36-30s34 8 36 30z" fill="${pick(shirts)}"/><rect x="43" y="60" width="14" height="18" rx="7" fill="${pick(skins)}"/><ellipse cx="50" cy="47" rx="18" ry="21" fill="${pick(skins)}"/>${isWoman ? `<path d="M31 45c1-15 9-23 19-23s18 8 19 23c-8-2-14-6-18-12-4 6-11 10-20 12z" fill="${hair}"/>` : shortHair}<circle cx="43" cy="48" r="2" fill="#2d2a32"/><circle cx="57" cy="48" r="2" fill="#2d2a32"/><path d="M44 57q6 5 12 0" stroke="#a5543f" stroke-width="2" fill="none" stroke-linecap="round"/></svg>`
}

// The number comes from the place in people, so reordering that list changes the faces.
people.forEach((person, index) => {
  if (person.photo)
    storeFile(`${person.employeeNo}.svg`, 'image/svg+xml', portrait(index + 1, person.gender === 'f'), person.photo)
})
