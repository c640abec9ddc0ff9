import type { Id } from '@/api/answers/common'
import type { CommentOrder, CommentType, LikeType } from '@/slices/commentKinds'
import { articleOf } from '../data/articles'
import { canComment, commentCountOf, commentFor, commentOf, firstLevelOn, repliesTo } from '../data/comments'
import { posts } from '../data/community'
import { courseOf, courses } from '../data/courses'
import { setLike } from '../data/likes'
import { questionOf } from '../data/questions'
import { found, pageOf, type Caller, type Endpoints, type Paging } from '../endpoint'

type Listing = Paging & { commentType: CommentType; orderBy?: CommentOrder }

/** Who made the thing that is commented on, where somebody did. */
const authors: { [Type in CommentType]?: (outerId: number) => string | undefined } = {
  ARTICLE: (id) => articleOf(id)?.authorInfo.uid,
  COMMUNITY: (id) => posts().find(({ communityId }) => communityId === id)?.writer.uid,
  QUOTA: (id) => questionOf(id).masterId,
  MICRO_COURSE: (id) => courseOf(id)?.page.author?.uid,
  LESSON: (id) => courses().find(({ lessons }) => lessons.some(({ lessonId }) => lessonId === id))?.page.author?.uid,
}

const liking =
  (isLike: boolean) =>
  ({ likeType, outerId }: { likeType: LikeType; outerId: Id }, { me }: Caller) => {
    setLike(me, likeType, outerId, isLike)
    return {}
  }

export const comment: Endpoints = {
  'comment/comment_list': ({ commentType, outerId, orderBy, ...paging }: Listing & { outerId: Id }, { viewer }) => {
    const { list, total } = pageOf(firstLevelOn(commentType, outerId, orderBy), paging)
    return {
      commentList: list.map((comment) => commentFor(comment, viewer)),
      total,
      commentCount: commentCountOf(commentType, outerId),
      canComment: canComment(commentType, outerId, viewer),
      authorUid: authors[commentType]?.(Number(outerId)),
    }
  },
  'comment/reply_comment_list': (body: Listing & { commentId: Id; stickCommentId?: Id }, { viewer }) => {
    const head = found(commentOf(body.commentType, body.commentId), '该评论已被删除')
    const stuck = ({ commentId }: { commentId: number }) => Number(commentId === Number(body.stickCommentId))
    const replies = repliesTo(head, body.orderBy).sort((a, b) => stuck(b) - stuck(a))
    const { list, total } = pageOf(replies, body)
    return {
      commentInfo: commentFor(head, viewer),
      replyList: list.map((reply) => commentFor(reply, viewer)),
      total,
      authorUid: authors[head.commentType]?.(head.outerId),
    }
  },
  'comment/course_selection_comment_list': ({ courseId }: { courseId: Id }, { viewer }) => {
    const [lesson] = found(courseOf(courseId)).lessons
    const mostLiked = lesson ? firstLevelOn('LESSON', lesson.lessonId, 'ORDER_BY_LIKE') : []
    return { commentList: mostLiked.slice(0, 3).map((comment) => commentFor(comment, viewer)) }
  },
  'comment/like_add': liking(true),
  'comment/like_cancel': liking(false),
}
