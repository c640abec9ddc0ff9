import { processImgUrls } from '@/components/format/imageLinks'
import { FitContentWebView, type FitContentWebViewProps } from './FitContentWebView'

interface Props extends Pick<FitContentWebViewProps, 'onSizeUpdated' | 'style'> {
  htmlContent?: string | null
  /** Replaces the default style sheet entirely. */
  customStyle?: string
}

const defaultStyle = `
  * { font-family: PingFangSC-Regular, sans-serif; -webkit-touch-callout: none; -webkit-user-select: none; user-select: none; }
  #article-box {
    width: 100%; overflow-x: hidden; box-sizing: border-box; padding: 24px 15px 0;
    color: #333333; font-size: 15px; line-height: 20px; overflow-wrap: break-word;
  }
  #article-box p, #article-box span { font-size: 15px; line-height: 20px; text-align: justify; }
  img { display: block; max-width: 100%; margin: 15px 0; }`

/** A whole document, as wide as the screen and not to be zoomed, with the fragment in the block "article-box". */
export const articlePage = (fragment: string) =>
  '<!DOCTYPE html><html><head>' +
  '<meta name="viewport" content="width=device-width, initial-scale=1.0,maximum-scale=1.0, minimum-scale=1.0, user-scalable=no">' +
  `</head><body><div id="article-box">${fragment}</div></body></html>`

/** An HTML fragment from the server, as high as its content. */
export function RichTextWebView({ htmlContent, customStyle, ...frame }: Props) {
  return (
    <FitContentWebView
      {...frame}
      scrollEnabled={false}
      source={{ html: articlePage(processImgUrls(htmlContent ?? '')) }}
      customStyle={customStyle || defaultStyle}
    />
  )
}
