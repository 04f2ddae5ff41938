/*
 * Registers the texts and routes of the start page with the feature kit. The handlers keep no
 * state themselves: task numbers come from the workflow engine, the menu is built for the caller's
 * role and language, and visits and favourites are stored by the often-used module under user and
 * role. A visit posted here changes what the automatic list returns later, and a saved choice
 * changes the favourites.
 */
import { defineFeature, ok, refuse } from '../kit/feature'
import { inLang, type Lang } from '../language'
import { pictureOf, notices } from '../notices/notices'
import { countApplications, countTodos } from '../workflow/engine'
import { greetingOf } from './care'
import { menuOf, tips } from './menu'
import { automaticFunctions, choose, oftenUsedFunctions, recordVisit, selectableFunctions } from './oftenUsed'

const DAY = 86_400_000

function messageOf(joined: string, todos: number, lang: Lang): string[] {
  // The joining day is day 1, hence the + 1: 36 hours after the parsed date, floor(1.5) + 1 gives
  // day 2.
  const days = Math.floor((Date.now() - Date.parse(joined)) / DAY) + 1
  const lines = [inLang([`加入晨岸第 ${days} 天`, `Day ${days} with us`], lang)]
  // Zero is falsy, so somebody with nothing waiting gets the day line alone.
  if (todos)
    lines.push(inLang([`· ${todos} 件审批在等你`, `· ${todos} waiting for you`], lang))
  return lines
}

/**
 * Turns a comma-separated field into keys. A missing field or an empty string gives an empty list,
 * because split would otherwise leave one empty key; "leave,,card" gives leave and card.
 */
const keysOf = (text: unknown) => String(text ?? '').split(',').filter(Boolean)

defineFeature({
  texts: {
    ...tips,
    'home_my_calendar': ['我的日程', 'My week'],
    'home_Sunday': ['日', 'Sun'],
    'home_Monday': ['一', 'Mon'],
    'home_Tuesday': ['二', 'Tue'],
    'home_Wednesday': ['三', 'Wed'],
    'home_Thursday': ['四', 'Thu'],
    'home_Friday': ['五', 'Fri'],
    'home_Saturday': ['六', 'Sat'],
    'home_my_application': ['我的申请', 'My requests'],
    'home_commonly_used': ['常用', 'Favourites'],
    'home_all': ['全部', 'All'],
    'home_add_app': ['添加应用', 'Add'],
    'home_click-select-application': ['选择常用的应用', 'Choose your favourites'],
    'home_as-cards': ['显示为卡片', 'Show as cards'],
    'home_as-icons': ['显示为图标', 'Show as icons'],
    'home_scan': ['扫一扫', 'Scan'],
    'home_close': ['关闭', 'Close'],
    'home_birthday': ['生日快乐', 'Happy birthday'],
    'home_birthday2': ['今天，愿所有美好都如约而至', 'May today bring you everything good'],
    'home_view-now': ['立即查看', 'Open'],
    'home_first-anniversary': ['恭喜你迎来入职', 'Congratulations on your'],
    'home_anniversary': ['周年', '-year anniversary'],
    'home_tips': ['感谢有你，一路同行', 'Thank you for being with us'],
    'message_birthdayWish': ['生日祝福', 'Birthday wishes'],
    'message_entry-anniversary': ['入职周年', 'Work anniversary'],
    'addFunction_title': ['常用应用', 'Favourites'],
    'addFunction_autoConfirm': ['自动推荐', 'Automatic'],
    'addFunction_selfConfirm': ['自己选择', 'My choice'],
    'addFunction_confirmFromNavigator': ['确定', 'Confirm'],
    'addFunction_normalFunctionAddSuccess': ['常用应用已保存', 'Your favourites are saved'],
    'addFunction_move': ['拖动排序', 'Drag to sort'],
    'addFunction_unknown': ['应用不存在', 'There is no such function.'],
    'care_no-greeting': ['没有祝福', 'There is no greeting.'],
  },

  routes: {
    'GET /biz/user/mbGetWorkBench': ({ user, lang }) => {
      // Counted once and used twice, so the message and the task number in one answer agree.
      const approvalNum = countTodos(user)
      return ok({
        content: messageOf(user.joined, approvalNum, lang),
        mbTaskNum: { approvalNum, applyNum: countApplications(user) },
        mbCoNotice: notices.map(notice => ({ id: notice.id, noticeTitle: inLang(notice.title, lang), imgAttachment: pictureOf(notice, lang) })),
      })
    },

    'GET /biz/user/getMbMenuTree': ({ roleId, lang, query }) => ok(menuOf(roleId, lang, query.type)),
    'GET /biz/user/findMbOftenUserdMenu': call => ok(oftenUsedFunctions(call)),
    'GET /biz/user/getAutomaticMbMenu': call => ok(automaticFunctions(call)),
    'GET /biz/user/getMbMenu': call => ok(selectableFunctions(call)),

    'POST /biz/mbMenu/modifyMenuVisit': (call) => {
      // The count belongs to this user in this role. It ranks the automatic list, which also
      // serves as the favourites until the user saves a choice.
      recordVisit(call, String(call.body.menuKey))
      return ok()
    },

    'POST /biz/mbMenu/editMbOftenUserdMenu': (call) => {
      const { menuKey, menuKeys } = call.body
      // Built from the caller's own menu, so a key that exists only for another role is refused as
      // unknown.
      const known = new Set(selectableFunctions(call).map(item => item.menuKey))
      const order = keysOf(menuKeys)
      if (!order.every(key => known.has(key)))
        return refuse('addFunction_unknown')
      // menuKey holds the ticked functions and menuKeys the sorted list. Both replace the earlier
      // choice as a whole, so an empty menuKey clears the favourites.
      choose(call, keysOf(menuKey), order)
      return ok()
    },

    'GET /biz/MbEmployeeCareController/queryEmployeeCareRemind': ({ query, lang }) => {
      const content = greetingOf(query.careType, lang)
      return content ? ok({ content }) : refuse('care_no-greeting')
    },
  },
})
