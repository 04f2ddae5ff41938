import { defineFeature } from '../kit/feature'

/** Texts that belong to no single feature. */
defineFeature({
  texts: {
    'clear': ['清空', 'Clear'],
    'common_details': ['展开', 'Details'],
    'keywords_search': ['搜索关键字', 'Search'],
    'at-least-data': ['请至少选择一项', 'Please choose at least one.'],
    'enter-remark': ['请填写备注', 'Anything else to know?'],
    'prove-apply_enter_keywords': ['搜索姓名或内容', 'Search by name or contents'],
    'prove-apply_least_one': ['请至少选择一条申请', 'Please choose at least one request.'],
    'seal_start_date': ['开始日期', 'From'],
    'formdesign_previous-page': ['上一页', 'Previous'],
    'formdesign_next-page': ['下一页', 'Next'],
    'loading': ['加载中', 'Loading'],
    'cancel': ['取消', 'Cancel'],
    'CONFIRM': ['确定', 'OK'],
    'noMoreData': ['没有更多了', 'That is all'],
    'messages': ['消息', 'Messages'],
    'mailList': ['花名册', 'Roster'],
    'workbench': ['工作台', 'Workbench'],
    'clockIn': ['打卡', 'Clock in'],
    'mine': ['我的', 'Mine'],
    'common_back': ['返回', 'Back'],
    'common_more': ['更多', 'More'],
    'common_page-in-preparation': ['此页面正在准备中，敬请期待。', 'This page is still being prepared.'],
    'success': ['操作成功', 'Done'],
    'session_ended': ['登录已失效，请重新登录', 'Your session has ended. Please sign in again.'],
    'server_error': ['服务器出错了，请稍后再试', 'The server had a problem. Please try again.'],
    'server_unreadable': ['内容未完整送达，没有任何更改，请重试', 'This did not arrive in full, so nothing was changed. Please try again.'],
    'server_unknown-call': ['服务器暂不支持此功能', 'The server does not offer this yet.'],
  },
})
