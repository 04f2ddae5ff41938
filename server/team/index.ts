import { defineFeature } from '../kit/feature'
import { balanceRoutes } from './balances'
import { cardMakeupRoutes } from './cardMakeups'
import { errandRoutes } from './errands'
import { figureTexts } from './figureTexts'
import { leaveRoutes } from './leave'
import { overtimeRoutes } from './overtime'
import { scheduleRoutes } from './schedules'
import { seedFigures } from './seedFigures'
import { texts } from './texts'
import { tripRoutes } from './trips'

defineFeature({
  texts: { ...texts, ...figureTexts },
  seed: seedFigures,
  routes: {
    ...scheduleRoutes,
    ...overtimeRoutes,
    ...cardMakeupRoutes,
    ...leaveRoutes,
    ...tripRoutes,
    ...balanceRoutes,
    ...errandRoutes,
  },
})
