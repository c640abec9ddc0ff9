import { fireEvent, screen } from '@testing-library/react-native'
import { withoutAsking } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { Loading } from '@/overlays/Loading'
import { Actions } from '@/store/actions'
import { answer, drop, hold, refuse, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { press, pressFirst, pressText, type } from '@/testing/steps'
import { commentFor, firstLevelOn } from '../../../preview/backend/data/comments'
import { seenRequests } from '../../../preview/backend/script'

async function open(name: string, params: object, as: 'adviser' | 'client' = 'adviser') {
  const app = await renderNavigator({ as })
  await app.run(() => NavigationService.navigateByName(name, params))
  return app
}

test.each([
  ['TopicDetail', 'topic/detail', { topicId: 1 }, '热门讨论'],
  ['TopicCommentList', 'comment/comment_list', { topicId: 1 }, '全部评论(23)'],
  ['ReplyCommentList', 'comment/reply_comment_list', { commentType: 'TOPIC', commentId: 1004 }, '全部回复(13)'],
  ['CommunityIndex', 'comment/community_has_tag', {}, '置顶'],
  ['CommunityDetail', 'comment/app_community_detail', { communityId: 532 }, '全部评论'],
] as const)('%s offers a retry when %s is lost', async (name, path, params, content) => {
  drop(path)
  const { run } = await open(name, params)
  await run(pressText('重试'))
  expect(screen.getByText(content)).toBeOnTheScreen()
})

test.each(['CommunityIndex', 'CommunityDetail', 'CommunityComment', 'AddCommunity'])(
  '%s asks for certification and requests nothing',
  async (name) => {
    const { run, openScreens } = await open(name, { communityId: 532, commentId: 532004 }, 'client')
    expect(seenRequests().filter(({ path }) => path.startsWith('comment/'))).toEqual([])
    await run(pressText('稍后再说'))
    expect(openScreens()).not.toContain(name)
  },
)

test('a post is not published when its form has closed while the anonymous name was loading', async () => {
  drop('comment/get_nickname')
  const { run } = await open('AddCommunity', {})
  const arrive = hold('comment/get_nickname')
  await run(type(/每一次创造/, '有没有同行用过这个话术？'), press('发布'))
  expect(Loading.size).toBe(1)
  await run(() => withoutAsking(NavigationService.back), arrive)
  expect(sentTo('comment/community_add')).toEqual([])
})

test.each([
  ['refused', refuse, '操作失败'],
  ['lost', drop, '网络不给力，请稍后再试'],
])('a %s vote restores both buttons', async (_, fail, message) => {
  const { run, toasts } = await open('TopicDetail', { topicId: 1 })
  fail('topic/vote')
  await run(pressText('提前还'))
  expect(toasts()).toEqual([message])
  await run(pressText('留着投资'), () => {})
  expect(screen.getByText('我选择留着投资')).toBeOnTheScreen()
})

test('the hot topics load again for whoever comes or goes, without covering the screen', async () => {
  const { dispatch, state } = await open('Topic', {})
  const show = jest.spyOn(Loading, 'show')
  const user = state().user
  await dispatch(Actions.user.clear())
  await dispatch(Actions.user.set(user))
  expect(sentTo('topic/list')).toHaveLength(3)
  expect(show).not.toHaveBeenCalled()
})

test('a comment among both the hottest and the newest shows once', async () => {
  const comments = firstLevelOn('TOPIC', 1)
    .slice(0, 1)
    .map((comment) => ({ ...commentFor(comment), content: '只出现一次' }))
  answer('topic/detail', { detail: { topicId: 1, title: '话题' }, hottestComments: comments, newestComments: comments })
  await open('TopicDetail', { topicId: 1 })
  expect(screen.getAllByText('只出现一次')).toHaveLength(1)
})

test('the thread of an answer that was not paid for takes no reply', async () => {
  const { run, toasts } = await open('ReplyCommentList', { commentType: 'QUOTA', commentId: 1004, canReply: 'false' })
  await run(() => fireEvent.press(screen.getByText(/^回复：/)))
  expect(toasts()).toEqual(['偷听后才能参与'])
  expect(screen.queryByText('发布')).toBeNull()
})

test('a reply from the bar of a community thread names the head twice, and counts until it is deleted', async () => {
  const { run, state } = await open('CommunityComment', { communityId: 532, commentId: 532004 })
  await run(
    pressText('有何看法？展开讲讲'),
    () => fireEvent.changeText(screen.getByPlaceholderText(/^回复：/), '同感'),
    pressText('发布'),
  )
  expect(sentTo('comment/comment_add')).toMatchObject([{ parentCommentId: 532004, replyCommentId: 532004 }])
  expect(screen.getByText('全部回复(14)')).toBeOnTheScreen()
  expect(state().commentObject.community?.[532004]?.replyCount).toBe(14)

  const [deleteNewest] = screen.getAllByText('删除')
  await run(() => deleteNewest && fireEvent.press(deleteNewest), pressText('确认删除'))
  expect(screen.getByText('全部回复(13)')).toBeOnTheScreen()
  expect(sentTo('comment/app_community_detail')).toEqual([{ communityId: 532 }])
})

test.each([
  ['opens over the post', () => {}, 1, 0],
  ['stays away when a link leads elsewhere first', () => NavigationService.navigateByName('Help'), 0, 1],
])("the input from a post's card %s", async (_, goOn, inputs, namesFreed) => {
  const { run } = await open('CommunityIndex', {})
  const release = hold('comment/get_nickname')
  await run(pressFirst(/^评论 /), goOn, release)
  expect(screen.queryAllByText('发布')).toHaveLength(inputs)
  expect(sentTo('comment/free_nickname')).toHaveLength(namesFreed)
})

test('a post that was deleted since the last visit shows as gone', async () => {
  const { run } = await open('CommunityDetail', { communityId: 532 })
  refuse('comment/app_community_detail', 9000404, '内容已删除')
  await run(NavigationService.back, () => NavigationService.navigate('CommunityDetail', { communityId: 532 }))
  expect(screen.queryByText('全部评论')).toBeNull()
  // As a toast, and on the screen.
  expect(screen.getAllByText('内容已删除')).toHaveLength(2)
})
