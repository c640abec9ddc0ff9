/*
 * Exercises writing, answering and deleting comments through the rendered components, with a
 * simulated back end whose received requests are inspected. The comment panel and the community
 * input run through the same block of tests, since both must follow the same rules for posting.
 * The later tests cover what is special to one of them: the kept draft, the released nickname, the
 * address of an answer and the right to delete. Fake timers drive the delays, so the helpers
 * advance the clock themselves.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { NavigationService } from '@/navigation/NavigationService'
import type { StoredComment } from '@/slices/comment'
import { Actions } from '@/store/actions'
import { renderInApp, settle } from '@/testing/app'
import { answer, refuse, sentTo } from '@/testing/backEnd'
import { Comment } from './Comment'
import { CommentBtn } from './CommentBtn'
import { CommentItem } from './CommentItem'

/**
 * A reply, as its parent is 1001. Tests that need a first-level comment override the two ids.
 */
const reply: StoredComment = {
  commentId: 1002,
  commentType: 'LESSON',
  outerId: 1,
  parentCommentId: 1001,
  content: '说到点子上了',
  createTime: 1,
  userInfo: { uid: '10004', nickname: '苏雨桐' },
  likeType: 'LIKE_TYPE_LESSON_COMMENT',
  likeCount: 0,
  isLike: false,
}

const bar = <Comment commentType="LESSON" outerId={1} placeholder="说说我的感受" />
const communityButton = <CommentBtn communityId={532} commentData={{ commentId: 0, parentCommentId: 0 }} />
/**
 * The last entry is the text whose press opens the input.
 */
const inputs: [name: string, element: ReactElement, opener: string][] = [
  ['the comment panel', bar, '说说我的感受'],
  ['the community input', communityButton, '评论'],
]

/**
 * Finds the field of either input: the panel uses the placeholder it was given, and the community
 * input one that starts with the word for "reply".
 */
const field = () => screen.getByPlaceholderText(/说说|回复：/)

/** Presses, and waits for delays, responses and slides. */
async function press(...elements: ReturnType<typeof field>[]) {
  // All presses are fired before any waiting, so passing the same button twice acts as a double
  // tap.
  elements.forEach((element) => fireEvent.press(element))
  // One round is not enough: a response that arrives in the first may start another delay, such as
  // the closing slide, which the second round completes.
  for (let step = 0; step < 2; step++) {
    await act(() => jest.advanceTimersByTimeAsync(600))
    await settle()
  }
}

/**
 * Signs in, opens the input and types, but does not post. It returns the app so that a test can
 * reach its store or its toasts.
 */
async function write(element: ReactElement, opener: string, text: string) {
  const app = await renderInApp(element, { as: 'adviser' })
  await press(screen.getByText(opener))
  fireEvent.changeText(field(), text)
  return app
}

// Must happen before anything is rendered, because `press` moves the fake clock forward.
beforeEach(() => void jest.useFakeTimers())

describe.each(inputs)('%s', (_, element, opener) => {
  test('posts once for a double tap, as one line of at most 140 units', async () => {
    await write(element, opener, `一\n${'字'.repeat(150)}`)
    await press(screen.getByText('发布'), screen.getByText('发布'))
    // The typed text has 1 + 1 + 150 = 152 units. The line break becomes a space and the cut
    // leaves 1 + 1 + 138 = 140. Exactly one request is expected in spite of the two taps.
    expect(sentTo('comment/comment_add')).toMatchObject([{ parentCommentId: 0, content: `一 ${'字'.repeat(138)}` }])
    expect(screen.queryByText('发布')).toBeNull()
    // A nickname that was used for a comment must not be handed back when the panel closes.
    expect(sentTo('comment/free_nickname')).toEqual([])
  })

  test('closes after a success without the posted comment in its response', async () => {
    await write(element, opener, '学习了')
    // `postComment` turns the missing data into an empty object, which still counts as success;
    // its failure value is `false`.
    answer('comment/comment_add', null)
    await press(screen.getByText('发布'))
    expect(screen.queryByText('发布')).toBeNull()
  })

  test('keeps the text of a refused post', async () => {
    await write(element, opener, '学习了')
    refuse('comment/comment_add')
    await press(screen.getByText('发布'))
    // The field is still there, so this also shows that the input stays open after a failure.
    expect(field()).toHaveDisplayValue('学习了')
  })

  test('sends no blank text', async () => {
    // A space and a line break are not empty, yet they count as blank.
    const { toasts } = await write(element, opener, ' \n')
    await press(screen.getByText('发布'))
    expect(toasts()).toEqual(['未输入评论内容, 不能发表'])
    expect(sentTo('comment/comment_add')).toEqual([])
  })

  test('leads a visitor to the sign-in, before any request', async () => {
    const toSignIn = jest.spyOn(NavigationService, 'toSignIn').mockImplementation()
    await renderInApp(element)
    await press(screen.getByText(opener))
    expect(toSignIn).toHaveBeenCalledWith({ showDialog: true })
    // Matters for the community input, which would otherwise reserve a nickname for someone who
    // cannot post.
    expect(sentTo('comment/get_nickname')).toEqual([])
    expect(screen.queryByText('发布')).toBeNull()
  })
})

// An unsent draft belongs to the user who wrote it: 10001 finds it again, while 10004 gets an
// empty field.
test.each([
  ['there again', 'its writer', '10001', '还没写完'],
  ['not there', 'the next person', '10004', ''],
])('an unsent text is %s when %s reopens the panel', async (_, __, uid, text) => {
  const { dispatch } = await write(bar, '说说我的感受', '还没写完')
  await press(screen.getByLabelText('关闭'))
  // Signs out and in again within the same app, so whatever the panel remembers between openings
  // is put to the test.
  await dispatch(Actions.user.clear(), Actions.user.set({ uid }))
  await press(screen.getByText('说说我的感受'))
  expect(field()).toHaveDisplayValue(text)
})

test('closing the community input without a post frees the nickname', async () => {
  await write(communityButton, '评论', '还没写完')
  await press(screen.getByLabelText('关闭'))
  // Expects exactly one release, for the post whose input was opened.
  expect(sentTo('comment/free_nickname')).toEqual([{ communityId: 532 }])
})

// The first row turns the fixture into first-level comment 1001, so the answer hangs under it and
// names no reply. The second keeps reply 1002, so the answer goes under its parent 1001 and names
// 1002 as the one answered.
test.each([
  ['a first-level comment', { commentId: 1001, parentCommentId: 0 }, { parentCommentId: 1001, replyCommentId: 0 }],
  ['a reply', {}, { parentCommentId: 1001, replyCommentId: 1002 }],
])('an answer to %s hangs under the first-level comment', async (_, ids, address) => {
  // Pressing the comment's own text opens the input for an answer to it.
  await write(<CommentItem commentType="LESSON" commentData={{ ...reply, ...ids }} />, reply.content, '谢谢')
  await press(screen.getByText('发布'))
  expect(sentTo('comment/comment_add')).toEqual([{ commentType: 'LESSON', outerId: 1, content: '谢谢', ...address }])
})

// The last column is the number of delete links expected, so 0 means that the link is absent
// rather than disabled.
test.each([
  ['its writer', 'client', 1],
  ['a moderator', 'staff', 1],
  ['nobody else', 'adviser', 0],
] as const)('a comment may be deleted by %s', async (_, as, links) => {
  await renderInApp(<CommentItem commentType="LESSON" commentData={reply} />, { as })
  expect(screen.queryAllByText('删除')).toHaveLength(links)
})
