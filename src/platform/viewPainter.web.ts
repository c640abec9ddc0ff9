// A browser paints HTML into a canvas only as part of an SVG picture, and such a picture loads nothing: the copy of
// the view that goes into it carries its styles and its pictures along.
import type { CaptureOptions } from './capture'
import { within } from './timing'

/** Pixels for each unit, as on the sharpest phones. */
const SCALE = 3

async function asDataUri(link: string) {
  const response = await fetch(link)
  if (!response.ok) return
  const reader = new FileReader()
  reader.readAsDataURL(await response.blob())
  await new Promise((resolve) => (reader.onloadend = resolve))
  return String(reader.result)
}

/** An image that fails to load is left out, as on a phone. */
async function embed(picture: HTMLImageElement) {
  const uri = await within(10_000, asDataUri(picture.src)).catch(() => undefined)
  if (!uri) return picture.remove()
  picture.removeAttribute('srcset')
  Object.assign(picture, { src: uri, loading: 'eager' })
  // It may still be fading in.
  picture.style.opacity = '1'
}

async function drawHtml(root: HTMLElement, width: number, height: number) {
  const html = new XMLSerializer().serializeToString(root)
  const content = `<foreignObject width="100%" height="100%">${html}</foreignObject>`
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${content}</svg>`
  const picture = Object.assign(new Image(width, height), { src: `data:image/svg+xml,${encodeURIComponent(svg)}` })
  await picture.decode()
  return picture
}

/** A frame is not painted, so the HTML text that it shows becomes a picture of its own. No script of it runs. */
async function drawFrame({ srcdoc, offsetWidth, offsetHeight }: HTMLIFrameElement) {
  const page = new DOMParser().parseFromString(srcdoc, 'text/html')
  page.querySelectorAll('script').forEach((script) => script.remove())
  await Promise.all([...page.images].map(embed))
  return drawHtml(page.documentElement, offsetWidth, offsetHeight)
}

async function asPicture(view: HTMLElement) {
  const { offsetWidth: width, offsetHeight: height } = view
  const holder = document.createElement('div')
  const rules = [...document.styleSheets].flatMap((sheet) => [...sheet.cssRules].map((rule) => rule.cssText))
  const resetPosition = `position: relative; inset: 0; margin: 0; transform: none; width: ${width}px; height: ${height}px`
  holder.append(Object.assign(document.createElement('style'), { textContent: rules.join('') }), view.cloneNode(true))
  holder.lastElementChild?.setAttribute('style', `${view.style.cssText}${resetPosition}`)
  holder.lang = document.documentElement.lang
  await Promise.all([...holder.querySelectorAll('img')].map(embed))

  const frames = await Promise.all([...view.querySelectorAll('iframe')].map(drawFrame))
  holder.querySelectorAll('iframe').forEach((frame, index) => frame.replaceWith(frames[index] ?? ''))
  return drawHtml(holder, width, height)
}

/** Always returns a data URI, even when a file was requested. */
export async function paintView(view: unknown, { width, height, format, quality = 1, result }: CaptureOptions) {
  if (!(view instanceof HTMLElement) || view.offsetHeight === 0) throw new Error('The view has no size')
  const picture = await asPicture(view)
  const size = width && height ? { width, height } : { width: picture.width * SCALE, height: picture.height * SCALE }
  const canvas = Object.assign(document.createElement('canvas'), size)
  canvas.getContext('2d')?.drawImage(picture, 0, 0, size.width, size.height)
  const uri = canvas.toDataURL(format === 'jpg' ? 'image/jpeg' : 'image/png', quality)
  return result === 'base64' ? uri.slice(uri.indexOf(',') + 1) : uri
}
