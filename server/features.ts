// Hears of the sample requests too, so it comes before them.
import './messages/tasks'
import { car } from './car'
import { comments } from './comments'
import { common } from './common'
import { dates } from './dates'
import { files } from './files'
import type { Feature } from './kit/feature'
import { leave } from './leave'
import { messages } from './messages'
import { companyNotices } from './notices'
import { policies } from './policies'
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
  messages,
  policies,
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
