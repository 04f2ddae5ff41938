/*
 * Serves the details of one notice, looked up by its id, and answers with a refusal if none has
 * that id.
 */
import { defineFeature, ok, refuse } from '../kit/feature'
import { noticeMessage, notices } from './notices'

defineFeature({
  texts: {
    'notice_not-found': ['公告已撤回', 'This notice has been withdrawn.'],
  },

  routes: {
    'GET /biz/HrCompanyNoticeController/findMbCoNoticeDetails': ({ query, lang }) => {
      const notice = notices.find(({ id }) => id === query.id)
      return notice ? ok(noticeMessage(notice, lang)) : refuse('notice_not-found')
    },
  },
})
