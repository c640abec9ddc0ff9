import { NavigationService } from '@/navigation/NavigationService'
import { openMessage, openThread } from './messageTargets'

function recordNavigation() {
  const opened: unknown[] = []
  const record = (...target: unknown[]) => void opened.push(...target)
  jest.spyOn(NavigationService, 'navigate').mockImplementation(record)
  jest.spyOn(NavigationService, 'navigateByName').mockImplementation(record)
  return opened
}

const uri = 'https://example.com/act'

test.each([
  ['SYSTEM_ACTIVITY', 'tesk://TopicDetail?topicId=1', ['TopicDetail', { topicId: '1' }]],
  ['SYSTEM_ACTIVITY', uri, ['WebView', { source: { uri }, headerProps: { title: '标题' } }]],
  ['SYSTEM_ACTIVITY', undefined, []],
  ['SYSTEM_WELCOME_NEW', uri, ['WebView', { source: { uri }, headerProps: { title: 'Varnolo功能介绍与使用指南' } }]],
  ['SYSTEM_COUPON_EXPIRES', uri, ['MyCoupon']],
  ['SYSTEM_NOTICE', uri, ['MessageDetail', { msgId: 7, messageTitle: '标题' }]],
])('a message of the kind %s with the link %s opens %j', (typeStatus, jumpUrl, target) => {
  const opened = recordNavigation()
  openMessage({ msgId: 7, time: 0, messageTitle: '标题', typeStatus, jumpUrl })
  expect(opened).toEqual(target)
})

const thread = { commentId: 5, stickCommentId: 6, highlightCommentId: 6 }

test.each([
  ['ARTICLE', 0, []],
  ['ARTICLE', 5, ['ReplyCommentList', { ...thread, commentType: 'ARTICLE', showLike: true }]],
  ['LESSON', 5, ['ReplyCommentList', { ...thread, commentType: 'LESSON', showLike: false }]],
  ['COMMUNITY', 5, ['CommunityComment', { ...thread, communityId: 9 }]],
] as const)('a comment of the type %s with the parent %d opens %j', (commentType, parentCommentId, target) => {
  const opened = recordNavigation()
  openThread({ commentId: 6, outerId: 9, commentType, parentCommentId })
  expect(opened).toEqual(target)
})
