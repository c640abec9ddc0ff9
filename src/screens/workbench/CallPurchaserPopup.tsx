/*
 * Shows a sheet that explains calls through a middle number and starts one. Pressing the button
 * asks the server for the number of this order and passes it to the dialler. When the dialler
 * opens, the caller is told through onSuccess and the sheet closes; once hidden, it removes itself
 * from the overlay layer.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import { execApi, mainApi } from '@/api/client'
import middleNumber from '@/assets/workbench/middleNumber.png'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { Avatar } from '@/components/pictures/Avatar'
import { TitledSheet } from '@/components/popups/TitledSheet'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import { Toast } from '@/overlays/Toast'
import { dial } from '@/platform/linking'

/**
 * Each text is also the React key of its line, so no two may be equal.
 */
const rules = ['每次建联需从APP内发起', '单次通话限时30分钟', '为保证服务质量，通话将会被录音']

interface Props extends LayerProps {
  orderId: string
  /** The adviser's own picture. */
  pic?: string
  /** The dialler has opened. */
  onSuccess(): void
}

function CallSheet({ orderId, pic, onSuccess, removeComponent }: Props) {
  // close comes from TitledSheet's render function, so the sheet has to hand it in with every
  // press.
  async function call(close: () => void) {
    const data = await execApi(mainApi.order.get_virtual_no, { params: { orderId }, showLogin: true })
    // Without an answer the sheet stays open and the button can be pressed again.
    if (!data) return
    // dial is not tried when the answer holds no phone. A missing number and a dialler that did
    // not open end in the same message, and in both cases onSuccess is not called and the sheet
    // stays.
    if (!data.phone || !(await dial(data.phone))) return Toast.show({ message: '无法拨打电话，请稍后再试' })
    onSuccess()
    close()
  }

  // The picture row reads from the adviser on the left, over the middle number, to the buyer on
  // the right, whose Avatar gets no picture.
  return (
    <TitledSheet title="联系购买人" onHidden={removeComponent}>
      {(close) => (
        <>
          <View style={styles.route}>
            <Avatar imgUri={pic} avatarSize="96px" />
            <CallingDots />
            <Image source={middleNumber} alt="" style={styles.middle} />
            <CallingDots />
            <Avatar avatarSize="96px" />
          </View>
          <Text style={styles.title}>{'使用"中间号"建联'}</Text>
          <Text style={styles.subtitle}>更好的保护双方隐私</Text>
          {rules.map((rule) => (
            <Text key={rule} style={styles.rule}>
              {rule}
            </Text>
          ))}
          <ThemeButton
            text="拨打中间号"
            icon="master_call"
            buttonWrapStyle={styles.button}
            onPress={() => call(close)}
          />
        </>
      )}
    </TitledSheet>
  )
}

/**
 * The dots grow more solid from left to right, at 0.25, 0.5 and 1. The opacity doubles as the key,
 * so the values must differ.
 */
const CallingDots = () => (
  <View style={styles.dots}>
    {[0.25, 0.5, 1].map((opacity) => (
      <View key={opacity} style={[styles.dot, { opacity }]} />
    ))}
  </View>
)

/** Dials the buyer through a middle number, which hides each party's own from the other. */
export const CallPurchaserPopup = FixedComponent(CallSheet)

const styles = StyleSheet.create({
  route: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: '20px', marginVertical: '36px' },
  middle: { width: '204px', height: '204px' },
  dots: { flexDirection: 'row', gap: '12px' },
  dot: { width: '10px', height: '10px', borderRadius: '5px', backgroundColor: Color.themeColor },
  title: { fontSize: '36px', fontWeight: 'bold', textAlign: 'center', color: Color.defaultTextColor },
  subtitle: {
    marginTop: '8px',
    marginBottom: '28px',
    fontSize: '28px',
    textAlign: 'center',
    color: Color.descTextColor,
  },
  rule: { fontSize: '24px', lineHeight: '42px', textAlign: 'center', color: Color.lightTextColor },
  button: { marginTop: '44px', marginBottom: '24px', marginHorizontal: '30px' },
})
