/*
 * Checks that a retry after a failed load asks for the same page again, neither restarting at page
 * 1 nor skipping to page 3.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { FlatList } from 'react-native'
import { renderInApp, settle } from '@/testing/app'
import { drop, sentTo } from '@/testing/backEnd'
import MyFocus from './MyFocus'

/**
 * Content of 2000 in a window of 500 ends at offset 1500. Two scroll events make a downward
 * movement to that end before `endReached` is fired by hand.
 */
function scrollToEnd() {
  const list = screen.UNSAFE_getByType(FlatList)
  const sizes = { contentSize: { height: 2000 }, layoutMeasurement: { height: 500 } }
  for (const y of [1499, 1500]) fireEvent(list, 'scroll', { nativeEvent: { ...sizes, contentOffset: { y } } })
  fireEvent(list, 'endReached')
  return settle()
}

test('a page that has failed is asked for again', async () => {
  await renderInApp(<MyFocus />, { as: 'client' })
  drop('follow/my_follow')
  await scrollToEnd()
  fireEvent.press(screen.getByText('加载失败，点击重试'))
  await settle()
  expect(sentTo('follow/my_follow')).toMatchObject([{ page: 1 }, { page: 2 }, { page: 2 }])
})
