import { car } from './car'
import { common } from './common'
import { files } from './files'
import type { Feature } from './kit/feature'
import { leave } from './leave'
import { session } from './session'
import { workflow } from './workflow'

/** Everything the HR server can do. A new feature is one more line here. */
export const features: Feature[] = [
  common,
  session,
  files,
  workflow,
  leave,
  car,
]
