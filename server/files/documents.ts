/*
 * Builds small PDF and PNG files by hand, as bytes. createPdf writes numbered objects, notes where
 * each begins and lists those places in a table at the end. createPng packs rows of pixels into
 * the checksummed parts that pngPart makes.
 */
import { crc32, deflateSync } from 'node:zlib'

type Bytes = Uint8Array<ArrayBuffer>

/** Text of any language, as a PDF with a built-in Chinese font takes it. */
const pdfText = (text: string) => `<${[...Buffer.from(text, 'utf16le').swap16()].map(byte => byte.toString(16).padStart(2, '0')).join('')}>`

/** A page with a title and lines of text. */
export function createPdf(title: string, lines: string[]): Bytes {
  // Each Td moves down from the line before: the title stands at 770, the first line at 770 - 20 -
  // 24 = 726.
  const content = [
    `BT /F1 22 Tf 60 770 Td ${pdfText(title)} Tj /F1 12 Tf 0 -20 Td`,
    ...lines.map(line => `0 -24 Td ${pdfText(line)} Tj`),
    'ET',
  ].join('\n')
  // References such as "4 0 R" mean the position in this array, counted from 1, so the order is
  // fixed.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    '<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UCS2-H /DescendantFonts [6 0 R] >>',
    '<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 4 >> /FontDescriptor 7 0 R /W [1 95 500] >>',
    '<< /Type /FontDescriptor /FontName /STSong-Light /Flags 6 /FontBBox [-25 -254 1000 880] /ItalicAngle 0 /Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >>',
  ]
  let text = '%PDF-1.4\n'
  const places = objects.map((object, index) => {
    // Taken before the object is added. Characters count as bytes here because the whole text is
    // ASCII, with title and lines written in hex.
    const place = text.length
    text += `${index + 1} 0 obj\n${object}\nendobj\n`
    return `${String(place).padStart(10, '0')} 00000 n \n`
  })
  const start = text.length
  text += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}trailer << /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${start}\n%%EOF\n`
  return new TextEncoder().encode(text)
}

type Color = [red: number, green: number, blue: number]

function pngPart(name: string, data: Uint8Array): Buffer {
  const part = Buffer.concat([Buffer.alloc(4), Buffer.from(name), data, Buffer.alloc(4)])
  part.writeUInt32BE(data.length, 0)
  // The checksum covers the name and the data, not the length in front of them.
  part.writeUInt32BE(crc32(part.subarray(4, -4)), part.length - 4)
  return part
}

/** A picture whose colours are worked out point by point. */
export function createPng(width: number, height: number, colorAt: (x: number, y: number) => Color): Bytes {
  const header = Buffer.alloc(13)
  header.writeUInt32BE(width, 0)
  header.writeUInt32BE(height, 4)
  header.set([8, 2], 8)
  // Each row starts with a 0, for no filter, followed by three bytes a pixel: a width of 480 makes
  // 1441 bytes.
  const rows = Array.from({ length: height }, (_, y) =>
    [0, ...Array.from({ length: width }, (_, x) => colorAt(x, y)).flat()])
  return new Uint8Array(Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A]),
    pngPart('IHDR', header),
    pngPart('IDAT', deflateSync(new Uint8Array(rows.flat()))),
    pngPart('IEND', Buffer.alloc(0)),
  ]))
}
