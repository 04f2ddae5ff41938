import { goPage } from '@/platform/pageStack'
import { storage } from '@/platform/storage'

/** Where the members leave somebody for the member card. */
export const TEAM_MEMBER = 'teamemployeeInfo'

export function openMember(person: { employeeNo: string }): void {
  storage.write(TEAM_MEMBER, person)
  void goPage('/pages/employeeInfo/employeeInfo')
}
