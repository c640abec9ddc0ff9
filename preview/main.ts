/*
 * Serves the built app, the sample back end and the frame around the phone from one port. Handlers
 * are tried in the order given, so the back end comes before the frame's static files.
 */
import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'
import { backEnd } from './backend/backEnd'

const port = Number(process.env.PORT ?? 8080)

/**
 * `/app` is cut from the path, so `/app/blank.js` is read from `dist/web/blank.js`.
 */
const preview = new Hono()
  .get('/app', (context) => context.redirect(`/app/${new URL(context.req.url).search}`))
  .use(
    '/app/*',
    serveStatic({ root: 'dist/web', precompressed: true, rewriteRequestPath: (path) => path.slice('/app'.length) }),
  )
  .get('/media/:video{.+\\.mp4}', serveStatic({ root: 'preview' }))
  .route('/', backEnd)
  .get('/sampleLinks.json', serveStatic({ root: 'preview' }))
  .use(serveStatic({ root: 'preview/frame' }))

export const server = serve({ fetch: preview.fetch, port }, (address) =>
  console.log(`${process.env.PREVIEW_NAME ?? 'The app'} runs at http://localhost:${address.port}`),
)

// A failure to listen arrives as this event, after `serve` has returned.
server.on('error', ({ code, message }: NodeJS.ErrnoException) => {
  console.error(code === 'EADDRINUSE' ? `Port ${port} is taken. Another one: PORT=${port + 1} npm start` : message)
  process.exit(1)
})
