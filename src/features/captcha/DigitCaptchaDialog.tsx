/*
 * Shows a picture of digits, lets the user type four of them and hands them to the code that
 * opened the dialog. The panel reports through `onCode`, a signal turns that into a promise, and
 * `getCode` returns it. For another try the owner calls `refreshImg` and then `getCode` again,
 * since each round has its own signal. Neither sending a code nor pressing the close button hides
 * the layer here; the owner ends it with `dispose`.
 */
import { Image } from 'expo-image'
import { useEffect, useRef, useState } from 'react'
import { View, type TextInputInstance } from 'react-native'
import { getCaptchaImg } from '@/api/captcha'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { TextInput } from '@/components/TextInput'
import { Touchable } from '@/components/Touchable'
import { FixedComponent, whenClosed, type LayerHandle, type LayerProps } from '@/overlays/FixedComponent'
import { dismissKeyboard } from '@/platform/keyboard'
import { createSignal } from '@/platform/timing'
import { CaptchaPanel } from './CaptchaPanel'

interface Texts {
  buttonText: string
  /** The small line at the bottom. */
  motto: string
}

interface Props extends Texts, LayerProps {
  /** Each new round starts over, with a new picture. */
  round: number
  onCode(code: string | null): void
}

function DigitCaptcha({ buttonText, motto, round, onCode }: Props) {
  const input = useRef<TextInputInstance>(null)
  const [taps, setTaps] = useState(0)
  // Undefined while the first picture is on its way, null when there is none to show.
  const [img, setImg] = useState<string | null>()
  // Changes with a new round from outside and with a tap on the picture. Round 1 after 2 taps
  // gives "1.2"; the dot keeps round 1 with 12 taps apart from round 11 with 2.
  const attempt = `${round}.${taps}`
  const [typed, setTyped] = useState({ attempt, code: '' })
  // Typed digits count only for the attempt in which they were typed. Those typed at "0.0" drop
  // out in the same render that makes it "0.1", with no effect needed to reset them.
  const code = typed.attempt === attempt ? typed.code : ''

  useEffect(() => {
    let isLatest = true
    input.current?.focus()
    // When no new picture comes, the one on show stays; with neither, the state becomes null,
    // which brings up the retry text. `isLatest` drops an answer that arrives after a newer
    // attempt has begun or the panel has gone.
    getCaptchaImg().then((next) => isLatest && setImg((shown) => next ?? shown ?? null))
    return () => void (isLatest = false)
  }, [attempt])

  function send() {
    dismissKeyboard()
    onCode(code)
  }

  // A phone pad also offers signs such as + and *, so the button waits for four digits in a row.
  // With `maxLength` 4 that leaves room for nothing else.
  return (
    <CaptchaPanel title="安全校验" onClose={() => onCode(null)}>
      <View style={styles.row}>
        <Icon name="safeTipCaptcha" size={styles.shield} fill={Color.descTextColor} />
        <TextInput
          ref={input}
          placeholder="请输入右侧数字"
          keyboardType="phone-pad"
          maxLength={4}
          value={code}
          onChangeText={(text) => setTyped({ attempt, code: text })}
        />
        <Touchable aria-label="换一张" hitSlop={slop(16)} style={styles.picture} onPress={() => setTaps(taps + 1)}>
          {img === null && <Text style={styles.retry}>点击重试</Text>}
          {img ? (
            <Image
              source={{ uri: img }}
              contentFit="fill"
              style={StyleSheet.absoluteFill}
              onError={() => setImg(null)}
            />
          ) : null}
        </Touchable>
      </View>
      <ThemeButton text={buttonText} disabled={!/\d{4}/.test(code)} buttonWrapStyle={styles.button} onPress={send} />
      <View style={styles.footer}>
        <View style={styles.line} />
        <Text style={styles.motto}>{motto}</Text>
        <View style={styles.line} />
      </View>
    </CaptchaPanel>
  )
}

const Panel = FixedComponent(DigitCaptcha)

/** The digit captcha, on the screen from its creation until `dispose`. */
export class DigitCaptchaDialog {
  private round = 0
  /**
   * Replaced in every round, because a promise settles only once.
   */
  private code = createSignal<string | null>()
  private readonly layer: LayerHandle
  /**
   * Ends the wait when the layer closes without an answer. The code's promise stands first in the
   * race, so a code sent before the closing still wins.
   */
  private readonly closing: Promise<null>

  constructor(private readonly texts: Texts) {
    this.layer = Panel.show({ ...texts, round: this.round, onCode: this.code.emit })
    this.closing = whenClosed(this.layer).then(() => null)
  }

  /** The digits that the user sends; null when the dialog closes without them. */
  getCode = () => Promise.race([this.code.promise, this.closing])

  refreshImg() {
    // The new signal must exist before the update, which hands its `emit` to the panel. The other
    // way round, the panel would answer the old promise while `getCode` waits on the new one.
    this.code = createSignal()
    // Counted up before it is passed: the first refresh turns attempt "0.0" into "1.0", which
    // fetches a picture and voids the typed digits.
    Panel.update(this.layer, { ...this.texts, round: ++this.round, onCode: this.code.emit })
  }

  dispose = () => Panel.hide(this.layer)
}

/**
 * The picture's place has a fixed size, so the row does not shift while a picture loads. The
 * footer takes the height that is left in the box.
 */
const styles = StyleSheet.create({
  row: {
    marginTop: '64px',
    marginHorizontal: '60px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '20px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color._ddd,
  },
  shield: { width: '26px', height: '30px' },
  picture: {
    width: '150px',
    height: '66px',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#F4FFFF',
  },
  retry: { fontSize: '24px', color: Color._207be4 },
  button: { width: '420px', marginTop: '70px', marginBottom: 0, alignSelf: 'center' },
  footer: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: '16px' },
  line: { width: '48px', height: StyleSheet.hairlineWidth, backgroundColor: '#CCCCCC' },
  motto: { fontSize: '20px', color: '#CCCCCC' },
})
