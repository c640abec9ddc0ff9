/*
 * Checks that review mode takes two answers out of the CHONGZHI group on iOS and none on other
 * systems.
 */
import { os } from '@/platform/device'
import { setHappyVal } from '@/store/reviewMode'
import { getAnswerList } from './helpAnswers'

// The value outlives a test, so it is put back.
afterEach(() => setHappyVal(0))

test('the answers about other platforms are left out only while the App Store reviews the app', () => {
  expect(getAnswerList().CHONGZHI).toHaveLength(6)
  setHappyVal(10086)
  expect(getAnswerList().CHONGZHI).toHaveLength(os === 'ios' ? 4 : 6)
})
