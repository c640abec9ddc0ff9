/*
 * Holds back the phone's answer with a signal, to check the loading overlay before and after it.
 * Each row gives the answer, the number of pictures that come back and the expected toasts.
 */
import { Loading } from '@/overlays/Loading'
import { Toast } from '@/overlays/Toast'
import { phone } from '@/platform/phone.web'
import { createSignal } from '@/platform/timing'
import { pickPictures } from './pickPictures'

const picture = { uri: 'data:image/png;base64,AAAA', width: 9, height: 9 }
const unreadable = { ...picture, width: 0 }
const toast = { message: '图片加载失败，请重新选择' }

beforeEach(() => void jest.useFakeTimers())

test.each([
  ['the pictures', [picture, picture], 2, []],
  ['one without a size among them', [unreadable, picture], 1, [[toast]]],
  ['an error', new Error('unreadable'), 0, [[toast]]],
])('the loading overlay covers the screen until the phone answers with %s', async (_, answer, count, toasts) => {
  const show = jest.spyOn(Toast, 'show')
  const { promise, emit } = createSignal<unknown>()
  phone.answers['Photos.pick'] = () => promise
  const picked = pickPictures('album', { limit: 2 })
  // Five seconds of fake time show that the overlay waits for the answer and does not time out
  // before it.
  await jest.advanceTimersByTimeAsync(5000)
  expect(Loading.size).toBe(1)

  emit(answer)
  expect(await picked).toHaveLength(count)
  expect(Loading.size).toBe(0)
  expect(show.mock.calls).toEqual(toasts)
})
