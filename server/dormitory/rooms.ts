/*
 * Keeps the buildings and, in memory, the bed of each resident. `moveIn` and `moveOut` change one
 * shared map, and `roomOf` turns an entry into what the client shows. A person has one bed at
 * most, since the map is keyed by employee number.
 */
import type { Employee } from '../company/people'
import type { Lang, Text } from '../language'
import { inLang } from '../language'

export const buildings: { key: string, name: Text }[] = [
  { key: 'east', name: ['东区青年公寓', 'East Court'] },
  { key: 'lake', name: ['湖畔宿舍楼', 'Lakeside House'] },
  { key: 'south', name: ['南门单身公寓', 'South Gate Studios'] },
]

export const buildingName = (key: string, lang: Lang) => inLang(buildings.find(building => building.key === key)?.name ?? ['', ''], lang)

interface Bed { building: string, floor: number, room: number, bed: number }

/** Who lives where, by employee number. */
const beds = new Map<string, Bed>()

/**
 * Both sizes feed the numbering in `bedAt`. Room numbers rely on at most nine rooms per floor.
 */
const BEDS_PER_ROOM = 2
const ROOMS_PER_FLOOR = 8

/** Gives somebody the next free bed of a building, in place of the one they have. */
export function moveIn({ employeeNo }: Employee, building: string): void {
  // Comparing as JSON works because `bedAt` builds each bed with its fields in the same order.
  const isTaken = (bed: Bed) => [...beds.values()].some(other => JSON.stringify(other) === JSON.stringify(bed))
  // Counts through beds, then rooms, then floors, starting on floor 2. Index 17 is bed 2 of the
  // ninth room: floor 3, room 1, shown as room "301".
  const bedAt = (index: number): Bed => {
    const room = Math.floor(index / BEDS_PER_ROOM)
    return { building, floor: 2 + Math.floor(room / ROOMS_PER_FLOOR), room: 1 + room % ROOMS_PER_FLOOR, bed: 1 + index % BEDS_PER_ROOM }
  }
  // The person's present bed still counts as taken during the search, so a change within a
  // building leads to another bed.
  let index = 0
  while (isTaken(bedAt(index)))
    index += 1
  beds.set(employeeNo, bedAt(index))
}

export const moveOut = ({ employeeNo }: Employee) => beds.delete(employeeNo)

/**
 * Gives undefined for somebody without a bed.
 */
export function roomOf(employeeNo: string, lang: Lang) {
  const home = beds.get(employeeNo)
  return home && {
    dormitory_name: buildingName(home.building, lang),
    room_no: `${home.floor}0${home.room}`,
    bed_no: String(home.bed),
    room_desc: inLang([`${home.floor} 层`, `Floor ${home.floor}`], lang),
  }
}
