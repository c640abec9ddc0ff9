/*
 * Takes one button through a refused like, an accepted like and a cancelled like. The steps build
 * on each other, as each starts from the store that the previous one left behind. The two like
 * types cover both places from which `ILike` reads its state.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { ELikeType } from '@/slices/commentKinds'
import { renderInApp, settle } from '@/testing/app'
import { answer, refuse, sentTo } from '@/testing/backEnd'
import { ILike } from './ILike'

async function press() {
  fireEvent.press(screen.getByRole('button'))
  await settle()
}

test.each([ELikeType.community, ELikeType.communityComment])(
  '%s follows what the server has taken',
  async (likeType) => {
    // Nothing is stored for id 7 at first, so the button starts as not liked, with a count of 0 in
    // its label and a word in place of the number.
    await renderInApp(<ILike likeType={likeType} commentType="COMMUNITY" outerId={7} />, { as: 'adviser' })
    refuse('comment/like_add')
    await press()
    expect(screen.getByRole('button', { name: '点赞 0' })).toHaveTextContent('赞')

    answer('comment/like_add', {})
    await press()
    expect(screen.getByRole('button', { name: '取消点赞 1' })).toHaveTextContent('1')

    answer('comment/like_cancel', {})
    await press()
    expect(screen.getByRole('button', { name: '点赞 0' })).toHaveTextContent('赞')
    expect(sentTo('comment/like_cancel')).toEqual([{ likeType, outerId: 7 }])
  },
)
