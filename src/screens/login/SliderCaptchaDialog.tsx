/*
 * Shows a slider captcha page in an overlay and turns its outcome into a promise. Creating the
 * dialog puts the panel on the screen, show waits for the result for a limited time, and dispose
 * takes the panel away. Page messages, load errors and closing all feed one signal, whose promise
 * show returns. The caller has to call dispose, because a result does not hide the panel.
 */
import { useRef, useState } from 'react'
import { ActivityIndicator } from 'react-native'
import { deviceId } from '@/api/http'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { CaptchaPanel } from '@/features/captcha/CaptchaPanel'
import { FixedComponent, whenClosed, type LayerProps } from '@/overlays/FixedComponent'
import { createSignal, within } from '@/platform/timing'
import { WebFrame } from '@/platform/WebFrame'
import {
  appUserAgent,
  originOf,
  parseMessage,
  scriptLiteral,
  uncached,
  type PageMessage,
  type WebFrameHandle,
} from '@/platform/webPage'
import { settings } from '@/settings'
import { isRecord } from '@/store/merge'

/**
 * The limit starts to run when show is called, not when the panel appears.
 */
const TIME_LIMIT = 10_000

/** What the page hands over; null when the user gave up or the page failed; undefined when no result came. */
type SliderResult = { token: unknown; sign: unknown; sessionId: unknown } | null | undefined

function NoCaptchaWebView({ onResult }: LayerProps & { onResult(result: SliderResult): void }) {
  const frame = useRef<WebFrameHandle>(null)
  const [isLoading, setLoading] = useState(true)

  // Runs once the page has loaded. The panel may be closed while the device id is awaited, hence
  // the optional call on the frame.
  async function introduceDevice() {
    const id = await deviceId
    // The page may have gone on to another host.
    const isOwnPage = `location.origin === ${scriptLiteral(originOf(settings.h5Host))}`
    // The origin is compared inside the page at the moment of injection, so a page of another host
    // does not get the id.
    frame.current?.injectJavaScript(`if (${isOwnPage}) window.__UDID = ${scriptLiteral(id)}`)
  }

  // A message that cannot be parsed has no type and is ignored, like any unknown type. A success
  // without a record as data counts as no result. The check does not cover the three fields, so
  // they stay unknown and may be undefined.
  function handleMessage(message: PageMessage) {
    const { type, data } = parseMessage(message.data) ?? {}
    if (type === 'ncError') onResult(null)
    if (type !== 'ncSuccess') return
    onResult(isRecord(data) ? { token: data.token, sign: data.sign, sessionId: data.sessionId } : undefined)
  }

  return (
    <CaptchaPanel title="滑动获取验证码" onClose={() => onResult(null)}>
      <WebFrame
        ref={frame}
        accessibilityLabel="滑动验证"
        source={uncached(`${settings.h5Host}/html/noCaptcha.html`)}
        userAgentSuffix={appUserAgent()}
        mixedContentMode="compatibility"
        bounces={false}
        scalesPageToFit={false}
        onLoad={introduceDevice}
        onLoadEnd={() => setLoading(false)}
        onError={() => onResult(undefined)}
        onMessage={handleMessage}
      />
      {isLoading && <ActivityIndicator color={Color.lightTextColor} style={styles.waiting} />}
    </CaptchaPanel>
  )
}

const Panel = FixedComponent(NoCaptchaWebView)

/** The slider captcha, on the screen from its creation until `dispose`. */
export class SliderCaptchaDialog {
  /**
   * Has to be initialised before the layer, whose initialiser reads its emit.
   */
  private readonly result = createSignal<SliderResult>()
  private readonly layer = Panel.show({ onResult: this.result.emit })

  show() {
    // Covers the panel being closed from outside, which would otherwise leave show waiting for the
    // limit. After a real result this null changes nothing, as a promise settles once.
    whenClosed(this.layer).then(() => this.result.emit(null))
    return within(TIME_LIMIT, this.result.promise)
  }

  dispose = () => Panel.hide(this.layer)
}

/**
 * The spinner lies over the page, and without pointerEvents 'none' it would catch touches meant
 * for the slider.
 */
const styles = StyleSheet.create({
  waiting: { ...StyleSheet.absoluteFill, top: '96px', pointerEvents: 'none' },
})
