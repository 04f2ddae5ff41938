import { reactive } from 'vue'
import { ajax } from '@/common/request'
import { type Editor, type RecordField, type RecordSection, type Row, valueName } from './definition'

type Answers = Record<string, unknown>

const HOME = '/biz/personalInformation/'

/** What the fields of a section are picked from. */
export function useChoices(section: RecordSection, editor: Editor) {
  /** The section's own answer stands under "", the others under the address that they were asked with. */
  const answers = reactive<Answers>({})

  async function ask(key: string, url: string, data?: object): Promise<boolean> {
    const answer = await ajax<unknown>({ url: HOME + url, type: 'GET', data, noLoading: true })
    if (answer.done)
      answers[key] = answer.data
    return answer.done
  }

  const fieldOf = (name: string) => section.fields.find(field => field.name === name)!

  const parameterOf = ({ options }: RecordField, row: Row) => {
    const { field, parameter } = options!.sentWith!
    return { [parameter]: row[valueName(fieldOf(field), editor)] ?? '' }
  }

  function keyOf(field: RecordField, row: Row): string {
    const { path = '', sentWith } = field.options!
    return sentWith ? `${path} ${JSON.stringify(parameterOf(field, row))}` : path
  }

  return {
    /** The lists that every row needs; rows wait for them. */
    async load(): Promise<boolean> {
      if (section.hasNoChoices)
        return true
      const own = section.fields.flatMap(({ options }) => options?.path && !options.sentWith ? [options.path] : [])
      const asked = await Promise.all([ask('', `${section.paths.direct}Select`), ...[...new Set(own)].map(path => ask(path, path))])
      return asked.every(Boolean)
    },

    /** The list that belongs to what the row holds at the moment. */
    async loadFor(field: RecordField, row: Row): Promise<void> {
      if (field.options?.sentWith)
        await ask(keyOf(field, row), field.options.path!, parameterOf(field, row))
    },

    entriesOf(field: RecordField, row: Row): Row[] {
      const { list, within } = field.options!
      const answer = answers[keyOf(field, row)]
      const entries = (list ? (answer as Answers | undefined)?.[list] : answer) as Row[] | undefined ?? []
      return within
        ? entries.filter(entry => String(entry[within.column]) === String(row[valueName(fieldOf(within.field), editor)]))
        : entries
    },
  }
}

export type Choices = ReturnType<typeof useChoices>
