/*
 * Runs the Focus screen inside the app's test harness, against canned replies. openWith puts a
 * single moment in the feed and returns the harness. The tests then cover three things: the feed
 * of one user never reaching the next, the page that each kind of moment opens, and a like waiting
 * for its reply. Holding a reply back lets a test look at the screen before and after it arrives.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import { renderInApp, settle } from '@/testing/app'
import { answer, drop, hold, sentTo } from '@/testing/backEnd'
import { personOf, profileOf, samplePeople } from '../../../../preview/backend/data/people'
import Focus from './Focus'

const Stack = createStackNavigator<{ Focus: undefined }>()

/**
 * The given fields are spread last, so a test can override the defaults. The empty recommendation
 * list keeps the offer sheet from covering the feed.
 */
function openWith(moment: object) {
  answer('follow/space', { moments: [{ momentId: 1, subject: '标题', extendId: 5, ...moment }] })
  answer('follow/first_recommend', { recommends: [] })
  return renderInApp(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Focus" component={Focus} />
      </Stack.Navigator>
    </NavigationContainer>,
    { as: 'adviser' },
  )
}

test.each([
  ['after a sign-out', [Actions.user.clear()]],
  ['over the last one', []],
])('a user who signs in %s never sees the previous feed, also when their own fails', async (_, leaving) => {
  const { dispatch, toasts } = await openWith({ type: 'ARTICLE' })
  expect(screen.getByText('标题')).toBeTruthy()
  // The second case passes nothing here, so the next user signs in directly over the first.
  await dispatch(...leaving)

  drop('follow/space')
  const arrive = hold('follow/space')
  const user = profileOf(personOf(samplePeople.client)!)
  await dispatch(Actions.app.skey('preview-client'), Actions.user.signIn({ user }))
  // Checked twice, because the old feed could show while the request is pending or come back once
  // it has failed.
  expect(screen.queryByText('标题')).toBeNull()
  await act(arrive)
  expect(screen.queryByText('标题')).toBeNull()
  expect(screen.getByText('重试')).toBeTruthy()
  expect(toasts()).toEqual([])
})

/**
 * The outerId is the extendId from openWith, the topic under which the comment stands.
 */
const replies = { commentType: 'TOPIC', outerId: 5 }

test.each([
  [{ type: 'COURSE' }, /音频/, 'CourseDetail', { courseId: 1 }],
  [{ type: 'MICRO_COURSE' }, /视频/, 'MicroCourse', { courseId: 1 }],
  [{ type: 'QUOTA' }, /问：标题/, 'QaDetail', { quotaId: 1 }],
  [{ type: 'ARTICLE' }, /评论/, 'ArticleDetail', { articleId: 1 }],
  [{ type: 'LIVE' }, /标题/, 'ArticleDetail', { articleId: 1 }],
  [{ type: 'OPINION', commentId: 9 }, /标题/, 'TopicDetail', { topicId: 5 }],
  [{ type: 'OPINION', commentId: 9 }, /评论/, 'ReplyCommentList', { commentId: 9, ...replies }],
  [{ type: 'COMMENT_TOPIC', commentId: 9 }, /评论/, 'ReplyCommentList', { commentId: 1, ...replies }],
])('in %j, %s opens %s', async (moment, name, route, params) => {
  // Both ways of navigating are replaced, so no page opens and the test does not depend on which
  // one a target uses.
  const ways = (['navigate', 'push'] as const).map((way) => jest.spyOn(NavigationService, way).mockImplementation())
  await openWith(moment)
  fireEvent.press(screen.getByRole('button', { name }))
  // The calls of both spies are joined, so exactly one navigation may happen in all.
  expect(ways.flatMap(({ mock }) => mock.calls)).toEqual([[route, params]])
})

test('a like shows once the server has taken it', async () => {
  await openWith({ type: 'ARTICLE', likeCount: 0, isLike: false })
  const arrive = hold('comment/like_add')
  fireEvent.press(screen.getByText('赞'))
  await settle()
  // The reply is still held, so the button must not have changed yet.
  expect(screen.getByText('赞')).toBeTruthy()
  await act(arrive)
  expect(screen.getByRole('button', { name: '取消点赞 1' })).toBeTruthy()
  // Matching against an array also checks its length, so a second request would fail the test.
  expect(sentTo('comment/like_add')).toMatchObject([{ likeType: 'LIKE_TYPE_ARTICLE', outerId: 1 }])
})
