import { type Handler, pageOf } from '../kit/feature'
import { type Entry, listOf } from './section'

/** Keys of one letter and a number. */
export const entries = (prefix: string, names: [zh: string, en: string][]): Entry[] =>
  names.map((name, index) => ({ key: `${prefix}${index + 1}`, name }))

export const races = entries('N', [
  ['汉族', 'Han'], ['壮族', 'Zhuang'], ['回族', 'Hui'], ['满族', 'Manchu'], ['维吾尔族', 'Uyghur'], ['苗族', 'Miao'], ['彝族', 'Yi'],
  ['土家族', 'Tujia'], ['藏族', 'Tibetan'], ['蒙古族', 'Mongol'], ['侗族', 'Dong'], ['布依族', 'Buyei'], ['瑶族', 'Yao'], ['白族', 'Bai'],
  ['朝鲜族', 'Korean'], ['哈尼族', 'Hani'], ['黎族', 'Li'], ['哈萨克族', 'Kazakh'], ['傣族', 'Dai'], ['畲族', 'She'], ['傈僳族', 'Lisu'],
  ['东乡族', 'Dongxiang'], ['仡佬族', 'Gelao'], ['拉祜族', 'Lahu'], ['佤族', 'Wa'], ['水族', 'Sui'], ['纳西族', 'Nakhi'], ['羌族', 'Qiang'],
])

export const educationLevels = entries('L', [
  ['初中', 'Middle school'], ['高中', 'High school'], ['中专', 'Vocational school'], ['大专', 'College'], ['本科', 'Bachelor'], ['硕士', 'Master'], ['博士', 'Doctor'],
])

/** A long table that the app searches, ten rows a page; its columns begin with a name of their own. */
export const lookUp = (column: string, entries: Entry[]): Handler => ({ query, lang }) => {
  const sought = (query.fzySrch ?? '').toLowerCase()
  const found = entries.filter(({ name }) => name.some(text => text.toLowerCase().includes(sought)))
  return pageOf(listOf(found, `${column}_key`, `${column}_name`, lang), query.page, query.pageSize)
}
