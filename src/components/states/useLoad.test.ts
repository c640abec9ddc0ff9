/*
 * Tests `useLoad` with promises that the test resolves by hand, so that responses can arrive late,
 * out of order or not at all.
 */
import { act, renderHook } from '@testing-library/react-native'
import { useLoad } from './useLoad'

function renderLoad(initialProps: { id: number; enabled?: boolean }) {
  const responses: ((text: string) => void)[] = []
  // Each started load adds its resolver, so the index in `responses` is the order in which the
  // loads began. The async `act` lets the promise's callback and the state update finish before
  // the test goes on.
  const load = () => new Promise<string>((resolve) => responses.push(resolve))
  const hook = renderHook(({ id, enabled }: typeof initialProps) => useLoad([id], load, { enabled }), { initialProps })
  return { ...hook, responses, respond: (index: number, text: string) => act(async () => responses[index]?.(text)) }
}

test('a late response for the previous id does not replace the current one', async () => {
  const { result, rerender, respond } = renderLoad({ id: 1 })
  rerender({ id: 2 })
  await respond(1, 'second')
  // The run of id 1 was cancelled when the id changed, so its text is dropped.
  await respond(0, 'first')
  expect(result.current).toMatchObject({ isLoading: false, result: 'second' })
})

test('a retry shows the loading state until its own response', async () => {
  const { result, respond } = renderLoad({ id: 1 })
  // To the hook this is a result like any other: the promise resolves, it does not reject.
  await respond(0, 'failed')
  act(result.current.retry)
  expect(result.current).toMatchObject({ isLoading: true, result: undefined })
  await respond(1, 'loaded')
  expect(result.current).toMatchObject({ isLoading: false, result: 'loaded' })
})

test('the load waits until it is enabled', () => {
  const { rerender, responses } = renderLoad({ id: 1, enabled: false })
  expect(responses).toHaveLength(0)
  rerender({ id: 1, enabled: true })
  expect(responses).toHaveLength(1)
})
