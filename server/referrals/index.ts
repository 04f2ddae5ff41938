/*
 * Lets employees search open positions, read about one and recommend somebody for it, and lists
 * what they have recommended so far. The steps hang together by two identifiers: a search gives
 * the id that the detail route takes, and the detail gives the code that a recommendation must
 * send. Referrals live in one array in memory, filled with samples by seed, and share the position
 * objects with the catalogue. Names are put into the reader's language as an answer is built.
 */
import { type Employee, employeeByAccount } from '../company/people'
import { defineFeature, ok, pageOf, refuse } from '../kit/feature'
import { text } from '../kit/read'
import { addDays, minuteOf } from '../kit/time'
import { inLang, type Lang } from '../language'
import { type Position, positions } from './positions'
import { texts } from './texts'

/**
 * Holds the employee and the position themselves, not their ids. Both are compared by identity
 * later, so a copy of either would not match.
 */
interface Referral {
  by: Employee
  name: string
  phone: string
  resume: string
  position: Position
  at: string
  stage: string
}

/** Newest first. */
const referrals: Referral[] = []

/** The same number, however it is spaced. */
const digits = (phone: string) => phone.replaceAll(/[\s-]/g, '')

/**
 * Serves both the search and the detail route, so the two agree on these columns. The pay is a
 * pair, lowest first.
 */
const toRow = ({ id, name, published, pay, department }: Position, lang: Lang) => ({
  positionId: id,
  positionName: inLang(name, lang),
  publishDate: published,
  salaryMin: pay[0],
  salaryMax: pay[1],
  department: inLang(department, lang),
})

function seed(): void {
  const by = employeeByAccount('employee')!
  const samples: [name: string, stage: string][] = [
    ['方远', 'interview'], ['Emma Clark', 'no_start'], ['罗一鸣', 'offer'], ['夏青', 'join'], ['邓佳', 'regular'], ['Tom Reed', 'withdrawn'],
    ['顾晨', 'interview'], ['毛丽', 'no_start'], ['石磊', 'regular'], ['白鹭', 'offer'], ['常乐', 'join'], ['尹航', 'interview'],
  ]
  // Pushed in the order of the list, which has to run from new to old: the first is 2 days old,
  // the next 8 and the twelfth 68. Names and positions are paired by index, so there must be at
  // least as many positions as samples.
  referrals.push(...samples.map(([name, stage], index) => ({
    by,
    name,
    phone: `1380000${1001 + index}`,
    resume: 'sample-itinerary',
    position: positions[index],
    at: minuteOf(addDays(new Date(), -6 * index - 2)),
    stage,
  })))
}

defineFeature({
  texts,
  seed,
  routes: {
    'GET /biz/internalRecommendation/findPositionList': ({ query, lang }) => {
      // Without a search value this is an empty text, which every row contains, so the whole list
      // comes back.
      const sought = (query.searchValue ?? '').trim().toLowerCase()
      // Translated before filtering, so the search looks at the names the reader sees.
      const rows = positions.map(position => toRow(position, lang))
      return pageOf(rows.filter(({ positionName, department }) => `${positionName} ${department}`.toLowerCase().includes(sought)), query.page, query.pageSize)
    },

    'GET /biz/oneKeyJobPost/findJobSaveInfo': ({ query, lang }) => {
      const position = positions.find(({ id }) => id === query.positionId)
      if (!position)
        return refuse('internalRecommendation_no-position')
      return ok({
        ...toRow(position, lang),
        positionCode: position.code,
        educationRequireName: inLang(position.education, lang),
        workExperienceName: inLang(position.experience, lang),
        posType: position.type,
        posDescription: inLang(position.description, lang),
      })
    },

    'POST /biz/internalRecommendation/mbToRecommend': ({ user, body }) => {
      const [name, phone, resume] = [body.beRecommendEmp, body.beRecommendPhone, body.recommendResume].map(text)
      // Gathers the gaps before refusing, so that one answer names them together. Without a name
      // and a phone number, the two keys are joined by a semicolon, in the order given here.
      const missing = Object.entries({ 'beRecommendEmp-null': name, 'beRecommendPhone-null': phone, 'recommendResume-null': resume }).filter(([, value]) => !value)
      if (missing.length > 0)
        return refuse(missing.map(([key]) => `internalRecommendation_${key}`).join(';'))
      // Looks for the code, not the id that the detail route takes.
      const position = positions.find(({ code }) => code === body.recommendPositionCode)
      if (!position)
        return refuse('internalRecommendation_no-position')
      // Counts referrals by anybody, not just this user, but for the same position only. Spaces
      // and hyphens don't matter, so 138-0000-1001 is the same number as 13800001001, while a
      // country code in front makes it another.
      if (referrals.some(other => other.position === position && digits(other.phone) === digits(phone)))
        return refuse('internalRecommendation_known-already')
      // Put in front, which keeps the newest first without sorting.
      referrals.unshift({ by: user, name, phone, resume, position, at: minuteOf(new Date()), stage: 'no_start' })
      return ok()
    },

    'GET /biz/internalRecommendation/findRecommendRecord': ({ user, query, lang }) =>
      pageOf(referrals.filter(({ by }) => by === user).map(({ name, position, at, stage }) => ({
        beRecommendEmp: name,
        recommendPosition: inLang(position.name, lang),
        recommendDateTime: at,
        recommendStatus: stage,
      })), query.page, query.pageSize),
  },
})
