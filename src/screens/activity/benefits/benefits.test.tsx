import { fireEvent, screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { drop, script, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { discountPeriod } from './discountPeriod'

const DISCOUNTS = 'recommend/time_limit_discount'

const secondsOf = (time: string) => Date.parse(time) / 1000

test("a period's days and hours are both China's", () => {
  // In China it is half past midnight on 2 June.
  jest.useFakeTimers({ now: Date.parse('2025-06-01T16:30Z') })
  const period = (start: string, end: string) =>
    discountPeriod({ discountStartTime: secondsOf(start), discountEndTime: secondsOf(end) })

  expect(period('2025-06-01T15:00Z', '2025-06-02T14:00Z')).toBe('昨天 23:00~ 今天 22:00')
  expect(period('2025-06-02T16:00Z', '2026-02-01T02:00Z')).toBe('06月03日 00:00~ 26年02月01日 10:00')
})

test('when the countdown ends, the page reloads and counts down to the next end', async () => {
  const { run } = await renderNavigator()
  const start = secondsOf('2025-06-01T00:00Z')
  const course = (courseId: number, lasts: number) => ({
    courseId,
    discountStartTime: start,
    discountEndTime: start + lasts,
  })
  const courses = [course(1, 3), course(2, 120 * 3600 + 5 * 60 + 33)]
  for (const time of [start, start + 3]) script(DISCOUNTS, { body: { code: 0, time, data: { courses } } })

  await run(() => NavigationService.navigate('LimitDiscount'))
  expect(screen.getByRole('timer')).toHaveTextContent(/^00:00:0\d$/)
  await run(...Array.from({ length: 5 }, () => () => {}))
  expect(screen.getByRole('timer')).toHaveTextContent(/^120:05:2\d$/)
  expect(sentTo(DISCOUNTS)).toHaveLength(2)
})

test('a countdown of an earlier visit goes on when the page fails to load', async () => {
  const { run } = await renderNavigator()
  jest.useFakeTimers({ now: Date.parse('2025-06-01T00:00Z') })
  const start = secondsOf('2025-06-01T00:00Z')
  const courses = [{ courseId: 1, discountStartTime: start, discountEndTime: start + 3600 }]
  script(DISCOUNTS, { body: { code: 0, time: start, data: { courses } } })
  await run(() => NavigationService.navigate('LimitDiscount'), NavigationService.back)

  jest.setSystemTime(Date.parse('2025-06-01T00:50Z'))
  drop(DISCOUNTS)
  await run(() => NavigationService.navigate('LimitDiscount'))
  expect(screen.getByRole('timer')).toHaveTextContent(/^00:(10:00|09:5\d)$/)
})

test('a visitor who taps a free lesson is asked to sign in, and the lesson stays closed', async () => {
  const { run, currentRoute } = await renderNavigator()
  const toSignIn = jest.spyOn(NavigationService, 'toSignIn').mockResolvedValue(undefined)
  const courses = [{ courseId: 1, lessonId: 2, title: '复利', operationalTitle: '' }]
  script('recommend/time_limit_free', { body: { code: 0, data: { courses } } })

  await run(
    () => NavigationService.navigate('LimitFree'),
    () => fireEvent.press(screen.getByText('复利')),
  )
  expect(toSignIn).toHaveBeenCalledWith({ showDialog: true })
  expect(currentRoute()?.name).toBe('LimitFree')
})
