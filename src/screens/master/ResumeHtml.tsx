/*
 * Wraps an HTML fragment in a complete page with a style sheet of its own and shows it in a web
 * view that doesn't scroll. The view reports through onSizeUpdated.
 */
import { processImgUrls } from '@/components/format/imageLinks'
import { FitContentWebView } from '@/components/webViews/FitContentWebView'

interface Props {
  html: string
  /** In the page's own pixels. */
  sidePadding: number
  lineHeight: number
  onSizeUpdated?(): void
}

/**
 * The scale is fixed at 1, so the sheet's pixels keep their size and the text can't be zoomed.
 */
const documentOf = (html: string) =>
  '<!DOCTYPE html><html><head>' +
  '<meta name="viewport" content="width=device-width, initial-scale=1.0,maximum-scale=1.0, minimum-scale=1.0, user-scalable=no">' +
  `</head><body><div id="content-box">${processImgUrls(html)}</div></body></html>`

/** An adviser's introduction, as high as its content. */
export function ResumeHtml({ html, sidePadding, lineHeight, onSizeUpdated }: Props) {
  // Used for the box and again for p and span, which would otherwise keep the browser's margins or
  // sizes set on an outer element.
  const type = `font-size: 14px; line-height: ${lineHeight}px; text-align: justify; margin: 0;`
  const sheet = `
    * { font-family: PingFangSC-Regular, sans-serif; }
    #content-box { ${type} box-sizing: border-box; padding: 20px ${sidePadding}px 0; color: #333333; overflow-wrap: anywhere; }
    #content-box p, #content-box span { ${type} padding: 0; }
    img { display: block; max-width: 100%; margin: 15px 0; }`

  return (
    <FitContentWebView
      accessibilityLabel="个人简介"
      scrollEnabled={false}
      source={{ html: documentOf(html) }}
      customStyle={sheet}
      onSizeUpdated={onSizeUpdated}
    />
  )
}
