import { defineFeature } from '../kit/feature'
import { texts } from './texts'

export const car = defineFeature({ texts })
