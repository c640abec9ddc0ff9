/*
 * Serves what the sign-in screens load from the back end: the sliding check, the digit pictures
 * and the two agreements. The sliding check is the same for everyone and is built once, at load;
 * the others are made for each request. Its script hands the proof of a passed check to the app
 * through `tell`.
 */
import { Hono } from 'hono'
import { agreements } from '../data/agreements'
import { SLIDER_PROOF, SMS_CODE } from '../data/signIn'
import { pick, scatter } from '../samples'
import { page, tellScript } from './page'

/**
 * The handle is the right end of `#done`, so a width of 48px is the start. On a 300px track,
 * letting go passes beyond (300 - 48) * 0.9 = 226.8px; at 200px the handle slides back. Less than
 * 8px counts as a tap and passes too. A click with `detail` 0 comes from the keyboard, which sends
 * no pointer events; pointer clicks are left out there, or they would pass twice.
 */
const slider = page(
  '滑动验证',
  `body { display: grid; align-content: center; gap: 20px; height: 100vh; padding: 0 24px; text-align: center; user-select: none; }
  small { color: #999; font-size: 12px; }
  #track { position: relative; height: 44px; padding: 0; border: 0; border-radius: 4px; background: #f0f0f0; color: #999;
    font: inherit; cursor: pointer; touch-action: none; }
  #done { position: absolute; inset: 0 auto 0 0; width: 48px; border-radius: 4px; background: #fff4c9; }
  #done::after { content: '»'; float: right; width: 48px; border-radius: 4px; background: #ffc900; color: #453519;
    font-size: 22px; line-height: 44px; }`,
  `<div>为了你的账号安全，请先完成验证</div>
  <button id="track">向右滑动验证<span id="done" aria-hidden="true"></span></button>
  <small>预览环境：点按也可通过，短信验证码为 ${SMS_CODE}</small>
  ${tellScript}
  <script>
    const track = document.getElementById('track')
    const done = document.getElementById('done')
    let start, moved = 0
    const slideTo = (offset) => (done.style.width = Math.min(48 + Math.max(0, offset), track.offsetWidth) + 'px')
    function pass() {
      slideTo(Infinity)
      tell({ type: 'ncSuccess', data: ${JSON.stringify(SLIDER_PROOF)} })
    }
    track.onpointerdown = (event) => {
      start = event.clientX
      moved = 0
      track.setPointerCapture(event.pointerId)
    }
    track.onpointermove = (event) => start !== undefined && slideTo((moved = event.clientX - start))
    track.onpointerup = () => {
      start = undefined
      if (Math.abs(moved) < 8 || moved > (track.offsetWidth - 48) * 0.9) pass()
      else slideTo(0)
    }
    track.onclick = (event) => event.detail === 0 && pass()
  </script>`,
)

/**
 * Position, turn and colour follow from the number and the digit's place, so the same digits give
 * the same picture. Turns range from -18 to 18 degrees. The fourth digit stands at 27 + 3 * 32 =
 * 123; a fifth, at 155, would fall outside the width of 150.
 */
function digitPicture(digits: string) {
  const figures = [...digits].map((digit, position) => {
    const seed = Number(digits) + position
    const transform = `translate(${27 + position * 32} ${scatter(seed, 43, 51)}) rotate(${scatter(seed * 7, 0, 36) - 18})`
    return `<text transform="${transform}" fill="${pick(['#1672FA', '#F2610A', '#00A588', '#5478E5'], seed)}">${digit}</text>`
  })
  return `<svg xmlns="http://www.w3.org/2000/svg" width="150" height="66" viewBox="0 0 150 66">
    <path d="M4 44C40 6 84 68 146 20" fill="none" stroke="#92C8F8" stroke-width="2"/>
    <g font-family="sans-serif" font-size="38" font-weight="700" text-anchor="middle">${figures.join('')}</g>
  </svg>`
}

function agreementPage({ subject = '', content }: (typeof agreements)['privacy']) {
  const style = `body { padding: 12px 22px 48px; } h1 { font-size: 20px; text-align: center; }
    h3 { margin: 24px 0 6px; font-size: 16px; } p { margin: 0; color: #595959; text-align: justify; }`
  return page(subject, style, `<h1>${subject}</h1>${content}`)
}

/**
 * The captcha route takes digits alone, and `digitPicture` relies on that: it calculates with them
 * and writes them into the SVG unescaped.
 */
export const signInPages = new Hono()
  .get('/html/noCaptcha.html', (context) => context.html(slider))
  .get('/captcha/:digits{\\d+}', (context) =>
    context.body(digitPicture(context.req.param('digits')), 200, { 'Content-Type': 'image/svg+xml' }),
  )
  .get('/pages/agreement/privacy', (context) => context.html(agreementPage(agreements.privacy)))
  .get('/pages/agreement/register', (context) => context.html(agreementPage(agreements.register)))
