/** Somebody whose missed cards were made up. */
export interface SignedPerson {
  employeeName: string
  employeeNo: string
  uuid: string
  /** In the month. */
  craCount: number
}

/** Where the figures leave the person and the month for the page of the records. */
export const SIGN_INFO = 'sign-info'
export type SignInfo = SignedPerson & { month: string, /** As people read it. */ currentmonth: string }
