import { pictureUrl } from '../pictures'
import { ORIGIN } from '../samples'

export const page = (title: string, style: string, body: string) => `<!doctype html>
<html lang="zh-CN">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <title>${title}</title>
    <style>body { margin: 0; color: #333; font: 14px/1.7 system-ui, sans-serif; } ${style}</style>
  </head>
  <body>${body}</body>
</html>`

/** For a user's own text, such as a nickname. */
export const escaped = (text: string) => text.replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`)

/** White cards on light grey, and a yellow `.main` button. */
export const cardStyle = `body { background: #f4f4f4; } img { display: block; width: 100%; }
  section { margin: 12px 15px; padding: 16px; border-radius: 10px; background: #fff; color: #333; }
  h2 { margin: 0 0 6px; font-size: 16px; } p, ol { margin: 0; color: #666; } ol { padding-left: 18px; }
  button { padding: 6px 14px; border: 0; border-radius: 22px; background: #f4f4f4; color: inherit; font: inherit; cursor: pointer; }
  button:active { opacity: 0.6; }
  .main { display: block; width: 100%; height: 44px; margin-top: 14px; background: #ffc900; color: #453519; font-size: 16px; font-weight: 600; }`

/** The address of a sample picture, for a page of this host. */
export const pagePicture = (...picture: Parameters<typeof pictureUrl>) => pictureUrl(...picture).replace(ORIGIN, '')

/** Gives a page `tell(message)`, which reaches the app on a phone and in a browser. */
export const tellScript = `<script>
  function tell(message) {
    const text = JSON.stringify(message)
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text)
    else parent.postMessage(text, '*')
  }
</script>`
