import { reactive } from 'vue'

/** The five items at the bottom, in their order. Texts hold until the user's language is known. */
export const tabBar = reactive({
  items: [
    { path: '/pages/messages/messages', text: '消息', badge: '' },
    { path: '/pages/addressBook/addressBook', text: '花名册', badge: '' },
    { path: '/pages/index/index', text: '工作台', badge: '' },
    { path: '/pages/clockIn/clockIn', text: '打卡', badge: '' },
    { path: '/pages/mine/mine', text: '我的', badge: '' },
  ],
  selectedColor: '#0184FF',
})

export const HOME = '/pages/index/index'

export function isTab(path: string): boolean {
  return tabBar.items.some(item => item.path === path)
}
