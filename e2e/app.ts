// The fixtures of every browser test: a preview server for each worker, and helpers that control phone and back end.
import { test as base, expect, type Page } from '@playwright/test'
import type { BrioPath, MainPath } from '@/api/endpoints'
import type { Phone } from '@/platform/phone.web'
import type { samplePeople } from '../preview/backend/data/people'
import type { ScriptedAnswer, SeenRequest } from '../preview/backend/script'
import { startPreview } from './server'

type Path = MainPath | BrioPath

interface Launch {
  os?: Phone['os']
  as?: keyof typeof samplePeople
  link?: string
  /** Leaves the agreements unaccepted, so that the home tab asks for consent. */
  isNewPhone?: boolean
  /** Set on `window.phone` before the app loads. */
  phone?: Partial<
    Pick<Phone, 'systemVersion' | 'model' | 'appVersion' | 'channel' | 'answers' | 'missing' | 'settings'>
  >
}

/** Runs in the page, and in its frames, before the app. */
function acceptAgreements() {
  if (window !== top || localStorage.getItem('persist:root')) return
  const app = { splash: {}, ifa_registerVer: '1.0', ifa_privacyVer: '1.0' }
  localStorage.setItem('persist:root', JSON.stringify({ app: JSON.stringify(app) }))
}

function drive(page: Page) {
  const script = (path: Path, reply: Omit<ScriptedAnswer, 'path'>) =>
    page.request.post('/preview/answers', { data: { path, ...reply } })

  async function requestsTo(path: Path) {
    const requests: SeenRequest[] = await (await page.request.get('/preview/requests')).json()
    return requests.filter((request) => request.path === path)
  }

  return {
    /** Starts the app. What an earlier launch in the same test has stored is still there. */
    async launch({ phone, isNewPhone, ...query }: Launch = {}) {
      if (!query.as && !isNewPhone) await page.addInitScript(acceptAgreements)
      if (phone) await page.addInitScript((given) => Object.assign(window, { phone: given }), phone)
      await page.goto(`/app/?${new URLSearchParams(query)}`)
    },

    /** The next request to `path` gets exactly this. */
    script,
    /** The next request to `path` of the main family succeeds with this data part. */
    answer: (path: MainPath, data: object | null) => script(path, { body: { code: 0, data } }),
    refuse: (path: MainPath, code: number, message: string) => script(path, { body: { code, message } }),
    /** The next request to `path` gets no answer. */
    drop: (path: Path) => script(path, { status: 502 }),
    requestsTo,
    /** The bodies of the requests to `path`, oldest first. */
    sentTo: async (path: Path) => (await requestsTo(path)).map(({ body }) => body),

    /** The arguments of each native call of that name. */
    callsOf: (name: string) =>
      page.evaluate((name) => window.phone.calls.filter((call) => call.name === name).map(({ args }) => args), name),
    /** Waits for the loading overlay to go first, which would swallow the press. */
    async pressBack() {
      await expect(page.getByRole('progressbar', { name: '加载中' })).toHaveCount(0)
      await page.evaluate(() => window.phone.pressBack())
    },
    openLink: (url: string) => page.evaluate((url) => window.phone.openLink(url), url),
    openScreen: (name: string, query?: string) =>
      page.evaluate(({ name, query }) => window.phone.openScreen(name, query), { name, query }),

    /** The route that is showing, as reported to analytics. */
    route: () =>
      page.evaluate(
        () => window.phone.calls.findLast(({ name }) => /^UMAnalyticsModule\.onPage(Start|Begin)$/.test(name))?.args[0],
      ),
    button: (name: string | RegExp) => page.getByRole('button', { name, exact: true }),
    /** A visible text. Screens beneath the top one stay in the page. */
    text: (text: string | RegExp) => page.getByText(text, { exact: true }).filter({ visible: true }),
  }
}

export type App = ReturnType<typeof drive>

export const test = base.extend<{ app: App }, { origin: string }>({
  origin: [
    async ({ browserName: _ }, provide) => {
      const { origin, stop } = await startPreview()
      await provide(origin)
      stop()
    },
    { scope: 'worker' },
  ],
  baseURL: ({ origin }, provide) => provide(origin),

  app: async ({ page }, provide) => {
    const exceptions: Error[] = []
    page.on('pageerror', (error) => exceptions.push(error))
    // The app ignores taps just after a screen or overlay has opened or closed. With this, every action and assertion
    // waits for that to end, also a click inside a frame, where Playwright would not notice that it is intercepted.
    await page.addLocatorHandler(page.getByTestId('tap-shield'), async () => {})
    await page.request.post('/preview/reset')
    await provide(drive(page))
    expect(exceptions).toEqual([])
  },
})

export { expect }
