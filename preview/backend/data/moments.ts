/*
 * Assembles the feed of what the advisers followed by a viewer have published: answers, articles,
 * courses and comments on topics. Each kind has its own builder, which turns its records into
 * moments and passes them through by, where the follow check is made and the adviser's summary
 * attached. momentsFor then merges the four kinds, keeps one moment per id and sorts by time.
 */
import type { FeedAdviser, Moment } from '@/api/answers/home'
import { daysAgo } from '../samples'
import { fansCountOf, isFollowing, masterTypeOf, resumeOf } from './advisers'
import { articleFor, articles } from './articles'
import { commentFor, firstLevelOn } from './comments'
import { onSale } from './courses'
import { personOf, type Person } from './people'
import { EAVESDROP_PRICE_E2, questionFor, questions } from './questions'
import { topics } from './topics'

export const feedAdviserOf = (adviser: Person): FeedAdviser => ({
  uid: adviser.uid,
  name: adviser.nickname,
  avatar: adviser.avatar,
  type: masterTypeOf(adviser),
  description: resumeOf(adviser).briefIntro,
  fansCount: fansCountOf(adviser.uid),
})

/** The moment of an adviser whom the viewer follows; none for anybody else. */
function by(viewer: Person, uid: string | undefined, momentOf: () => Moment): Moment[] {
  // An undefined uid finds nobody and gives an empty list, which flatMap drops. momentOf is a
  // function so that the moment is built only once the follow check has passed.
  const adviser = personOf(uid)
  return adviser && isFollowing(viewer, adviser.uid) ? [{ ...momentOf(), master: feedAdviserOf(adviser) }] : []
}

/**
 * The cut to 60 articles comes before the follow check, so a viewer may get far fewer, and a
 * followed adviser's article beyond the first 60 does not appear.
 */
const writings = (viewer: Person) =>
  articles()
    .slice(0, 60)
    .flatMap((article) =>
      by(viewer, article.authorInfo.uid, () => {
        // Read through articleFor because isLike depends on the viewer.
        const { articleId, title, cover, likeCount, commentCount, isLike } = articleFor(article, viewer)
        const counters = { likeCount, commentCount, isLike }
        return {
          type: 'ARTICLE',
          momentId: articleId,
          subject: title,
          cover,
          postTime: article.releaseTime,
          ...counters,
        }
      }),
    )

const answers = (viewer: Person) =>
  questions().flatMap((question) =>
    by(viewer, question.masterId, () => ({
      type: 'QUOTA',
      momentId: question.quotaId,
      subject: question.title,
      postTime: question.answerTime,
      eavesdropAmtE2: EAVESDROP_PRICE_E2,
      eavesdropCount: question.eavesdropNum,
      hasEavesdrop: questionFor(viewer, question).canEavesdrop,
    })),
  )

/**
 * The age in days comes from the last two digits of the course id: one ending in 05 is 5 * 0.9 =
 * 4.5 days old on the micro shelf and 3 days old on the other.
 */
const teachings = (viewer: Person) =>
  [...onSale('series'), ...onSale('micro')].flatMap(({ card, page, shelf }) =>
    by(viewer, page.author?.uid, () => ({
      type: shelf === 'micro' ? 'MICRO_COURSE' : 'COURSE',
      momentId: card.courseId,
      subject: card.title,
      cover: card.cover,
      postTime: daysAgo((card.courseId % 100) * (shelf === 'micro' ? 0.9 : 0.6)),
    })),
  )

/** One view on each topic. Every other one comes as an opinion, and every third without the topic's picture. */
const views = (viewer: Person) =>
  topics().flatMap(({ topicId, title, imageUrl }) => {
    // The search skips half the topic's id in comments, so topic 6 starts at its fourth. A topic
    // whose followed writers all come earlier, or that has too few comments, yields no moment.
    const comment = firstLevelOn('TOPIC', topicId)
      .slice(Math.floor(topicId / 2))
      .find(({ writer }) => isFollowing(viewer, writer.uid))
    if (!comment) return []
    return by(viewer, comment.writer.uid, () => {
      const { commentId, content, createTime, likeCount, replyCount, isLike } = commentFor(comment, viewer)
      return {
        momentId: commentId,
        postTime: createTime,
        extendId: topicId,
        cover: topicId % 3 === 0 ? '' : imageUrl,
        likeCount,
        commentCount: replyCount,
        isLike,
        ...(topicId % 2 === 0
          ? { type: 'OPINION', commentId, content, subject: title }
          : { type: 'COMMENT_TOPIC', subject: content, extendContent: title }),
      }
    })
  })

/** What the advisers whom a person follows have done, newest first. Ids are unique across kinds. */
export function momentsFor(viewer: Person) {
  const moments = [answers, writings, teachings, views].flatMap((kind) => kind(viewer))
  // When an id occurs twice, the Map keeps the moment that came last, so topic views win over
  // answers.
  const byId = new Map(moments.map((moment) => [moment.momentId, moment]))
  // A moment without a postTime counts as 0 and sinks to the end.
  return [...byId.values()].sort((a, b) => (b.postTime ?? 0) - (a.postTime ?? 0))
}
