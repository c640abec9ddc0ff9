/*
 * Holds two lists of posts, the loaded details and the live counters. A fetch action marks its
 * list as loading, and the matching set action then takes in the page or marks the failure. Paging
 * runs on a cursor: a page carries the one it was requested with, and its presence decides between
 * appending and replacing. The lists are independent, so a deleted post leaves each through its
 * own action. Clearing the user resets all of this state, not just one list.
 */
import type { Id } from '@/api/answers/common'
import type {
  CommunityPost,
  IndustryTag,
  IndustryTags,
  PostCounters,
  PostPage,
  TagBinding,
} from '@/api/answers/community'
import { Actions } from '@/store/actions'
import { deepMerge, merge } from '@/store/merge'
import { slice, type ById } from '@/store/slice'
import {
  append,
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  isSameId,
  replaceWith,
  type LoadFlags,
  type RequestFlags,
} from './paging'

export interface ListRequest extends LoadFlags {
  /** The id of the last loaded post; absent for the first page. */
  lastId?: number
  pageSize?: number
  callBack?: (page: PostPage) => void
}

/**
 * The cursor of the request rides along with the answer, because `withPage` has no other sign of
 * which page this is.
 */
export type ListPage = PostPage & Pick<ListRequest, 'lastId'>

export interface PostRequest {
  communityId: Id
  showLoading?: boolean
}

export interface DetailRequest extends PostRequest {
  /** `refusal` is the server's message for a post that is gone, and null where a retry may help. */
  onFailure?: (failure: { refusal: string | null }) => void
}

export type DeleteRequest = PostRequest & { callBack?: (post: { communityId: Id }) => void }

export type BindingRequest = { callBack?: (binding: TagBinding) => void }

export type TagsRequest = { callBack?: (tags: IndustryTags) => void }

export type Details = ById<CommunityPost>

export type BindRequest = IndustryTag & { callBack?: () => void }

export type Counters = Partial<Omit<PostCounters, 'communityId'>> & { readonly communityId: Id }

export interface CounterChange {
  commentType: 'COMMUNITY'
  objs: ById<Counters>
}

type PostList = ListPage & RequestFlags

/**
 * The tag binding lies at the top level because the payload of `setHasTag` is merged straight into
 * the state.
 */
interface CommunityState extends TagBinding {
  readonly communityList: PostList
  readonly mycommunityList: PostList
  readonly detail?: Details
  /** The live counters of the posts, so that every view of a post shows the same. */
  readonly commentObject?: { readonly community: ById<Counters> }
}

const initial: CommunityState = { communityList: {}, mycommunityList: {} }

/** A page that was asked for with a cursor is appended; the last post is the next cursor. */
function withPage(stored: PostList, page: ListPage): PostList {
  // With posts 9 and 8 stored, a page of 7 and 6 requested after 8 gives 9, 8, 7, 6 and the cursor
  // 6. Without a cursor the same page would leave just 7 and 6.
  const list = page.lastId ? append(stored.list, page.list) : replaceWith(page.list)
  // Read from the joined list, so an empty further page keeps the cursor at the last stored post.
  // The request's own cursor is the fallback for a list with no posts at all.
  const lastId = list.at(-1)?.communityId ?? page.lastId
  // `list` and `lastId` must follow the spread, since the page brings its own rows and the old
  // cursor under the same names.
  return merge(stored, { ...page, ...fetchSucceeded, list, lastId })
}

function withoutPost(stored: PostList, { communityId }: { communityId: Id }): PostList {
  const list = stored.list?.filter((post) => !isSameId(post.communityId, communityId))
  return merge(stored, { list })
}

export const community = slice(initial, (on) => [
  on(Actions.community.fetchCommunityList, (state, request) =>
    deepMerge(state, { communityList: fetchStarted(request) }),
  ),
  on(Actions.community.setCommunityList, {
    next: (state, page) => merge(state, { communityList: withPage(state.communityList, page) }),
    throw: (state) => deepMerge(state, { communityList: fetchFailed }),
  }),
  on(Actions.community.delCommunityId, (state, post) =>
    merge(state, { communityList: withoutPost(state.communityList, post) }),
  ),

  on(Actions.community.fetchMycommunityList, (state, request) =>
    deepMerge(state, { mycommunityList: fetchStarted(request) }),
  ),
  on(Actions.community.setMycommunityList, {
    next: (state, page) => merge(state, { mycommunityList: withPage(state.mycommunityList, page) }),
    throw: (state) => deepMerge(state, { mycommunityList: fetchFailed }),
  }),
  on(Actions.community.delMycommunityId, (state, post) =>
    merge(state, { mycommunityList: withoutPost(state.mycommunityList, post) }),
  ),

  on(Actions.community.setHasTag, deepMerge),
  on(Actions.community.setCommunityDetail, (state, detail) => deepMerge(state, { detail })),
  on(Actions.community.setCommentObject, (state, { objs }) => deepMerge(state, { commentObject: { community: objs } })),
  on(Actions.user.clear, () => initial),
])
