import { car } from './car'
import { comments } from './comments'
import { common } from './common'
import { dates } from './dates'
import { files } from './files'
import type { Feature } from './kit/feature'
import { leave } from './leave'
import { companyNotices } from './notices'
import { profile } from './profile'
import { roster } from './roster'
import { session } from './session'
import { workbench } from './workbench'
import { workflow } from './workflow'

/** Everything the HR server can do. A new feature is one more line here. */
export const features: Feature[] = [
  common,
  session,
  files,
  profile,
  dates,
  companyNotices,
  workbench,
  comments,
  roster,
  workflow,
  leave,
  car,
]
