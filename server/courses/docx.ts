import { crc32 } from 'node:zlib'

/** A file in an archive, or its line in the archive's list when that says where it stands. */
function zipHeader(name: string, content: Buffer, place?: number): Buffer {
  const isListed = place !== undefined
  const header = Buffer.alloc(isListed ? 46 : 30)
  header.writeUInt32LE(isListed ? 0x02014B50 : 0x04034B50)
  // From the needed version on, both hold the same fields. The day is the first of 1980, and nothing is compressed.
  const start = isListed ? 6 : 4
  header.writeUInt16LE(20, start)
  header.writeUInt16LE(0x21, start + 8)
  header.writeUInt32LE(crc32(content), start + 10)
  header.writeUInt32LE(content.length, start + 14)
  header.writeUInt32LE(content.length, start + 18)
  header.writeUInt16LE(name.length, start + 22)
  if (isListed)
    header.writeUInt32LE(place, 42)
  return Buffer.concat([header, Buffer.from(name)])
}

function zip(files: Record<string, string>): Uint8Array<ArrayBuffer> {
  const parts: Buffer[] = []
  const list: Buffer[] = []
  let place = 0
  for (const [name, text] of Object.entries(files)) {
    const content = Buffer.from(text)
    const file = Buffer.concat([zipHeader(name, content), content])
    parts.push(file)
    list.push(zipHeader(name, content, place))
    place += file.length
  }
  const end = Buffer.alloc(22)
  end.writeUInt32LE(0x06054B50)
  end.writeUInt16LE(list.length, 8)
  end.writeUInt16LE(list.length, 10)
  end.writeUInt32LE(Buffer.concat(list).length, 12)
  end.writeUInt32LE(place, 16)
  return new Uint8Array(Buffer.concat([...parts, ...list, end]))
}

const HEAD = '<?xml version="1.0" encoding="UTF-8" standalone="yes"?>'
const SCHEMAS = 'http://schemas.openxmlformats.org'

/** A text document with a paragraph for each line. */
export const createDocx = (lines: string[]) => zip({
  '[Content_Types].xml': `${HEAD}<Types xmlns="${SCHEMAS}/package/2006/content-types"><Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/><Override PartName="/word/document.xml" ContentType="application/vnd.openxmlformats-officedocument.wordprocessingml.document.main+xml"/></Types>`,
  '_rels/.rels': `${HEAD}<Relationships xmlns="${SCHEMAS}/package/2006/relationships"><Relationship Id="r1" Type="${SCHEMAS}/officeDocument/2006/relationships/officeDocument" Target="word/document.xml"/></Relationships>`,
  'word/document.xml': `${HEAD}<w:document xmlns:w="${SCHEMAS}/wordprocessingml/2006/main"><w:body>${lines.map(line => `<w:p><w:r><w:t>${line}</w:t></w:r></w:p>`).join('')}</w:body></w:document>`,
})
