import type { RequestOptions } from '@/common/request'

/** The lists of people that a form can hold. Their names are also those of the pickers' pages and of the storage key. */
export const pickerTitles = {
  informer: 'INFORMER',
  fieldInformer: 'apply-trip_field',
}

export type PickerSet = keyof typeof pickerTitles

interface PickerSource {
  request: (text: string, page: number) => RequestOptions
  isWhole?: boolean
  isTree?: boolean
  placeholder?: string
}

const paged = (url: string): PickerSource => ({
  request: (employeeName, page) => ({ url, type: 'GET', data: { employeeName, page, pagesize: '20' } }),
})

/** Where a picker page finds its people. */
export const pickerSources = {
  frequent: {
    request: employeeName => ({ url: '/biz/hrOrgPer/mbCommUsed', type: 'GET', data: { employeeName } }),
    isWhole: true,
  },
  all: paged('/biz/hrOrgPer/mbFindHrList'),
  department: paged('/biz/hrOrgPer/mbSameDepart'),
  organization: {
    request: nodeName => ({ url: '/biz/hrOrgPer/mbHrOrgTreeInfo', type: 'GET', data: { nodeName } }),
    isWhole: true,
    isTree: true,
    placeholder: 'address-book_enter_the_organization',
  },
} satisfies Record<string, PickerSource> as Record<'frequent' | 'all' | 'department' | 'organization', PickerSource>
