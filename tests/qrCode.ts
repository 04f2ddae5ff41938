import { writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { tmpdir } from 'node:os'
import { encode } from 'uqr'

/** Pixels of a module: a bitmap wants its rows in whole groups of four bytes. */
const MODULE = 8

/** Grey values of a QR code's picture, row by row. */
function draw(text: string): { size: number, pixels: Buffer } {
  const { data, size: modules } = encode(text, { border: 4 })
  const size = modules * MODULE
  const pixels = Buffer.alloc(size * size)
  for (let index = 0; index < pixels.length; index += 1)
    pixels[index] = data[Math.floor(index / size / MODULE)][Math.floor((index % size) / MODULE)] ? 16 : 235
  return { size, pixels }
}

/** A picture file of a QR code, as a grey bitmap. */
export function qrPicture(text: string): { name: string, mimeType: string, buffer: Buffer } {
  const { size, pixels } = draw(text)
  const header = Buffer.alloc(54)
  header.write('BM')
  header.writeUInt32LE(54 + pixels.length * 3, 2)
  header.writeUInt32LE(54, 10)
  header.writeUInt32LE(40, 14)
  header.writeInt32LE(size, 18)
  // From the top down.
  header.writeInt32LE(-size, 22)
  header.writeUInt16LE(1, 26)
  header.writeUInt16LE(24, 28)
  const buffer = Buffer.concat([header, Buffer.from([...pixels].flatMap(grey => [grey, grey, grey]))])
  return { name: 'code.bmp', mimeType: 'image/bmp', buffer }
}

/** Writes what the browser's pretended camera sees, and gives the file's path. */
export function qrVideo(text: string): string {
  const { size, pixels } = draw(text)
  const path = join(tmpdir(), `pelgo-camera-${process.pid}.y4m`)
  const colourless = Buffer.alloc(size * size / 2, 128)
  writeFileSync(path, Buffer.concat([Buffer.from(`YUV4MPEG2 W${size} H${size} F10:1 Ip A1:1 C420jpeg\nFRAME\n`), pixels, colourless]))
  return path
}
