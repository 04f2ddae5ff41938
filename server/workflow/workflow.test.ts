// @vitest-environment node
import { beforeAll, describe, expect, it } from 'vitest'
import { employeeByAccount, employeeByNo } from '../company/people'
import type { Call, Reply } from '../kit/feature'
import { type Answer, type Client, signIn, taskOf, wrap } from '../testClient'
import { leaderOf } from './approvers'
import { decide, decideAll, onTaskEvent, recall, remind, sendBack, submit, type TaskEvent } from './engine'
import { homeCalls } from './lists'
import { defineProcess } from './process'

let employee: Client
let manager: Client
let admin: Client

beforeAll(async () => {
  [employee, manager, admin] = await Promise.all(['employee', 'manager', 'admin'].map(signIn))
})

const shared = (who: Client, name: string, query = {}): Promise<Answer> => who.get(`/workflow/workflow/${name}`, query)
const todos = (query = {}) => shared(manager, 'getMbSelfAgent', { myapprovalstatus: 'UC', page: 1, pageSize: 10, ...query })

describe('the to-do list', () => {
  it('has every task once, on pages and in groups', async () => {
    const { total } = await todos()
    const pages = await Promise.all(Array.from({ length: Math.ceil(total! / 10) }, (_, index) => todos({ page: index + 1 })))
    const ids = pages.flatMap(({ data }) => data.map((row: { taskId: string }) => row.taskId))
    expect(new Set(ids).size).toBe(total)
    expect(total).toBeGreaterThan(25)

    const { groupList } = (await shared(manager, 'getMbSelfAgentGroup', { myapprovalstatus: 'UC', iconType: 'L' })).data
    expect(groupList.map((group: { icon: string }) => group.icon)).toEqual(expect.arrayContaining(['car-L', 'leave-L']))
    const sizes = await Promise.all(groupList.map(async ({ processDefinitionKey }: Record<string, string>) => (await todos({ processDefinitionKey })).total))
    expect(sizes).toEqual(groupList.map((group: { count: number }) => group.count))
    expect(sizes.reduce((sum, size) => sum + size)).toBe(total)
  })

  it('finds people and contents', async () => {
    const { data } = await todos({ searchStr: '国际机场' })
    expect(data).toHaveLength(1)
    expect(data[0]).toMatchObject({ processDefinitionKey: 'CAR', approveUrl: 'workflow/workflowTemp/approve', firstDetail: expect.stringContaining('<br>') })
    expect((await todos({ searchStr: 'nobody' })).data).toEqual([])
  })

  it('offers each combination of flags', async () => {
    const rows = (await manager.get('/biz/mbLeave/mbGetMyApproveUC')).data
    const flags = rows.map((row: Record<string, number>) => `${row.isAgree}${row.isReject}${row.isOptionEmpty}`)
    expect([...new Set(flags)].sort()).toEqual(['000', '001', '010', '011', '100', '101', '110', '111'])
  })
})

it('has told approvers of every sample request that waits for them', async () => {
  const { data: tasks } = await todos({ pageSize: 1000 })
  const { data: news } = await manager.get('/biz/wfMessagePush/detailsMbPushMessage', { type: 'workflow', page: 1, pageSize: 1000 })
  const known = new Set(news.map((message: { taskId: string }) => message.taskId))
  expect(tasks.filter((task: { taskId: string }) => !known.has(task.taskId))).toEqual([])
})

it('shows what came back among the applications under way', async () => {
  const list = (appStatus: string) => shared(employee, 'getMbSelfApply', { appStatus, page: 1, pageSize: 100 })
  const sentBack = (await list('Rebut')).data
  expect(sentBack.map((row: { processDefinitionKey: string }) => row.processDefinitionKey)).toEqual(expect.arrayContaining(['CAR', 'Leave']))
  expect((await list('Processing')).data).toEqual(expect.arrayContaining(sentBack))
})

it('shows an application to its people only, each from their side', async () => {
  const { appId, taskId, processInstanceId } = (await todos({ searchStr: '林晓雨' })).data[0]
  const [mine, theirs] = [await taskOf(employee, { appId }), await taskOf(manager, { appId })]
  expect(theirs.taskId).toBe(taskId)
  expect(mine.taskDefKey).not.toBe(theirs.taskDefKey)

  const operations = async (who: Client, task: Record<string, string>) => {
    const { ruleJson } = (await shared(who, 'getMbOperationRule', { processDefinitionId: task.processDefinitionId, taskDefKey: task.taskDefKey })).data
    return JSON.parse(ruleJson).map((rule: { operation: string }) => rule.operation)
  }
  expect(await operations(employee, mine)).toEqual(['Cancel', 'Modify', 'start', 'Urging'])
  expect(await operations(manager, theirs)).toEqual(['reject', 'agree', 'Rebut'])

  for (const [name, query] of [
    ['getBusDetail', { decrypt: wrap({ appId }) }],
    ['getBusDetail', { decrypt: 'nonsense' }],
    ['getMbProcessApprovalDetail', { processInstanceId }],
    ['getMbCheckList', { taskMessageUuid: taskId }],
  ] as const)
    expect(await shared(admin, name, query)).toMatchObject({ code: 10000, message: 'workflow_not-found' })
  expect((await admin.post('/workflow/workflow/urgingEmail', { processInstanceId })).message).toBe('workflow_not-yours')
})

describe('a new kind of request', () => {
  const lin = employeeByAccount('employee')!
  const chen = employeeByAccount('manager')!
  const errand = defineProcess({
    key: 'errand',
    formKey: 'errand',
    name: ['外勤', 'Errand'],
    icon: 'errand',
    nodes: [
      { key: 'leader', name: ['上级', 'Lead'], approvers: person => [leaderOf(person)] },
      // Skipped: the applicant would decide.
      { key: 'self', name: ['本人', 'Self'], approvers: person => [person] },
      { key: 'actuals', name: ['确认', 'Actuals'], approvers: person => [leaderOf(person)], confirms: true, fields: { practicalDays: 'required' } },
    ],
    read: ({ place }) => ({ place: String(place) }),
    summary: ({ place }) => [['Place', place]],
    informed: () => 'E1004',
  })
  const start = () => (submit(errand, lin, { place: 'Harbour' }).data as { appId: string, processInstanceId: string })

  it('is only a definition, and tells whom it concerns', async () => {
    const heard: TaskEvent[] = []
    onTaskEvent(event => heard.push(event))
    const summary = () => heard.splice(0).map(({ kind, to }) => `${kind}: ${to.map(person => person.account)}`)

    const { appId, processInstanceId } = start()
    remind(lin, processInstanceId)
    expect(summary()).toEqual(['created: manager', 'reminded: manager'])
    expect((await taskOf(admin, { appId }))).toBeUndefined()
    decide(chen, { appId }, 'agree')
    expect(summary()).toEqual(['decided: employee', 'created: manager'])
    expect(decide(chen, { appId }, 'agree').message).toBe('workflow_not-allowed')
    decide(chen, { appId }, 'confirm')
    expect(summary()).toEqual(['decided: employee', 'ended: employee', 'informed: admin'])
    expect(await taskOf(admin, { appId })).toMatchObject({ appStatus: 'Completed', isApprove: 0, isRebut: 0 })

    const other = start()
    sendBack(chen, other)
    recall(lin, other.appId)
    expect(summary()).toEqual(['created: manager', 'sentBack: employee', 'ended: employee'])
  })

  it('lets the approver of somebody else fill in what really happened, and carries it out', async () => {
    const done: object[] = []
    const swap = defineProcess<{ colleague: string, hours: number }>({
      key: 'swap',
      formKey: 'swap',
      name: ['换班', 'Swap'],
      icon: 'swap',
      nodes: [
        {
          key: 'leader',
          name: ['对方上级', 'Their lead'],
          approvers: (_, { colleague }) => [leaderOf(employeeByNo(colleague)!)],
          fields: { hours: 'required' },
          record: (form, { hours = form.hours }) => ({ ...form, hours: Number(hours) }),
          check: ({ hours }) => hours > 0 ? [] : ['no-hours'],
        },
        // Passed only before the hours were known.
        { key: 'more', name: ['再次', 'Again'], approvers: person => [leaderOf(person)], when: ({ hours }) => hours === 0 },
      ],
      read: ({ colleague }) => ({ colleague: String(colleague), hours: 0 }),
      summary: () => [],
      completed: ({ form }) => done.push(form),
    })
    const { appId } = submit(swap, lin, { colleague: 'E1013' }).data as { appId: string }
    const han = employeeByNo('E1012')!
    expect(decide(chen, { appId }, 'agree').message).toBe('workflow_not-yours')
    expect(decideAll(han, [{ appId }], 'agree').message).toBe('workflow_not-allowed')
    expect(decide(han, { appId }, 'agree').message).toBe('no-hours')
    expect(done).toEqual([])
    expect(decide(han, { appId }, 'agree', '', new Date(), { hours: '7.5' }).code).toBe(200)
    expect(done).toEqual([{ colleague: 'E1013', hours: 7.5 }])

    const calls = homeCalls('/biz/swap/query', swap)
    const ask = (name: string, user = lin, query = {}) => calls[`GET /biz/swap/query${name}`]({ user, query, lang: 'en' } as Call) as Reply
    const year = String(new Date().getFullYear())
    expect(ask('ApplyYear').data).toEqual({ underwayApplyYearList: [], completedApplyYearList: [year] })
    expect(ask('CompletedApplyList', lin, { year }).data).toMatchObject([{ appId }])
    expect(ask('CompletedApplyList', lin, { year: '1999' }).total).toBe(0)
    expect(ask('ApprovalCompletedList', han).data).toMatchObject([{ appId }])
    expect(ask('ApprovePendingList', han).total).toBe(0)
  })

  it('says which fields an approver fills in', async () => {
    const { data } = await shared(manager, 'getFormRule', { processDefinitionId: 'errand:1', taskDefKey: 'actuals', applyTaskDefKey: '' })
    expect(JSON.parse(data.formValue)).toEqual([{ key: 'practicalDays', attr: 'required' }])
  })
})
