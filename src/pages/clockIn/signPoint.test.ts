import { expect, it } from 'vitest'
import type { Beacon, Device } from '@/platform/device'
import { type ClockSignPoint, findSignPoint, getDistance, type SignPoints } from './signPoint'

const HERE = { longitude: 121, latitude: 31 }

const point = (signAdsKey: string, values: Partial<ClockSignPoint>): ClockSignPoint => ({ signAdsKey, signAdsType: 'GPS', signAdsName: signAdsKey, ...values })
/** A thousandth of a degree to the north is 111.3 m away. */
const near = (key: string, errorDistance: number) => point(key, { signAdsLongitude: 121, signAdsLatitude: 31.001, errorDistance })
const network = (key: string, signAdsMac: string) => point(key, { signAdsType: 'WIFI', signAdsMac })
const beacon = (key: string, signAdsMac: string) => point(key, { signAdsType: 'BHT', signAdsMac })

function phone(answers: { system?: Device['system'], position?: typeof HERE, networks?: string[], beacons?: Beacon[] }) {
  const asked: string[] = []
  const answer = <T>(name: string, value: T) => async () => {
    asked.push(name)
    return value
  }
  const device: Device = {
    system: answers.system ?? 'android',
    isLocationOn: async () => true,
    position: answer('position', answers.position),
    networks: answer('networks', answers.networks ?? []),
    beacons: answer('beacons', answers.beacons ?? []),
  }
  return { device, asked }
}

const find = async (points: SignPoints, answers: Parameters<typeof phone>[0]) =>
  (await findSignPoint(points, phone(answers).device))?.signAdsKey

it.each([
  ['a degree of latitude', [121, 31, 121, 31.001], 0.1113],
  ['a degree of longitude, shorter up here', [121, 31, 121.001, 31], 0.0954],
] as const)('measures a thousandth of %s', (_, [x, y, otherX, otherY], distance) => {
  expect(getDistance(x, y, otherX, otherY)).toBe(distance)
})

it.each<[string, ClockSignPoint[], typeof HERE | undefined, string | undefined]>([
  ['inside the radius', [near('far', 100), near('gate', 111.4)], HERE, 'gate'],
  ['on the very edge', [near('gate', 111.3)], HERE, undefined],
  ['without a place of its own', [point('nowhere', { errorDistance: 500 }), near('gate', 500)], HERE, 'gate'],
  ['with a phone that says 0', [point('zero', { signAdsLongitude: 0.0001, signAdsLatitude: 31, errorDistance: 500 })], { longitude: 0, latitude: 31 }, undefined],
  ['with a phone that says nothing', [near('gate', 500)], undefined, undefined],
])('finds a point by position: %s', async (_, gList, position, found) => {
  expect(await find({ gList }, { position })).toBe(found)
})

it('finds a point by its network in any letter case', async () => {
  const wList = [network('blank', ''), network('office', 'AA:BB:0C')]
  expect(await find({ wList }, { networks: ['11:22:33', 'aa:bb:0c'] })).toBe('office')
  expect(await find({ wList }, { networks: ['aa:bb:0d'] })).toBeUndefined()
})

it.each<[string, Device['system'], Partial<Beacon>, string | undefined]>([
  ['Android, by its id', 'android', { deviceId: 'c4:7b:0A' }, 'gate'],
  ['Android, which ignores what it sends', 'android', { name: 'B', serviceData: { FEAA: Uint8Array.of(0xC4, 0x7B, 0x0A).buffer } }, undefined],
  ['iOS, by what it sends', 'ios', { name: 'B', serviceData: { FEAA: Uint8Array.of(1, 0xC4, 0x7B, 0x0A).buffer } }, 'gate'],
  ['iOS, which reads the first service only', 'ios', { name: 'B', serviceData: { A: new ArrayBuffer(2), B: Uint8Array.of(0xC4, 0x7B, 0x0A).buffer } }, undefined],
  ['iOS, which ignores the nameless', 'ios', { serviceData: { FEAA: Uint8Array.of(0xC4, 0x7B, 0x0A).buffer } }, undefined],
  ['iOS, which ignores ids', 'ios', { deviceId: 'c4:7b:0A', name: 'B' }, undefined],
])('finds a point by its beacon: %s', async (_, system, heard, found) => {
  const bList = [beacon('blank', ''), beacon('gate', 'C4:7B:0a')]
  expect(await find({ bList }, { system, beacons: [{ deviceId: 'x', ...heard }] })).toBe(found)
})

it.each([
  ['GPS', ['position', 'networks', 'beacons']],
  ['WIFI', ['networks', 'position', 'beacons']],
  ['BHT', ['beacons', 'position', 'networks']],
  ['', ['position', 'networks', 'beacons']],
])('tries the preferred way first: "%s"', async (signAdsType, order) => {
  const { device, asked } = phone({})
  expect(await findSignPoint({ priMap: { signAdsType } }, device, near('before', 1))).toBeUndefined()
  expect(asked).toEqual(order)
})

it('stops at the first match, which the preferred point may be in every way', async () => {
  const priMap = { ...network('preferred', 'aa'), signAdsLongitude: 121, signAdsLatitude: 31, errorDistance: 5 }
  const { device, asked } = phone({ position: HERE, networks: ['bb'] })
  expect(await findSignPoint({ priMap, gList: [near('gate', 500)] }, device)).toBe(priMap)
  expect(asked).toEqual(['networks', 'position'])
})

it('keeps what was known when the preferred way is unknown', async () => {
  const known = near('before', 1)
  const { device } = phone({ position: HERE })
  expect(await findSignPoint({ priMap: { signAdsType: 'FACE' }, gList: [near('gate', 500)] }, device, known)).toBe(known)
})
