// The stand-in back end, reached through `fetch` without a socket.
import type { BrioPath, MainPath } from '@/api/endpoints'
import { brioApi } from '@/api/endpoints'
import { backEnd } from '../../preview/backend/backEnd'
import { forgetEverything } from '../../preview/backend/memory'
import { scriptedAnswers, seenRequests, type ScriptedAnswer } from '../../preview/backend/script'

type Path = MainPath | BrioPath

const realFetch = jest.requireActual<typeof import('node:vm')>('node:vm').runInThisContext('fetch') as typeof fetch
const nextTurn = () => new Promise((resolve) => jest.requireActual('node:timers').setImmediate(resolve))

let underWay = 0
let gates: { path: string; opened: Promise<void> }[] = []

async function ask(url: string, init?: RequestInit) {
  if (url.startsWith('data:')) return realFetch(url)
  const gate = gates.find(({ path }) => new URL(url).pathname.endsWith(`/${path}`))
  gates = gates.filter((other) => other !== gate)
  underWay++
  const response = await Promise.resolve(backEnd.request(url, init)).finally(() => underWay--)
  await new Promise((resolve, reject) => {
    init?.signal?.addEventListener('abort', reject)
    Promise.resolve(gate?.opened).then(resolve)
  })
  return response
}

export function connectBackEnd() {
  forgetEverything()
  gates = []
  Object.defineProperty(globalThis, 'fetch', { value: ask, configurable: true, writable: true })
}

/** Waits until no request is under way (but for held ones), and the app has taken the answers. */
export async function settled() {
  for (let quietTurns = 0; quietTurns < 3; quietTurns = underWay > 0 ? 0 : quietTurns + 1) await nextTurn()
}

const isBrio = (path: Path) => Object.values(brioApi).some(({ apiName }) => apiName === path)

/** The next request to `path` gets exactly this. */
export const script = (path: Path, reply: Omit<ScriptedAnswer, 'path'>) =>
  void scriptedAnswers().push({ path, ...reply })

/** The next request to `path` succeeds with this payload. */
export const answer = (path: Path, data: object | null) =>
  script(path, { body: isBrio(path) ? { code: '0', ...data } : { code: 0, data } })

/** The next request to `path` is refused by the server. */
export const refuse = (path: Path, code = 9000001, message = '操作失败') =>
  script(path, { body: isBrio(path) ? { code: String(code), msg: message } : { code, message } })

/** The next request to `path` gets no answer. */
export const drop = (path: Path) => script(path, { status: 502 })

/** The answer to the next request to `path` is late: it comes when the returned function is called and awaited. */
export function hold(path: Path) {
  let open = () => {}
  gates.push({ path, opened: new Promise((resolve) => (open = resolve)) })
  return () => {
    open()
    return settled()
  }
}

export const requestsTo = (path: Path) => seenRequests().filter((request) => request.path === path)

/** The bodies of the requests to `path`, oldest first. */
export const sentTo = (path: Path) => requestsTo(path).map(({ body }) => body)
