const two = (value: number) => String(value).padStart(2, '0')

export const getYear = (date = new Date()) => date.getFullYear()
export const getMonth = (date = new Date()) => two(date.getMonth() + 1)
export const getDay = (date = new Date()) => two(date.getDate())

/** The local day as "yyyy-MM-dd". */
export const toDay = (date: Date) => `${getYear(date)}-${getMonth(date)}-${getDay(date)}`
export const getDateToday = () => toDay(new Date())

export const daysInMonth = (year: number, month: number) => new Date(year, month, 0).getDate()
