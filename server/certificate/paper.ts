/*
 * Draws a letter as an SVG picture of fixed width whose height follows the text. SVG does not wrap
 * text, so linesOf breaks it by estimated widths, and drawPaper stacks the lines and puts the foot
 * below them. The estimates count in font sizes, not pixels: a line holds (1080 - 2 * 76) / 42,
 * about 22 Chinese characters. Text from the letter passes through escape on its way into the
 * markup.
 */
import type { Letter } from './letter'

const WIDTH = 1080
const MARGIN = 76
const SIZE = 42
const LEADING = 70

/** Characters that no XML may hold: a single one would spoil the whole picture. */
const FORBIDDEN = /[^\t\n\r\u{20}-\u{D7FF}\u{E000}-\u{FFFD}\u{10000}-\u{10FFFF}]/gu
const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' }

/**
 * Entities are put in with a single pass, so the & of a new &lt; is not replaced again.
 * Apostrophes may stay, because the result stands between tags and not in an attribute.
 */
const escape = (text: string) => text.replace(FORBIDDEN, '').replace(/[&<>"]/g, character => ENTITIES[character])

/** Roughly, in parts of the font's size. */
function widthOf(text: string): number {
  // Goes by whole characters, so one outside the basic plane counts once. "Ab" comes to 0.7 + 0.55
  // = 1.25, and a Chinese character to 1.
  const widths = Array.from(text, character => /[mwMW@%]/.test(character) ? 0.92 : /[A-Z&]/.test(character) ? 0.7 : character < '\u{250}' ? 0.55 : 1)
  return widths.reduce((sum, width) => sum + width, 0)
}

/** Breaks a text between its words, or anywhere in Chinese and in a word that is longer than a line. */
export function linesOf(text: string, width: number): string[] {
  return text.split(/\r\n|\r|\n/).flatMap((paragraph) => {
    // Starts with one empty line, so an empty paragraph still takes up its line.
    const lines = ['']
    // A piece joins the current line if it fits, starts a new one if it fits there, and is
    // otherwise added character by character. The width must hold at least one character, or this
    // splitting would not end. Spaces at the end do not count, as they are trimmed later.
    const add = (piece: string) => {
      const line = lines.at(-1)! + piece
      if (widthOf(line.trimEnd()) <= width)
        lines[lines.length - 1] = line
      else if (widthOf(piece.trimEnd()) <= width)
        lines.push(piece)
      else
        Array.from(piece).forEach(add)
    }
    // A closing mark stays with what it closes.
    paragraph.match(/[\u{21}-\u{24F}]+\s*|.[，。、；：）！？]*/gsu)?.forEach(add)
    return lines.map(line => line.trimEnd())
  })
}

const seal = (x: number, y: number, company: string) => {
  // Ten corners, 36 degrees apart, alternate between radius 36 and 14 and make five points. The
  // first angle is -90 degrees, straight up, at 0,-58 once the star is moved up by 22.
  const star = Array.from({ length: 10 }, (_, index) => {
    const angle = (index * 36 - 90) * Math.PI / 180
    const radius = index % 2 ? 14 : 36
    return `${(radius * Math.cos(angle)).toFixed(1)},${(radius * Math.sin(angle) - 22).toFixed(1)}`
  })
  // Keeps the name inside the ring: five Chinese characters stay at 34, ten shrink to 19.
  const size = Math.min(34, 190 / widthOf(company))
  return `<g transform="translate(${x} ${y}) rotate(-8)" fill="#d3262f" opacity="0.82">`
    + '<circle r="118" fill="none" stroke="#d3262f" stroke-width="7"/>'
    + `<polygon points="${star.join(' ')}"/><text y="58" font-size="${size}" text-anchor="middle">${escape(company)}</text></g>`
}

/** The letter on its paper, as SVG: with the company's seal, or marked with how things stand. */
export function drawPaper({ title, number, paragraphs, company, date, isFinal, mark }: Letter): string {
  let y = 340
  const body = paragraphs.map((paragraph) => {
    const lines = linesOf(paragraph, (WIDTH - 2 * MARGIN) / SIZE).map((line, index) => `<text x="${MARGIN}" y="${y + index * LEADING}">${escape(line)}</text>`)
    // The next paragraph starts where this one ends, so the paragraphs must be laid out in order.
    // Two lines move it down by 2 * 70 + 26 = 166.
    y += lines.length * LEADING + 26
    return lines.join('')
  })
  // Short letters share one height, 1130 + 160 = 1290; once y passes 1000 the foot moves down and
  // the page grows with it.
  const foot = Math.max(y + 130, 1130)
  const height = foot + 160
  const right = WIDTH - MARGIN
  // Later shapes cover earlier ones: the background comes first, the pale mark lies under the
  // text, and the seal goes over everything.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${height}" viewBox="0 0 ${WIDTH} ${height}" font-size="${SIZE}" fill="#20242c">`
    + `<rect width="${WIDTH}" height="${height}" fill="#ffffff"/><rect x="12" y="12" width="${WIDTH - 24}" height="${height - 24}" fill="none" stroke="#c9a765" stroke-width="4"/>`
    + (isFinal ? '' : `<text transform="translate(${WIDTH / 2} ${height / 2 + 60}) rotate(-28)" font-size="${Math.min(210, WIDTH * 0.9 / widthOf(mark))}" text-anchor="middle" fill="#e9ebef">${escape(mark)}</text>`)
    + `<text x="${WIDTH / 2}" y="190" font-size="68" text-anchor="middle">${escape(title)}</text>`
    + `<text x="${WIDTH / 2}" y="246" font-size="28" text-anchor="middle" fill="#6b7280">${escape(number)}</text>`
    + body.join('')
    + `<text x="${right}" y="${foot}" text-anchor="end">${escape(company)}</text><text x="${right}" y="${foot + LEADING}" text-anchor="end">${escape(date)}</text>`
    + (isFinal ? seal(right - 530, foot + 15, company) : '')
    + '</svg>'
}
