import { storage } from '@/platform/storage'

/** Belongs to the phone, or says which greetings it has shown. */
const KEPT = new Set([
  'baseUrl', 'lastUser', 'password_carry', 'theme', 'iconStyle', 'hy', 'hyStime', 'hyEtime', 'menus-show-way', 'func-show-way',
  'showbrith', 'showinduction',
])

/** Whoever signs in next finds nothing of the session, nor what its pages have left for each other. */
export const forgetSession = () => storage.remove(...storage.keys().filter(key => !KEPT.has(key)))
