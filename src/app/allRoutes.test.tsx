// Opens every route in the whole app, on a phone's component tree, as `preview/sampleLinks.json` says.
// A new screen is tested here as soon as the route table loads it.
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { format } from 'node:util'
import { TextInput } from 'react-native'
import { ErrorState } from '@/components/states/ErrorState'
import { NavigationService } from '@/navigation/NavigationService'
import { screens, type RouteName } from '@/navigation/routes'
import { phone } from '@/platform/phone.web'
import { previewOrigin } from '@/settings'
import { Actions } from '@/store/actions'
import { getStore, setAppStore } from '@/store/store'
import { settle, startStore } from '@/testing/app'
import { nativeFaults, nativeViews } from '@/testing/nativeFaults'
import { personOf, profileOf, samplePeople } from '../../preview/backend/data/people'
import sampleLinksFile from '../../preview/sampleLinks.json'
import { Root } from './Root'

type Person = keyof typeof samplePeople

/** `preview/README.md` explains the members. */
interface SampleLink {
  query?: string
  as?: string
  inner?: boolean
  via?: string[]
  exit?: string
}

const sampleLinks: Record<string, SampleLink> = sampleLinksFile
const routes = Object.keys(screens) as RouteName[]

/** `Splash` cannot be opened, and every start shows it. */
const openableRoutes = routes.filter((name) => name !== 'Splash')

const isPerson = (name: string): name is Person => name in samplePeople

function personFor(route: string) {
  const { as = 'adviser' } = sampleLinks[route] ?? {}
  if (!isPerson(as)) throw new Error(`sampleLinks.json opens ${route} as "${as}", who is no sample person`)
  return as
}

const measuredViews = new WeakSet<object>()

/** Jest does no layout, and tabs, carousels and lists render their content only once they know their size. */
function reportLayouts() {
  const nativeEvent = { layout: { x: 0, y: 0, width: 375, height: 667 } }
  for (const view of nativeViews()) {
    if (measuredViews.has(view) || !view.props.onLayout) continue
    measuredViews.add(view)
    view.props.onLayout({ nativeEvent, persist() {} })
  }
}

/** Several rounds, because a response can render a view whose layout leads to the next request. */
async function finishLoading() {
  for (let round = 0; round < 3; round++) {
    await settle()
    act(reportLayouts)
    await act(() => jest.advanceTimersByTimeAsync(400))
  }
}

/** Stores what an earlier launch would have left, and starts the app from it. */
async function launchApp(as?: Person) {
  jest.useFakeTimers()
  const earlier = await startStore({ as })
  await earlier.dispatch(
    Actions.app.flagFirstLaunch(),
    Actions.app.setAgreementVer({ newRegVer: '1.0', newPriVer: '1.0' }),
  )
  await act(() => Promise.all([earlier.persistor.flush(), jest.advanceTimersByTimeAsync(0)]))
  setAppStore(null)
  render(<Root />)
  await finishLoading()
  expect(Boolean(getStore()?.getState().app.skey)).toBe(Boolean(as))
}

async function openRoute(name: string) {
  const { query = '', via = [] } = sampleLinks[name] ?? {}
  const [firstRoute = name, textToEnter] = via
  await act(async () => phone.openScreen(firstRoute, query.replaceAll('ORIGIN', previewOrigin)))
  await finishLoading()

  if (textToEnter) {
    const field = screen.UNSAFE_getByType(TextInput)
    fireEvent.changeText(field, textToEnter)
    fireEvent(field, 'submitEditing', { nativeEvent: { text: textToEnter } })
    await finishLoading()
  }
}

/** Exceptions show here too: React logs those that an error boundary catches, and the workers log theirs. */
function recordErrorsAndWarnings() {
  const messages: string[] = []
  const record = (...args: unknown[]) => void messages.push(format(...args).slice(0, 1000))
  jest.spyOn(console, 'error').mockImplementation(record)
  jest.spyOn(console, 'warn').mockImplementation(record)
  return messages
}

// React Native's mocks keep the arguments of every call, and with them each test's whole tree: 7 MB a test.
afterEach(() => jest.clearAllMocks())

describe.each(openableRoutes)('%s', (name) => {
  test('opens on the sample data without a fault', async () => {
    const logged = recordErrorsAndWarnings()
    const setNavigator = jest.spyOn(NavigationService, 'setTopLevelNavigator')
    await launchApp(personFor(name))
    await openRoute(name)

    expect(logged).toEqual([])
    expect(nativeFaults()).toEqual([])
    const navigator = setNavigator.mock.lastCall?.[0]
    expect(navigator?.getCurrentRoute()?.name).toBe(name)
    const errorStates = screen.UNSAFE_queryAllByType(ErrorState).map(({ props }) => props)
    expect(errorStates).toEqual([])
  })

  // A visitor may get the sign-in or an error state in place of the content.
  test('has no fault for a visitor', async () => {
    const logged = recordErrorsAndWarnings()
    await launchApp()
    await openRoute(name)

    expect(logged).toEqual([])
    expect(nativeFaults()).toEqual([])
  })
})

type RenderedNode = ReturnType<typeof screen.toJSON> | string

/** Every text and label. The screens beneath count too. */
function textsOf(node: RenderedNode | RenderedNode[]): string[] {
  if (node === null || typeof node === 'string') return node ? [node] : []
  if (Array.isArray(node)) return node.flatMap(textsOf)
  return [node.props['aria-label'] ?? '', ...textsOf(node.children ?? [])]
}

test.each(['QaRegion', 'TopicDetail', 'MicroCourse', 'KezCollege', 'MessageCenter'])(
  'who signs in on %s sees all that they see when they open it',
  async (name) => {
    await launchApp()
    await openRoute(name)
    const visitorTexts = textsOf(screen.toJSON())

    const user = profileOf(personOf(samplePeople.adviser)!)
    await act(async () => {
      getStore()?.dispatch(Actions.app.skey('preview-adviser'))
      getStore()?.dispatch(Actions.user.signIn({ user }))
    })
    await finishLoading()
    const texts = textsOf(screen.toJSON())
    screen.unmount()

    await launchApp('adviser')
    await openRoute(name)
    const ownTexts = textsOf(screen.toJSON())
    expect(visitorTexts).not.toEqual(expect.arrayContaining(ownTexts))
    expect(texts).toEqual(expect.arrayContaining(ownTexts))
  },
)

describe('sampleLinks.json', () => {
  test('names only routes that exist', () => {
    const unknownNames = Object.keys(sampleLinks).filter((name) => !(name in screens))
    expect(unknownNames).toEqual([])
  })

  test('marks the same routes as inner as the route table', () => {
    expect(routes.filter((name) => sampleLinks[name]?.inner)).toEqual(routes.filter((name) => screens[name].inner))
  })
})
