import { RichTextWebView } from '@/components/webViews/RichTextWebView'

const pageStyle = `
  * { font-family: PingFangSC-Regular, sans-serif; }
  #article-box {
    box-sizing: border-box; padding: 21px 21px 0;
    color: #333333; font-size: 16px; line-height: 1.7; text-align: justify; overflow-wrap: break-word;
  }
  #article-box > * { margin: 0; }
  #article-box > * + * { padding-top: 21px; }
  p, span { color: #333333; font-size: 16px; text-align: justify; }
  p { margin: 0; }
  h1, h2, h3 { font-size: 17px; }
  img { display: block; max-width: 100%; margin: 0; }
  /* Editors also make such boxes 100% wide. A title bar needs its own height for the text. */
  [style*="padding"]:not([style^="height"]):not([style*=" height"]):not([style*=";height"]) { box-sizing: border-box; }`

/** A course's introduction or a lesson's notes. */
export function CourseText({ html }: { html: string }) {
  return <RichTextWebView htmlContent={html} customStyle={pageStyle} />
}
