/*
 * Presses each form of the card and checks its text and where the press leads: to the owner's
 * callback for an expert, to the company screen for an institution.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { renderInApp } from '@/testing/app'
import { FollowItem } from './FollowItem'

// The number 7 and the string '7' must count as the same person, hence the slim bar for oneself.
test.each([
  ['an expert', { userType: 'USER_TYPE_MASTER' }, '恒岳十年', 1, []],
  ['oneself', { userType: 'USER_TYPE_MASTER', userUid: '7' }, '来自金牌理财师 恒岳', 1, []],
  [
    'a followed institution',
    { userType: 'USER_TYPE_INSTITUTE', initFollowStatus: true },
    '来自机构 恒岳',
    0,
    [['CompanyInfo', { instituteId: 7 }]],
  ],
] as const)('the card of %s', async (_, props, text, calls, opened) => {
  // Replaced by a stub, so the press is recorded but no screen opens.
  const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {})
  const onClick = jest.fn()
  await renderInApp(<FollowItem {...props} uid={7} nickname="恒岳" briefIntro="十年" onGoMasterIndexClick={onClick} />)
  fireEvent.press(screen.getByRole('button'))
  expect(screen.getByRole('button')).toHaveTextContent(text)
  expect([onClick.mock.calls.length, navigate.mock.calls]).toEqual([calls, opened])
})
