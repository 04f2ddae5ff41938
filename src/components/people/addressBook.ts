import { goPage } from '@/platform/pageStack'
import { storage } from '@/platform/storage'
import type { Person } from './person'

/** A person of the roster, with all that the business card shows. */
export interface AddressBookEntry {
  employeeName: string
  department: string
  positionName: string
  /** The photo; empty without one. */
  uuid: string
  /** Stands in for a missing photo. */
  nameFirst: string
  /** "M" or "F". */
  gender: string
  homeTelNo: string
  workEmail: string
  mobileNo: string
  qq: string
  wx: string
}

export interface AddressBookOrgNode {
  id: string
  /** Absent or empty at the top. */
  pid?: string
  name: string
  children?: AddressBookOrgNode[]
}

export function entryToPerson({ employeeName, department, positionName, uuid }: AddressBookEntry): Person {
  return { name: employeeName || '#', group: department, post: positionName, img: uuid }
}

export function openBusinessCard(entry: AddressBookEntry): void {
  storage.write('businessCardData', entry)
  void goPage('/pages/businessCard/businessCard')
}
