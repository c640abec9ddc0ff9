/*
 * Generates the comments on a target when they are first needed, and adds, removes, counts and
 * presents them. Everything goes through commentsOn, which keeps one flat array per type and
 * target; replies lie in it beside the comments and point to them by parentCommentId, with 0 for
 * the first level. commentFor turns a stored comment into what a viewer sees, and calls itself for
 * the replies.
 */
import type { Commenter, CommentRecord } from '@/api/answers/comment'
import type { CommentOrder, CommentType, LikeType } from '@/slices/commentKinds'
import { memory } from '../memory'
import { avatarUrl, pictureUrl } from '../pictures'
import { hoursAgo, now, pick, scatter, times } from '../samples'
import { industryByUid } from './industries'
import { likesOf } from './likes'
import { clients, experts, type Person } from './people'

/**
 * Holds whole persons, not finished user info, so that commenterOf can show a writer by name or
 * under the community alias.
 */
interface SampleComment extends Pick<
  CommentRecord,
  'commentId' | 'commentType' | 'outerId' | 'parentCommentId' | 'content' | 'createTime' | 'imageList' | 'selection'
> {
  readonly writer: Person
  /** Who is answered, in a reply to a reply. */
  readonly answered?: Person
  /** The likes that it has from the start. */
  readonly likes: number
}

const onReading = [
  '讲得很清楚，已经转给家里人看了。',
  '以前一直凭感觉，看完才知道顺序搞反了。',
  '例子很贴近生活，和我家的情况几乎一样。',
  '请问收入不太稳定的家庭，也适用这个思路吗？',
  '难得有人把风险说在前面，而不是只谈收益。',
  '收藏了，周末和爱人一起对照着梳理一遍。',
  '道理都懂，难的是坚持，希望多讲讲怎么执行。',
]

const onLearning = [
  '老师讲得很细，通勤路上听了两遍。',
  '这一节的案例太实用了，下午见客户就用上了。',
  '以前总是急着讲产品，现在知道要先问问题了。',
  '笔记记了三页，期待后面的内容。',
  '请问课里提到的表格在哪里可以找到？',
  '零基础也能听懂，节奏刚刚好。',
  '最后那段总结值得反复听，把前面的内容都串起来了。',
]

const views = [
  '这个问题没有标准答案，关键看这笔钱多久不用、家里的现金流稳不稳。我通常请客户先留足半年的开支，再把最坏的情形写下来，看看自己能不能接受。能接受，就按计划去做；不能接受，收益再高也不属于你。规划的意义不是算出最优解，而是找到一个睡得着觉、也坚持得下去的办法。',
  '我更看重确定性。收益少一点没关系，晚上睡得着最重要。',
  '为什么一定要二选一？各放一半，过一年再回头看，心态会好很多。',
  '年龄不同，答案就不同。三十岁输得起时间，五十岁输不起本金。',
  '身边两种选择的人都有，最后过得好的，都是没有来回折腾的那些。',
  '先把账算清楚再站队。很多人纠结了半年，其实差别只有几千元。',
  '去年也为这事犹豫过，和家人认真谈了一次，才发现彼此担心的根本不是一回事。',
]

const amongPeers = [
  '太真实了，上个月我也遇到一模一样的情况。',
  '行情不好的时候多联系，客户都记在心里。',
  '入行第三年才明白，慢就是快。',
  '可以试试先做一次保单整理，比直接聊产品自然得多。',
  '抱抱同行，熬过这一段就好了。',
  '我们团队每周复盘一次，坚持半年，效果很明显。',
  '合规是底线，这种单子宁可不做。',
]

const replies = [
  '同感，我也是这么想的。',
  '谢谢分享，很有启发。',
  '还是要看各家的具体情况。',
  '说到点子上了。',
  '能再展开讲讲吗？',
]

/**
 * Gives each type the kind under which its likes are looked up, and the texts to draw from. LESSON
 * and MICRO_COURSE share both.
 */
const kinds: Record<CommentType, readonly [likeType: LikeType, texts: readonly string[]]> = {
  ARTICLE: ['LIKE_TYPE_ARTICLE_COMMENT', onReading],
  TOPIC: ['LIKE_TYPE_TOPIC_COMMENT', views],
  LESSON: ['LIKE_TYPE_LESSON_COMMENT', onLearning],
  MICRO_COURSE: ['LIKE_TYPE_LESSON_COMMENT', onLearning],
  QUOTA: ['LIKE_TYPE_QUOTA_COMMENT', onReading],
  MORNING_PAPER: ['LIKE_TYPE_MORNING_PAPER_COMMENT', onReading],
  MARKET_REVIEW: ['LIKE_TYPE_MARKET_REVIEW_COMMENT', onReading],
  BEDTIME_CLASS: ['LIKE_TYPE_BEDTIME_CLASS_COMMENT', onLearning],
  COMMUNITY: ['LIKE_TYPE_COMMUNITY_COMMENT', amongPeers],
}

// A target's comments are generated when first requested. So that a thread can be opened before its list,
// a comment's id encodes its target.
const IDS_PER_TARGET = 1000

function newComments(commentType: CommentType, outerId: number) {
  const [, texts] = kinds[commentType]
  // The sample people have written none of them, so they can still post their own.
  const writerAt = (seed: number) => pick((seed % 3 === 0 ? clients() : experts()).slice(1), outerId * 5 + seed)
  // One counter runs through comments and replies: on target 12 the first comment is 12001, its
  // two replies are 12002 and 12003, and the next comment is 12004. Even 23 comments with 13
  // replies each would take 322 ids, which stays below the 500 where new ones begin.
  let commentId = outerId * IDS_PER_TARGET

  // The target's id chooses the number of comments. Target 9 picks the 0 and has none.
  return times(pick([14, 23, 6, 12, 3, 17, 8, 11, 5, 0], outerId), (index) => {
    const age = 2 + index * 7
    // The id must come first in the literal, because likes and imageList read the counter after it
    // has moved.
    const comment: SampleComment = {
      commentId: ++commentId,
      commentType,
      outerId,
      parentCommentId: 0,
      content: pick(texts, outerId + index),
      createTime: hoursAgo(age),
      writer: writerAt(index + 1),
      likes: index % 5 === 4 ? 0 : scatter(commentId, 1, 96),
      selection: index === 0 && outerId % 2 === 1,
      imageList: index === 2 ? [pictureUrl('square', commentId)] : [],
    }
    // A reply's age is the comment's divided by 2, 3, 4 and so on: 4.5, 3 and 2.25 hours under a
    // comment 9 hours old. Replies are thus younger than their comment, and later ones newer. The
    // seed for answered equals that of the previous reply's writer, so it names whoever wrote that
    // one.
    const thread = times(pick([2, 13, 0, 1, 0, 0, 4], index), (position): SampleComment => ({
      commentId: ++commentId,
      commentType,
      outerId,
      parentCommentId: comment.commentId,
      content: pick(replies, index + position),
      createTime: hoursAgo(age / (position + 2)),
      writer: writerAt(index + position + 2),
      answered: position % 3 === 1 ? writerAt(index + position + 1) : undefined,
      likes: scatter(commentId, 0, 8),
    }))
    return [comment, ...thread]
  }).flat()
}

const byTarget = memory(() => new Map<string, SampleComment[]>())

/** The comments and replies on something. */
export function commentsOn(commentType: CommentType, outerId: number | string) {
  // The id becomes text, so 7 and '7' share a list. The list is stored before it is returned,
  // because addComment changes this very array.
  const key = `${commentType}/${outerId}`
  const comments = byTarget().get(key) ?? newComments(commentType, Number(outerId))
  byTarget().set(key, comments)
  return comments
}

/** The ids below this are those of the sample comments. */
const FIRST_NEW_ID = 500

const posted = memory(() => ({ count: 0 }))

export function addComment(comment: Omit<SampleComment, 'commentId' | 'createTime' | 'likes'>) {
  // On target 12 the first new comment could get 12000 + 500 + 0 = 12500. All targets share the
  // counter, and the remainder keeps the id below 13000, where the next target's ids begin.
  const commentId = comment.outerId * IDS_PER_TARGET + FIRST_NEW_ID + (posted().count++ % FIRST_NEW_ID)
  const added = { ...comment, commentId, createTime: now(), likes: 0 }
  // At the front, a new comment stays ahead of others with the same time, as the sort in
  // childrenOf is stable.
  commentsOn(comment.commentType, comment.outerId).unshift(added)
  return added
}

/** Its replies go with it. */
export function removeComment({ commentType, outerId, commentId }: SampleComment) {
  // One pass is enough for the sample threads, where a reply to a reply also has the first-level
  // comment as its parent.
  const others = commentsOn(commentType, outerId).filter(
    (other) => other.commentId !== commentId && other.parentCommentId !== commentId,
  )
  // This stores a new array, so one that was fetched before the removal still contains the
  // comment.
  byTarget().set(`${commentType}/${outerId}`, others)
}

/**
 * Recovers the target from the id, as 12003 / 1000 rounds down to 12, and generates its comments
 * if nothing has asked for them yet.
 */
export const commentOf = (commentType: CommentType, commentId: number | string) =>
  commentsOn(commentType, Math.floor(Number(commentId) / IDS_PER_TARGET)).find(
    (comment) => comment.commentId === Number(commentId),
  )

/**
 * Counts replies as well as first-level comments.
 */
export const commentCountOf = (commentType: CommentType, outerId: number | string) =>
  commentsOn(commentType, outerId).length

const likesOn = ({ commentType, commentId, likes }: SampleComment, viewer?: Person) =>
  likesOf(kinds[commentType][0], commentId, viewer, likes)

/**
 * The filter returns a new array, so sorting leaves the stored one as it is. Likes are ranked
 * without a viewer, since only the count matters here.
 */
function childrenOf(parentId: number, comments: readonly SampleComment[], orderBy?: CommentOrder) {
  const rank = (comment: SampleComment) =>
    orderBy === 'ORDER_BY_LIKE' ? likesOn(comment).likeCount : comment.createTime
  return comments.filter(({ parentCommentId }) => parentCommentId === parentId).sort((a, b) => rank(b) - rank(a))
}

/** Newest first, or most liked first. */
export const firstLevelOn = (commentType: CommentType, outerId: number | string, orderBy?: CommentOrder) =>
  childrenOf(0, commentsOn(commentType, outerId), orderBy)

export const repliesTo = ({ commentType, outerId, commentId }: SampleComment, orderBy?: CommentOrder) =>
  childrenOf(commentId, commentsOn(commentType, outerId), orderBy)

/** A user can post one opinion on a topic. */
export const canComment = (commentType: CommentType, outerId: number | string, viewer?: Person) =>
  commentType !== 'TOPIC' || firstLevelOn(commentType, outerId).every(({ writer }) => writer !== viewer)

const moods = ['爱笑的', '早起的', '沉稳的', '赶路的', '乐观的', '认真的', '慢热的']
const animals = ['海豚', '松鼠', '白鹭', '熊猫', '羚羊', '鲸鱼', '刺猬', '云雀', '水獭']

/** Who a person is in the community. */
export const aliasOf = ({ uid }: Person) => ({
  nickname: pick(moods, Number(uid)) + pick(animals, Number(uid)),
  avatar: avatarUrl(Number(uid) + 50_000),
})

/**
 * In the community the alias takes the place of nickname and avatar, and the position is left out,
 * so that the answer does not give the writer's name away.
 */
function commenterOf(person: Person, commentType: CommentType): Commenter {
  const { uid, nickname, avatar, isMaster, isLCS, position = '' } = person
  if (commentType === 'COMMUNITY') return { uid, isMaster, ...aliasOf(person) }
  return { uid, nickname, avatar, isMaster, isLCS, briefIntro: position }
}

/** A comment as the given user sees it, with its first replies. */
export function commentFor(sample: SampleComment, viewer?: Person): CommentRecord {
  // Takes the persons and the starting likes out of the spread, so the record carries only the
  // user info and the likes worked out below.
  const { writer, answered, likes, ...comment } = sample
  const { commentType } = comment
  // The count covers the whole thread, but only the two newest replies are included. Sample
  // replies have no children of their own, so the recursion ends there.
  const thread = repliesTo(sample)
  return {
    ...comment,
    ...likesOn(sample, viewer),
    likeType: kinds[commentType][0],
    userInfo: commenterOf(writer, commentType),
    replyUserInfo: answered && commenterOf(answered, commentType),
    replyCount: thread.length,
    replyList: thread.slice(0, 2).map((reply) => commentFor(reply, viewer)),
    ...(commentType === 'COMMUNITY' && { tagName: industryByUid().get(writer.uid)?.tagName }),
  }
}
