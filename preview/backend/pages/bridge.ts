// A page on which every handler of the bridge can be pressed. It shows the answers, and the app's calls.
import { Hono } from 'hono'
import { ORIGIN } from '../samples'
import { cardStyle, page, pagePicture, tellScript } from './page'

/**
 * `onSuccess` and `onCancel` are names, not functions, because a call crosses the bridge as JSON.
 * The app answers by calling the handler of that name. `map(item)` also passes an index, so a
 * second parameter here would receive it.
 */
const item = (platform: string) => ({
  platform,
  title: '一份写给家庭的资产配置指南',
  desc: '三分钟读懂四类账户',
  link: `${ORIGIN}/act/cms/1?s=bridge`,
  imgUrl: ORIGIN + pagePicture('square', 3),
  onSuccess: 'shared',
  onCancel: 'notShared',
})
/**
 * Again names of handlers, which must also stand in `pageHandlers` for the page to hear them.
 */
const signIn = { success: 'signedIn', fail: 'notSignedIn' }
const choices = [
  { name: '取消', onClick: 'declined' },
  { name: '确定', onClick: 'confirmed' },
]

/**
 * The rows of each section, by its title. A row without data calls the handler with `undefined`:
 * for `headerProps` that is the row which restores the title. An address built from `ORIGIN` is
 * only completed when the page is served.
 */
const calls: Record<string, [label: string, handler: string, data?: object][]> = {
  页面: [
    ['打开网页', 'openWindow', { url: `${ORIGIN}/act/cms/2`, title: '活动详情' }],
    ['打开消息中心', 'openWindow', { url: 'aip://MessageCenter' }],
    ['打开邀请活动', 'openWindow', { key: 'Act625' }],
    ['打开活动页', 'openWindow', { key: 'ActSub', params: `href=${ORIGIN}/act/cms/3` }],
    ['上一页', 'popView', { index: 1 }],
    ['回到首页', 'popToRootView'],
    ['开启回弹', 'viewBounce', { open: true }],
  ],
  导航栏: [
    ['标题和颜色', 'headerProps', { title: '早安，理财师', color: '#FFC900' }],
    ['恢复标题', 'headerProps'],
    ['左侧按钮', 'setLeftBtn', { type: 'back', onClick: 'leftPressed' }],
    ['右侧图标', 'setRightBtn', { type: 'share', onClick: 'rightPressed' }],
    ['右侧文字', 'setRightBtn', { title: '规则', onClick: 'rightPressed' }],
    ['浅色状态栏', 'statusBar', { style: 'Light' }],
    ['深色状态栏', 'statusBar', { style: 'Dark' }],
  ],
  提示: [
    ['对话框', 'alert', { content: '确定要报名参加吗？', buttons: choices }],
    ['轻提示', 'toast', { msg: '报名成功' }],
    ['说明', 'tips', { content: '活动奖励将在三个工作日内发放' }],
    ['加载两秒', 'loading', { show: true }],
  ],
  分享: [
    ['分享面板', 'showShare', { shareArr: ['wechat', 'friends', 'copy'].map(item) }],
    ['发给好友', 'shareTo', item('wechat')],
    ['复制文字', 'clipboard', { type: 'SET', content: 'Varnolo' }],
    ['读取剪贴板', 'clipboard', { type: 'GET' }],
  ],
  账号与设备: [
    ['会话密钥', 'getSkey'],
    ['设备信息', 'deviceInfo'],
    ['注册', 'register', signIn],
    ['登录', 'login', signIn],
    ['退出登录', 'logout'],
  ],
}

/**
 * One string, since it is pasted into the page's script and split at the spaces there. A name used
 * in `calls` but absent here would get no listener, and the app's call would not show in the log.
 * `appAction` is in no row: only the app can start it.
 */
const pageHandlers = 'appAction leftPressed rightPressed confirmed declined shared notShared signedIn notSignedIn'

const sections = Object.entries(calls).map(([title, rows]) => {
  // The buttons stay disabled until `connect` has a bridge, as `call` would fail without one. The
  // attribute is in single quotes because the JSON is full of double ones, so no data may contain
  // a single quote. Missing data becomes the bare word `undefined`, which is a valid argument:
  // `call("getSkey", undefined)`.
  const buttons = rows.map(
    ([label, handler, data]) =>
      `<button disabled onclick='call("${handler}", ${JSON.stringify(data)})'>${label}<small>${handler}</small></button>`,
  )
  return `<section><h2>${title}</h2><div>${buttons.join('')}</div></section>`
})

/**
 * Built once. In a frame of another origin `frameElement` is null, so the page connects through
 * `ownBridge`; otherwise it waits for `RNBridgeReady`. Handlers are registered before `init`, so
 * that no early message is missed. `ownBridge` keeps handlers and pending answers in one map and
 * never removes any, so its growing size keeps ids apart within a millisecond: after the nine
 * handlers the first call is `cb_9_…`, the next `cb_10_…`. The loading sign is hidden by a second
 * call after 2000 ms. The doubled backslash leaves `\n` for the browser's script.
 */
const bridgePage = page(
  '网页与 App',
  `${cardStyle} body { padding-bottom: 130px; }
  section div { display: grid; grid-template-columns: repeat(3, 1fr); gap: 8px; }
  button { padding: 7px 0; border-radius: 8px; font-size: 13px; line-height: 18px; }
  small { display: block; color: #999; font-size: 10px; }
  #log { position: fixed; inset: auto 0 0; height: 96px; padding: 10px 15px 20px; overflow: auto; background: #222735;
    color: #ebdab6; font: 11px/1.6 monospace; white-space: pre-wrap; word-break: break-all; }`,
  `${sections.join('')}<div id="log" role="log">App 的回答显示在这里</div>${tellScript}
  <script>
    let bridge
    const show = (name, value) => document.getElementById('log').prepend(name + ' ' + (JSON.stringify(value) ?? '') + '\\n')

    function call(name, data) {
      bridge.callHandler(name, data, (answer) => show(name, answer))
      if (data?.show) setTimeout(() => call(name, { show: false }), 2000)
    }

    function connect(ready) {
      bridge = ready
      for (const name of '${pageHandlers}'.split(' ')) bridge.registerHandler(name, (data) => show('App → ' + name, data))
      bridge.init()
      for (const button of document.querySelectorAll('button')) button.disabled = false
    }

    // A browser lets the app put nothing into a page of another origin, so such a page brings its own half.
    function ownBridge() {
      const listeners = new Map()
      const hear = ({ responseId, responseData, handlerName, data }) =>
        listeners.get(responseId ?? handlerName)?.(responseData ?? data)
      return {
        init: () => addEventListener('message', ({ source, data }) => source === parent && hear(JSON.parse(data))),
        registerHandler: (name, handler) => listeners.set(name, handler),
        callHandler(handlerName, data, onAnswer) {
          const callbackId = 'cb_' + listeners.size + '_' + Date.now()
          listeners.set(callbackId, onAnswer)
          tell({ handlerName, data, callbackId })
        },
      }
    }

    if (window !== parent && !frameElement) connect(ownBridge())
    else document.addEventListener('RNBridgeReady', (event) => connect(event.bridge))
  </script>`,
)

/**
 * The page holds `ORIGIN` as a placeholder, replaced on each request by the origin under which the
 * device has reached the server. Links and pictures sent to the app therefore open from that
 * device too.
 */
export const bridgePages = new Hono().get('/pages/bridge', (context) =>
  context.html(bridgePage.replaceAll(ORIGIN, new URL(context.req.url).origin)),
)
