/*
 * Gathers product drawings by name, made once as the module loads: tool scenes, lettered headings,
 * tags and plain glyphs. The tool scenes start with a dark shape and add their accents afterwards,
 * since later parts cover earlier ones; a small disc at the lower right must therefore come before
 * the tick or plus that sits on it. Sizes differ from drawing to drawing, so coordinates only make
 * sense within the width and height given to the same `picture`. The two guide notes share a size
 * of 480 by 120, and their arrows point in opposite directions, down from `product_tip` and up
 * from `product_mark`.
 */
import { chevronDown, chevronUp, closedEye, plus, tick, versus } from '@/components/icons/glyphs'
import { mdi } from '@/components/icons/glyphs.generated'
import { clearButton, onDisc, tag } from '@/components/icons/motifs'
import { blue, coral, dark, gold, grey, orange, red, sand, white, yellow } from '@/components/icons/palette'
import { box, circle, line, picture, plain, shape, stamp, words } from '@/components/icons/parts'
import { Circle } from '@/platform/svg'

/**
 * Accent of the five `product_func` drawings, kept apart from the palette's `yellow`, which
 * `product_assess`, `product_contrast` and `product_technic` use. Changing one leaves the other as
 * it is.
 */
const toolYellow = '#FFC300'

/**
 * The underline covers y from 24 to 34 and is drawn first, so the lower part of the text lies over
 * it. Its corner radius of 5 is half its height, which rounds the ends fully. The width is fixed:
 * four Chinese characters at size 30 take about 120 of the 124 units, so a longer heading needs a
 * wider picture, with the text's x of 62 moved to the new middle.
 */
const heading = (text: string, ink: string, underline: string) =>
  picture(124, 36, box(0, 24, 124, 10, 5, underline), words(text, 62, 17, 30, ink))

/**
 * The two gold rules run from 2 to 38 and from 382 to 418, which leaves a gap of 344 units for the
 * text. Six Chinese characters at size 52 take about 312, so they fit with some 16 units free on
 * each side; a seventh would run into the rules. `ink` colours the text alone, which gives one
 * white and one dark banner with the same gold.
 */
const banner = (text: string, ink: string) =>
  picture(420, 64, line('M2 32h36M382 32h36', gold), words(text, 210, 32, 52, ink))

/**
 * The stroke is 5 wide, so a path needs about 2.5 units free on each side. In `product_two` the
 * furthest point is x = 24, which with half the stroke makes 26.5 and fits the width of 27; its
 * base at y = 35 reaches 37.5 of the 38 units of height.
 */
const numeral = (d: string, width: number) => picture(width, 38, line(d, gold, 5))

/** Funds, insurance and estates, and the tools that compare them. */
export const productIcons = {
  product_assess: picture(
    48,
    48,
    box(7, 6, 32, 38, 5, dark),
    box(15, 3, 16, 8, 3, yellow),
    line('M14 20h18M14 28h9', white),
    circle(36, 36, 10, yellow),
    stamp(tick, 36, 36, 11, dark),
  ),
  product_contrast: picture(
    48,
    48,
    box(4, 5, 24, 32, 5, dark),
    line('M10 14h12M10 22h6', white),
    box(21, 17, 24, 28, 5, yellow),
    line('M27 27h12l-3-3M39 35H27l3 3', dark, 2.5),
  ),
  product_funcCustom: picture(
    48,
    48,
    line('M11 5h22q3 0 3 3v35l-14-8-14 8V8q0-3 3-3z', dark, 2, dark),
    stamp(mdi.star, 22, 19, 17, white),
    circle(36, 36, 10, toolYellow),
    line('M31.5 36h9M36 31.5v9', white),
  ),
  product_funcDiagnose: picture(
    48,
    48,
    box(4, 6, 38, 34, 6, dark),
    line('M10 23h6l4-9 5 17 3-8h8', white),
    circle(38, 37, 9, toolYellow),
    line('M34 37h8M38 33v8', white),
  ),
  product_funcIndex: picture(
    48,
    48,
    box(5, 26, 10, 18, 3, dark),
    box(19, 16, 10, 28, 3, toolYellow),
    box(33, 5, 10, 39, 3, dark),
    line('M7 16l9-9M10 6h7v7', toolYellow),
  ),
  product_funcOnekey: picture(
    48,
    48,
    circle(23, 24, 20, dark),
    stamp(mdi.lightningBolt, 23, 24, 24, white),
    circle(37, 37, 9, toolYellow),
    stamp(tick, 37, 37, 10, white),
  ),
  product_funcSelection: picture(
    48,
    48,
    line('M13 7h22l10 13-21 23L3 20z', dark, 2, dark),
    line('M15 20l9 10 9-10', white),
    shape('M39 0q1.5 7.5 9 9-7.5 1.5-9 9-1.5-7.5-9-9 7.5-1.5 9-9z', toolYellow),
  ),
  product_technic: picture(
    48,
    48,
    box(6, 4, 32, 40, 5, dark),
    line('M13 14h18M13 22h11M13 35q3-6 5-2t5 1', white),
    line('M41 19l5 5-13 13-6.5 1.5L28 32z', yellow, 2, yellow),
  ),

  product_fundTxt: heading('精选基金', dark, yellow),
  product_insureTxt: heading('精选保险', dark, '#BCD1EA'),
  product_saveContrast: banner('保障对比方案', white),
  product_saveContrastCore: banner('核心优势对比', dark),
  product_sm_tag_1: tag('热', 30, red),
  product_sm_tag_2: tag('新', 30, blue),
  product_sm_tag_4: tag('荐', 30, orange),
  product_sm_tag_8: tag('精', 30, gold),
  product_sm_tag_16: tag('优选', 50, dark, yellow),

  // The guide of the comparison table: one note above its sample row, one below.
  product_tip: picture(
    480,
    120,
    words('点击眼睛，可隐藏该项对比', 290, 26, 30, white),
    line('M96 28Q40 36 40 112M26 96l14 17 15-16', yellow, 4),
  ),
  product_mark: picture(
    480,
    120,
    words('点击单元格，可标记重点', 180, 94, 30, white),
    line('M360 92q56-8 56-84M402 24l14-17 15 16', yellow, 4),
  ),

  product_add: plain(plus),
  product_arrowDown: plain(chevronDown, grey),
  product_arrowUp: plain(chevronUp, grey),
  product_bao: plain(mdi.shieldCheck, gold),
  product_book: plain(mdi.fileDocumentOutline),
  product_buildding: plain(mdi.homeCityOutline),
  product_channel: plain(mdi.sitemapOutline),
  product_checkPrice: plain(mdi.calculatorVariantOutline),
  product_circleBook: onDisc(mdi.fileDocumentOutline, '#E9EBEF', '#BCC2CC', 22),
  product_close: clearButton,
  product_compare: plain(mdi.scaleBalance),
  product_consult: plain(mdi.messageProcessingOutline),
  product_consult2: plain(mdi.faceAgent),
  product_core: picture(32, 32, shape('M16 0q2.5 13.5 16 16-13.5 2.5-16 16Q13.5 18.5 0 16 13.5 13.5 16 0z', gold)),
  product_defence: plain(mdi.shieldCheckOutline),
  product_delete: plain(mdi.trashCanOutline, grey),
  product_error: plain(mdi.cloudSyncOutline, gold),
  product_eye: picture(
    48,
    34,
    line('M2 17Q10 2 24 2t22 15Q38 32 24 32T2 17z', dark, 3.5),
    circle(24, 17, 7.5, yellow, { stroke: dark, strokeWidth: 3.5 }),
  ),
  product_eyeClose: plain(closedEye, grey),
  product_lock: plain(mdi.lockOpenOutline, '#207BE4'),
  product_locked: plain(mdi.lockOutline, coral),
  product_one: numeral('M3 10l10-7v32', 20),
  product_overseas: picture(
    48,
    48,
    <Circle cx={24} cy={24} r={22} stroke="#A25D01" strokeWidth={3} />,
    stamp(mdi.airplane, 24, 24, 24, dark),
  ),
  product_pk: plain(mdi.scaleBalance),
  product_protect: plain(mdi.umbrellaOutline),
  product_readBook: plain(mdi.bookOpenBlankVariantOutline),
  product_right: picture(74, 74, shape('M0 0h74v74z', sand), stamp(mdi.shieldCheck, 52, 22, 26, gold)),
  product_signature: plain(mdi.drawPen),
  product_title: plain(mdi.crown, gold),
  product_tree: plain(mdi.sproutOutline),
  product_two: numeral('M3.5 12a10 9.5 0 1 1 17.5 6L3.5 35H24', 27),
  product_upgradeCircle: onDisc(mdi.chevronTripleUp, sand, gold, 24),
  product_vs: plain(versus, gold),
  product_zx: plain(mdi.faceAgent, gold),
}
