/*
 * Ties names to logos and share channels, with many names pointing at a few shared drawings, so
 * editing one constant changes several icons at once. `varnoloMark` yields several parts and is
 * spread after the background, which keeps the mark on top. In `share_timeline` one blade is drawn
 * eight times, turned by 45 degrees each time: blade 0 stays put and blade 7 is at 315.
 */
import { type Glyph } from '@/components/icons/glyphs'
import { brands, mdi } from '@/components/icons/glyphs.generated'
import { onDisc, varnoloMark } from '@/components/icons/motifs'
import { blue, coral, dark, gold, green, mist, silver, weChatGreen, white, yellow } from '@/components/icons/palette'
import { box, circle, picture, plain, shape, stamp, words } from '@/components/icons/parts'

/**
 * Green mark without a disc, shared by five names.
 */
const weChat = plain(brands.wechat, weChatGreen)
/**
 * The glyph size of 30 is repeated in `wxLogoCircleDisable`, so that disabling changes only the
 * colour.
 */
const weChatDisc = onDisc(brands.wechat, weChatGreen, white, 30)
/**
 * White, so it needs a coloured background behind it.
 */
const weChatOnButton = plain(brands.wechat, white)
/**
 * Fixes white ink and size 22; channels that need another ink or size call `onDisc` directly.
 */
const shareTool = (glyph: Glyph, background: string) => onDisc(glyph, background, white, 22)

/** Our own logo, other companies' marks, and the channels of the share sheet. */
export const markIcons = {
  logoCircle: picture(48, 48, circle(24, 24, 24, yellow), ...varnoloMark(dark)),
  varnoLogo: picture(48, 48, box(0, 0, 48, 48, 12, '#E0E3E9'), ...varnoloMark(white)),

  appleBlack: picture(48, 48, circle(24, 24, 24, '#000'), stamp(brands.apple, 24, 23, 26, white)),
  client_ropay: picture(
    418,
    50,
    box(44, 0, 50, 50, 13, blue),
    words('R', 69, 25, 34, white),
    words('Ropay', 168, 23, 38, blue),
    box(244, 10, 2, 30, 0, silver),
    words('合作支付', 318, 25, 28, dark),
  ),

  helpWechat: weChat,
  master_iconwx: weChatDisc,
  master_wx: weChat,
  message_weChart: weChatDisc,
  pay_wx: weChatOnButton,
  product_wx: weChat,
  redbag_wxLogo: weChat,
  rmSign_wx: plain(brands.wechat),
  shop_wx: weChat,
  wxGreen: weChatDisc,
  wxLogo: weChatOnButton,
  wxLogoCircle: weChatDisc,
  wxLogoCircleDisable: onDisc(brands.wechat, silver, white, 30),

  share_copy: shareTool(mdi.linkVariant, blue),
  share_faceToFace: shareTool(mdi.qrcode, green),
  share_invitationCard: shareTool(mdi.emailOpenHeartOutline, gold),
  share_poster: shareTool(mdi.imageOutline, coral),
  share_qq: onDisc(brands.qq, '#12B7F5'),
  share_qzone: onDisc(brands.qzone, '#FDBE3D', white, 28),
  share_save: onDisc(mdi.trayArrowDown, yellow, dark, 22),
  share_sms: shareTool(mdi.messageProcessingOutline, blue),
  share_timeline: picture(
    48,
    48,
    circle(24, 24, 24, mist),
    // The eight blades of a camera's shutter.
    ...['#FA5452', '#6467F0', '#5396F7', '#00B0FE', '#00C777', '#66D020', '#FFC817', '#FF7612'].map((colour, blade) =>
      shape('M18.5 10.05a15 15 0 0 1 10.5-.2v10.7z', colour, { transform: `rotate(${45 * blade} 24 24)` }),
    ),
  ),
  share_wx: weChatDisc,
}
