import { defineFeature } from '../kit/feature'

/** Units that follow a number, and the names of the days. */
export const dates = defineFeature({
  texts: {
    'year': ['年', ' yr '],
    'month': ['月', ' mo '],
    'message_day': ['日', ' d '],
    'hour': ['小时', ' h'],
    'date-time_HOUR': ['时', ' h'],
    'date-time_minute': ['分', ' min'],
    'home_Sunday': ['日', 'Sun'],
    'home_Monday': ['一', 'Mon'],
    'home_Tuesday': ['二', 'Tue'],
    'home_Wednesday': ['三', 'Wed'],
    'home_Thursday': ['四', 'Thu'],
    'home_Friday': ['五', 'Fri'],
    'home_Saturday': ['六', 'Sat'],
  },
})
