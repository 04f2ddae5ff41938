import { withoutNulls } from '@/common/readAnswer'
import { ajax } from '@/common/request'

/** Where somebody lives now; all is empty for those without a room. */
export interface Room {
  dormitory_name: string
  room_no: string
  bed_no: string
  room_desc: string
}

/** Nothing stands for no answer. */
export async function loadRoom(employeeNo: string): Promise<Room | undefined> {
  const answer = await ajax<Partial<Room> | undefined>({ url: '/workflow/dormitory/getDormitoryResult', type: 'GET', data: { employeeNo }, noLoading: true })
  if (!answer.done)
    return undefined
  const { dormitory_name = '', room_no = '', bed_no = '', room_desc = '' } = withoutNulls(answer.data ?? {})
  return { dormitory_name, room_no, bed_no, room_desc }
}
