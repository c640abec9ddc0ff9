/*
 * Tests that a late refusal closes a course's page only while that page is still on top. Each case
 * makes its move while the response is held back.
 */
import { NavigationService as go } from '@/navigation/NavigationService'
import { hold, refuse } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'

const COURSE_GONE = 9036006

// The last column lists the screens left open, from the bottom up.
test.each([
  ['closes its own page', () => {}, 'Home'],
  [
    'spares the next course in the same screen',
    () => go.navigate('CourseDetail', { courseId: 102 }),
    'Home CourseDetail',
  ],
  [
    'spares a course that lies over it',
    () => go.push('CourseDetail', { courseId: 102 }),
    'Home CourseDetail CourseDetail',
  ],
  ['spares another screen', () => go.navigate('Help'), 'Home CourseDetail Help'],
])('the late news that a course is gone %s', async (_, move, after) => {
  const app = await renderNavigator({ as: 'client' })
  refuse('course/course_detail', COURSE_GONE)
  const arrive = hold('course/course_detail')
  // The order is the point: `move` runs before `arrive`. The id is text here and a number in the
  // moves.
  await app.run(go.reset, () => go.navigateByName('CourseDetail', { courseId: '101' }), move, arrive)
  expect(app.openScreens()).toBe(after)
})
