import type { Id } from '@/api/answers/common'
import type { Topic, TopicExtras } from '@/api/answers/topic'
import { Actions } from '@/store/actions'
import { merge, rowsOf } from '@/store/merge'
import { entry, keyBy, mergeEntries, slice, type Keyed } from '@/store/slice'
import { addToCount } from './counts'
import {
  appendOnce,
  endRefresh,
  fetchFailed,
  fetchStarted,
  fetchSucceeded,
  isFullPage,
  putFirst,
  startRefresh,
  withoutId,
  type PageRequest,
  type Paging,
} from './paging'
import { withoutReactions } from './userMarks'

/** The fields of a topic that have been loaded so far, from the list, the detail and the votes. */
export interface StoredTopic extends Partial<Omit<Topic, 'topicId'>>, TopicExtras {
  readonly topicId: Id
  /** The ids of comments; their records are in `commentObject`. */
  readonly hottestComments?: readonly number[]
  readonly newestComments?: readonly number[]
  /** The option that the user has just chosen. */
  readonly optionId?: number
  /** Its detail has been loaded. */
  readonly fetched?: boolean
}

export type Topics = { topics?: readonly StoredTopic[] }

export type ListRequest = PageRequest & { needClear?: boolean }
export type ListPage = ListRequest & Topics

export type DetailRequest = { topicId: Id; showLoading?: boolean; refresh?: boolean }

/** `partakeNum` is the count that was shown before the vote. */
export type Vote = { topicId: Id; optionId: number; partakeNum: number; isDetail?: boolean }

interface TopicListState extends Paging {
  readonly topicList?: readonly Id[]
  readonly pageSize?: number
}

const noList: TopicListState = {}

/** A first page replaces, a further one is appended; a full page has more. */
export const topicList = slice(noList, (on) => [
  on(Actions.topicList.fetchTopicList, (state, request) => merge(state, fetchStarted(request))),
  on(Actions.topicList.setTopicList, {
    next: (state, { topics, pageNo, pageSize, refresh, showLoading, needClear }) => {
      const ids = rowsOf(topics).map(({ topicId }) => topicId)
      const isReload = refresh || showLoading || needClear
      const topicList = isReload ? ids : appendOnce(state.topicList, ids)
      const hasMore = isFullPage(ids, pageSize)
      return { ...fetchSucceeded, topicList, hasMore, pageNo, pageSize }
    },
    throw: (state) => merge(state, fetchFailed),
  }),
])

const noTopics: Keyed<{ readonly refreshing?: boolean }, StoredTopic> = {}

export const topicObj = slice(noTopics, (on) => [
  on(Actions.topicObj.fetchTopicDetail, startRefresh),
  on(Actions.topicObj.setTopicDetail, {
    next: (state, { topics }) => {
      // A response without topics does not end a refresh that is under way.
      if (!topics) return state
      return endRefresh(mergeEntries(state, keyBy(rowsOf(topics), 'topicId')))
    },
    throw: endRefresh,
  }),
  // A user can post one opinion on a topic, and another only after deleting it.
  on(Actions.comment.addTopicNewComment, (state, { outerId, commentId }) => {
    const topic = entry(state, outerId)
    const hottestComments = putFirst(topic?.hottestComments, commentId)
    const commentCount = addToCount(topic?.commentCount, 1)
    return mergeEntries(state, { [outerId]: { hottestComments, commentCount, canComment: false } })
  }),
  on(Actions.comment.commentListAdd, (state, { commentType, outerId }) => {
    if (commentType !== 'TOPIC') return state
    const commentCount = addToCount(entry(state, outerId)?.commentCount, 1)
    return mergeEntries(state, { [outerId]: { commentCount, canComment: false } })
  }),
  on(Actions.comment.commentListDelete, (state, { commentType, outerId, commentId }) => {
    if (commentType !== 'TOPIC') return state
    const topic = entry(state, outerId)
    const hottestComments = withoutId(topic?.hottestComments, commentId)
    const newestComments = withoutId(topic?.newestComments, commentId)
    const commentCount = addToCount(topic?.commentCount, -1)
    return mergeEntries(state, { [outerId]: { hottestComments, newestComments, commentCount, canComment: true } })
  }),
  on(Actions.user.clear, withoutReactions),
])
