/*
 * Stores the files behind the courses when the module loads: a video and a picture from disk, two
 * generated documents, and a set of drawn covers. Each goes in under a fixed id, and FILES and
 * coverOf lead from a course back to these ids.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { createPdf } from '../files/documents'
import { storeFile } from '../files/store'
import { createDocx } from './docx'

/**
 * Looks beside this module, whatever directory the server was started in. A file that is not there
 * throws and stops the load.
 */
const bytesOf = (name: string) => new Uint8Array(readFileSync(join(import.meta.dirname, name)))

storeFile('消防警报响起时 When the alarm rings.mp4', 'video/mp4', bytesOf('fireAlarm.mp4'), 'course-video')
storeFile('疏散路线图 Way out.jpg', 'image/jpeg', bytesOf('wayOut.jpg'), 'course-picture')
storeFile('讲义 Handout.pdf', 'application/pdf', createPdf('讲义 Handout', [
  '1. 课程要点 What matters',
  '2. 常见问题 Questions that people ask',
  '3. 联系培训专员 Ask the trainer',
]), 'course-pdf')
storeFile('练习 Exercises.docx', 'application/vnd.openxmlformats-officedocument.wordprocessingml.document', createDocx([
  '练习 Exercises',
  '请与同事讨论，并写下您的做法。',
  'Talk it over with a colleague, and write down what you would do.',
]), 'course-document')

export type Kind = 'mp4' | 'JPG' | 'pdf' | 'docx'

/**
 * The ids have to equal the last arguments of the storeFile calls above; the Record type demands
 * an entry for each kind.
 */
export const FILES: Record<Kind, string> = { mp4: 'course-video', JPG: 'course-picture', pdf: 'course-pdf', docx: 'course-document' }

const EMBLEMS: Record<Kind, string> = {
  mp4: '<path d="M142 66v48l40-24z" fill="#fff"/><circle cx="157" cy="90" r="44" fill="none" stroke="#fff" stroke-width="7"/>',
  JPG: '<path d="M96 126l40-50 26 32 16-18 36 36z" fill="#fff"/><circle cx="194" cy="62" r="12" fill="#fff"/>',
  pdf: '<path d="M122 42h52l24 24v72h-76z" fill="#fff"/><path d="M138 84h44M138 100h44M138 116h28" stroke-width="6" stroke="currentColor"/>',
  docx: '<path d="M104 52h112v72H104z" fill="#fff"/><path d="M120 108V90M144 108V72M168 108V82M192 108V66" stroke-width="10" stroke="currentColor"/>',
}

const COLOURS = ['#2f8f83', '#3d6fc4', '#b0603a', '#7a5bb5']

/** A drawn cover for each kind in each colour. */
export function coverOf(kind: Kind, number: number): string {
  // Wraps round the four colours: number 6 takes 6 % 4 = 2, so the sixth course, a pdf, gets
  // course-cover-pdf-2.
  const colour = number % COLOURS.length
  return `course-cover-${kind}-${colour}`
}

// Four kinds in four colours make sixteen covers. The colour is also set on the root, so that
// strokes in currentColor match the background. Using coverOf for the id keeps storing and finding
// in step.
for (const [kind, emblem] of Object.entries(EMBLEMS)) {
  COLOURS.forEach((colour, index) => storeFile(
    'cover.svg',
    'image/svg+xml',
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 180" color="${colour}"><rect width="320" height="180" fill="${colour}"/><circle cx="290" cy="20" r="90" fill="#fff" opacity=".1"/><circle cx="20" cy="180" r="70" fill="#fff" opacity=".1"/>${emblem}</svg>`,
    coverOf(kind as Kind, index),
  ))
}
