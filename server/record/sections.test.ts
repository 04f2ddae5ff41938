// @vitest-environment node
import { beforeAll, describe, expect, it } from 'vitest'
import { changeSet } from '../../src/record/changeSet'
import { type Editor, type RecordSection, type Row, sectionOf, textName, valueName } from '../../src/record/definition'
import { bodyOf, stateOf } from '../../src/record/readRow'
import { type Client, signIn } from '../testClient'
import { sections } from './section'

let employee: Client
let manager: Client

beforeAll(async () => {
  // Promise.all keeps the order of the names, so the first client is the employee and the second
  // the manager. map also hands signIn the index and the list, which matters as soon as it takes a
  // second parameter.
  [employee, manager] = await Promise.all(['employee', 'manager'].map(signIn))
})

const namesIn = ({ fields }: RecordSection, editor: Editor) => fields.flatMap(field => [valueName(field, editor), textName(field, editor)])
/**
 * Only the presence of a name counts: a field that holds an empty string passes, one that is left
 * out does not.
 */
const missingIn = (row: Row, names: string[]) => names.filter(name => !Object.hasOwn(row, name))

// The app and this server write the names down separately, so that a misspelt one shows here.
describe.each(sections.map(({ groupKey, numbered }) => ({ groupKey, numbered })))('$groupKey', ({ groupKey, numbered = '' }) => {
  // describe.each reads its table while this file loads, so a section gets tests only if its
  // defineSection call has run by then.
  const section = sectionOf(groupKey)!
  const home = `/biz/personalInformation/${section.paths.direct}`

  /** Whoever may change the section at once. */
  async function editor(): Promise<Client> {
    const groups = (await employee.get('/biz/personalInformation/personalInformationConfigurationShow')).data as { groupKey: string, mulit: string }[]
    return groups.find(group => group.groupKey === groupKey)!.mulit === 'editable' ? employee : manager
  }

  const read = async (client: Client) => ((await client.get(home)).data as Row[]).map(row => stateOf(section, row, 'direct'))

  it('keeps every field of a row that is saved at once', async () => {
    const client = await editor()
    // The pattern comes from the employee even where the manager saves, so the employee needs at
    // least one row in each section.
    const [row] = await read(employee)
    expect(missingIn(row.data, [section.rowId, ...namesIn(section, 'direct'), ...Object.keys(section.carried ?? {})])).toEqual([])
    expect((await client.post(`${home}Add`, bodyOf(section, { ...row, base: undefined }))).code).toBe(200)
    const before = await read(client)
    const { [section.rowId]: id, [numbered]: number } = before[0].data
    // The new row has to come first, and only its id and its number may differ from the pattern.
    // Without a numbered field the name is an empty string, and spreading that adds nothing.
    expect(before[0].data).toEqual({ ...row.data, [section.rowId]: id, ...numbered && { [numbered]: number } })
    // The method is taken off its client here, so post and put must work without `this`.
    const save = section.editMethod === 'POST' ? client.post : client.put
    // Each row is saved back unchanged, one after the other, and the list must come out as it was,
    // in the same order.
    for (const other of before)
      expect((await save(`${home}Edit`, bodyOf(section, other))).code).toBe(200)
    expect(await read(client)).toEqual(before)
  })

  it('names what an application changes', async () => {
    const rows = (await employee.get(`/biz/personalInfoResume/${section.paths.change}`, { appId: '' })).data as Row[]
    expect(missingIn(rows[0], namesIn(section, 'request'))).toEqual([])
    const states = rows.map(row => stateOf(section, row, 'request'))
    // States that nobody touched must give no change set at all, not an empty one.
    expect(changeSet(section, states)).toBeUndefined()
    const [entries] = changeSet(section, [{ ...states[0], status: 'delete' }])!
    const names = entries.map(({ fieldName }) => fieldName)
    expect(names).toEqual(expect.arrayContaining(section.added))
    // A deletion has to name all that the section adds, and beyond that nothing but the section's
    // own fields.
    expect(names.filter(name => !section.added.includes(name) && !section.fields.some(field => field.name === name))).toEqual([])
  })

  it('offers what its fields are picked from', async () => {
    for (const { options } of section.fields) {
      if (!options || options.sentWith)
        continue
      const { data } = await employee.get(options.path ? `/biz/personalInformation/${options.path}` : `${home}Select`)
      // Only the first entry is looked at. An empty list fails too, because Object.hasOwn throws
      // on undefined.
      expect(missingIn((options.list ? data[options.list] : data)[0], [options.key, options.text])).toEqual([])
    }
  })
})
