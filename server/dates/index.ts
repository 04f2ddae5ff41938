import { defineFeature } from '../kit/feature'

/** Units that follow a number, and the names of the days. */
defineFeature({
  texts: {
    'year': ['年', ' yr '],
    'month': ['月', ' mo '],
    'message_day': ['日', ' d '],
    'date-time_HOUR': ['时', ' h'],
    'date-time_whole-month': ['整月', 'Whole month'],
    'date-time_minute': ['分', ' min'],
  },
})
