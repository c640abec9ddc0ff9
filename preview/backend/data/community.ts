/*
 * Builds the sample posts of an anonymous forum, adds new ones, and turns a stored post into the
 * answer for one viewer. `addPost` edits the array that `posts()` returns, so both rely on
 * `memory` handing back the same object at each call. A stored post holds its writer as a whole
 * person. `postFor` takes that person out and puts an alias in their place, so a post has to pass
 * through it before it goes into an answer.
 */
import type { CommunityPost } from '@/api/answers/community'
import { memory } from '../memory'
import { pictureUrl } from '../pictures'
import { hoursAgo, now, pick, times } from '../samples'
import { aliasOf, commentCountOf, commentsOn } from './comments'
import { industryByUid } from './industries'
import { likesOf } from './likes'
import { advisers, type Person } from './people'

const welcome = '欢迎来到同业心声。\n这里只有同行，发言全部匿名。请友善交流，不要泄露客户信息，也不要发布产品广告。'

const sayings = [
  '跟了两年的客户今天终于签了。她说不是因为产品，是因为去年她父亲住院，只有我问了一句。',
  '季末又在冲存款，手机通讯录已经翻到第三遍了。',
  '客户的基金亏了 18%，约了明天见面。各位一般怎么开口？',
  '从银行出来做独立理财师满一年，记几点体会：\n1. 平台的光环比想象中大\n2. 真正跟你走的客户不到两成\n3. 收入前半年腰斩，后半年慢慢回来\n4. 时间自由了，却更不敢休息\n5. 终于可以对不合适的产品说不\n6. 不后悔',
  '坚持每天转发早报三个月，今天第一次有客户主动来问养老金。',
  '有客户开口就要返佣，不给就去找别人。大家遇到这种情况怎么办？',
  '周末办了一场亲子财商沙龙，来了十二个家庭，比讲产品轻松多了。',
  '考了三次，国际金融理财师终于过了。',
  '越做越觉得，这一行拼的不是口才，是谁待得久。',
  '帮客户办完一笔重疾理赔，五十万三天到账。这种时候才觉得这份工作有意义。',
  '新人求教：没有任何资源，第一批客户都是从哪里来的？',
  '利率一降再降，老客户到期的钱不知道往哪里接。',
  '今天劝退了一位想抵押房子买基金的客户。少了一单，心里踏实。',
]

export interface SamplePost extends Pick<CommunityPost, 'communityId' | 'content' | 'imageList' | 'createTime'> {
  readonly writer: Person
  readonly isPinned: boolean
  /** The likes that it has from the start, if not a sample number. */
  readonly likes?: number
}

/**
 * Sample ids fall from here: index 0 gets 537 and index 36 gets 501. Ids above it belong to added
 * posts, the first of which is 538.
 */
const LAST_SAMPLE_ID = 537

/** After the pinned one newest first, which is by falling id. The sample adviser wrote every third. */
export const posts = memory(() =>
  times(37, (index): SamplePost => {
    const communityId = LAST_SAMPLE_ID - index
    // The gaps in time grow with the square of the index: posts 0, 1 and 2 are 0.3, 0.8 and 2.3
    // hours old, and the last is about 27 days old. Picture seeds are the id times ten plus the
    // position, which keeps posts from sharing a seed as long as none has more than ten pictures.
    return {
      communityId,
      writer: index % 3 === 2 ? pick(advisers(), 0) : pick(advisers().slice(2), index),
      content: index === 0 ? welcome : pick(sayings, index - 1),
      imageList: times(pick([0, 0, 1, 0, 0, 3, 0, 4, 2, 0, 9], index), (n) =>
        pictureUrl('square', communityId * 10 + n),
      ),
      createTime: hoursAgo(0.3 + index * index * 0.5),
      isPinned: index === 0,
    }
  }),
)

const posted = memory(() => ({ count: 0 }))

export function addPost(post: Pick<SamplePost, 'content' | 'imageList' | 'writer'>) {
  const communityId = LAST_SAMPLE_ID + ++posted().count
  // The number of pinned posts is also the index of the first unpinned one, because pinned posts
  // stand at the front. With one pinned post, the new one goes in at index 1.
  const afterPinned = posts().filter(({ isPinned }) => isPinned).length
  posts().splice(afterPinned, 0, { ...post, communityId, createTime: now(), isPinned: false, likes: 0 })
  // Anything else starts with sample comments.
  commentsOn('COMMUNITY', communityId).length = 0
}

/** A post as the given user sees it. */
export const postFor = ({ writer, isPinned, likes, ...post }: SamplePost, viewer?: Person): CommunityPost => ({
  ...post,
  ...aliasOf(writer),
  ...likesOf('LIKE_TYPE_COMMUNITY', post.communityId, viewer, likes),
  commentCount: commentCountOf('COMMUNITY', post.communityId),
  tagName: industryByUid().get(writer.uid)?.tagName,
  canDelete: writer === viewer || Boolean(viewer?.isCheckRole),
  top: isPinned ? 'COMMUNITY_TOP' : 'COMMUNITY_UN_TOP',
})
