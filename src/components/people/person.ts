import { withoutNulls } from '@/common/readAnswer'
/** A person as the HR server gives one to the pickers. */
export interface PersonRow {
  employeeNo: string
  employeeName: string
  departmentName: string
  positionName: string
  /** The photo; empty without one. */
  uuId: string
  initials: string
}

/** A unit, or a person in it: only people have a number. */
export interface OrgTreeNode extends Partial<PersonRow> {
  nodeId?: string
  parentId?: string
  nodeName?: string
  children?: OrgTreeNode[]
}

/** A person as rows show them. */
export interface Person {
  name: string
  group: string
  post: string
  img: string
}

export function toPerson(row: Partial<PersonRow>): Person {
  const { employeeName = '', departmentName = '', positionName = '', uuId = '' } = withoutNulls(row)
  return { name: employeeName, group: departmentName, post: positionName, img: uuId }
}
