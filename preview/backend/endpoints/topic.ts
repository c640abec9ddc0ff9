/*
 * Serves discussion topics with their comments, related content and a poll. The list and the
 * detail page build on the same two helpers, topicFor and discussionOf, and differ in how many
 * comments they show. Voting changes the stored topic directly, so later reads see the new counts.
 */
import type { Id } from '@/api/answers/common'
import { articles } from '../data/articles'
import { canComment, commentFor, firstLevelOn } from '../data/comments'
import { courseFor, onSale } from '../data/courses'
import type { Person } from '../data/people'
import { questionFor, questions } from '../data/questions'
import { pollOf, topicFor, topicOf, topics } from '../data/topics'
import { found, pageOf, refuse, type Endpoints, type Paging } from '../endpoint'
import { pick, times } from '../samples'

const liveTopic = (topicId: Id) => topicOf(topicId) ?? refuse(9034010, '该话题已下架')

function discussionOf(topicId: number, count: number, viewer?: Person) {
  const hottest = firstLevelOn('TOPIC', topicId, 'ORDER_BY_LIKE').slice(0, count)
  // Hottest comments are removed before the cut to `count`, so no comment appears twice and the
  // newest list is still filled from the remaining ones.
  const newest = firstLevelOn('TOPIC', topicId).filter((comment) => !hottest.includes(comment))
  return {
    hottestComments: hottest.map((comment) => commentFor(comment, viewer)),
    newestComments: newest.slice(0, count).map((comment) => commentFor(comment, viewer)),
  }
}

export const topic: Endpoints = {
  'topic/list': (paging: Paging, { viewer }) => ({
    topics: pageOf(topics(), paging).list.map((row) => ({
      ...topicFor(row, viewer),
      ...discussionOf(row.topicId, 2, viewer),
    })),
  }),

  'topic/detail': (body: { topicId: Id }, { viewer }) => {
    const detail = topicFor(liveTopic(body.topicId), viewer)
    // The requested id may be text, so the topic's own numeric id is used from here on.
    const { topicId } = detail
    // Starting at twice the id gives neighbouring topics different rows: topic 3 starts at 6 and
    // topic 4 at 8.
    const related = <Row>(rows: readonly Row[]) => times(2, (index) => pick(rows, topicId * 2 + index))
    return {
      detail,
      ...discussionOf(topicId, 3, viewer),
      canComment: canComment('TOPIC', topicId, viewer),
      commentCount: firstLevelOn('TOPIC', topicId).length,
      quotaList: related(questions()).map((question) => questionFor(viewer, question)),
      courses: related([...onSale('series'), ...onSale('micro')]).map((course) => courseFor(course, viewer)),
      articles: related(articles()).map(({ articleId, title, authorInfo }) => ({
        articleId,
        title,
        Avatar: authorInfo.avatar,
        showName: authorInfo.nickname,
      })),
    }
  },

  'topic/vote': ({ topicId, optionId }: { topicId: Id; optionId: number }, { me }) => {
    const voted = liveTopic(topicId)
    if (voted.voteExpired) refuse(9034007, '投票已结束')
    // Choices are keyed by user id, which allows one vote per user and topic.
    if (voted.choices.has(me.uid)) refuse(9000409, '你已经投过票了')
    // The option is looked up before the choice is stored, so an unknown option does not use up
    // the user's vote. The poll is built last and thus includes the new vote.
    found(voted.options.find(({ id }) => id === optionId)).votes++
    voted.choices.set(me.uid, optionId)
    return pollOf(voted, me)
  },
}
