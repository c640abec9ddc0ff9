import { render } from '@testing-library/react-native'
import { createRef } from 'react'
import { pages, shownPage } from '@/testing/page'
import { WebFrame } from './WebFrame'
import type { WebFrameHandle } from './webPage'

const ours = 'https://h5.example.com'

test.each(['javascript:alert(1)', 'file:///etc/hosts', 'tesk://Main', ''])('"%s" is not loaded', (uri) => {
  const onError = jest.fn()
  render(<WebFrame source={{ uri }} onError={onError} />)
  expect(pages.size).toBe(0)
  expect(onError).toHaveBeenCalledTimes(1)
})

test.each([
  [`${ours}/next`, 1],
  [`${ours}/forbidden`, 0],
  ['tel:10086', 0],
  ['about:blank', 0],
])('a link to %s loads %d pages', async (url, count) => {
  const onLoad = jest.fn()
  render(<WebFrame source={{ uri: ours }} allowNavigation={(to) => !to.endsWith('forbidden')} onLoad={onLoad} />)
  await shownPage().load({ url })
  expect(onLoad).toHaveBeenCalledTimes(count)
})

test('the page is heard with its origin, and a foreign frame inside it is not', async () => {
  const onMessage = jest.fn()
  render(<WebFrame source={{ uri: `${ours}/a?b` }} onMessage={onMessage} />)
  await shownPage().load()
  shownPage().run('if (window.originalPostMessage) postMessage("page")')
  await shownPage().post('frame', `${ours}.evil.example/`)
  expect(onMessage.mock.calls).toEqual([[{ data: 'page', origin: ours }]])
})

test('an answer for one origin does not reach the page that has replaced the asker', async () => {
  const frame = createRef<WebFrameHandle>()
  render(<WebFrame ref={frame} source={{ uri: ours }} />)
  frame.current?.postMessage('"first"</script>', ours)
  await shownPage().load({ url: 'https://other.example.com/' })
  frame.current?.postMessage('secret', ours)
  frame.current?.postMessage('for anyone')
  expect(shownPage().received).toEqual(['"first"</script>', 'for anyone'])
})
