// What our patch of `expo-image` adds. The kit's browser test covers the name that `alt` gives there.
import { act, render, screen } from '@testing-library/react-native'
import { Image } from 'expo-image'
import { os } from '@/platform/device'

/**
 * Looked up anew at each call, so that it reads the props of the latest render.
 */
const picture = () => screen.getByTestId('picture').props

// Only the public host is expected to change to https, and only on iOS; localhost and the numeric
// local address keep http.
test.each([
  ['http://wx.qlogo.cn/mmopen/1/132', 'https://wx.qlogo.cn/mmopen/1/132'],
  ['http://localhost:8080/a.png', 'http://localhost:8080/a.png'],
  ['http://192.168.1.5:8080/a.png', 'http://192.168.1.5:8080/a.png'],
])('the picture %s loads on iOS from %s', (link, linkOnIos) => {
  render(<Image source={link} testID="picture" />)
  expect(picture().source).toEqual([{ uri: os === 'ios' ? linkOnIos : link }])
})

// Off iOS both rows expect false, since the name makes a picture accessible only there.
test.each([
  ['is read out by its name', '热评', os === 'ios'],
  ['is skipped without one', '', false],
])('iOS: a picture %s', (_, alt, isAccessible) => {
  render(<Image source="https://i/a.png" alt={alt} testID="picture" />)
  expect(picture().accessible).toBe(isAccessible)
})

test('a browser renders a picture only once, also when it has loaded', () => {
  // The package does not export this file.
  const { default: AnimationManager } = jest.requireActual(
    '../../../node_modules/expo-image/build/web/AnimationManager.js',
  )
  // Stands in for the function that renders the picture: it receives the callbacks, and calling
  // onReady plays the part of a finished load.
  const renderPicture = jest.fn((_callbacks: { onReady(): void }) => () => null)
  render(<AnimationManager>{['https://i/a.png', renderPicture]}</AnimationManager>)
  act(() => renderPicture.mock.calls[0]![0].onReady())
  expect(renderPicture).toHaveBeenCalledTimes(1)
})
