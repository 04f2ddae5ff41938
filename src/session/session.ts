/*
 * Keeps the state of the session in one Pinia store: the startup record and its parts, the
 * permissions, the display settings and the cover. An action for a display setting changes the
 * state and writes the same value to storage, where restoreSettings finds it again. setLoad hands
 * one startup record to several actions, while the permissions are set by a call of their own.
 */
import { defineStore } from 'pinia'
import { storage } from '@/platform/storage'
import type { MessageTable } from './messages'
import { initTabBar, initTheme, type ThemeName } from './themes'

export interface UserInfo {
  employeeName: string
  employeeNo: string
  /** The photo; empty without one. */
  uuid: string
  departmentName: string
  joinYear: string | number
  userId: string
}

export interface SessionParam {
  roleId: string
  langId: string
  /** Language ids, joined by ",". */
  langs: string
  showAppCal: string
  communicateShow: string
}

export interface Role {
  roleId: string
  value: string
}

export interface StartupRecord {
  param: SessionParam
  i18n: MessageTable
  roleList: Role[]
  userInfo: UserInfo
  pushUnRead: number | string
  birthdayRemind?: unknown
  inductionRemind?: unknown
  joinDateRange?: { joinYearRange: number }
}

export type PermissionMap = Record<string, { realKey: string }[]>

export type IconStyle = 'L' | 'M' | 'X'

/** Who is signed in, what they may do, and how they like the app to look. */
export const useSession = defineStore('session', {
  state: () => ({
    theme: 'cyan' as ThemeName,
    hy: false,
    hyStime: '23:00',
    hyEtime: '08:00',
    iconStyle: 'M' as IconStyle,
    param: {} as SessionParam,
    roleList: [] as Role[],
    /** Unknown until the HR server has told it. */
    permission: undefined as PermissionMap | undefined,
    userInfo: {} as UserInfo,
    allInfo: {} as StartupRecord,
    /** The cover over the whole app: a wait, or what went wrong. */
    loadingForGetLoad: false,
    loadingForGetLoadError: '',
  }),

  actions: {
    // Neither theme function reads the store, so both must be called here: initTheme colours the
    // page, initTabBar the selected tab.
    changeTheme({ theme }: { theme: ThemeName }) {
      this.theme = theme
      storage.write('theme', theme)
      initTheme(theme)
      initTabBar(theme)
    },
    changeIconStyle({ iconStyle }: { iconStyle: IconStyle }) {
      this.iconStyle = iconStyle
      storage.write('iconStyle', iconStyle)
    },
    changeHy({ hy }: { hy: boolean }) {
      this.hy = hy
      storage.write('hy', hy)
    },
    changeHyStime({ hyStime }: { hyStime: string }) {
      this.hyStime = hyStime
      storage.write('hyStime', hyStime)
    },
    changeHyEtime({ hyEtime }: { hyEtime: string }) {
      this.hyEtime = hyEtime
      storage.write('hyEtime', hyEtime)
    },

    /** Takes the display settings of the last time, or their defaults. */
    restoreSettings() {
      // Going through the actions also applies the theme and writes the defaults back. With || an
      // empty text counts as missing. The cast checks nothing, but accentOf falls back to cyan for
      // a name it does not know.
      this.changeTheme({ theme: (storage.text('theme') || 'cyan') as ThemeName })
      this.changeIconStyle({ iconStyle: (storage.text('iconStyle') || 'M') as IconStyle })
      // Read as a boolean, since the text "false" would count as true.
      this.changeHy({ hy: storage.record<boolean>('hy') ?? false })
      this.changeHyStime({ hyStime: storage.text('hyStime') || '23:00' })
      this.changeHyEtime({ hyEtime: storage.text('hyEtime') || '08:00' })
    },

    changeParam({ param }: { param: SessionParam }) {
      this.param = param
    },
    changeRoleList({ roleList }: { roleList: Role[] }) {
      // A record without roles leaves an empty list, so readers can loop over it.
      this.roleList = roleList ?? []
    },
    changeUserInfo({ userInfo }: { userInfo: UserInfo }) {
      this.userInfo = userInfo ?? {}
    },
    // Keeps the record whole, since parts such as pushUnRead and joinDateRange have no field of
    // their own in the state.
    changeAllInfo({ allInfo }: { allInfo: StartupRecord }) {
      this.allInfo = allInfo
    },
    changePermission(permission: PermissionMap) {
      this.permission = permission
    },
    // The record can be passed as it is because the first three actions each pick their part by
    // its property name. changeAllInfo expects it wrapped.
    setLoad(record: StartupRecord) {
      this.changeParam(record)
      this.changeRoleList(record)
      this.changeUserInfo(record)
      this.changeAllInfo({ allInfo: record })
    },

    // A call without error clears the message of an earlier failure.
    setLoadingForGetLoad({ show, error = '' }: { show: boolean, error?: string }) {
      this.loadingForGetLoad = show
      this.loadingForGetLoadError = error
    },
  },
})
