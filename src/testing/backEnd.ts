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
let gates: { path: string; opened: Promise<void>; isBefore: boolean }[] = []

async function ask(url: string, { signal, ...init }: RequestInit = {}) {
  if (url.startsWith('data:')) return realFetch(url)
  const gate = gates.find(({ path }) => new URL(url).pathname.endsWith(`/${path}`))
  gates = gates.filter((other) => other !== gate)

  async function carryOut() {
    if (gate?.isBefore) await gate.opened
    underWay++
    const response = await Promise.resolve(backEnd.request(url, init)).finally(() => underWay--)
    await gate?.opened
    return response
  }
  return new Promise<Response>((resolve, reject) => {
    signal?.addEventListener('abort', reject)
    carryOut().then(resolve, reject)
  })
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

function addGate(path: Path, isBefore: boolean) {
  let open = () => {}
  gates.push({ path, isBefore, opened: new Promise((resolve) => (open = resolve)) })
  return () => {
    open()
    return settled()
  }
}

/** The answer to the next request to `path` is late: it comes when the returned function is called and awaited. */
export const hold = (path: Path) => addGate(path, false)

/** The next request to `path` is slow: the server carries it out when the returned function is called and awaited. */
export const delay = (path: Path) => addGate(path, true)

export const requestsTo = (path: Path) => seenRequests().filter((request) => request.path === path)

/** The bodies of the requests to `path`, oldest first. */
export const sentTo = (path: Path) => requestsTo(path).map(({ body }) => body)
