/** Somebody with those who report to them, as the HR server sends it. */
export interface TeamTreeNode {
  id: string
  /** Empty or absent at the top. */
  parentId?: string
  employeeNo: string
  employeeName: string
  uuid: string
  department: string
  employeeNumber?: number
  childTree?: TeamTreeNode[]
}

/** The same, as the tree shows it. */
export interface MemberNode {
  id: string
  pid: string
  uuid: string
  employeeName: string
  department: string
  employeeNo: string
  employeeNumber?: number
  children?: MemberNode[]
}

export const toMember = ({ id, parentId, uuid, employeeName, department, employeeNo, employeeNumber, childTree }: TeamTreeNode): MemberNode => ({
  id,
  pid: parentId ?? '',
  uuid,
  employeeName,
  department,
  employeeNo,
  employeeNumber,
  children: childTree?.map(toMember),
})
