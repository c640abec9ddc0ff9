/*
 * Renders `HeaderOpacity` at fixed scroll offsets and incomes, and checks the title bar's opacity
 * and whether the share bubble is there. The route context is supplied by hand, because `useRoute`
 * throws without one.
 */
import { NavigationRouteContext } from '@react-navigation/native'
import { screen } from '@testing-library/react-native'
import { Animated } from 'react-native'
import { HEADER_HEIGHT } from '@/components/screenMetrics'
import { renderInApp } from '@/testing/app'
import { HeaderOpacity } from './HeaderOpacity'

const PICTURE = 300

const header = (y: number, showIncome?: number) => (
  <NavigationRouteContext value={{ key: 'course', name: 'Course' }}>
    <HeaderOpacity yOffset={new Animated.Value(y)} imageH={PICTURE} title="课程" showSharePop showIncome={showIncome} />
  </NavigationRouteContext>
)

// The bar fades between `PICTURE - HEADER_HEIGHT` and `PICTURE`, so half a header before the end
// gives 0.5. The outer rows check the clamping on both sides.
test.each([
  [-40, 0],
  [PICTURE - HEADER_HEIGHT / 2, 0.5],
  [PICTURE + 500, 1],
])('scrolled by %d, the title bar has the opacity %d', async (y, opacity) => {
  await renderInApp(header(y))
  expect(screen.getByTestId('title-bar')).toHaveStyle({ opacity })
})

// Row two is stopped by the header's own `showIncome > 0`, row three by the login check in
// `ShareEarnBadge`.
test.each([
  ['adviser', 12.5, 1],
  ['adviser', 0, 0],
  [undefined, 12.5, 0],
] as const)('signed in as %s, an income of %d shows %d bubbles', async (as, income, count) => {
  await renderInApp(header(0, income), { as })
  expect(screen.queryAllByText(`分享赚${income}元`)).toHaveLength(count)
})
