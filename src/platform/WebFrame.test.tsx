import { act, render } from '@testing-library/react-native'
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

test('messages from the page arrive with its origin, and those from a foreign iframe are ignored', async () => {
  const onMessage = jest.fn()
  render(<WebFrame source={{ uri: `${ours}/a?b` }} onMessage={onMessage} />)
  await shownPage().load()
  shownPage().run('if (window.originalPostMessage) postMessage("page")')
  await shownPage().post('frame', `${ours}.evil.example/`)
  expect(onMessage.mock.calls).toEqual([[{ data: 'page', origin: ours }]])
})

test('a page keeps its contact with the app after one of its links has opened another app', async () => {
  const onMessage = jest.fn()
  render(<WebFrame source={{ uri: ours }} onMessage={onMessage} />)
  await shownPage().load({ url: 'https://pay.example.com/' })
  // iOS reports the link as the new address, and then never loads it.
  act(() => shownPage().props.onNavigationStateChange({ url: 'https://map.example.com/', title: '', canGoBack: true }))
  await shownPage().post('page')
  await shownPage().post('first page', ours)
  expect(onMessage.mock.calls).toEqual([[{ data: 'page', origin: 'https://pay.example.com' }]])
})

test('a reply for one origin does not reach a page of another origin that has loaded since', async () => {
  const frame = createRef<WebFrameHandle>()
  render(<WebFrame ref={frame} source={{ uri: ours }} />)
  frame.current?.postMessage('"first"</script>', ours)
  await shownPage().load({ url: 'https://other.example.com/' })
  frame.current?.postMessage('secret', ours)
  frame.current?.postMessage('for anyone')
  expect(shownPage().received).toEqual(['"first"</script>', 'for anyone'])
})

test('an iframe of a page may have a text of its own', () => {
  render(<WebFrame source={{ uri: ours }} />)
  const request = { url: 'about:srcdoc', isTopFrame: false }
  expect(shownPage().props.onShouldStartLoadWithRequest(request)).toBe(true)
})

describe('an HTML text', () => {
  const source = { html: '<!DOCTYPE html><p>正文</p>' }

  test.each([
    ['a web page', { url: ours, isTopFrame: true }, false],
    ['a web page, as Android asks', { url: ours }, false],
    ['the blank page', { url: 'about:blank', isTopFrame: true }, false],
    ['a web page in an iframe', { url: ours, isTopFrame: false }, true],
    ['an app link in an iframe', { url: 'tesk://Main', isTopFrame: false }, false],
  ])('may load %s (%j): %s', async (_, request, isAllowed) => {
    render(<WebFrame source={source} />)
    expect(shownPage().props.onShouldStartLoadWithRequest({ url: 'about:blank', isTopFrame: true })).toBe(true)
    await shownPage().load()
    expect(shownPage().props.onShouldStartLoadWithRequest(request)).toBe(isAllowed)
  })

  test('is reloaded without its scripts when the web view has navigated without asking', () => {
    render(<WebFrame source={source} />)
    const first = shownPage()
    act(() => first.props.onNavigationStateChange({ url: ours, title: '', canGoBack: true }))

    expect(first.props.source.html).not.toContain('script-src')
    expect(shownPage()).not.toBe(first)
    expect(shownPage().props.source.html).toMatch(/^<!DOCTYPE html>[^]*script-src[^]*<p>正文<\/p>$/)
  })
})
