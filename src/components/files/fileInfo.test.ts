import { expect, it } from 'vitest'
import { isPicture, sizeTostr } from './fileInfo'

it.each([
  [0, '0B'],
  [100, '100B'],
  [102, '102B'],
  [103, '0.10KB'],
  [1024, '1KB'],
  [1536, '1.50KB'],
  [104857, '102.40KB'],
  [104858, '0.10MB'],
  [1048576, '1MB'],
  [107374183, '0.10GB'],
  [1073741824, '1GB'],
])('writes %i bytes as %s', (bytes, text) => {
  expect(sizeTostr(bytes)).toBe(text)
})

it('knows pictures by their last ending', () => {
  const names = ['scan.png', 'a.b.webp', 'png', 'PHOTO.JPG', 'scan.png.pdf', 'report', '']
  expect(names.filter(isPicture)).toEqual(['scan.png', 'a.b.webp', 'png', 'PHOTO.JPG'])
})
