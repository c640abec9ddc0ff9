// The stand-in phone's one-key view. Like the carrier's, it covers the app and reports only through events.
import type { Phone } from './phone.web'
import type { AuthEvent, AuthView } from './RiskControl'

/** The number of the sample adviser. */
const OWN_NUMBER = '13800010001'

const markup = `
  <style>
    .one-key { position: fixed; inset: 0; z-index: 10; display: flex; flex-direction: column; align-items: center;
      padding: 16vh 40px 48px; background: linear-gradient(#fff7d9, #fff 36%); color: #333; text-align: center;
      font: 14px/1.5 system-ui, sans-serif; }
    .one-key button { padding: 12px; border: 0; background: none; color: #666; font: inherit; cursor: pointer; }
    .one-key .close { position: absolute; top: 48px; left: 8px; width: 44px; font-size: 26px; line-height: 20px; }
    .one-key .face { display: grid; place-items: center; flex: none; width: 72px; height: 72px; border-radius: 50%;
      background: #ffc900 center / cover; font-size: 34px; font-weight: 700; }
    .one-key .nick { margin-top: 8px; font-weight: 600; }
    .one-key .number { margin-top: 20px; font-size: 26px; font-weight: 600; letter-spacing: 1px; }
    .one-key small { color: #999; font-size: 12px; }
    .one-key .auth { width: 100%; margin-top: 28px; border-radius: 4px; background: #ffc900; color: #262626;
      font-size: 16px; font-weight: 500; }
    .one-key input { margin: 0 6px 0 0; vertical-align: -2px; accent-color: #ffc900; }
    .one-key .warning { min-height: 18px; color: #f2610a; font-size: 12px; }
    .one-key nav { display: flex; gap: 16px; margin-top: auto; }
    .one-key nav button { padding: 10px 22px; border-radius: 22px; background: #000; color: #fff; }
    .one-key nav .wx { background: #07c160; }
  </style>
  <button class="close" aria-label="关闭">×</button>
  <div class="face"></div>
  <div class="nick"></div>
  <div class="number">${OWN_NUMBER.replace(/(\d{3})\d{4}/, '$1****')}</div>
  <small>认证服务由运营商提供</small>
  <button class="auth"></button>
  <button class="switch">使用其他号码</button>
  <label><input type="checkbox"><small>同意《Varnolo用户注册协议》《Varnolo隐私政策》</small></label>
  <div class="warning" role="alert"></div>
  <nav><button class="wx">微信登录</button><button class="apple">Apple 登录</button></nav>`

export function showOneKeyView(phone: Phone, { avatar, nick, showWx, privacyState, hideApple = true }: AuthView) {
  const view = Object.assign(document.createElement('div'), {
    className: 'one-key',
    role: 'dialog',
    ariaLabel: '一键登录',
    innerHTML: markup,
  })
  const part = (name: string) => view.querySelector<HTMLElement>(`.${name}`)!
  const checkbox = view.querySelector('input')!
  const report = (event: AuthEvent) => phone.emit('authViewEvent', event)
  const { pressBack } = phone

  const closingWith = (event: AuthEvent) => () => {
    view.remove()
    phone.pressBack = pressBack
    report(event)
  }
  const onceAgreed = (event: AuthEvent) => () => {
    if (checkbox.checked) closingWith(event)()
    else part('warning').textContent = '请先同意隐私协议'
  }

  if (avatar.startsWith('http')) part('face').style.backgroundImage = `url(${JSON.stringify(avatar)})`
  else part('face').textContent = avatar === 'apple' ? 'A' : 'V'
  part('nick').textContent = nick
  part('auth').textContent = avatar ? '绑定本机号码' : '本机号码一键登录'
  part('wx').hidden = !showWx
  part('apple').hidden = hideApple
  checkbox.checked = Boolean(privacyState)

  part('auth').onclick = onceAgreed({ actionType: 1, token: `carrier-${OWN_NUMBER}` })
  part('switch').onclick = closingWith({ actionType: 2 })
  part('wx').onclick = onceAgreed({ actionType: 3 })
  part('close').onclick = phone.pressBack = closingWith({ actionType: 5 })
  part('apple').onclick = onceAgreed({ actionType: 6 })
  checkbox.onchange = () => {
    part('warning').textContent = ''
    report({ actionType: 222, isChecked: checkbox.checked })
  }

  document.body.append(view)
  report({ actionType: 111 })
}
