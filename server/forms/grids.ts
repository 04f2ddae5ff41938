/*
 * Answers the search of a picker in a prepared table. The table is looked up by name and built in
 * the caller's language, then filtered, sorted and cut into pages of ten. Its rows are made anew
 * for each call, so sorting them in place touches nothing shared.
 */
import { type Handler, ok } from '../kit/feature'
import { inLang, type Lang, type Text } from '../language'
import { pageOfRows } from '../workflow/lists'

type Row = Record<string, string | number>

const districts: Text[] = [['浦东', 'Pudong'], ['静安', 'Jing\'an'], ['徐汇', 'Xuhui'], ['杨浦', 'Yangpu'], ['松江', 'Songjiang']]
const kinds: Text[] = [['会议厅', 'Hall'], ['运动馆', 'Gym'], ['农庄', 'Farm'], ['剧场', 'Theatre'], ['湖畔营地', 'Lakeside camp']]

/**
 * Codes count through the kinds of one district before the next. V105 is row 0, column 4: 101 + 0
 * + 4, with 40 + (12 % 10) * 20 = 80 seats.
 */
const venues = (lang: Lang): Row[] => districts.flatMap((district, row) => kinds.map((kind, column) => ({
  code: `V${101 + row * kinds.length + column}`,
  venue: [inLang(district, lang), inLang(kind, lang)].join(lang === 'zh' ? '' : ' '),
  district: inLang(district, lang),
  seats: 40 + ((row * 7 + column * 3) % 10) * 20,
})))

/** Prepared tables. A form names one of them; whatever else it sends in that place is a table without rows. */
const grids = new Map([['venues', venues]])

export const gridList: Handler = ({ body, lang }) => {
  const { frmDesigSql, queryValue = '', sortOrder = [], page } = body
  const rows = grids.get(frmDesigSql)?.(lang) ?? []
  const sought = String(queryValue).toLowerCase()
  const found = rows.filter(row => Object.values(row).join(' ').toLowerCase().includes(sought))
  // The sort is stable, so going from the last key to the first lets the first one decide and the
  // others only break ties.
  for (const { orderName, orderDir } of [...sortOrder].reverse()) {
    const sign = orderDir === 'desc' ? -1 : 1
    found.sort((a, b) => sign * (a[orderName] > b[orderName] ? 1 : a[orderName] < b[orderName] ? -1 : 0))
  }
  return found.length > 0 ? pageOfRows(found, { page, pageSize: '10' }, row => row) : ok([], 0)
}
