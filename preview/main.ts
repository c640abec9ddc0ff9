import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'
import { compress } from 'hono/compress'
import { backEnd } from './backend/backEnd'

const port = Number(process.env.PORT ?? 8080)

const preview = new Hono()
  .get('/app', (context) => context.redirect(`/app/${new URL(context.req.url).search}`))
  .use('/app/*', compress(), serveStatic({ root: 'dist/web', rewriteRequestPath: (path) => path.slice('/app'.length) }))
  .route('/', backEnd)
  .use(serveStatic({ root: 'preview/frame' }))

serve({ fetch: preview.fetch, port }, (address) => console.log(`The app runs at http://localhost:${address.port}`))
