// What the like buttons share, whatever they look like.
import type { Id } from '@/api/answers/common'
import { ELikeType, type LikeType } from '@/slices/commentKinds'
import { Actions } from '@/store/actions'

/** The action that adds a like, or removes the user's like. */
export const toggleLike = (likeType: LikeType, outerId: Id, isLike: boolean, likeCount?: number) =>
  likeType === ELikeType.quota
    ? Actions.quotaDetail[isLike ? 'qaLikeCancel' : 'qaLikeAdd'](outerId)
    : Actions.comment[isLike ? 'likeCancel' : 'likeAdd'](likeType, outerId, likeCount)

export const likeLabel = (isLike: boolean, likeCount?: number) => `${isLike ? '取消点赞' : '点赞'} ${likeCount ?? 0}`
