// The stand-in back end: both API families, the pictures and pages that they link to, and its control endpoints.
import { Hono, type Context } from 'hono'
import { cors } from 'hono/cors'
import { completeAtCashier } from './data/payments'
import { Refusal, type Caller } from './endpoint'
import { endpoints } from './endpoints'
import { media } from './media'
import { pages } from './pages'
import { otherPages } from './pages/otherPages'
import { pictures } from './pictures'
import { now, ORIGIN } from './samples'
import { script, seenRequests, takeScriptedAnswer } from './script'
import { callerOf, SESSION_HEADER } from './sessions'
import { uploads } from './uploads'

interface Outcome {
  code: number
  message: string
  data?: object | null
}

/** An endpoint that has nothing to tell answers without a data part. */
const dataPart = (data: Outcome['data']) => (data && Object.keys(data).length > 0 ? data : undefined)

const envelopes = {
  api: ({ code, message, data }: Outcome) => ({ code, message, data: dataPart(data), time: now() }),
  brio: ({ code, message, data }: Outcome) => ({ ...data, code: String(code), msg: message }),
}

async function bodyOf({ req }: Context): Promise<object> {
  if (!req.header('content-type')?.startsWith('multipart/')) return (await req.json().catch(() => null)) ?? {}
  const form = await req.formData()
  return { type: form.get('type'), file: form.getAll('file') }
}

/** A file is recorded by its description. */
const recordOf = (body: object): unknown =>
  JSON.parse(
    JSON.stringify(body, (_, value) =>
      value instanceof File ? { name: value.name, type: value.type, size: value.size } : value,
    ),
  )

function handle(path: string, body: object, caller: Caller): Outcome {
  const handler = Object.hasOwn(endpoints, path) ? endpoints[path as keyof typeof endpoints] : undefined
  if (!handler) return { code: 9000501, message: `预览环境暂未提供 ${path}` }
  try {
    return { code: 0, message: 'success', data: handler(body as never, caller) }
  } catch (error) {
    if (error instanceof Refusal) return error
    throw error
  }
}

const answer = (family: keyof typeof envelopes) => async (context: Context) => {
  const { req } = context
  const path = req.path.slice(`/${family}/`.length)
  const body = await bodyOf(context)
  seenRequests().push({ path, query: req.query(), headers: req.header(), body: recordOf(body) })

  const { body: scripted, status = 200, headers: scriptedHeaders, delay } = takeScriptedAnswer(path) ?? {}
  if (delay) await new Promise((resolve) => setTimeout(resolve, delay))

  const headers = new Headers({ 'Content-Type': 'application/json; charset=utf-8' })
  const caller = callerOf(req.header(SESSION_HEADER) ?? '', (key) => headers.set(SESSION_HEADER, key))
  const reply = scripted !== undefined ? scripted : status === 200 ? envelopes[family](handle(path, body, caller)) : ''
  for (const [name, value] of Object.entries(scriptedHeaders ?? {})) headers.set(name, value)

  const text = typeof reply === 'string' ? reply : JSON.stringify(reply)
  return new Response(text.replaceAll(ORIGIN, new URL(req.url).origin) || null, { status, headers })
}

export const backEnd = new Hono()
  .use(cors({ exposeHeaders: [SESSION_HEADER] }))
  .post('/api/*', answer('api'))
  .post('/brio/*', answer('brio'))
  .get('/generate_204', (context) => context.body(null, 204))
  .post('/preview/cashier', async (context) => {
    const { prepayId } = await context.req.json()
    return context.json({ ok: completeAtCashier(String(prepayId)) })
  })
  .route('/preview', script)
  .route('/media', media)
  .route('/pictures', pictures)
  .route('/uploads', uploads)
  .route('/', pages)
  .route('/', otherPages)
