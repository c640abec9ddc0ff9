import { NavigationService } from '@/navigation/NavigationService'
import type { RouteName } from '@/navigation/routes'
import { getCurrenSrceen } from '@/store/currentScreen'

/** Closes a page after a response. The user may have left it before, and must not lose another. */
export function closeIfOnTop(route: RouteName) {
  if (getCurrenSrceen() === route) NavigationService.back()
}
