import { Hono } from 'hono'
import { memory } from './memory'
import { ORIGIN } from './samples'

const files = memory((): File[] => [])

/** Keeps an uploaded file, and gives the link at which it is served. */
export const keepUpload = (file: File) => `${ORIGIN}/uploads/${files().push(file) - 1}/${encodeURIComponent(file.name)}`

export const uploads = new Hono().get('/:index/:name', async (context) => {
  const file = files()[Number(context.req.param('index'))]
  if (!file) return context.notFound()
  // The app names no real type for its parts; a browser tells a picture by its first bytes.
  return context.body(await file.arrayBuffer(), 200, { 'Content-Type': 'application/octet-stream' })
})
