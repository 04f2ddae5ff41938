// @vitest-environment node
import { expect, it } from 'vitest'
import { signIn } from '../testClient'

const SEND = '/biz/internalRecommendation/mbToRecommend'

// The steps build on each other. The refused calls must leave nothing behind, because the last
// check expects exactly two referrals.
it('takes a candidate once for each position', async () => {
  const [employee, manager] = await Promise.all(['employee', 'manager'].map(signIn))
  const referral = { beRecommendEmp: 'Ada', beRecommendPhone: '139 1234-5678', recommendResume: 'sample-itinerary', recommendPositionCode: 'P2001' }
  // Faults are reported together, joined by ";", not just the first one.
  expect((await manager.post(SEND, { ...referral, beRecommendEmp: '', recommendResume: '' })).message)
    .toBe('internalRecommendation_beRecommendEmp-null;internalRecommendation_recommendResume-null')
  expect((await manager.post(SEND, { ...referral, recommendPositionCode: undefined })).message).toBe('internalRecommendation_no-position')
  expect((await manager.post(SEND, referral)).code).toBe(200)
  // Another sender and a number without space and hyphen still count as the same candidate for
  // P2001.
  expect((await employee.post(SEND, { ...referral, beRecommendPhone: '13912345678' })).message).toBe('internalRecommendation_known-already')
  expect((await manager.post(SEND, { ...referral, recommendPositionCode: 'P2002' })).code).toBe(200)
  // The later referral, for P2002, comes first. The employee's refused attempt adds no row.
  expect((await manager.get('/biz/internalRecommendation/findRecommendRecord')).data)
    .toMatchObject([{ recommendPosition: '后端工程师', recommendStatus: 'no_start' }, { beRecommendEmp: 'Ada', recommendPosition: '高级移动开发工程师' }])
})
