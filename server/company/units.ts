/*
 * Describes the company as a flat list in which each unit points to its parent, and finds units by
 * id, by parent or with all that is below. headAbove climbs the parentId links and withSubunits
 * descends them, so the links must never form a circle.
 */
import type { Text } from '../language'

export interface Unit {
  id: string
  parentId: string
  name: Text
}

/** The company, its departments, and their teams. */
export const units: Unit[] = [
  { id: 'c', parentId: '', name: ['晨岸科技', 'Harbour Light Tech'] },
  { id: 'hr', parentId: 'c', name: ['人力资源部', 'People'] },
  { id: 'rd', parentId: 'c', name: ['研发中心', 'Engineering'] },
  { id: 'rd-app', parentId: 'rd', name: ['移动组', 'Mobile'] },
  { id: 'rd-app-cs', parentId: 'rd-app', name: ['客户支持组', 'Support'] },
  { id: 'rd-srv', parentId: 'rd', name: ['平台组', 'Platform'] },
  { id: 'rd-qa', parentId: 'rd', name: ['测试组', 'Quality'] },
  { id: 'sa', parentId: 'c', name: ['销售部', 'Sales'] },
  { id: 'sa-n', parentId: 'sa', name: ['华北区', 'North'] },
  { id: 'sa-s', parentId: 'sa', name: ['华南区', 'South'] },
  { id: 'fi', parentId: 'c', name: ['财务部', 'Finance'] },
  { id: 'op', parentId: 'c', name: ['行政部', 'Office'] },
  { id: 'op-car', parentId: 'op', name: ['车队', 'Car pool'] },
]

export const unitById = (id: string) => units.find(unit => unit.id === id)
export const childrenOf = (id: string) => units.filter(unit => unit.parentId === id)

/** A unit with everything below it. */
export function withSubunits(id: string): string[] {
  // The unit comes first, then each branch in full: "rd" gives rd, rd-app, rd-app-cs, rd-srv,
  // rd-qa.
  return [id, ...childrenOf(id).flatMap(child => withSubunits(child.id))]
}
