// The page in which an article's body is shown.
import { processImgUrls } from '@/components/format/imageLinks'
import { px } from '@/components/StyleSheet'
import { articlePage } from '@/components/webViews/RichTextWebView'
import { tapScript } from '@/components/webViews/taps.page'

/**
 * Each margin goes both into its sheet and into marginOf, so changing the constant moves both
 * together.
 */
const STYLED_MARGIN = 16
const PLAIN_MARGIN = 22

/**
 * The !important rules are there to win over inline styles in the body, such as a fixed width or
 * an indent, which would otherwise beat a sheet.
 */
const commonSheet = `
  * { font-family: PingFangSC-Regular, sans-serif; -webkit-tap-highlight-color: transparent; }
  #article-box {
    box-sizing: border-box; margin: 0; color: #333333; font-size: 16px;
    text-align: justify; line-break: strict; text-autospace: normal; -webkit-text-size-adjust: 100%;
  }
  #article-box * { max-width: 100% !important; box-sizing: border-box !important; overflow-wrap: break-word !important; }
  #article-box p { margin: 0; padding: 0; text-indent: 0 !important; }
  img { max-width: 100%; height: auto; }`

/** For a body that brings its own styles, as those from WeChat do. The classes are WeChat's. */
const styledSheet = `${commonSheet}
  #article-box { padding: 0 ${STYLED_MARGIN}px 10px; line-height: 26px; }
  img { margin: 0 auto; }
  blockquote { margin: 1em 0; padding: 4px 0 0 10px; border-left: 3px solid #dbdbdb; color: rgba(0, 0, 0, 0.5); font-size: 15px; }
  .middle__notice { position: relative; box-sizing: border-box; min-height: 100%; padding-bottom: 50px; background: #fff; }
  .middle__notice .rich_media_area_primary { background: #fff; }
  .middle__notice .weui-msg__extra-area { position: absolute; width: 100%; margin-bottom: 0; padding-bottom: 15px; }
  .middle__notice-head, .original_panel_title { font-size: 17px; line-height: 24px; font-weight: bold; }
  .middle__notice-head { padding: 28px 0 36px; color: #000; text-align: center; opacity: 0.9; }
  .rich_media_area { padding: 0 16px; }
  .original_panel_title { margin: 0 0 8px; color: rgba(0, 0, 0, 0.9); }
  .original_panel .original_account { margin-bottom: 12px; }`

const plainSheet = `${commonSheet}
  #article-box { padding: 0 ${PLAIN_MARGIN}px 10px; line-height: 30px; }
  #article-box p, #article-box span { margin: 0; padding: 0; font-size: 16px; line-height: 30px; text-align: justify; }
  img { display: block; }`

/** An embedded player takes its size from its address. */
function fitPlayers(body: string) {
  const fitted = Math.trunc(px(690))
  // Matches only a width with a non-zero digit, followed later by a height, so the division can't
  // be by zero and other addresses stay as they are. With a fitted width of 345, width=500 and
  // height=300 become 345 and 345 * 300 / 500 = 207.
  const fit = (address: string) =>
    address.replace(/(width=)(0*[1-9]\d*)(.*?height=)(\d+)/i, (_, before, width, between, height) =>
      [before, fitted, between, Math.trunc((fitted * height) / width)].join(''),
    )
  // The captured address keeps its quotes. The space required before src keeps data-src from
  // matching, and a replacer function, unlike a replacement string, leaves signs such as $& in an
  // address literal.
  return body.replace(/(<iframe\b[^>]*?\ssrc=)("[^"]*"|'[^']*')/gi, (_, start, address) => start + fit(address))
}

/**
 * Only a double-quoted style attribute counts, and its value may span lines. The sheet and
 * marginOf both rely on this test, so they agree for the same body.
 */
const isStyled = (body: string) => /style="[^"]*"/.test(body)

/** The room beside the body, in device units, for the texts that line up with it. */
export const marginOf = (body: string) => (isStyled(body) ? STYLED_MARGIN : PLAIN_MARGIN)

/**
 * The sheet is chosen from the body as it was passed in, before pictures and players are
 * rewritten, because marginOf sees that same text.
 */
export const articleDocument = (body: string) => ({
  source: { html: articlePage(fitPlayers(processImgUrls(body))) },
  customScript: tapScript,
  customStyle: isStyled(body) ? styledSheet : plainSheet,
})
