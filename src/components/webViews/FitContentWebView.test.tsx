/*
 * Checks how a web view takes its height from the messages of its page, and what its owner hears
 * of them. Messages are posted by hand through `shownPage()`, so the sizes are chosen here and not
 * measured. The last two tests go through `RichTextWebView`, which wraps a fragment into a
 * document and hands it to the same view.
 */
import { render, screen } from '@testing-library/react-native'
import { shownPage } from '@/testing/page'
import { FitContentWebView } from './FitContentWebView'
import { RichTextWebView } from './RichTextWebView'

const size = { height: 300, width: 375 }

// The columns after the messages are the final height, the calls of `onSizeUpdated` and the calls
// of `onMessage`. The last two differ because a repeated size or a height of 0 is still JSON and
// gets handed on, but leaves the stored size as it was.
test.each([
  ['before any report the view is one unit high', [], 1, 0, 0],
  ['the same size twice is applied once', [size, size], 300, 1, 2],
  ['a new width alone is announced', [size, { ...size, width: 320 }], 300, 2, 2],
  ['a height of zero does not collapse the view', [size, { height: 0, width: 375 }], 300, 1, 2],
  ['another JSON message is only handed on', [{ clickImgIndex: 0 }], 1, 0, 1],
  ['a text that is not JSON is dropped', ['hello'], 1, 0, 0],
])('%s', async (_, messages, height, updates, received) => {
  const [onSizeUpdated, onMessage] = [jest.fn(), jest.fn()]
  render(<FitContentWebView source={{ html: '' }} onSizeUpdated={onSizeUpdated} onMessage={onMessage} />)
  for (const message of messages) await shownPage().post(message)

  expect(screen.root).toHaveStyle({ height })
  expect(onSizeUpdated).toHaveBeenCalledTimes(updates)
  expect(onMessage).toHaveBeenCalledTimes(received)
})

test('a size goes to the latest callback, and a new callback alone announces nothing', async () => {
  const [first, second, third] = [jest.fn(), jest.fn(), jest.fn()]
  render(<FitContentWebView source={{ html: '' }} onSizeUpdated={first} />)
  screen.rerender(<FitContentWebView source={{ html: '' }} onSizeUpdated={second} />)
  await shownPage().post(size)
  // The new callback runs the effect again, but the size is the very object already announced, so
  // `third` hears nothing.
  screen.rerender(<FitContentWebView source={{ html: '' }} onSizeUpdated={third} />)

  expect([first.mock.calls, second.mock.calls, third.mock.calls]).toEqual([[], [[size]], []])
})

test('a text whose page the system has ended is shown again, at its height', async () => {
  render(<FitContentWebView source={{ html: '正文' }} />)
  const page = shownPage()
  await page.post(size)
  // Ending the page changes the frame's key, which mounts a new one. The size lives in the
  // component around it, so the height stays 300 without another report.
  await page.kill()
  expect(shownPage()).not.toBe(page)
  expect(shownPage().props.source.html).toContain('正文')
  expect(screen.root).toHaveStyle({ height: 300 })
})

test("the caller's height wins, and the caller still learns the page's", async () => {
  const onSizeUpdated = jest.fn()
  // The caller's style is applied after the measured height and so overrides it, while the report
  // still reaches `onSizeUpdated`. Null content becomes an empty block.
  render(<RichTextWebView htmlContent={null} style={{ height: 80 }} onSizeUpdated={onSizeUpdated} />)
  await shownPage().post(size)

  expect(screen.root).toHaveStyle({ height: 80 })
  expect(onSizeUpdated).toHaveBeenCalledWith(size)
  expect(shownPage().props.source.html).toContain('<div id="article-box"></div>')
})

test('rich text gets resized pictures, and a style sheet of its own replaces the default one', () => {
  render(<RichTextWebView htmlContent='<img src="https://img.example.com/a.png">' customStyle="p { color: red }" />)
  const { html } = shownPage().props.source

  expect(html).toContain('a.png?x-oss-process=image/resize,w_1125')
  // The sheet must end right before the closing head tag, where `withStyles` inserts it.
  expect(html).toContain('p { color: red }</style></head>')
  // This padding occurs only in the default sheet, so its absence shows that the default was left
  // out.
  expect(html).not.toContain('24px')
})
