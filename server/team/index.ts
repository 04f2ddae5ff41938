import { defineFeature } from '../kit/feature'
import { scheduleRoutes } from './schedules'
import { texts } from './texts'

defineFeature({
  texts,
  routes: {
    ...scheduleRoutes,
  },
})
