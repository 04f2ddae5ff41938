import type { Employee } from './people'

export interface Contacts {
  homeTelNo: string
  workEmail: string
  mobileNo: string
  qq: string
  wx: string
}

const digits = (number: number, length: number) => String(number).padStart(length, '0').slice(-length)

/** How to reach a person. Not everybody has a desk phone or told us more than they had to. */
export function contactsOf({ employeeNo, name, unitId }: Employee): Contacts {
  const number = Number(employeeNo.slice(1))
  const [family, given] = name[1].normalize('NFD').replace(/[^a-z ]/gi, '').toLowerCase().split(' ')
  return {
    homeTelNo: unitId === 'op-car' ? '' : `021-5550 ${digits(number, 4)}`,
    workEmail: `${given}.${family}@harbourlight.example`,
    mobileNo: `138 0000 ${digits(number * 37, 4)}`,
    qq: number % 3 === 0 ? '' : digits(number * 7919, 8),
    wx: number % 5 === 0 ? '' : `${given}_${family}`,
  }
}
