import { reactive } from 'vue'
import { showRefusal } from '@/common/operation'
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
    if (answer.refused)
      await showRefusal(answer)
    return answer.done
  }

  const fieldOf = (name: string) => section.fields.find(field => field.name === name)!

  const parameterOf = ({ options }: RecordField, row: Row) => {
    const { field, parameter } = options!.sentWith!
    return { [parameter]: row[valueName(fieldOf(field), editor)] ?? '' }
  }

  /** Which of the answers a field is picked from, as things stand in its row. */
  function keyOf(field: RecordField, row: Row): string {
    const { path = '', sentWith } = field.options!
    return sentWith ? `${path} ${JSON.stringify(parameterOf(field, row))}` : path
  }

  return {
    /** The lists that every row needs; rows wait for them. */
    async load(): Promise<boolean> {
      const paths = section.fields.flatMap(({ options }) => options && !options.sentWith ? [options.path ?? ''] : [])
      for (const path of new Set(paths)) {
        if (!await ask(path, path || `${section.paths.direct}Select`))
          return false
      }
      return true
    },

    keyOf,

    /** The list that belongs to what the row holds at the moment; nothing belongs to an empty field. */
    async loadFor(field: RecordField, row: Row): Promise<void> {
      const parameter = field.options?.sentWith && parameterOf(field, row)
      if (parameter && Object.values(parameter)[0] !== '')
        await ask(keyOf(field, row), field.options!.path!, parameter)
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
