/*
 * Builds a lookup object of drawings, keyed by icon name, while the module loads, so a name stands
 * for a finished drawing and not for a function to call. Simple entries pass one glyph and its
 * colours to a shared helper; the larger scenes are put together from shapes, where a later part
 * is painted over an earlier one. Three of those scenes put a gradient definition first and then
 * name it in a fill or stroke, so the id and its `url(#...)` must be changed together. The four
 * gradient ids differ from each other, which keeps the scenes apart when several are on one page.
 */
import { chevronDown, chevronRight, chevronUp, cross, plus, rule, shareOut } from '@/components/icons/glyphs'
import { mdi } from '@/components/icons/glyphs.generated'
import {
  addButton,
  badge,
  onDisc,
  onTile,
  spotted,
  tag,
  ticked,
  unticked,
  varnoCoin,
  waiting,
} from '@/components/icons/motifs'
import { blue, cream, dark, gold, grey, mist, red, sand, silver, white, yellow } from '@/components/icons/palette'
import { box, circle, group, line, picture, plain, shape, words } from '@/components/icons/parts'
import { Circle, Defs, LinearGradient, Path, Stop } from '@/platform/svg'

/**
 * The path starts at (15, 17), runs down to (24, 34) and back up to (33, 17), so it is symmetrical
 * about x = 24, the middle of a 48-unit square. Both `master` and `master_v` stroke it with a
 * width of 5, the first in plain dark on a yellow disc, the second with a gradient on a dark disc.
 * Moving a point here changes both, and the steps are relative, so changing the start shifts the
 * whole mark.
 */
const vee = 'M15 17l9 17 9-17'
/**
 * The disc has a radius of 24 around (24, 24), so it touches all four edges of the 48-unit square
 * and leaves no margin for a stroke. The number is passed as text and its size is fixed at 30:
 * nothing shrinks a longer label to fit the disc. The yellow is written out here, apart from the
 * palette's `yellow`, so a change to the palette does not reach these numbers.
 */
const step = (number: string) => picture(48, 48, circle(24, 24, 24, '#FFDA44'), words(number, 24, 24, 30, dark))

/** Defines a gradient that runs downwards; parts take it as `url(#id)`. */
const gradient = (id: string, top: string, bottom: string) => (
  <Defs>
    <LinearGradient id={id} x1={0} y1={0} x2={0} y2={1}>
      <Stop offset={0} stopColor={top} />
      <Stop offset={1} stopColor={bottom} />
    </LinearGradient>
  </Defs>
)

/** Advisers: their badges, profiles and cards, and the services and answers that they sell. */
export const adviserIcons = {
  ar: badge(mdi.crown, dark, yellow),
  lcs: badge(mdi.tie, blue),
  master: picture(48, 48, circle(24, 24, 22, yellow, { stroke: white, strokeWidth: 4 }), line(vee, dark, 5)),
  organization: badge(mdi.bank, blue),

  availAmt: onDisc(mdi.walletOutline, cream, dark, 24),
  callphone: plain(mdi.phoneInTalk, gold),
  female: plain(mdi.genderFemale),
  flower: plain(mdi.flowerTulip, red),
  income: onDisc(mdi.currencyCny, cream, dark, 22),
  male: plain(mdi.genderMale),
  phone: plain(mdi.phone),
  qa: plain(mdi.forumOutline),
  quickQues: plain(mdi.squareEditOutline),
  record: plain(mdi.clipboardTextClockOutline),
  serviceManage: group(
    40,
    40,
    { fill: dark, fillRule: 'nonzero', stroke: dark },
    <Path d="M2 7h36M2 20h36M2 33h36" strokeWidth={3.4} strokeLinecap="round" />,
    <Circle cx={27} cy={7} r={4} strokeWidth={2} />,
    <Circle cx={12} cy={20} r={4} strokeWidth={2} />,
    <Circle cx={24} cy={33} r={4} strokeWidth={2} />,
  ),
  step1: step('1'),
  step2: step('2'),
  step3: step('3'),

  master_arrow: plain(chevronRight, grey),
  master_assetManagement: spotted(mdi.chartPieOutline),
  master_assetManagementPhoto: onTile(mdi.chartPie, sand, gold),
  master_audio: plain(mdi.volumeHigh, gold),
  master_auth: plain(mdi.checkDecagram, gold),
  master_booksearch: plain(mdi.fileSearchOutline, grey),
  master_call: plain(mdi.phone),
  master_camera: plain(mdi.cameraOutline),
  master_card: plain(mdi.cardAccountDetailsOutline),
  master_cardEdit: plain(mdi.squareEditOutline),
  master_checkOff: unticked,
  master_checkOn: ticked(gold),
  master_clock: plain(mdi.clockOutline, grey),
  master_close: plain(cross),
  master_coin: varnoCoin,
  master_consultation: group(
    48,
    48,
    {},
    gradient('consultationShine', white, '#FFE857'),
    circle(24, 24, 24, dark),
    line(
      'M16 15h16q3 0 3 3v10q0 3-3 3h-8l-6 5v-5h-2q-3 0-3-3V18q0-3 3-3z',
      'url(#consultationShine)',
      2,
      'url(#consultationShine)',
    ),
  ),
  master_delete: plain(mdi.trashCanOutline, grey),
  master_downArrow: plain(chevronDown, grey),
  master_earphone: plain(mdi.headphones, grey),
  master_edit: plain(mdi.squareEditOutline, grey),
  master_edit1: plain(mdi.pencilOutline),
  master_eyes: plain(mdi.eyeOutline, grey),
  master_flower: plain(mdi.flowerTulip, gold),
  master_i: plain(mdi.informationOutline, grey),
  master_iconAuth: onDisc(mdi.checkDecagram, gold),
  master_icondoc: onDisc(mdi.fileDocumentOutline, blue),
  master_master: tag('金牌理财师', 120, dark, yellow),
  master_newphone: onDisc(mdi.phone, yellow, dark, 22),
  master_phone: plain(mdi.phone, blue),
  master_plus: plain(plus, blue),
  master_plus1: addButton,
  master_qaUnlock: plain(mdi.lockOpenOutline, gold),
  master_qrCode: plain(mdi.qrcode, grey),
  master_safe: plain(mdi.shieldCheck, gold),
  master_select: unticked,
  master_selected: ticked(blue),
  master_serveClients: group(
    48,
    48,
    {},
    gradient('clientsCard', mist, white),
    gradient('clientsFace', mist, '#FFF1E0'),
    box(0, 0, 48, 48, 13, mist),
    box(6, 6, 36, 36, 9, 'url(#clientsCard)'),
    shape('M12 39q0-11 12-11t12 11z', dark),
    shape('M20 28h8l-4 7z', white),
    circle(24, 18, 8, dark),
    circle(24, 20, 6.5, 'url(#clientsFace)'),
  ),
  master_serveClientsPhoto: onTile(mdi.accountMultipleOutline, sand, gold),
  master_serveProfile: plain(mdi.cardAccountDetailsOutline, gold),
  master_serveRemind: plain(mdi.bellOutline, gold),
  master_share: plain(shareOut),
  master_simpleplus: plain(plus),
  master_split: plain(rule, silver),
  master_tick: ticked(blue),
  master_time: waiting(blue),
  master_unAuth: plain(mdi.checkDecagram, silver),
  master_upArrow: plain(chevronUp, grey),
  master_v: group(
    48,
    48,
    {},
    gradient('veeShine', white, '#FFE857'),
    circle(24, 24, 24, dark),
    line(vee, 'url(#veeShine)', 5),
  ),
  master_vip: tag('VIP', 56, dark, yellow),
  master_voice: plain(mdi.microphone),
  master_zan: plain(mdi.thumbUpOutline, gold),
}
