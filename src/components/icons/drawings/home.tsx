/*
 * Collects the home tab's drawings under their names, from single glyphs to small scenes made of
 * boxes, circles and paths. Parts are painted in the order given, which is why a tile's background
 * comes first and the red dot of `home_messageWithRedDot` comes after the bell. In `home_bedtime`,
 * the mask is a white disc of radius 22 that lets through only what lies inside it. The small ring
 * at (37, 12) has its centre about 17.7 from the middle and a radius of 7, so it reaches past 22
 * and its outer part is cut off. The mask's id must match the `url(#bedtimeSky)` in both parts
 * that use it.
 */
import type { ReactElement } from 'react'
import { cross, dashesDown, drawer, shareOut, sunrise, type Glyph } from '@/components/icons/glyphs'
import { mdi } from '@/components/icons/glyphs.generated'
import { badge, inRing, onTile, spotted, tag } from '@/components/icons/motifs'
import {
  blue,
  coral,
  cream,
  dark,
  gold,
  green,
  grey,
  orange,
  red,
  silver,
  sky,
  white,
  yellow,
} from '@/components/icons/palette'
import { box, circle, group, line, picture, plain, shape, stamp, words } from '@/components/icons/parts'
import { Defs, Mask } from '@/platform/svg'

/** A menu entry: a small scene on a soft tile. */
const menuEntry = (background: string, ...scene: ReactElement[]) =>
  picture(48, 48, box(0, 0, 48, 48, 15, background), ...scene)
/**
 * Serves the menu entries that need one glyph and no scene: A03, A05, A07, A09 and
 * `home_menuASub`. It goes through `onTile`, while `menuEntry` draws its own box of 48 by 48 with
 * a corner radius of 15, so the two kinds of tile take their shape from different places. Anyone
 * who changes the corner or size in `menuEntry` should compare it with `onTile`, because both
 * kinds belong to the same menu. The cream background matches that of `home_menuA01` and
 * `home_menuA04`; the other scenes use sky or a pale colour of their own.
 */
const simpleEntry = (glyph: Glyph) => onTile(glyph, cream, dark)
/** The words on the tag of a card. */
const cardTag = (text: string) => group(93, 30, { fill: dark, fillRule: 'nonzero' }, words(text, 46.5, 15, 20))

/** The home tab, and the visitors that an adviser's shares bring. */
export const homeIcons = {
  home_menuA01: menuEntry(
    cream,
    box(11, 9, 24, 29, 4, yellow),
    line('M17 17h12M17 23h8', dark, 2.5),
    circle(33, 33, 8, dark),
    stamp(mdi.share, 33, 32.5, 9, white),
  ),
  home_menuA02: menuEntry(
    sky,
    box(12, 9, 24, 30, 4, blue),
    circle(29, 17, 3.2, yellow),
    shape('M16 29l5.5-8 4.5 6 2-2.5 4 4.5z', white),
    line('M17 33.5h9', white, 2),
  ),
  home_menuA03: simpleEntry(mdi.newspaperVariantOutline),
  home_menuA04: menuEntry(
    cream,
    circle(20, 17, 6.5, dark),
    shape('M9 35q0-9.5 9-9.5h9V38H12q-3 0-3-3z', dark),
    box(23, 22, 17, 17, 4.5, yellow),
    line('M27.5 34.5v-3M31.5 34.5v-8M35.5 34.5v-5', dark, 2.2),
  ),
  home_menuA05: simpleEntry(mdi.storefrontOutline),
  home_menuA06: menuEntry(
    '#FFECE4',
    line('M24 17q-2-8-7-6.5T19 17h10q7-5 2-6.5T24 17z', dark, 2.4),
    box(12, 22, 24, 16, 3.5, coral),
    box(10, 17, 28, 8, 2.5, orange),
    box(21.5, 17, 5, 21, 0, yellow),
  ),
  home_menuA07: simpleEntry(mdi.schoolOutline),
  home_menuA08: menuEntry(
    sky,
    box(8, 12, 32, 24, 4, blue),
    circle(18, 21, 3.4, yellow),
    shape('M12 31q0-5.5 6-5.5t6 5.5z', yellow),
    line('M28 21h7.5M28 27h5', white, 2.2),
  ),
  home_menuA09: simpleEntry(mdi.viewGridOutline),
  home_menuASub: simpleEntry(mdi.bookmarkPlusOutline),
  home_menuNew: tag('NEW', 66, red, white, 15),

  home_article: spotted(mdi.fileDocumentOutline),
  home_bag: spotted(mdi.briefcaseOutline),
  home_bedtime: group(
    48,
    48,
    { opacity: 0.228 },
    <Defs>
      <Mask id="bedtimeSky">{circle(24, 24, 22, white)}</Mask>
    </Defs>,
    circle(24, 24, 22, 'none', { stroke: dark, strokeWidth: 3 }),
    shape('M23 11a13 13 0 1 0 14 15 11 11 0 0 1-14-15z', dark, { mask: 'url(#bedtimeSky)' }),
    circle(37, 12, 7, 'none', { stroke: blue, strokeWidth: 3, mask: 'url(#bedtimeSky)' }),
  ),
  home_cardA: spotted(mdi.cardAccountDetailsOutline),
  home_cash: spotted(mdi.walletOutline),
  home_close: inRing(cross, white, 18),
  home_drawer: plain(drawer),
  home_eavesdrop: plain(mdi.headphones, grey),
  home_feedingLumo: spotted(mdi.robotHappyOutline),
  home_focus: spotted(mdi.accountPlusOutline),
  home_hot: plain(mdi.fire, white),
  home_insight: spotted(mdi.lightbulbOnOutline),
  home_marketReview: cardTag('今日收评'),
  home_message: plain(mdi.bellOutline),
  home_messageA: plain(mdi.bellOutline, white),
  home_messageWithRedDot: picture(48, 48, stamp(mdi.bellOutline, 23, 25, 46, dark), circle(39, 9, 8, red)),
  home_morningPager: cardTag('今日早报'),
  home_news: spotted(mdi.newspaperVariantOutline),
  home_newsA: picture(103, 38, stamp(mdi.lightningBolt, 14, 19, 34, yellow), words('快讯', 67, 19, 34, dark)),
  home_qa: plain(mdi.forumOutline),
  home_qaA: spotted(mdi.forumOutline),
  home_serviceA: spotted(mdi.faceAgent),
  home_share: plain(shareOut, grey),
  home_shareNews: plain(shareOut, grey),
  home_todayInternational: cardTag('今日国际'),
  home_views: plain(mdi.eyeOutline, grey),
  newsTitle: picture(
    230,
    50,
    box(0, 0, 230, 50, 25, yellow),
    stamp(mdi.lightningBolt, 32, 25, 30, dark),
    words('7×24快讯', 130, 25, 30, dark),
  ),

  ifa_activity: onTile(mdi.giftOutline, coral),
  ifa_article: onTile(mdi.fileDocumentOutline, blue),
  ifa_bc: onTile(mdi.schoolOutline, blue),
  ifa_card: onTile(mdi.cardAccountDetailsOutline, gold),
  ifa_estate: onTile(mdi.homeCityOutline, green),
  ifa_insure: onTile(mdi.shieldCheckOutline, green),
  ifa_mobile: picture(
    48,
    48,
    circle(24, 24, 22.5, yellow, { stroke: '#EEE', strokeWidth: 3 }),
    stamp(mdi.phone, 24, 24, 23, dark),
  ),
  ifa_mobileNoGet: badge(mdi.phone, silver),
  ifa_mp: onTile(sunrise, yellow, dark),
  ifa_mr: onTile(mdi.chartLine, coral),
  ifa_product: onTile(mdi.cubeOutline, gold),
  ifa_shop: onTile(mdi.storefrontOutline, yellow, dark),
  ifa_tips: plain(mdi.informationOutline, grey),
  ifa_trackLine: plain(dashesDown, silver),
  remark: plain(mdi.noteEditOutline),
  track: plain(mdi.shoePrint),
}
