// The page's own script runs here, on a canvas that exports the sources of the pictures that were drawn on it.
import { act } from '@testing-library/react-native'
import { os } from '@/platform/device'
import { renderLayers } from '@/testing/layers'
import { pages, shownPage } from '@/testing/page'
import { CanvasFactory } from './CanvasFactory'
import { generateShareImg } from './generateShareImg'
import type { PosterRequest } from './ShareCanvasConfig'

// The stubbed URI carries the asset's name, so an exported poster shows which of the two default
// avatars was drawn.
jest.mock('@/platform/assets', () => ({ readAsset: async (source: unknown) => `data:${source}` }))
jest.mock('@/assets/my/LcsDefault.png', () => 'defaultLcsAvatar')
jest.mock('@/assets/posters/defaultAvatar.png', () => 'defaultAvatar')

/** Fails, or loads after as many milliseconds as its link says. */
class Picture {
  source = ''
  onload = () => {}
  onerror = () => {}
  set src(source: string) {
    this.source = source
    // The handler is read at the moment `src` is set, so the page must assign `onload` and
    // `onerror` first. A link ending in `after/3500` loads after 3500 ms; one without a number
    // answers after 0 ms.
    setTimeout(source.endsWith('/broken') ? this.onerror : this.onload, Number(/after\/(\d+)$/.exec(source)?.[1] ?? 0))
  }
}

function createElement() {
  const drawn: string[] = []
  // Reading any property gives a function, so every drawing call is accepted, but only `drawImage`
  // leaves a trace.
  const pen = new Proxy({}, { get: (_, name) => (it: Picture) => name === 'drawImage' && drawn.push(it.source) })
  return { getContext: () => pen, toDataURL: () => `data:image/png,${drawn.join(' ')}` }
}

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

async function loadPage() {
  const page = shownPage()
  Object.assign(page.window, { Image: Picture, createElement })
  await act(async () => void page.run(`document.createElement = createElement; ${page.props.injectedJavaScript}`))
}

/** Asks for a poster, and waits until its canvas is rendered. */
async function ask(request: PosterRequest) {
  // Filled in later: `ask` returns before the poster is done, so that a test can load the page and
  // move the clock. Recording the error also keeps a failure from becoming an unhandled rejection.
  const outcome: { poster?: string; error?: unknown } = {}
  generateShareImg(request).then(
    (poster) => Object.assign(outcome, { poster }),
    (error) => Object.assign(outcome, { error }),
  )
  await wait(0)
  // On iOS the canvas of the test before is found dead first.
  if (pages.size === 0) await wait(1000)
  return outcome
}

const card = (avatar: string): PosterRequest => ({ template: 'CARD', avatar })

beforeEach(() => renderLayers())

test.each([
  ['that loads in time is drawn', 'https://img.test/after/1000', 'https://img.test/after/1000'],
  ["that is missing gives the adviser's default", '', 'data:defaultLcsAvatar'],
  ["that fails gives the adviser's default", 'https://img.test/broken', 'data:defaultLcsAvatar'],
  ['that is late is replaced by the default', 'https://img.test/after/3500', 'data:defaultAvatar'],
])('an avatar %s', async (_, link, drawn) => {
  const outcome = await ask(card(link))
  await loadPage()
  // Past the avatar limit of 3000 ms, but short of the 3500 ms that the late one takes.
  await wait(3100)
  expect(outcome.poster?.match(/https:\S+|data:default\w+/g)).toEqual([drawn])
})

test.each([
  ['https://img.test/after/3900', true],
  ['https://img.test/after/60000', false],
  ['https://img.test/broken', false],
])('with the course picture %s the poster is there in four seconds', async (courseImage, isDrawn) => {
  const outcome = await ask({ template: 'INVITAIONCARD', courseImage })
  await loadPage()
  await wait(4100)
  // Without a poster this would be undefined, not false, so the rows with `false` also prove that
  // a poster was made.
  expect(outcome.poster?.includes(courseImage)).toBe(isDrawn)
})

test('a page that never loads fails its poster, and not the next', async () => {
  const first = await ask(card(''))
  await wait(15_000)
  expect(first.error).toBeInstanceOf(Error)
  expect(pages.size).toBe(0)

  const second = await ask(card(''))
  await loadPage()
  await wait(100)
  expect(second.poster).toBeDefined()
})

// `JSON.parse` lets these ill-formed requests past the type check. No page is loaded and the clock
// stands still, so the rejection has to come without either.
test.each(['{"template":"NONE"}', '{"template":"MASTER"}', '{"template":"LESSON","info":{}}'])(
  '%s is refused',
  (request) => expect(generateShareImg(JSON.parse(request))).rejects.toThrow(),
)

test('two posters at once keep their own pictures; only iOS keeps its canvas', async () => {
  // The first picture takes longer than the second, so posters that mixed up their pictures would
  // show the wrong link.
  const links = ['https://img.test/after/500', 'https://img.test/after/100']
  const outcomes = []
  for (const link of links) {
    outcomes.push(await ask(card(link)))
    // On iOS both posters use the page loaded in the first round; on Android each needs its own.
    if (outcomes.length === 1 || os === 'android') await loadPage()
  }
  await wait(2000)
  expect(outcomes.map(({ poster }) => poster?.match(/https:\S+/g)?.join())).toEqual(links)
  expect(pages.size).toBe(os === 'ios' ? 1 : 0)
})

test('an iPhone has its canvas before the first poster', async () => {
  CanvasFactory.init()
  await wait(1100)
  expect(pages.size).toBe(os === 'ios' ? 1 : 0)
  await wait(15_000)
})
