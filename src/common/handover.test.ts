/*
 * Compares `Encrypt` with Node's own AES-128 in ECB mode, then checks that `wrap` and `unwrap`
 * return a record unchanged and that unreadable text gives undefined.
 */
import { createCipheriv } from 'node:crypto'
import { expect, it } from 'vitest'
import { Decrypt, Encrypt, encryptionWord } from './cipher'
import { unwrap, wrap } from './handover'

function wrapLikeTheServer(text: string): string {
  const cipher = createCipheriv('aes-128-ecb', encryptionWord, null)
  return cipher.update(text, 'utf8', 'base64') + cipher.final('base64')
}

it.each([
  ['{"appId":"7"}', '{"appId":"7"}'],
  ['16 characters ok', '16 characters ok'],
  ['{"name":"张伟"}', '{"name":"张伟"}'],
  ['1+1 %41', '1+1 A'],
  ['up 50% now', 'up 50% now'],
])('wraps "%s" in the form that the server reads', (text, plain) => {
  expect(Encrypt(text)).toBe(wrapLikeTheServer(plain))
  expect(Decrypt(Encrypt(text))).toBe(plain)
})

// `Encrypt` turns "%41" into "A", so this fails unless `wrap` writes each "%" as "%25" first.
it('hands records over as they are', () => {
  const record = { appId: '7', remark: '50% of %41 & "more"' }
  expect(unwrap(wrap(record))).toEqual(record)
})

it.each(['', 'no base64!', 'AAAA'])('has no record for "%s"', (text) => {
  expect(unwrap(text)).toBeUndefined()
})
