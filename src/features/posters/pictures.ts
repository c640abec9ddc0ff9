/*
 * Builds the picture steps of a poster: where each picture goes, and a `load` that puts it into
 * the canvas later. Nothing is read while a template is laid out; `generateShareImg` calls the
 * loads together once it has a canvas. What a failed load does depends on the kind of picture:
 * built-in pictures and QR codes reject and so fail the poster, avatars fall back to a built-in
 * default, and remote pictures resolve to undefined and are left out.
 */
import defaultLcsAvatar from '@/assets/my/LcsDefault.png'
import bottomImg from '@/assets/posters/bottomImg.png'
import bottomImg2 from '@/assets/posters/bottomImg2.png'
import cardBg from '@/assets/posters/cardBg.png'
import dayTile from '@/assets/posters/dayTile.png'
import defaultAvatar from '@/assets/posters/defaultAvatar.png'
import graduateBg from '@/assets/posters/graduateBg.png'
import lcsIcon from '@/assets/posters/lcsIcon.png'
import lessonBg from '@/assets/posters/lessonBg.png'
import masterIcon from '@/assets/posters/masterIcon.png'
import newsCardTag from '@/assets/posters/newsCardTag.png'
import topMasterImg from '@/assets/posters/topMasterImg.png'
import topNewsImg from '@/assets/posters/topNewsImg.png'
import topNewsImg2 from '@/assets/posters/topNewsImg2.png'
import topNormalImg from '@/assets/posters/topNormalImg.png'
import topTopicImg from '@/assets/posters/topTopicImg.png'
import topVsimg from '@/assets/posters/topVsimg.png'
import wxLogo from '@/assets/posters/wxLogo.png'
import { readAsset } from '@/platform/assets'
import { within } from '@/platform/timing'
import type { Canvas } from './CanvasHost'
import { getQrCode, type QrCodeParams, type QrOptions } from './getQrCode'
import type { PictureStep } from './shapes'

/**
 * These limits bound how long one slow link can hold up the poster, since painting waits for all
 * of its loads.
 */
const AVATAR_TIMEOUT_MS = 3000
const REMOTE_TIMEOUT_MS = 4000
/** In the browser, even these come over the network. */
const BUILT_IN_TIMEOUT_MS = 15_000

type Bounds = [x: number, y: number, width: number, height: number]
type Link = string | null | undefined

const picture = ([x, y, width, height]: Bounds, load: PictureStep['load']): PictureStep => ({
  kind: 'picture',
  x,
  y,
  width,
  height,
  load,
})

/**
 * A read that runs out of time ends here as well: `within` then gives no URI, and the error fails
 * the poster instead of leaving a hole in it.
 */
async function loadBuiltIn(canvas: Canvas, source: number) {
  const uri = await within(BUILT_IN_TIMEOUT_MS, readAsset(source))
  if (!uri) throw new Error('A built-in picture could not be read')
  return canvas.load(uri)
}

/**
 * Takes the asset first and the bounds later, so each export below is a function of `x, y, width,
 * height`.
 */
const builtIn =
  (source: number) =>
  (...bounds: Bounds) =>
    picture(bounds, (canvas) => loadBuiltIn(canvas, source))

export const drawTagImage = builtIn(newsCardTag)
export const drawBottomImg = builtIn(bottomImg)
export const drawBottomImg2 = builtIn(bottomImg2)
export const drawGraduateBg = builtIn(graduateBg)
export const drawLessonBg = builtIn(lessonBg)
export const drawDayTile = builtIn(dayTile)
export const drawCardBg = builtIn(cardBg)
export const drawCardWxLogo = builtIn(wxLogo)

export const drawMasterIcon = (x: number, y: number, size: number, isLcs = false) =>
  builtIn(isLcs ? lcsIcon : masterIcon)(x, y, size, size)

const topImages = { NORMAL: topNormalImg, MASTER: topMasterImg, TOPIC: topTopicImg, VS: topVsimg }

/**
 * The tag wins over the type: with `快讯`, a `MASTER` poster gets `topNewsImg2` and the other types
 * get `topNewsImg`; otherwise the type picks the picture.
 */
export function drawTopImage(bounds: Bounds, type: keyof typeof topImages, tag?: string) {
  const newsHeader = type === 'MASTER' ? topNewsImg2 : topNewsImg
  return builtIn(tag === '快讯' ? newsHeader : topImages[type])(...bounds)
}

/** A round picture. A default one stands in when there is none, when it fails and when it is late. */
export function drawAvatar(x: number, y: number, radius: number, link: Link): PictureStep {
  const step = picture([x, y, 2 * radius, 2 * radius], async (canvas) => {
    const loadDefault = () => loadBuiltIn(canvas, defaultLcsAvatar)
    if (!link) return loadDefault()
    // Running out of time gives undefined and leads to `defaultAvatar`, while a failed load
    // rejects and leads to `defaultLcsAvatar`. Both handlers sit in one `then`, so a default that
    // fails is not tried again.
    return within(AVATAR_TIMEOUT_MS, canvas.load(link)).then(
      (loaded) => loaded ?? loadBuiltIn(canvas, defaultAvatar),
      loadDefault,
    )
  })
  return { ...step, round: true }
}

/** A picture from the network, which is left out when it fails or is late. */
export const drawRemoteImage = (bounds: Bounds, link: Link) =>
  picture(bounds, async (canvas) =>
    link ? within(REMOTE_TIMEOUT_MS, canvas.load(link)).catch(() => undefined) : undefined,
  )

/**
 * A rejection is not caught here, so a poster is never painted without its code.
 */
export const drawQrCode = (x: number, y: number, size: number, params?: QrCodeParams, options?: QrOptions) =>
  picture([x, y, size, size], async (canvas) => canvas.load(await getQrCode(params, options)))
