/*
 * Runs the real root reducers to check what a sign-out removes from shared records and what it
 * leaves. Each case stores a record through its normal action, clears the user and compares what
 * remains.
 */
import { Actions } from '@/store/actions'
import type { Action } from '@/store/catalog'
import { entry } from '@/store/slice'
import { rootReducers } from './index'

/**
 * The undefined state makes the reducers start from their initial values, so no case sees the
 * records of another.
 */
const afterSignOut = (action: Action) => rootReducers(rootReducers(undefined, action), Actions.user.clear())

test('a sign-out takes back the likes of articles and comments, and keeps their counts', () => {
  const liked = { 1: { isLike: true, likeCount: 4 } }
  expect(afterSignOut(Actions.article.setArticleObject(liked)).articleObj[1]).toEqual({ likeCount: 4 })
  const { commentObject } = afterSignOut(Actions.comment.setCommentObject({ commentType: 'TOPIC', objs: liked }))
  expect(commentObject.topic?.[1]).toEqual({ likeCount: 4 })
})

test('a sign-out forgets the vote on a topic, and keeps its result', () => {
  const option = { id: 2, optionName: '会', ratioE2: 60 }
  // The vote is marked twice, on the topic and inside an option, so the removal has to reach into
  // nested lists.
  const topics = [{ topicId: 1, optionId: 2, options: [{ ...option, isSelected: true }] }]
  const { topicObj } = afterSignOut(Actions.topicObj.setTopicDetail({ topics }))
  expect(entry(topicObj, 1)).toEqual({ topicId: 1, options: [option] })
})

// Each row gives the title, the stored members and the text expected afterwards. The text itself
// is no mark, yet it has to change where it depended on one.
test.each([
  ['locks a paid answer', { canEavesdrop: true, eavesdropDesc: '播放' }, '偷听'],
  ['forgets a payment that is being confirmed', { isPaying: true, eavesdropDesc: '支付确认中' }, '偷听'],
  ['keeps the price of a locked answer', { canEavesdrop: false, eavesdropDesc: '1元偷听' }, '1元偷听'],
])('a sign-out %s', (_, marks, eavesdropDesc) => {
  const { quotaDetail } = afterSignOut(Actions.quotaDetail.setQuotaDetail({ quotaList: [{ quotaId: 1, ...marks }] }))
  // Neither `canEavesdrop` nor `isPaying` may remain, not even as false.
  expect(entry(quotaDetail, 1)).toEqual({ quotaId: 1, eavesdropDesc })
})
