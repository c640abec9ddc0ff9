// The media host: it tells the address of a credential's medium, and plays the sample sounds. The sample videos are
// files in `preview/media/`.
import { Hono } from 'hono'
import { lessonOf, videoOf } from './data/courses'
import { questionOf } from './data/questions'
import { melodyBytes, melodySize } from './melody'
import { ORIGIN } from './samples'

/** A player asks for the rest of the file, and comes back for more. */
const MAX_RANGE = 512 * 1024

/** A tune of that length. The seed chooses its notes. */
export const soundUrl = (seed: number, seconds: number) => `${ORIGIN}/media/sound/${seed}/${seconds}.wav`

export const playAuthOf = (vid: string) => ({ vid, playAuth: `auth-${vid}` })

/** The id is a lesson's, or a micro course's own. */
function lessonUrl(id: number) {
  const lesson = lessonOf(id)
  if (lesson?.sourceType === 'SOURCE_AUDIO') return soundUrl(id, lesson.duration ?? 60)
  return `${ORIGIN}/media/${videoOf(id).file}`
}

function urlOf(vid: string) {
  const [kind, id] = vid.split('-')
  if (kind === 'lesson') return lessonUrl(Number(id))
  if (kind === 'answer') return soundUrl(Number(id), questionOf(id).radioTime)
  if (kind === 'upload') return `${ORIGIN}/uploads/${id}/recording`
}

export const media = new Hono()
  .post('/address', async (context) => {
    const { vid, playAuth } = await context.req.json()
    const url = playAuth === playAuthOf(vid).playAuth && urlOf(String(vid))
    return url ? context.json({ url: url.replace(ORIGIN, new URL(context.req.url).origin) }) : context.body(null, 403)
  })
  .get('/sound/:seed{\\d{1,9}}/:file{\\d{1,4}\\.wav}', (context) => {
    const seed = Number(context.req.param('seed'))
    const seconds = parseInt(context.req.param('file'))
    const size = melodySize(seconds)
    const headers = { 'Content-Type': 'audio/wav', 'Accept-Ranges': 'bytes' }

    const [, from, to] = context.req.header('Range')?.match(/^bytes=(\d+)-(\d*)$/) ?? []
    if (!from) return context.body(melodyBytes(seed, seconds, 0, size), 200, headers)
    const start = Number(from)
    const end = Math.min(to ? Number(to) + 1 : start + MAX_RANGE, size)
    if (start >= end) return context.body(null, 416, { 'Content-Range': `bytes */${size}` })
    const range = `bytes ${start}-${end - 1}/${size}`
    return context.body(melodyBytes(seed, seconds, start, end), 206, { ...headers, 'Content-Range': range })
  })
