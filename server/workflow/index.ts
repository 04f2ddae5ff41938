import { defineFeature } from '../kit/feature'
import { texts } from './texts'

export const workflow = defineFeature({ texts })
