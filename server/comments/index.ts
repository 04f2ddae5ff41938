/*
 * Serves the conversation about an application: one route lists its messages, the other appends
 * one. Listing finds the thread by application id and hands out its exchangeUuid, which has to
 * come back with each new message. Both lookups take the user into account, and a thread they do
 * not yield is refused.
 */
import type { ExchangeEntry } from '../../src/components/comments/message'
import { employeeByNo, nameOf } from '../company/people'
import { defineFeature, ok, refuse } from '../kit/feature'
import { inLang } from '../language'
import { startThread, threadByUuid, threadFor } from './threads'

defineFeature({
  // The numbers are minutes before the seeding, oldest message first: 26 * 60 is 26 hours, 95 is
  // an hour and 35 minutes.
  seed: () => startThread('sample', [
    ['E1002', ['这几天的工作交接给谁了？', 'Who takes over your work on these days?'], 26 * 60],
    ['E1001', ['已经交接给吴俊杰，文档也更新了。', 'Wu Junjie does. The notes are up to date as well.'], 25 * 60],
    ['E1004', ['请补一份行程单，财务需要。', 'Please add the itinerary, finance asks for it.'], 95],
  ]),

  texts: {
    'SEND': ['发送', 'Send'],
    'exchange_message': ['说点什么…', 'Write a message'],
    'exchange_unknown-thread': ['该沟通记录不存在', 'This conversation does not exist.'],
  },

  routes: {
    'GET /biz/exchange/mbFindList': ({ user, query, lang }) => {
      const thread = threadFor(user, query.appId)
      if (!thread)
        return refuse('exchange_unknown-thread')
      const { exchangeUuid, comments } = thread
      const listValue = comments.map(({ employeeNo, content, date }): ExchangeEntry => {
        const writer = employeeByNo(employeeNo)!
        return {
          exchangeContent: typeof content === 'string' ? content : inLang(content, lang),
          exchangeDate: date,
          employeeName: nameOf(writer, lang),
          employeeNo,
          staffPhoto: writer.photo,
        }
      })
      return ok({ listValue, exchangeUuid })
    },

    'POST /biz/exchange/mbAdd': ({ body, user }) => {
      const thread = threadByUuid(user, body.exchangeUuid)
      if (!thread)
        return refuse('exchange_unknown-thread')
      // The writer is the user of the call, whatever number the body may hold.
      thread.comments.push({ employeeNo: user.employeeNo, content: String(body.exchangeContent), date: String(body.exchangeDate) })
      return ok()
    },
  },
})
