/*
 * Maps icon names to drawings for the account, payment, red packet and promoter screens. Many
 * entries pass one ready glyph through `plain`, some with a colour; others reuse a shared motif or
 * are put together by `picture` from a width, a height and a list of parts. Everything is built
 * once, when the module loads, and nothing here depends on the size at which an icon is shown.
 * Several names share one motif: `my_coin`, `coin`, `pay_coinLogo` and `pay_shell` are all
 * `varnoCoin`, so an edit to that motif changes all four.
 */
import { chevronRight, dotsAcross, exclamation, pointerDown, shareOut } from '@/components/icons/glyphs'
import { brands, mdi } from '@/components/icons/glyphs.generated'
import { cornerMark, inRing, onDisc, ticked, unticked, varnoCoin, waiting, yellowTick } from '@/components/icons/motifs'
import { blue, cream, dark, gold, green, grey, orange, red, white, yellow } from '@/components/icons/palette'
import { box, circle, line, picture, plain, shape, stamp, words } from '@/components/icons/parts'

/**
 * Builds the four step icons, which differ in their number alone. The parts are painted in order,
 * so the red disc covers the blue one where they overlap, and the bar and the number must come
 * after both. The discs fill the 56 by 48 area exactly: the blue one ends at 34 + 22 = 56 across
 * and 26 + 22 = 48 down, and the red one spans 0 to 44 both ways. A larger radius would be cut off
 * unless the area grows too. The number is a string, which keeps the leading zero of '01'.
 */
const redbagStep = (number: string) =>
  picture(
    56,
    48,
    circle(34, 26, 22, blue, { opacity: 0.87 }),
    circle(22, 22, 22, '#FF575D', { opacity: 0.87 }),
    box(13, 36, 20, 2, 1, dark),
    words(number, 23, 22, 22, white),
  )

/** The personal centre, money and red packets, and signing up as a promoter. */
export const accountIcons = {
  avatarDefault: picture(
    48,
    48,
    circle(24, 24, 24, '#E0E3E9'),
    circle(24, 19, 8.5, white),
    shape('M8 41.9Q11 30 24 30t16 11.9a24 24 0 0 1-32 0z', white),
  ),
  helpMobile: plain(mdi.phone, blue),
  set: plain(mdi.cogOutline),

  my_arrowCircle: inRing(chevronRight, grey),
  my_article: plain(mdi.fileDocumentOutline),
  my_articleForward: plain(mdi.fileSendOutline),
  my_auth: plain(mdi.accountCheckOutline),
  my_authentication: plain(mdi.checkDecagramOutline),
  my_call: plain(mdi.phoneOutline),
  my_card: plain(mdi.cardAccountDetailsOutline),
  my_clockTime: plain(mdi.clockOutline),
  my_coin: varnoCoin,
  my_community: plain(mdi.accountGroupOutline),
  my_consultOrder: picture(
    58,
    110,
    line('M11 2h36q9 0 9 9v88q0 9-9 9H11q-9 0-9-9V11q0-9 9-9zM23 12h12M22 98h14', white, 4),
    stamp(mdi.phoneInTalk, 29, 54, 30, white),
  ),
  my_consultService: plain(mdi.faceAgent),
  my_coupon: picture(
    48,
    36,
    line('M6 2h36q4 0 4 4v7a5 5 0 0 0 0 10v7q0 4-4 4H6q-4 0-4-4v-7a5 5 0 0 0 0-10V6q0-4 4-4z', dark, 4),
    stamp(mdi.currencyCny, 24, 18, 18, gold),
  ),
  my_distribution: plain(mdi.handCoinOutline),
  my_draft: plain(mdi.noteEditOutline),
  my_estate: plain(mdi.homeCityOutline),
  my_exchange: plain(mdi.swapHorizontal),
  my_feedBack: plain(mdi.messageProcessingOutline),
  my_help: plain(mdi.helpCircleOutline),
  my_invite: plain(mdi.giftOutline),
  my_login: plain(mdi.login),
  my_protect: plain(mdi.umbrellaOutline),
  my_qa: plain(mdi.forumOutline),
  my_qaShare: plain(mdi.messageArrowRightOutline),
  my_question: plain(mdi.chatQuestionOutline),
  my_rm: plain(mdi.accountTieOutline),
  my_selected: yellowTick,
  my_service: plain(mdi.faceAgent),
  my_serviceComment: plain(mdi.thumbUpOutline),
  my_serviceRecord: plain(mdi.clipboardTextClockOutline),
  my_share: plain(shareOut),
  my_shield: plain(mdi.shieldCheckOutline),
  my_shop: plain(mdi.storefrontOutline),
  my_switch: plain(mdi.swapHorizontal),
  my_triangle: plain(pointerDown),
  my_unselected: unticked,
  my_wechat: plain(brands.wechat),

  cashBag: plain(mdi.walletOutline),
  coin: varnoCoin,
  pay_coinLogo: varnoCoin,
  pay_myInfo: plain(mdi.accountOutline),
  pay_selected: yellowTick,
  pay_shell: varnoCoin,
  pay_unselected: unticked,

  redbag: picture(
    38,
    48,
    box(0, 0, 38, 48, 5, red),
    shape('M0 5q0-5 5-5h28q5 0 5 5v9q-19 13-38 0z', '#FF7365'),
    circle(19, 21, 8, yellow),
    stamp(mdi.currencyCny, 19, 21, 9, red),
  ),
  redbag_step1: redbagStep('01'),
  redbag_step2: redbagStep('02'),
  redbag_step3: redbagStep('03'),
  redbag_step4: redbagStep('04'),
  regbagBtn: picture(48, 48, circle(24, 24, 24, yellow), words('开', 24, 24, 24, dark)),

  rmSign_ellipsis: plain(dotsAcross),
  rmSign_fail: onDisc(exclamation, red),
  rmSign_loading: picture(
    48,
    48,
    circle(24, 24, 21, 'none', { stroke: cream, strokeWidth: 5 }),
    line('M24 3a21 21 0 0 1 21 21', yellow, 5),
  ),
  rmSign_progressing: waiting(white, dark),
  rmSign_save: plain(mdi.trayArrowDown, yellow),
  rmSign_selected: cornerMark(yellow, dark),
  rmSign_success: ticked(green),
  rmSign_tips: plain(mdi.alertCircleOutline, orange),
}
