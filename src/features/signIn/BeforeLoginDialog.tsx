/*
 * Asks an iOS user whether to sign in, and resolves to the answer; on other systems it resolves to
 * true at once and shows nothing. The prompt itself returns nothing: accepting sets a flag, every
 * way out closes the layer, and the flag is read after the closing.
 */
import { View } from 'react-native'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useBackPress } from '@/overlays/backPress'
import { FixedComponent, whenClosed, type LayerProps } from '@/overlays/FixedComponent'
import { os } from '@/platform/device'

function Prompt({ onAccept, removeComponent: close }: LayerProps & { onAccept(): void }) {
  // The back button closes without `onAccept`, and so counts as a refusal, like the cancel button.
  useBackPress(close)

  function accept() {
    // The answer is recorded before the layer closes, because the caller reads it as soon as the
    // closing is known.
    onAccept()
    close()
  }

  // The veil claims the touches that no button takes, so a tap beside the box does not close the
  // dialog.
  return (
    <View style={styles.veil} onStartShouldSetResponder={() => true}>
      <View role="dialog" aria-modal aria-label="需要登录" style={styles.box}>
        <View style={styles.band}>
          <Text style={styles.title}>需要登录</Text>
        </View>
        <Text style={styles.text}>登录后将能够从你的任何一台iOS和其他终端上同步账户内的免费和收费内容</Text>
        <BlockButton text="立即登录" btnCellStyle={styles.button} onPress={accept} />
        <Touchable style={styles.cancel} hitSlop={slop(24)} onPress={close}>
          <Text style={styles.cancelText}>取消</Text>
        </Touchable>
      </View>
    </View>
  )
}

const PromptLayer = FixedComponent(Prompt)

/** Whether the user wants to sign in. Only iOS asks. */
export default async function BeforeLoginDialog() {
  if (os !== 'ios') return true
  // Stays false unless the user accepts, so a layer closed in some other way means no.
  let isAccepted = false
  await whenClosed(PromptLayer.show({ onAccept: () => (isAccepted = true) }))
  return isAccepted
}

/**
 * The box has a fixed height. The automatic vertical margins of `text` take up what is left, which
 * keeps both buttons at the bottom.
 */
const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  box: { width: '590px', height: '516px', borderRadius: '12px', backgroundColor: Color.card },
  band: {
    height: '120px',
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  title: { fontSize: '36px', fontWeight: '500', color: Color.defaultTextColor },
  text: {
    marginVertical: 'auto',
    marginHorizontal: '40px',
    fontSize: '28px',
    lineHeight: '42px',
    color: Color.descTextColor,
    textAlign: 'center',
  },
  button: { marginHorizontal: '50px' },
  cancel: {
    width: '240px',
    height: '38px',
    marginVertical: '36px',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
  },
  cancelText: { fontSize: '26px', color: '#CCCCCC' },
})
