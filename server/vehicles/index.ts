/*
 * Keeps a register of company vehicles in memory and offers two calls, one to search it and one to
 * record a movement. Both work on the same array, so a recorded movement shows in the next search
 * and is gone after a restart.
 */
import { defineFeature, ok, pageOf, refuse } from '../kit/feature'

interface Vehicle {
  /**
   * Identifies the vehicle in both calls, so it must be unique. The generated numbers do not
   * repeat: index 1 gives 17919, and index 12 wraps round to 15039.
   */
  licensePlateNumber: string
  /** The last movement: after an "entry" the vehicle is in, after an "exit" it is out. */
  vehicleStatus: 'entry' | 'exit'
}

/** Forty company vehicles, as they were bought. */
const vehicles = Array.from({ length: 40 }, (_, index): Vehicle => ({
  licensePlateNumber: `沪A${String(10000 + index * 7919 % 89989).padStart(5, '0')}`,
  vehicleStatus: index % 3 === 1 ? 'exit' : 'entry',
}))

defineFeature({
  texts: {
    'carEntryExit_title': ['车辆出入库', 'Car register'],
    'carEntryExit_licensePlateNumber': ['车牌号', 'Licence plate'],
    'carEntryExit_entry': ['入库', 'Check in'],
    'carEntryExit_export': ['出库', 'Check out'],
    'carEntryExit_confirm-entry': ['确认该车辆现在入库？', 'Check this car in now?'],
    'carEntryExit_confirm-export': ['确认该车辆现在出库？', 'Check this car out now?'],
    'carEntryExit_registered': ['登记成功', 'Registered'],
    'carEntryExit_not-found': ['未找到该车辆', 'This car is not in the register.'],
    'carEntryExit_already-in': ['该车辆已在库内', 'This car is in already.'],
    'carEntryExit_already-out': ['该车辆已出库', 'This car is out already.'],
    'carEntryExit_see-the-list': ['请刷新列表后再试', 'Please open the register again.'],
    'operation': ['操作', 'Action'],
  },

  routes: {
    'GET /biz/vehicleRegistration/employeeEntryExit': ({ query }) => {
      // Any part of a plate matches, and no search text matches all. The filter makes a new array,
      // so sorting it below leaves the register's own order alone.
      const found = vehicles.filter(({ licensePlateNumber }) => licensePlateNumber.includes(query.licensePlateNumber ?? ''))
      if (query.orderName === 'LICENSE_PLATE_NUMBER')
        found.sort((one, other) => one.licensePlateNumber.localeCompare(other.licensePlateNumber))
      return pageOf(found, query.page, query.pageSize)
    },

    'POST /biz/vehicleRegistration/entryExit': ({ body }) => {
      const vehicle = vehicles.find(({ licensePlateNumber }) => licensePlateNumber === body.licensePlateNumber)
      // An unknown type gets the same answer as an unknown plate. Unlike the search, this needs
      // the full plate.
      if (!vehicle || !['entry', 'exit'].includes(body.type))
        return refuse('carEntryExit_not-found')
      // Somebody with an outdated list may send a movement that has already happened. It is
      // refused with two message keys joined by a semicolon, the second asking for a fresh list.
      if (vehicle.vehicleStatus === body.type)
        return refuse(`${body.type === 'entry' ? 'carEntryExit_already-in' : 'carEntryExit_already-out'};carEntryExit_see-the-list`)
      vehicle.vehicleStatus = body.type
      return ok(undefined, undefined, 'carEntryExit_registered')
    },
  },
})
