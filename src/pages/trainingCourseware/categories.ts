import { ajax } from '@/common/request'

export interface CoursewareTreeNode {
  id: string | number
  /** None for those at the top. */
  pid?: string
  label?: string
  /** The name where `label` is missing. */
  typeValue?: string
  /** How many materials it has. */
  courseNum: number
  /** By this its materials are asked for. */
  appId: string
  /** Missing until somebody asks for them. */
  children?: CoursewareTreeNode[] | null
}

export interface Category extends CoursewareTreeNode {
  label: string
  children?: Category[]
}

const toCategory = (node: CoursewareTreeNode): Category =>
  ({ ...node, label: node.label || node.typeValue || '', children: node.children?.map(toCategory) })

/** The categories below another, or those at the top; nothing when the server does not tell. */
export async function findCategories(id: string | number = ''): Promise<Category[] | undefined> {
  const answer = await ajax<CoursewareTreeNode[] | null>({ url: '/biz/bizTrainCourse/getMyListTree', type: 'GET', data: { id } })
  return answer.done ? (answer.data ?? []).map(toCategory) : undefined
}
