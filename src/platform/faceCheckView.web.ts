// The stand-in phone's face capture. Like the SDK's, it lies over the app until it is finished or left.
import type { Phone } from './phone.web'

/**
 * The class names `finish` and `leave` tie the buttons to the handlers in `showFaceCheckView`.
 */
const markup = `
  <style>
    .face-check { position: fixed; inset: 0; z-index: 10; display: flex; flex-direction: column; align-items: center;
      padding: 18vh 40px 48px; background: #fff; color: #333; text-align: center; font: 14px/1.5 system-ui, sans-serif; }
    .face-check h1 { margin: 0 0 32px; font-size: 20px; }
    .face-check svg { flex: none; border: 4px solid #ffc900; border-radius: 50%; background: #fff7d9; }
    .face-check small { margin-top: 24px; color: #999; font-size: 12px; }
    .face-check button { width: 100%; padding: 12px; border: 0; background: none; color: #666; font: inherit; cursor: pointer; }
    .face-check .finish { margin-top: auto; border-radius: 4px; background: #ffc900; color: #262626; font-size: 16px; }
  </style>
  <h1>请正对屏幕，眨眨眼</h1>
  <svg width="220" height="220" viewBox="0 0 100 100" fill="#ffe27a">
    <ellipse cx="50" cy="44" rx="19" ry="23"/><ellipse cx="50" cy="102" rx="36" ry="30"/>
  </svg>
  <small>预览环境不会打开摄像头</small>
  <button class="finish">完成核验</button>
  <button class="leave">退出核验</button>`

/**
 * Resolves when the user finishes, and rejects when they leave by the button or by going back.
 * Callers must handle the rejection as an ordinary outcome.
 */
export function showFaceCheckView(phone: Phone) {
  const view = Object.assign(document.createElement('div'), {
    className: 'face-check',
    role: 'dialog',
    ariaLabel: '人脸采集',
    innerHTML: markup,
  })
  // The `!` holds only as long as the markup has an element of that class.
  const part = (name: string) => view.querySelector<HTMLElement>(`.${name}`)!
  // Kept before it is replaced below, so that the app's own back handling can be put back.
  const { pressBack } = phone
  document.body.append(view)

  return new Promise<void>((resolve, reject) => {
    part('finish').onclick = () => resolve()
    // While the view is open, going back leaves the capture instead of reaching the app beneath.
    part('leave').onclick = phone.pressBack = () => reject(new Error('The user has left the capture'))
  }).finally(() => {
    // Runs after either outcome, so no overlay or back handler stays behind.
    view.remove()
    phone.pressBack = pressBack
  })
}
