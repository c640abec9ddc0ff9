// What the pages of funds, insurance and property are made of.
import { cardStyle, page, tellScript } from './page'

/**
 * These rules follow `cardStyle` to override it. A gain needs no `.figure` rule because that class
 * is already orange, and a link styled as `.main` gets a line height equal to the button's height
 * to centre its text.
 */
const style = `${cardStyle} h1 { margin: 0; font-size: 19px; } a { color: inherit; text-decoration: none; }
  .row { display: flex; justify-content: space-between; gap: 16px; padding: 10px 0; border-top: 1px solid #eee; }
  h2 + .row { margin-top: 10px; } .row span { color: #999; } .row b { font-weight: 500; text-align: right; }
  .figure { margin-top: 8px; color: #f2610a; font-size: 30px; font-weight: 600; }
  .row .gain { color: #f2610a; } .row .loss, .figure.loss { color: #00a588; }
  a.main { border-radius: 22px; line-height: 44px; text-align: center; }`

/**
 * `tellScript` has to come first, because `announce` calls `tell` while the body is still being
 * parsed.
 */
export const productPage = (title: string, body: string) => page(title, style, tellScript + body)

export const section = (heading: string, content: string) => `<section><h2>${heading}</h2>${content}</section>`

/**
 * Only undefined turns into `--`; a 0 or an empty string is shown as given.
 */
export const facts = (heading: string, values: Record<string, string | number | undefined>) =>
  section(
    heading,
    Object.entries(values)
      .map(([name, value = '--']) => `<div class="row"><span>${name}</span><b>${value}</b></div>`)
      .join(''),
  )

/**
 * JSON puts its strings in double quotes, so the attribute uses single ones. The message must
 * therefore contain no apostrophe.
 */
export const messageButton = (label: string, message: object) =>
  `<button class="main" onclick='tell(${JSON.stringify(message)})'>${label}</button>`

/** Posts the message as soon as the page is there. */
export const announce = (message: object) => `<script>tell(${JSON.stringify(message)})</script>`

export const riskNotice = section('风险提示', '<p>过往业绩不预示未来表现。市场有风险，投资需谨慎。</p>')
