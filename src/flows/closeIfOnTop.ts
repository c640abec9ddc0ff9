import { NavigationService } from '@/navigation/NavigationService'
import type { RouteName } from '@/navigation/routes'
import { getCurrenSrceen } from '@/store/currentScreen'

/** Closes the page of a record that is gone. The user may have left it before the response, and must not lose another. */
export function closeIfOnTop(route: RouteName) {
  if (getCurrenSrceen() === route) NavigationService.back()
}
