import { accountIcons } from './drawings/account'
import { adviserIcons } from './drawings/adviser'
import { contentIcons } from './drawings/content'
import { controlIcons } from './drawings/controls'
import { courseIcons } from './drawings/course'
import { homeIcons } from './drawings/home'
import { markIcons } from './drawings/marks'
import { playerIcons } from './drawings/players'
import { productIcons } from './drawings/product'
import { shopIcons } from './drawings/shop'
import { tabIcons } from './drawings/tabs'

export type { IconDrawing } from './parts'

/** Every icon of the app. A view box ends where the ink ends: callers size the box to the picture. */
export const iconRegistry = Object.freeze({
  ...accountIcons,
  ...adviserIcons,
  ...contentIcons,
  ...controlIcons,
  ...courseIcons,
  ...homeIcons,
  ...markIcons,
  ...playerIcons,
  ...productIcons,
  ...shopIcons,
  ...tabIcons,
})

export type IconName = keyof typeof iconRegistry

/** For names that are put together at run time, or come from the server. */
export const isIconName = (name: string): name is IconName => Object.hasOwn(iconRegistry, name)
