/**
 * Answers two searches over a fixed list of places: tipsFor by words, placesAround by distance
 * from a point. Both read the shared list without changing it, and drawTile labels its map from
 * the same list, so a place found here also appears there. Tips carry the position as
 * "longitude,latitude", the form placesAround takes.
 */
interface SamplePlace {
  name: string
  address: string
  longitude: number
  latitude: number
}

const place = (name: string, address: string, longitude: number, latitude: number): SamplePlace => ({ name, address, longitude, latitude })

/** The town around the sample company, in "gcj02". */
export const places = [
  place('晨岸大厦 Harbour Light Tower', '临港大道88号 88 Harbour Avenue', 121.4988, 31.2353),
  place('晨岸食堂 Harbour Light Canteen', '临港大道90号 90 Harbour Avenue', 121.4999, 31.2361),
  place('灯塔咖啡 Lighthouse Coffee', '临港大道72号 72 Harbour Avenue', 121.4969, 31.2345),
  place('码头地铁站 Pier Station', '码头路1号 1 Pier Road', 121.5024, 31.2347),
  place('海风酒店 Sea Breeze Hotel', '码头路36号 36 Pier Road', 121.5047, 31.2372),
  place('会展中心 Exhibition Centre', '展览路200号 200 Exhibition Road', 121.5102, 31.2318),
  place('银杏公园 Ginkgo Park', '银杏路5号 5 Ginkgo Road', 121.4921, 31.2404),
  place('市民中心 Civic Centre', '银杏路120号 120 Ginkgo Road', 121.4886, 31.2378),
  place('第二医院 Second Hospital', '康宁路18号 18 Kangning Road', 121.4858, 31.2306),
  place('科技园东门 Science Park East Gate', '创新路300号 300 Innovation Road', 121.5139, 31.2431),
  place('科技园西门 Science Park West Gate', '创新路268号 268 Innovation Road', 121.5087, 31.2437),
  place('旧仓库书店 Old Warehouse Books', '南岸街9号 9 South Bank Street', 121.4961, 31.2243),
  place('南岸客户中心 South Bank Client Centre', '南岸街77号 77 South Bank Street', 121.5043, 31.2229),
]

/** A bus line fits keywords too, but stands nowhere. */
const BUS_LINE = { name: '晨岸1路 Harbour Light Bus 1', address: [], location: [] }

export function tipsFor(keywords: string) {
  // Blank keywords give one empty word, which every entry contains, so the whole list comes back.
  const words = keywords.toLowerCase().split(/\s+/)
  const tips = [...places.map(({ name, address, longitude, latitude }) => ({ name, address, location: `${longitude},${latitude}` })), BUS_LINE]
  // Every word must occur in the name or the address, in any order: "88 harbour" finds just the
  // tower.
  return tips.filter(({ name, address }) => words.every(word => `${name} ${address}`.toLowerCase().includes(word)))
}

const METRES_PER_DEGREE = 111_320
const RADIUS = 1000

/** The places within a walk of "longitude,latitude", the nearest first. */
export function placesAround(location: string): SamplePlace[] {
  const [longitude, latitude] = location.split(',').map(Number)
  // Treats the ground as flat, good enough over a kilometre. The cosine shrinks degrees of
  // longitude: from the tower to the canteen it is about 137 m.
  const distance = (place: SamplePlace) => METRES_PER_DEGREE * Math.hypot(
    (place.longitude - longitude) * Math.cos(latitude * Math.PI / 180),
    place.latitude - latitude,
  )
  // A location that can't be read makes the distance NaN, which fails the comparison, so the
  // result is empty.
  return places.filter(place => distance(place) < RADIUS).sort((one, other) => distance(one) - distance(other))
}
