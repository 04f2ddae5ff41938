/*
 * Runs `scan` against mocked platform and server modules and checks where each code leads: to the
 * login call, to `acceptScan` or nowhere.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { ajax } from '@/common/request'
import { acceptScan } from '@/common/serverAddress'
import { openDialog } from '@/platform/feedback'
import { scanQrCode } from '@/platform/scanner'
import { scan } from './scan'

vi.mock('@/platform/scanner')
vi.mock('@/platform/pageStack')
vi.mock('@/platform/feedback')
vi.mock('@/common/serverAddress')
vi.mock('@/common/request')

beforeEach(() => {
  // The reset also drops mocked answers, so the default answer of `ajax` has to be set after it.
  vi.resetAllMocks()
  localStorage.token = 'secret'
  vi.mocked(ajax).mockResolvedValue({ done: true, refused: false, data: undefined, total: 0, message: '' })
})

// 'QRcode:u-1:more' splits at each colon and only the second part is used, hence 'u-1'. The prefix
// must match in case, so 'qrcode:u-1' is passed on whole as an address.
it.each([
  ['a web login', 'QRcode:u-1:more', true, 'u-1', undefined],
  ['a web login of somebody else', 'QRcode:u-1', false, undefined, undefined],
  ['an address', 'http://hr.example', true, undefined, 'http://hr.example'],
  ['a code in other letters', 'qrcode:u-1', true, undefined, 'qrcode:u-1'],
  ['nothing', '', true, undefined, undefined],
])('takes %s', async (_, text, isConfirmed, uuid, address) => {
  vi.mocked(scanQrCode).mockResolvedValue(text)
  vi.mocked(openDialog).mockResolvedValue(isConfirmed)
  await scan()
  expect(vi.mocked(ajax).mock.calls.map(([call]) => call.data)).toEqual(uuid ? [{ token: 'Bearer secret', uuid }] : [])
  expect(vi.mocked(acceptScan).mock.calls.flat()).toEqual(address ? [address] : [])
})
