/*
 * Answers the login and what the app loads at its start. `mbLogin` checks name and password and
 * hands out a token; `mbGetLoad` returns the message table, roles, user data, unread count and
 * reminders in one record. The open routes read only what was sent, while the others can rely on
 * the user, role and language of the call.
 */
import type { StartupRecord } from '../../src/session/session'
import { departmentOf, employeeByAccount, nameOf } from '../company/people'
import { type Call, defineFeature, ok, refuse, type Reply } from '../kit/feature'
import { tableOf } from '../kit/texts'
import { monthsSince } from '../kit/time'
import { inLang } from '../language'
import { unreadCount } from '../messages/unread'
import { remindersOf } from '../workbench/care'
import { passwordOf, startSession } from './accounts'
import { permissionsOf, rolesOf } from './roles'

/**
 * `joinYear` counts full years: 30 months give 2, and 11 months give 0. The reminders are spread
 * last, so a field of the same name there would replace one above.
 */
function startupRecord({ user, roleId, lang }: Call): Reply {
  const record: StartupRecord = {
    param: { roleId, langId: lang, langs: 'zh,en', showAppCal: '1', communicateShow: '1' },
    i18n: tableOf(lang),
    roleList: rolesOf(user).map(role => ({ roleId: role.roleId, value: inLang(role.name, lang) })),
    userInfo: {
      employeeName: nameOf(user, lang),
      employeeNo: user.employeeNo,
      uuid: user.photo,
      departmentName: departmentOf(user, lang),
      joinYear: Math.floor(monthsSince(user.joined) / 12),
      userId: user.userId,
    },
    pushUnRead: unreadCount(user),
    ...remindersOf(user),
  }
  return ok(record)
}

defineFeature({
  texts: {
    'personal-info_service_agreement': ['服务协议', 'Service agreement'],
    'personal-info_privacy_policy': ['隐私政策', 'Privacy policy'],
  },

  openRoutes: {
    // Shown as it stands: before the login there is no message table.
    'POST /biz/user/mbLogin': ({ body }) => {
      // Blanks around the name are dropped, while the password is compared as it was sent.
      const user = employeeByAccount(String(body.username).trim())
      // The missing user has to be tested first, because `passwordOf` reads the id of an employee.
      // Both cases give the same message.
      if (!user || body.password !== passwordOf(user))
        return { code: 10001, message: '用户名或密码错误\nWrong user name or password' }
      return ok(startSession(user))
    },

    // The sample company has no mailboxes, so nobody's password really changes.
    'GET /biz/user/forgotPassword': ({ query }) =>
      employeeByAccount(query.username) ? ok() : refuse('账号不存在 Unknown account'),
  },

  routes: {
    'GET /biz/user/mbGetLoad': startupRecord,

    'GET /biz/user/findMbMenuButton': ({ query }) => ok(permissionsOf(query.roleId)),

    'GET /biz/user/getMbPushUnRead': ({ user }) => ok({ pushUnRead: unreadCount(user) }),

    'POST /biz/rolePermission/checkIsPassed': () => ok(),
  },
})
