import { common } from './common'
import { files } from './files'
import type { Feature } from './kit/feature'
import { companyNotices } from './notices'
import { session } from './session'
import { workbench } from './workbench'

/** Everything the HR server can do. A new feature is one more line here. */
export const features: Feature[] = [
  common,
  session,
  files,
  companyNotices,
  workbench,
]
