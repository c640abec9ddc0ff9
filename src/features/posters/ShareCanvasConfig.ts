// The posters. Each template turns its parameters into a height and a list of things to draw.
import { clamp } from '@/components/clamp'
import { Color } from '@/components/Color'
import { nameFormat } from '@/components/format/textCutting'
import { getStore } from '@/store/store'
import type { QrCodeParams } from './getQrCode'
import { canvasTextAutoLine, drawText, lineCount, textWidth, type Lettering } from './lettering'
import {
  drawAvatar,
  drawBottomImg,
  drawBottomImg2,
  drawCardBg,
  drawCardWxLogo,
  drawDayTile,
  drawGraduateBg,
  drawLessonBg,
  drawMasterIcon,
  drawQrCode,
  drawRemoteImage,
  drawTagImage,
  drawTopImage,
} from './pictures'
import { background, outlinedCard, poster, rect, shadowedCard, WIDTH, type Poster } from './shapes'

/** A text that a record may lack. */
type NullableText = string | null

interface Linked {
  qrCodeParams?: QrCodeParams
}

/**
 * Absent, null and empty texts count alike: such a title takes no lines, and such a subtitle also
 * loses the gap above it.
 */
interface Flash extends Linked {
  tag?: string
  title?: NullableText
  subTitle?: NullableText
  time?: NullableText
  avatar?: NullableText
}

export interface PosterParams {
  /** The training camp's certificate. */
  GRADUATE: { userName?: NullableText }
  /** A news flash. */
  NORMAL: Flash
  /** An adviser's resume. */
  MASTER: Linked & {
    tag?: string
    name?: NullableText
    briefIntro?: NullableText
    bestField?: NullableText
    intro: string
    avatar?: NullableText
  }
  /** A topic with its vote; `url` is its picture. */
  TOPIC: Linked & {
    tag?: string
    title?: NullableText
    subTitle?: NullableText
    options?: readonly { optionName: string }[] | null
    url?: NullableText
  }
  /** The training camp's check-in. */
  LESSON: Linked & {
    info: {
      nickname?: NullableText
      avatar?: NullableText
      authorName?: NullableText
      courseTitle?: NullableText
      studyDays: number | string
    }
  }
  /** The signed-in user's invitation to a course. */
  INVITAIONCARD: Linked & { courseImage?: NullableText }
  /** An adviser's WeChat code. */
  CARD: Linked & { avatar?: NullableText; name?: NullableText }
  /** A news flash above the card of the adviser who sends it. */
  NEWSCRAD: Flash & { name?: NullableText; isLcs?: boolean }
}

export type Template = keyof PosterParams
/**
 * A union with one member for each template, so checking `template` narrows the other fields to
 * that template's parameters.
 */
export type PosterRequest = { [Name in Template]: { template: Name } & PosterParams[Name] }[Template]

const CENTER = WIDTH / 2
const FOOTER_HEIGHT = 117.5

const heading: Lettering = { size: 18, bold: true, color: Color.defaultTextColor }
const body: Lettering = { size: 16, color: Color.defaultTextColor }
const detail: Lettering = { size: 12, color: Color.descTextColor }
const note: Lettering = { size: 12, color: Color.lightTextColor }
const white = (size: number): Lettering => ({ size, color: Color._fff })

/**
 * Steps stand from back to front, because the page paints its commands in order and later ones
 * cover earlier ones. Lists may be nested, and an optional part may be a falsy value in place of
 * its steps. Templates with text of varying length work out their height first, since the
 * background and the card need it.
 */
export const ShareCanvasConfig: { readonly [Name in Template]: (params: PosterParams[Name]) => Poster } = {
  GRADUATE: ({ userName }) =>
    poster(600, [
      drawGraduateBg(0, 0, WIDTH, 600),
      drawText(userName, CENTER, 308, { size: 22, bold: true, color: '#f4dc81', centered: true }),
    ]),

  // The card starts at 89 and is `height - 104` high, so it ends 15 above the poster's edge, level
  // with the footer. The time moves from 40 to 75 when an avatar stands before it.
  NORMAL({ tag = '', time, avatar, qrCodeParams, ...flash }) {
    const text = flashText(flash, 179)
    const height = heightWithFooter(text.bottom)
    return poster(height, [
      background(height),
      shadowedCard(89, height - 104),
      tagBox(tag, 89),
      drawText(time, avatar ? 75 : 40, 144, note),
      text.steps,
      drawTopImage([0, 0, WIDTH, 74], 'NORMAL', tag),
      avatar && [drawAvatar(40, 128, 12, avatar), drawMasterIcon(55, 142, 10)],
      footer(text.bottom, qrCodeParams),
    ])
  },

  MASTER({ tag = '', name, briefIntro, bestField, intro, avatar, qrCodeParams }) {
    // The size 13 and line height 24 must match those with which the intro is drawn below, or the
    // footer would overlap it or leave a gap. An intro of two lines puts the footer at 276.5 + 48
    // + 20 = 344.5 and makes the poster 477 high.
    const footerTop = 276.5 + 24 * lineCount(intro, 13) + 20
    const height = heightWithFooter(footerTop)
    return poster(height, [
      background(height),
      shadowedCard(61.5, height - 76.5),
      tagBox(tag, 61.5),
      drawText(name, CENTER, 186.5, { ...heading, centered: true }),
      drawText(briefIntro, CENTER, 206.5, { ...note, centered: true }, 315),
      drawText(`擅长领域：${bestField ?? ''}`, 45, 246.5, { ...heading, size: 14 }, 300),
      canvasTextAutoLine(intro, 45, 276.5, { ...body, size: 13 }, 24),
      drawTopImage([0, 0, WIDTH, 46.5], 'MASTER'),
      avatar && [drawAvatar(157.5, 91.5, 30, avatar), drawMasterIcon(202.5, 136, 16)],
      footer(footerTop, qrCodeParams),
    ])
  },

  // Stacks title, subtitle, vote and slogan, each starting where the one before it ends, so a
  // missing part closes up. Without a `url` the template's own top picture is used.
  TOPIC({ tag = '', title, subTitle, options, url, qrCodeParams }) {
    // Only the first two options are shown. A vote needs both: with a single one, neither the
    // strip nor its space appears.
    const [first, second] = options ?? []
    // With a title of two lines, a subtitle of one and a vote, the subtitle starts at 162 + 50 =
    // 212, the vote at 212 + 18 + 15 = 245 and the slogan at 245 + 80 = 325. The footer then
    // starts at 345, and the height is 477.5.
    const subTitleY = 162 + (title ? 25 * lineCount(title, 18) : 0)
    const voteTop = subTitleY + (subTitle ? 18 * lineCount(subTitle, 12) + 15 : 0)
    const sloganY = voteTop + (first && second ? 80 : 0)
    const height = heightWithFooter(sloganY + 20)
    return poster(height, [
      background(height),
      url ? drawRemoteImage([0, 0, WIDTH, 130], url) : drawTopImage([0, 0, WIDTH, 130], 'TOPIC'),
      outlinedCard(106, height - 130),
      rect(14.5, 105.5, tagWidth(tag), 24.5, '#111111'),
      drawText(tag, 23, 123, white(15)),
      title && canvasTextAutoLine(title, 40, 162, heading, 25),
      subTitle && canvasTextAutoLine(subTitle, 40, subTitleY, detail, 18),
      first &&
        second && [
          drawTopImage([45, voteTop, 283, 48], 'VS'),
          optionLabel(first.optionName, 43, voteTop + 27),
          optionLabel(second.optionName, 182.5, voteTop + 32),
        ],
      drawText('去VarnoloAPP · 参与话题投票和讨论', 40, sloganY, note),
      footer(sloganY + 20, qrCodeParams),
    ])
  },

  LESSON({ info: { nickname, avatar, authorName, courseTitle, studyDays }, qrCodeParams }) {
    // At least three digits: 7 becomes "007", while 1234 keeps all four.
    const digits = [...studyDays.toString().padStart(3, '0')]
    // The index after the last digit places the unit that follows: three digits stand at 30, 60.5
    // and 91, and the unit at 121.5. A fourth digit moves it to 152.
    const digitX = (index: number) => 30 + 30.5 * index
    const motto = { ...body, color: Color.descTextColor }
    return poster(666, [
      background(666),
      drawLessonBg(0, 0, WIDTH, 566),
      drawAvatar(24.5, 32.5, 28, avatar),
      drawText(nickname, 95, 66, { ...white(16), bold: true }, 255),
      drawText('正在学习', 25, 135, white(13)),
      drawText(`${authorName ?? ''}的《${courseTitle ?? ''}》`, 25, 155, white(14), 336),
      digits.flatMap((digit, index) => [
        drawDayTile(digitX(index) - 4.5, 235, 28, 44),
        drawText(digit, digitX(index), 269, { size: 34, bold: true, color: '#594400' }),
      ]),
      drawText('天', digitX(digits.length), 275, white(16)),
      drawText('用时间累积财富，靠复利收获奇迹。', 25, 440, motto),
      drawText('——定投训练营', 25, 470, motto),
      drawBottomImg2(0, 566, WIDTH, 100),
      drawQrCode(285, 585, 60, qrCodeParams),
    ])
  },

  INVITAIONCARD({ courseImage, qrCodeParams }) {
    // Taken from the store when the poster is built, not from the parameters. With no store or no
    // nickname, the name and the line under it are left out.
    const user = getStore()?.getState().user
    return poster(603, [
      background(603),
      drawRemoteImage([0, 0, WIDTH, 509], courseImage),
      drawAvatar(14, 525, 32, user?.avatar),
      user?.nickname && [
        drawText(nameFormat(user.nickname, 8), 85, 555, heading),
        drawText('向你推荐', 85, 574, { ...note, size: 14 }),
      ],
      drawQrCode(292, 520, 72, qrCodeParams),
    ])
  },

  // The logo comes last because it lies on top of the code. Without a name, the hint below it goes
  // too.
  CARD: ({ avatar, name, qrCodeParams }) =>
    poster(492, [
      background(492),
      drawCardBg(0, 0, WIDTH, 492),
      drawAvatar(15, 30, 24, avatar),
      name && [drawText(name, 85, 58, heading, 275), drawText('长按添加我的微信', 85, 75, detail)],
      rect(15, 123, 345, 345, Color._f8f8f8),
      drawQrCode(28, 137, 317, qrCodeParams, { size: 288 }),
      drawCardWxLogo(163, 290, 48, 48),
    ]),

  NEWSCRAD({ tag, time, avatar, name, isLcs, qrCodeParams, ...flash }) {
    // The text's end is also the lower edge of the white band that starts at 138. The adviser's
    // card takes the 100 below it, so everything in the card is placed from `bandTop`. A title of
    // two lines without a subtitle ends at 223 + 52 + 20 = 295, which makes the poster 395 high.
    const { steps, bottom: bandTop } = flashText(flash, 223)
    const height = bandTop + 100
    return poster(height, [
      background(height, Color._f6f6f6),
      rect(0, 138, WIDTH, bandTop - 138, Color._fff),
      drawText(time, 40, 188, note),
      steps,
      name && [
        drawAvatar(40, bandTop + 30, 20, avatar),
        drawMasterIcon(70, bandTop + 60, 10, isLcs),
        drawText(nameFormat(name, 12), 90, bandTop + 50, heading),
      ],
      drawText('去TA的名片看看', 280, bandTop + 90, { ...note, size: 10 }),
      drawTagImage(15, 138, 46, 18),
      drawTopImage([0, 0, WIDTH, 138], 'MASTER', tag),
      drawQrCode(285, bandTop + 15, 60, qrCodeParams),
    ])
  },
}

/** A flash's title from the baseline `y` on, its subtitle, and where the two end. */
function flashText({ title, subTitle }: Flash, y: number) {
  // The sizes and line heights here, 16 with 26 and 12 with 18, must agree with `body`, `detail`
  // and the two calls below, since the lines are counted separately from being drawn.
  const titleEnd = y + 26 * lineCount(title ?? '', 16)
  const subTitleY = titleEnd + 10
  // The gap of 10 counts only with a subtitle; the 20 below the text is added either way.
  return {
    bottom: (subTitle ? subTitleY + 18 * lineCount(subTitle, 12) : titleEnd) + 20,
    steps: [
      ...canvasTextAutoLine(title ?? '', 40, y, body, 26),
      ...canvasTextAutoLine(subTitle ?? '', 40, subTitleY, detail, 18),
    ],
  }
}

/**
 * Leaves 8 on either side of the text. Five full-width characters give 75 + 16 = 91, while two
 * would give 46 and get the minimum of 48, as does an empty tag.
 */
const tagWidth = (tag: string) => Math.max(48, textWidth(tag, 15) + 16)

const tagBox = (tag: string, y: number) => [
  rect(15, y, tagWidth(tag), 24, Color.themeColor),
  drawText(tag, 23, y + 17, white(15)),
]

/** In the middle of the half of the vote strip that starts at `x`; a long name is set smaller. */
function optionLabel(name: string, x: number, y: number) {
  const maxWidth = 114
  // The width at size 1 tells how many times the size fits into `maxWidth`. Two full-width
  // characters would allow 57 and get 19; eight get 14; twelve would need 9, so they get 11 and
  // are condensed to `maxWidth` when painted.
  const size = clamp(Math.floor(maxWidth / textWidth(name, 1)), 11, 19)
  // A smaller text has its baseline raised by a third of the difference, which keeps it near the
  // middle of the strip: size 13 moves up by 2.
  return drawText(name, x + 142.5 / 2, y - (19 - size) / 3, { ...white(size), bold: true, centered: true }, maxWidth)
}

/**
 * The 15 is the margin below the footer. `top` must be the same value that `footer` gets, or the
 * two drift apart.
 */
const heightWithFooter = (top: number) => top + FOOTER_HEIGHT + 15

const footer = (top: number, qrCodeParams?: QrCodeParams) => [
  drawBottomImg(15, top, 345, FOOTER_HEIGHT),
  drawQrCode(285, top + 30, 60, qrCodeParams),
]
