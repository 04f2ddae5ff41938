// @vitest-environment node
import { expect, it } from 'vitest'
import { signIn } from '../testClient'

it('takes changes of one section side by side, as long as they are about other fields', async () => {
  const [employee, manager] = await Promise.all(['employee', 'manager'].map(signIn))
  const read = async () => (await employee.get('/biz/personalInformation/employeePersonalInformation')).data
  const { address, surname } = await read()
  // Both fields are sent each time, even if just one of them changes; the other has the same old
  // and new value.
  const file = (newAddress: string, newSurname: string, remark: string) => employee.post('/workflow/epersonal/submit', {
    groupKey: 'personInfo',
    valueList: [{ fieldName: 'address', oldValue: address, newValue: newAddress }, { fieldName: 'surname', oldValue: surname, newValue: newSurname }],
    attachment: [],
    remark,
  })

  // Until it is approved, the new address shows up only as a field under way, and a second change
  // to it is refused. The third application lists the address too, but unchanged, and must get
  // through.
  expect((await file('18 Pier Road', surname, 'moved')).code).toBe(200)
  const groups = (await employee.get('/biz/personalInformation/personalInformationConfigurationShow')).data
  const { map3 } = groups.find(({ groupKey }: { groupKey: string }) => groupKey === 'personInfo')
  expect(map3).toMatchObject({ address_processing: 1, surname_processing: 0 })
  expect((await file('20 Pier Road', surname, 'moved again')).message).toBe('record_under-way')
  expect((await file(address, 'Xu', 'married')).code).toBe(200)

  // The refused application left nothing pending, so 'moved' finds the first one. The order
  // matters: the second approval carries the old address as an unchanged value and must not write
  // it over the new one.
  for (const reason of ['moved', 'married']) {
    const pending = (await manager.get('/biz/mbepersonal/queryApprovePendingList')).data as { applydetail: string, appId: string, taskId: string }[]
    const { appId, taskId } = pending.find(({ applydetail }) => applydetail.includes(reason))!
    expect((await manager.post('/workflow/epersonal/approve', { appId, taskId })).code).toBe(200)
  }
  expect(await read()).toMatchObject({ address: '18 Pier Road', surname: 'Xu' })
})

it('knows no nick name any more once it is emptied', async () => {
  const employee = await signIn('employee')
  const known = async () => (await employee.get('/biz/personalInformation/employeePersonalInformationOther')).data.nick_name
  // Nothing is stored at this point; the name comes from the fallback in otherRecord, which must
  // not return after the edit.
  expect(await known()).toBe('Rain')
  expect((await employee.put('/biz/personalInformation/personalInformationEdit', { nickName: '' })).code).toBe(200)
  expect(await known()).toBe('')
})
