/*
 * Serves the pay slips and the yearly overview, locked until the pay password is given. `validate`
 * compares the password and records the session, and the wrapper around the other routes lets a
 * request through once its session is recorded. Unlocked sessions and chosen items are kept in
 * memory, so a restart clears both.
 */
import type { Context } from 'hono'
import { defineFeature, type Handler, ok, refuse } from '../kit/feature'
import { text } from '../kit/read'
import { payPasswordOf } from '../profile/passwords'
import { figuresOf, findFigures, hasFigures, periodsOf, slipOf } from './slips'
import { texts } from './texts'
import { billOf, groupsOf, statisticsOf, yearsOf } from './years'

/** Sessions whose pay-slip password was accepted. */
const unlocked = new Set<string>()

/**
 * The `Authorization` header stands for the session, so a sign-in that brings another header value
 * has to give the password again.
 */
const sessionOf = ({ req }: Context) => req.header('Authorization') ?? ''

/** No figure leaves without the password, whichever page asks. */
const behindPassword = (routes: Record<string, Handler>): Record<string, Handler> =>
  Object.fromEntries(Object.entries(routes).map(([name, handler]) => [
    name,
    call => unlocked.has(sessionOf(call.context)) ? handler(call) : refuse('pay-slip_locked'),
  ]))

/** The items that each person compares, as a comma list of keys. */
const choices = new Map<string, string>()

// `validate` stays outside the wrapper, or no session could ever be unlocked. The overview numbers
// its groups from 1, and the bills turn the key back into an index: `group3` becomes 3 - 1 = 2.
// Both must therefore get the groups in the same order.
defineFeature({
  texts,

  routes: {
    'POST /biz/hrPayslip/validate': ({ user, body, context }) => {
      // A wrong password leaves the set alone, so a session unlocked before stays unlocked.
      if (body.payslipPassword !== payPasswordOf(user))
        return refuse('pay-slip_password-wrong')
      unlocked.add(sessionOf(context))
      return ok()
    },

    ...behindPassword({
      'GET /biz/mbHrPayslip/showPayslip': ({ user, lang, query: { payEnd } }) => {
        // A missing or empty `payEnd` falls back to the first period of the user.
        const period = payEnd || periodsOf(user)[0]
        return ok(hasFigures(user, period) ? slipOf(user, period, lang) : undefined)
      },

      'GET /biz/mbHrPayslip/showPayslipDetail': ({ user, lang, query: { payEndStr = '' } }) => {
        // Periods without figures drop out, so the map holds just those that can be compared.
        const periods = payEndStr.split(',').filter(period => hasFigures(user, period))
        return ok({ toShowFigMap: Object.fromEntries(periods.map(period => [period, figuresOf(user, period, lang)])) })
      },

      'GET /biz/mbHrPayslip/findFigList': ({ user, lang, query: { payEnd, queryValue = '' } }) =>
        ok(hasFigures(user, payEnd) ? findFigures(user, payEnd, queryValue, lang) : []),

      'GET /biz/mbHrPayslip/queryChoiceFig': ({ user }) => ok(choices.get(user.userId) ?? ''),

      'POST /biz/mbHrPayslip/choiceFig': ({ user, body }) => {
        // Replaces the whole earlier choice. It is stored by user id, so it carries over to the
        // person's next session.
        choices.set(user.userId, text(body.figInfo))
        return ok()
      },

      'GET /biz/mbAnnualHrPayslip/findYearOptions': ({ user }) => ok(yearsOf(user)),

      'GET /biz/mbAnnualHrPayslip/findFullYearStatistics': ({ user, lang, query: { year } }) =>
        ok({ annularStatistics: statisticsOf(user, year, lang) }),

      'GET /biz/mbAnnualHrPayslip/findPayWelfareOverview': ({ user, query: { year } }) => ok({
        payStartMonth: 1,
        payEndMonth: 12,
        payWelfareOverview: groupsOf(user, year).map(({ nameKey, image }, index) => ({ itemKey: `group${index + 1}`, itemName: nameKey, imageName: image })),
      }),

      'GET /biz/mbAnnualHrPayslip/findPayBills': ({ user, lang, query: { itemKey = '', year } }) =>
        ok({ annularStatistics: billOf(user, year, groupsOf(user, year)[Number(itemKey.replace('group', '')) - 1], lang) }),
    }),
  },
})
