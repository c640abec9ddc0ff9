// How a test scripts the back end and reads its requests: the requests under `/preview/`.
import { Hono } from 'hono'
import { forgetEverything, memory } from './memory'

export interface ScriptedAnswer {
  path: string
  /** The whole JSON body, or a text that is sent unchanged. Left out, the endpoint answers as usual. */
  body?: unknown
  status?: number
  headers?: Record<string, string>
  /** In milliseconds. */
  delay?: number
  /** How many requests get it: 1 unless given, and with 0 all until the next reset. */
  times?: number
}

export interface SeenRequest {
  path: string
  query: Record<string, string>
  headers: Record<string, string>
  body: unknown
}

export const scriptedAnswers = memory((): ScriptedAnswer[] => [])
export const seenRequests = memory((): SeenRequest[] => [])

/** Counted answers are used up in their order; only then does the newest lasting one apply. */
export function takeScriptedAnswer(path: string) {
  const answers = scriptedAnswers()
  const counted = answers.find((answer) => answer.path === path && answer.times !== 0)
  if (!counted) return answers.findLast((answer) => answer.path === path)
  counted.times = (counted.times ?? 1) - 1
  if (counted.times <= 0) answers.splice(answers.indexOf(counted), 1)
  return counted
}

export const script = new Hono()
  .post('/reset', (context) => {
    forgetEverything()
    return context.json({ ok: true })
  })
  .post('/answers', async (context) => {
    const answer = await context.req.json<ScriptedAnswer | null>().catch(() => null)
    if (typeof answer?.path !== 'string') return context.json({ error: 'Send JSON with a `path`.' }, 400)
    scriptedAnswers().push(answer)
    return context.json({ ok: true })
  })
  .get('/requests', (context) => context.json(seenRequests()))
