import type { SharedContent } from '@/api/answers/ifa'
import { flagParam, textParam } from '@/navigation/params'
import type { Routes } from '@/navigation/routes'

/** The shared content that a route's parameters describe. */
export function contentOf(params: Partial<SharedContent>): Partial<SharedContent> {
  const { contentType, contentId, articleType } = params
  return { contentType, contentId, articleType, title: textParam(params.title), isDeleted: flagParam(params.isDeleted) }
}

/** The visitor and the share that a route's parameters name; nothing when one of them is missing. */
export function visitOf(params: Routes['ForwardDetail' | 'BrowseDetail']) {
  const unionId = textParam(params.unionId) ?? ''
  const openId = textParam(params.openId)
  if (!(unionId || openId) || !textParam(params.shareId)) return undefined
  return { unionId, openId, shareId: params.shareId }
}
