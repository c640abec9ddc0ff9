import type { Id } from '@/api/answers/common'
import { NavigationService } from '@/navigation/NavigationService'
import type { RouteName } from '@/navigation/routes'

/**
 * Closes a record's page after a response, if it is still on top. The user may have opened another page of the same
 * route meanwhile, maybe in the same screen, so the ids in its parameters must be the record's.
 */
export function closeIfOnTop(name: RouteName, ids: Readonly<Record<string, Id>>) {
  const page = NavigationService.currentRoute()
  const params: Record<string, unknown> = { ...page?.params }
  const isItsPage = page?.name === name && Object.entries(ids).every(([key, id]) => String(params[key]) === String(id))
  if (isItsPage) NavigationService.back(page.key)
}
