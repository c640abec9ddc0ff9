import {
  bars,
  chevronDown,
  chevronRight,
  chevronUp,
  ellipsis,
  minus,
  padded,
  plus,
  ring,
  tick,
  type Glyph,
} from '@/components/icons/glyphs'
import { mdi } from '@/components/icons/glyphs.generated'
import { addButton, onDisc, removeButton, spotted, unticked, yellowTick } from '@/components/icons/motifs'
import { dark, gold, grey, red, silver, white, yellow } from '@/components/icons/palette'
import { box, circle, line, picture, plain, shape, stamp, words } from '@/components/icons/parts'

/** The handle that pulls the preview of a product down, or pushes it away. */
const previewHandle = (text: string, chevron: Glyph) =>
  picture(163, 80, box(0, 12, 163, 56, 28, yellow), words(text, 68, 40, 26, dark), stamp(chevron, 124, 40, 20, dark))

/** An adviser's own shop. */
export const shopIcons = {
  shop_add: plain(plus),
  shop_addChecked: plain(padded(ring, 52), silver),
  shop_addImage: plain(plus, grey),
  shop_add_yellow: addButton,
  shop_arrow: plain(chevronRight, grey),
  shop_buld: picture(48, 48, circle(24, 24, 24, dark), stamp(mdi.lightbulbOnOutline, 24, 24, 30, gold)),
  shop_checkAddProduct: picture(48, 48, shape('M0 0h48v48z', yellow), stamp(tick, 33, 14, 18, dark)),
  shop_checked: yellowTick,
  shop_closeCircle: removeButton,
  shop_deal: onDisc(mdi.storefrontOutline, yellow, dark),
  shop_delete: plain(mdi.trashCanOutline, white),
  // The ticked version of `shop_addChecked`, which is the unticked one.
  shop_deleteUnChecked: picture(52, 52, circle(26, 26, 20, yellow), stamp(tick, 26, 26, 20, dark)),
  shop_dragSort: plain(bars, grey),
  shop_edit: plain(mdi.squareEditOutline, white),
  shop_exchange: plain(mdi.swapVertical),
  shop_goldenStar: plain(mdi.star, yellow),
  shop_link: plain(mdi.linkVariant),
  shop_manage: plain(mdi.viewGridOutline),
  shop_moreMenu: plain(ellipsis, grey),
  shop_previewClose: previewHandle('收起', chevronUp),
  shop_previewTitle: previewHandle('预览', chevronDown),
  shop_reduce: onDisc(minus, red, white, 24),
  shop_robotHead: spotted(mdi.robotHappyOutline),
  shop_star: picture(
    48,
    46,
    stamp(mdi.star, 24, 23, 48, yellow),
    circle(37, 35, 11, '#000', { opacity: 0.8 }),
    stamp(plus, 37, 35, 24, white),
  ),
  shop_tel: onDisc(mdi.phone, yellow, dark, 22),
  shop_title: plain(mdi.storefrontOutline, gold),
  shop_toTop: plain(mdi.formatVerticalAlignTop, grey),
  shop_uncheck: unticked,
  shop_unlink: picture(48, 48, stamp(mdi.linkVariant, 24, 24, 44, dark), line('M7 7l34 34', yellow, 5)),
}
