/*
 * Collects a description of the user's situation and starts the payment for one consultation. Each
 * edit goes both to local state, which feeds the field, and to the store, whose text is offered
 * again when the screen next opens. The button leads through the length check and the sign-in
 * check to PayController, which reports back to finish. From there the user goes on to the result
 * screen or to the processing screen, unless they have already left this form.
 */
import { Image } from 'expo-image'
import { useEffect, useRef, useState, type ReactNode } from 'react'
import { View, type ScrollViewInstance } from 'react-native'
import { EEventId, stats } from '@/api/analytics'
import { askToSignIn } from '@/api/feedback'
import bookingSteps from '@/assets/qa/bookingSteps.png'
import { Color } from '@/components/Color'
import { KeyboardAvoider } from '@/components/KeyboardAvoider'
import { ScrollView } from '@/components/ScrollView'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { TextInput } from '@/components/TextInput'
import { BusinessType, PayController, PayResultType, type PayResult } from '@/features/pay/PayController'
import { CounterBar } from '@/features/questions/CounterBar'
import { useUnsavedInput } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { numberParam, textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Dialog } from '@/overlays/Dialog'
import { Toast } from '@/overlays/Toast'
import { dismissKeyboard } from '@/platform/keyboard'
import { settings } from '@/settings'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { addLoginOutSuccess, isLogin } from '@/store/session'
import { ConsultButton } from './ConsultButton'

/**
 * Checked on the press and not by the button's disabled state, so a text of 1 to 9 characters can
 * still be submitted and is answered with a message.
 */
const MIN_LENGTH = 10
/**
 * The field itself does not cut the text. At 301 characters the button is disabled, and it works
 * again once the text is back to 300.
 */
const MAX_LENGTH = 300

const record = (label: string) => stats(EEventId.ConsultDetail, { Reserve: label })

/** The user describes their situation, and pays for a consultation. */
export default function ConsultOrder({ route }: ScreenProps<'ConsultOrder'>) {
  const { params } = route
  const draft = useStore((state) => state.global.consultCont)
  // Keeps the stored text as it was on the first render. The draft above changes with each key
  // press, and an effect that depended on it would ask about restoring what is being typed.
  const [earlierText] = useState(draft)
  const dispatch = useDispatch()
  const [consultDesc, setConsultDesc] = useState('')
  const [hasFocus, setHasFocus] = useState(false)
  const page = useRef<ScrollViewInstance>(null)

  useEffect(() => {
    // With no earlier text there is no dialog, and therefore nothing to clean up.
    if (!earlierText) return
    // The field stays empty until the user answers. Confirming copies the text into local state
    // only, because it came from the store in the first place.
    const dialog = Dialog.show({
      title: '是否恢复之前输⼊的描述',
      buttons: [
        { text: '取消', onPress: () => dispatch(Actions.consultDetail.clearConsult()) },
        { text: '确定', onPress: () => setConsultDesc(earlierText) },
      ],
    })
    // Leaving the screen takes the unanswered question along, so it cannot appear over another
    // screen and set the state of a form that is gone.
    return () => Dialog.hide(dialog)
  }, [dispatch, earlierText])

  // Also the one on offer. Once its writer has gone, it would be saved as a visitor's.
  useUnsavedInput(Boolean(draft))
  // The effect returns the subscription's remove function, which React calls on unmount.
  useEffect(() => addLoginOutSuccess(() => setConsultDesc('')).remove, [])

  // Both writes are needed: the field shows the local state, while the store's copy outlives this
  // screen and drives the unsaved-input guard.
  function changeText(consult: string) {
    setConsultDesc(consult)
    dispatch(Actions.consultDetail.setConsult({ consult }))
  }

  // The picture (246) and the service box with its margins (30 + 96 + 30) end at 402. Scrolling by
  // 394 moves them out of view and leaves the description's heading just below the top edge.
  const showInput = () => page.current?.scrollTo({ y: px(394) })

  // Scrolls at once, and also sets hasFocus, which shows the counter and makes onLayout repeat the
  // scroll when the keyboard changes the page's height.
  function focus() {
    record('focus输⼊框')
    showInput()
    setHasFocus(true)
  }

  function book() {
    // Comes before the analytics call, so a press with too short a text is not counted as a
    // booking.
    if (consultDesc.length < MIN_LENGTH) return Toast.show({ message: '描述需不少于10个字' })
    record('开始预约按钮')
    dismissKeyboard()
    // The press ends here for a visitor. Nothing is paid, and this function does not resume after
    // the sign-in.
    if (!isLogin()) return void askToSignIn()
    return new PayController(BusinessType.service, numberParam(params.consultId) ?? '').checkout(
      { consultDesc },
      finish,
    )
  }

  function finish(payResult: PayResult) {
    // This result leaves everything as it is: the form stays open with its text. It has to be
    // tested before the screen check, which would otherwise empty the field.
    if (payResult === PayResultType.isFreeChange) return
    // WeChat's answer may come after the user has gone elsewhere. An empty form is not paid for again by mistake.
    if (NavigationService.currentKey() !== route.key) return setConsultDesc('')
    // Anything but success that gets this far counts as undecided and goes to the processing
    // screen, not to an error message.
    if (payResult === PayResultType.success) {
      // Replaces the form, so that going back from the result does not lead to an order that is
      // already paid.
      NavigationService.replace('ConsultResult', { masterName: textParam(params.masterName) })
    } else {
      NavigationService.navigate('PayProcessing', {
        serviceType: 'consult',
        completeTo: () => NavigationService.pop(3),
      })
    }
  }

  // The counter and the button bar stand outside the scroll view, so they stay visible while the
  // page scrolls. Taps are handled even with the keyboard up, so a control in the page needs no
  // extra tap to close it first.
  return (
    <KeyboardAvoider style={styles.page}>
      <ScrollView
        ref={page}
        keyboardShouldPersistTaps="handled"
        // On a tall phone the page can scroll that far only once the keyboard has made it lower.
        onLayout={() => hasFocus && showInput()}
      >
        <Image source={bookingSteps} alt="" style={styles.picture} />
        <View style={styles.service}>
          <Text numberOfLines={1} style={styles.serviceName}>
            {textParam(params.title)}
          </Text>
        </View>
        <Section title="请简单描述你的情况">
          <TextInput
            multiline
            value={consultDesc}
            placeholder="你的个人情况与方便通话的时间段，不少于10字"
            style={styles.input}
            onChangeText={changeText}
            onFocus={focus}
            onBlur={() => setHasFocus(false)}
          />
        </Section>
        <Terms />
      </ScrollView>
      {hasFocus && <CounterBar length={consultDesc.length} limit={MAX_LENGTH} />}
      <ConsultButton
        priceE2={numberParam(params.priceE2)}
        serveTimeDesc={textParam(params.serveTimeDesc)}
        btnTitle="立即支付"
        isBtnDisabled={consultDesc.length === 0 || consultDesc.length > MAX_LENGTH}
        submitFunc={book}
      />
    </KeyboardAvoider>
  )
}

function Terms() {
  return (
    <>
      <Section title="服务保障">
        <Text style={styles.term}>
          1.当完成预约付款后，<Text style={styles.emphasis}>金牌理财师将会在24小时内与你电话联系，</Text>
          约定合适的时间完成本次语音咨询服务。
        </Text>
        <Text style={styles.term}>
          2.语音咨询服务将通过中间号码进行电话建联，平台严格保护双方隐私，不暴露真实手机号码。
        </Text>
        <Text style={styles.term}>
          3.中间号通话全程录音并加密存储，如对服务效果不满意，可联系客服介入回听录音并申请退款。
        </Text>
      </Section>
      <Section title="平台提示">
        <Text style={styles.term}>
          1.本平台禁止金牌理财师以任何形式进行证券、期货的投资咨询服务，包括预测证券品种的走势或对投资证券的可行性提出分析建议。
        </Text>
        <Text style={styles.term}>2.本平台禁止金牌理财师以任何形式推介私募基金或其它不符合法律法规的证券产品。</Text>
        <Text selectable style={styles.term}>
          3.如有以上情况发生，请及时联系平台私人助理：{settings.serviceWeChatId}。
        </Text>
      </Section>
    </>
  )
}

/**
 * The caption has the heading role, so a screen reader can announce it as one and jump between the
 * sections.
 */
function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Text role="heading" style={styles.heading}>
        {title}
      </Text>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  picture: { width: '750px', height: '246px' },
  service: {
    height: '96px',
    justifyContent: 'center',
    margin: '30px',
    paddingHorizontal: '24px',
    borderRadius: '8px',
    backgroundColor: Color.page,
  },
  serviceName: { fontSize: '30px', fontWeight: '500', color: Color.defaultTextColor },
  section: { gap: '16px', marginTop: '10px', marginBottom: '30px', marginHorizontal: '30px' },
  heading: { fontSize: '30px', fontWeight: 'bold', color: Color.defaultTextColor },
  input: {
    flex: 0,
    flexBasis: 'auto',
    height: '260px',
    padding: '20px',
    borderWidth: '1px',
    borderRadius: '8px',
    borderColor: Color._ddd,
    fontSize: '28px',
    textAlignVertical: 'top',
  },
  term: { fontSize: '24px', lineHeight: '38px', color: Color.lightTextColor },
  emphasis: { color: Color.priceColor },
})
