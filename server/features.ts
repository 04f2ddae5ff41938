import { common } from './common'
import { files } from './files'
import type { Feature } from './kit/feature'
import { roster } from './roster'
import { session } from './session'

/** Everything the HR server can do. A new feature is one more line here. */
export const features: Feature[] = [
  common,
  session,
  files,
  roster,
]
