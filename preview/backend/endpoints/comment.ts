/*
 * Serves the comment threads under articles, posts, questions, courses and lessons, with their
 * likes. A comment type and an outer id together name a thread. Reading takes a sorted list, cuts
 * a page and shapes each comment for the viewer. Writing first turns the ids into comments that
 * still exist, then checks what the caller may do, and only then changes the shared data.
 */
import type { Id } from '@/api/answers/common'
import type { CommentOrder, CommentType, LikeType } from '@/slices/commentKinds'
import { articleOf } from '../data/articles'
import { handedIn } from '../data/camps'
import {
  addComment,
  canComment,
  commentCountOf,
  commentFor,
  commentOf,
  firstLevelOn,
  removeComment,
  repliesTo,
} from '../data/comments'
import { posts } from '../data/community'
import { courseOf, courses } from '../data/courses'
import { setLike } from '../data/likes'
import { questionOf } from '../data/questions'
import { found, pageOf, refuse, type Caller, type Endpoints, type Paging } from '../endpoint'

type Listing = Paging & { commentType: CommentType; orderBy?: CommentOrder }

/**
 * `parentCommentId` names the first-level comment of a thread and `replyCommentId` the comment
 * being answered, which may be that same one. With neither, the new comment is itself first-level.
 */
interface NewComment {
  commentType: CommentType
  outerId: Id
  parentCommentId?: Id
  replyCommentId?: Id
  content: string
  /** Only a training camp's homework has this, if only as an empty list. */
  imageList?: readonly string[]
}

/** Who made the thing that is commented on, where somebody did. */
const authors: { [Type in CommentType]?: (outerId: number) => string | undefined } = {
  // These compare ids strictly, so callers pass a number and not the text of a request. A type
  // without an entry simply yields no `authorUid`.
  ARTICLE: (id) => articleOf(id)?.authorInfo.uid,
  COMMUNITY: (id) => posts().find(({ communityId }) => communityId === id)?.writer.uid,
  QUOTA: (id) => questionOf(id).masterId,
  MICRO_COURSE: (id) => courseOf(id)?.page.author?.uid,
  // A lesson has no author of its own here; the course that contains it lends its author.
  LESSON: (id) => courses().find(({ lessons }) => lessons.some(({ lessonId }) => lessonId === id))?.page.author?.uid,
}

/**
 * Both like endpoints come from this one function, with the direction fixed when the table below
 * is built.
 */
const liking =
  (isLike: boolean) =>
  ({ likeType, outerId }: { likeType: LikeType; outerId: Id }, { me }: Caller) => {
    setLike(me, likeType, outerId, isLike)
    return {}
  }

const liveComment = (commentType: CommentType, commentId: Id) =>
  found(commentOf(commentType, commentId), '该评论已被删除')

export const comment: Endpoints = {
  'comment/comment_list': ({ commentType, outerId, orderBy, ...paging }: Listing & { outerId: Id }, { viewer }) => {
    const { list, total } = pageOf(firstLevelOn(commentType, outerId, orderBy), paging)
    // `total` counts the list being paged, while `commentCount` is counted separately for the
    // whole subject.
    return {
      commentList: list.map((comment) => commentFor(comment, viewer)),
      total,
      commentCount: commentCountOf(commentType, outerId),
      canComment: canComment(commentType, outerId, viewer),
      authorUid: authors[commentType]?.(Number(outerId)),
    }
  },
  'comment/reply_comment_list': (body: Listing & { commentId: Id; stickCommentId?: Id }, { viewer }) => {
    const head = liveComment(body.commentType, body.commentId)
    // Gives 1 for the reply to keep on top and 0 for others. Without a `stickCommentId` the
    // comparison is with NaN, so all get 0 and the stable sort leaves the order alone.
    const stuck = ({ commentId }: { commentId: number }) => Number(commentId === Number(body.stickCommentId))
    const replies = repliesTo(head, body.orderBy).sort((a, b) => stuck(b) - stuck(a))
    // Paging comes after the sort, so the stuck reply is on the first page wherever it stood
    // before.
    const { list, total } = pageOf(replies, body)
    return {
      commentInfo: commentFor(head, viewer),
      replyList: list.map((reply) => commentFor(reply, viewer)),
      total,
      authorUid: authors[head.commentType]?.(head.outerId),
    }
  },
  'comment/course_selection_comment_list': ({ courseId }: { courseId: Id }, { viewer }) => {
    // The first lesson speaks for the whole course; an unknown course or one without lessons gets
    // an empty list.
    const [lesson] = courseOf(courseId)?.lessons ?? []
    const mostLiked = lesson ? firstLevelOn('LESSON', lesson.lessonId, 'ORDER_BY_LIKE') : []
    return { commentList: mostLiked.slice(0, 3).map((comment) => commentFor(comment, viewer)) }
  },
  'comment/comment_add': ({ commentType, outerId, content, imageList, ...ids }: NewComment, { me }) => {
    const parent = ids.parentCommentId ? liveComment(commentType, ids.parentCommentId) : undefined
    const answered = ids.replyCommentId ? liveComment(commentType, ids.replyCommentId) : undefined
    // The limit holds for first-level comments only; a reply within a thread is not checked.
    if (!parent && !canComment(commentType, outerId, me)) refuse(9000409, '你已经发表过观点了')
    // A parent id of 0 marks a first-level comment. `answered` names a writer only when another
    // reply is answered: for the head of the thread, or with no ids at all, both sides are equal
    // and it stays undefined.
    const added = addComment({
      commentType,
      outerId: Number(outerId),
      parentCommentId: parent?.commentId ?? 0,
      content,
      imageList,
      writer: me,
      answered: answered === parent ? undefined : answered?.writer,
    })
    // An empty list is truthy too, so homework without pictures still counts as handed in.
    if (commentType === 'LESSON' && imageList) handedIn(me).add(Number(outerId))
    return { commentInfo: commentFor(added, me) }
  },
  'comment/comment_delete': ({ commentType, commentId }: { commentType: CommentType; commentId: Id }, { me }) => {
    const comment = liveComment(commentType, commentId)
    // Writers are compared as objects, so `me` must be the very same person object that was
    // stored.
    if (comment.writer !== me && !me.isCheckRole) refuse(9000403, '只能删除自己的评论')
    removeComment(comment)
    return {}
  },
  'comment/like_add': liking(true),
  'comment/like_cancel': liking(false),
}
