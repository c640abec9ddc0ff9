/*
 * Opens the picture viewer as a layer and drives it with made-up responder events, then reads the
 * label of the shown picture to learn the outcome. `touch` is the base of all gestures: `tap`,
 * `swipe` and `pinch` only differ in the finger positions they feed it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { pass, pressBack, renderLayers } from '@/testing/layers'
import { ImageViewer } from './ImageViewer'

const long = 'long/Width100_Height900.jpg'
const imageUrls = ['a.jpg', 'b.jpg', long]
/**
 * Gives undefined when no label matches, which the table below uses to mean that the viewer has
 * closed.
 */
const shown = () => screen.queryByLabelText(/^图片/)?.props['aria-label']

function open(index: number) {
  renderLayers()
  act(() => void ImageViewer.show({ imageUrls, index }))
}

/** Each step lists where the fingers are. */
function touch(url: string, ...steps: [x: number, y: number][][]) {
  // The first step lands the fingers, later ones move them, and the release always follows. A tap
  // is thus a single step without any move.
  const picture = screen.getByTestId(url)
  steps.forEach((fingers, index) => {
    const touches = fingers.map(([pageX, pageY]) => ({ pageX, pageY }))
    fireEvent(picture, index === 0 ? 'responderGrant' : 'responderMove', { nativeEvent: { touches } })
  })
  fireEvent(picture, 'responderRelease')
}
const tap = (url: string) => touch(url, [[300, 300]])
const swipe = (url: string, x: number, y: number) => touch(url, [[300, 300]], [[300 + x, 300 + y]])

function pinch(url: string) {
  // `gap` is the distance to either side of 300, so the fingers go from 250 and 350 to 150 and
  // 450, three times as far apart. The gesture begins with one finger, so the second joins midway.
  const apart = (gap: number) => [-gap, gap].map((x): [number, number] => [300 + x, 300])
  touch(url, [[300, 300]], apart(50), apart(150))
}

test('an empty list opens no layer', () => {
  expect([ImageViewer.show({ imageUrls: [] }), ImageViewer.show({})]).toEqual([undefined, undefined])
})

// Columns: the case, the index to open, the gesture and the label expected afterwards. The last
// case swipes down by the same 150 that closes a short picture, but only after scrolling 200 the
// other way, so the viewer must stay open.
test.each([
  ['an index beyond the list opens the first picture', 5, () => {}, '图片 1/3'],
  ['a swipe turns to the next', 0, () => swipe('a.jpg', -100, 10), '图片 2/3'],
  ['a short swipe keeps the picture', 1, () => swipe('b.jpg', 30, 0), '图片 2/3'],
  ['a swipe back on the first picture keeps it', 0, () => swipe('a.jpg', 100, 0), '图片 1/3'],
  ['a tap closes', 0, () => tap('a.jpg'), undefined],
  ['a swipe down closes', 0, () => swipe('a.jpg', 0, 150), undefined],
  ['the back key closes', 0, pressBack, undefined],
  [
    'after a double tap a swipe moves the picture',
    0,
    () => [tap('a.jpg'), tap('a.jpg'), swipe('a.jpg', -100, 0)],
    '图片 1/3',
  ],
  ['after a pinch a swipe moves the picture', 0, () => [pinch('a.jpg'), swipe('a.jpg', -100, 0)], '图片 1/3'],
  ['a long picture scrolls back up before it closes', 2, () => [swipe(long, 0, -200), swipe(long, 0, 150)], '图片 3/3'],
])('%s', (_, index, gesture, after) => {
  open(index)
  gesture()
  pass(300)
  expect(shown()).toBe(after)
})
