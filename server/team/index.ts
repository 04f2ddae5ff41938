/*
 * Registers everything about teams as one feature: its texts, its seed data and its routes. The
 * tables are merged by spreading, so if two of them share a key, the later one wins; keys have to
 * be unique across them.
 */
import { defineFeature } from '../kit/feature'
import { attendanceRoutes } from './attendance'
import { balanceRoutes } from './balances'
import { cardMakeupRoutes } from './cardMakeups'
import { errandRoutes } from './errands'
import { figureTexts } from './figureTexts'
import { leaveRoutes } from './leave'
import { memberRoutes } from './members'
import { overtimeRoutes } from './overtime'
import { scheduleRoutes } from './schedules'
import { seedTeam } from './seed'
import { seedFigures } from './seedFigures'
import { texts } from './texts'
import { tripRoutes } from './trips'

defineFeature({
  texts: { ...texts, ...figureTexts },
  seed() {
    seedFigures()
    seedTeam()
  },
  routes: {
    ...attendanceRoutes,
    ...memberRoutes,
    ...scheduleRoutes,
    ...overtimeRoutes,
    ...cardMakeupRoutes,
    ...leaveRoutes,
    ...tripRoutes,
    ...balanceRoutes,
    ...errandRoutes,
  },
})
