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
      return {
        topicList: refresh || showLoading || needClear ? ids : appendOnce(state.topicList, ids),
        hasMore: isFullPage(ids, pageSize),
        pageNo,
        pageSize,
        ...fetchSucceeded,
      }
    },
    throw: (state) => merge(state, fetchFailed),
  }),
])

const noTopics: Keyed<{ readonly refreshing?: boolean }, StoredTopic> = {}

const withTopic = (
  state: typeof noTopics,
  topicId: Id,
  change: (topic: Partial<StoredTopic>) => Partial<StoredTopic>,
) => mergeEntries(state, { [topicId]: change(entry(state, topicId) ?? {}) })

/** A user can post one opinion on a topic, and another only after deleting it. */
const viewAdded = ({ commentCount }: Partial<StoredTopic>) => ({
  canComment: false,
  commentCount: addToCount(commentCount, 1),
})

export const topicObj = slice(noTopics, (on) => [
  on(Actions.topicObj.fetchTopicDetail, startRefresh),
  on(Actions.topicObj.setTopicDetail, {
    next: (state, { topics }) => (topics ? endRefresh(mergeEntries(state, keyBy(rowsOf(topics), 'topicId'))) : state),
    throw: endRefresh,
  }),
  on(Actions.comment.addTopicNewComment, (state, { outerId, commentId }) =>
    withTopic(state, outerId, (topic) => ({
      ...viewAdded(topic),
      hottestComments: putFirst(topic.hottestComments, commentId),
    })),
  ),
  on(Actions.comment.commentListAdd, (state, { commentType, outerId }) =>
    commentType === 'TOPIC' ? withTopic(state, outerId, viewAdded) : state,
  ),
  on(Actions.comment.commentListDelete, (state, { commentType, outerId, commentId }) =>
    commentType === 'TOPIC'
      ? withTopic(state, outerId, ({ hottestComments, newestComments, commentCount }) => ({
          hottestComments: withoutId(hottestComments, commentId),
          newestComments: withoutId(newestComments, commentId),
          commentCount: addToCount(commentCount, -1),
          canComment: true,
        }))
      : state,
  ),
  on(Actions.user.clear, withoutReactions),
])
