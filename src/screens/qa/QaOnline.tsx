/*
 * Takes the text of a question, finds the adviser who is to answer it and carries the payment
 * through to a result screen. A press on the header's button runs the steps in order: length,
 * sign-in, adviser, payment. The user may leave during the waits, so the screen is checked again
 * before the flow goes on. Free and paid questions both end in the same function, which decides
 * what happens to the draft and which screen follows.
 */
import { Image } from 'expo-image'
import { useEffect, useRef, useState } from 'react'
import { View, type ScrollViewInstance } from 'react-native'
import { EEventId, stats } from '@/api/analytics'
import type { Id } from '@/api/answers/common'
import { execApi, mainApi } from '@/api/client'
import { explainFailure } from '@/api/endedSession'
import tipPicture from '@/assets/qa/qaOnlineTips.png'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { KeyboardAvoider } from '@/components/KeyboardAvoider'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { TextInput } from '@/components/TextInput'
import { BusinessType, PayController, PayResultType, type PayResult } from '@/features/pay/PayController'
import { payResultTexts } from '@/features/pay/payTypes'
import { Counter } from '@/features/questions/CounterBar'
import { FreePay } from '@/features/questions/FreePay'
import { useLeaveGuard } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { flagParam, numberParam, textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Toast } from '@/overlays/Toast'
import { dismissKeyboard, onKeyboard } from '@/platform/keyboard'
import { timeout } from '@/platform/timing'
import { ECouponState, ECouponType } from '@/slices/coupons'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import { isAudit } from '@/store/reviewMode'
import { isLogin } from '@/store/session'
import { cleanQuestion, MAX_QUESTION_LENGTH, MIN_QUESTION_LENGTH } from './questionText'
import { showSignInPrompt } from './signInPrompt'
import { useQuestionDraft } from './useQuestionDraft'

/**
 * Time given to the keyboard to close before the sign-in prompt appears.
 */
const KEYBOARD_CLOSE_MS = 200

const record = (key: 'visits' | 'click', label: string) =>
  stats(EEventId.QaOnline, { [`questionInputPage-${key}`]: label })

/** The user writes a question, to an adviser or in a category, and pays for it. */
export default function QaOnline({ route }: ScreenProps<'QaOnline'>) {
  // Missing and negative values become 0, which means that the question goes to the adviser named
  // in the route.
  const categoryId = Math.max(numberParam(route.params.categoryId) ?? 0, 0)
  const hasCategory = categoryId > 0
  // The route gives only the starting value; a payment result can switch it later.
  const [isFree, setIsFree] = useState(flagParam(route.params.isFreeMasterId))
  const couponCount = useAskCouponCount()
  // The hook is told whether the coupon count has arrived. A failed request counts as arrived,
  // because it sets the count to 0.
  const { text, changeText, clear } = useQuestionDraft(couponCount !== undefined)
  const page = useRef<ScrollViewInstance>(null)
  // Looks at the raw text and only enables the button. The minimum is checked on the cleaned text
  // after the press, so a text that is too short can be sent but gets a message.
  const modified = text.length > 0 && text.length <= MAX_QUESTION_LENGTH

  useEffect(() => {
    record('visits', '进入')
    // The input stands near the top of the page, so scrolling there brings it into view above the
    // keyboard.
    const keyboard = onKeyboard('show', () => page.current?.scrollTo({ y: 0 }))
    return () => {
      keyboard.remove()
      record('visits', '退出')
    }
  }, [])

  async function ask() {
    record('click', '提问页-点击提问按钮')
    const title = cleanQuestion(text)
    if (title.length < MIN_QUESTION_LENGTH) return Toast.show({ message: '问题不能少于10个字（不计空格）' })

    dismissKeyboard()
    // Taken before the first wait, so that later checks compare with the screen on which the
    // button was pressed.
    const isStillHere = NavigationService.rememberScreen()
    if (!isLogin()) {
      await timeout(KEYBOARD_CLOSE_MS)
      return isStillHere() && showSignInPrompt()
    }

    // A category needs a request to find its adviser, while a direct question already has one in
    // the route.
    const uid = hasCategory ? await matchAdviser(categoryId) : textParam(route.params.uid)
    // Someone who left during the matching must not be led into a payment.
    if (!isStillHere()) return
    if (!uid) return explainFailure('系统繁忙，请重启APP后再试')

    const order = { title, categoryIds: [categoryId] }
    // The free way returns its result, whereas the checkout below reports it through a callback.
    if (isFree) return finish(uid, await new FreePay(BusinessType.question, uid).pay(order))
    // The channel is 1 for a question in a category and 0 for one to a chosen adviser. In the
    // latter case the category list is [0].
    const fields = { ...order, channel: hasCategory ? 1 : 0 }
    // Each attempt may be matched with another adviser.
    const item = hasCategory ? `category ${categoryId}` : uid
    await new PayController(BusinessType.question, uid, item).checkout(fields, (payResult) => finish(uid, payResult))
  }

  /** The text stays as a draft while its payment is not certain. */
  function finish(uid: Id, payResult: PayResult | undefined) {
    // Without a result nothing has been settled, so the text and the screen stay as they are.
    if (payResult === undefined) return
    // Switches between the free and the paid way and keeps the text. The price tip appears or goes
    // accordingly, and the user has to press again.
    if (payResult === PayResultType.isFreeChange) return setIsFree(!isFree)

    clear({ keepsDraft: payResult === PayResultType.processing })
    // The user may have gone elsewhere meanwhile, or have followed a push.
    if (NavigationService.currentKey() !== route.key) return Toast.show({ message: payResultTexts[payResult] })
    // Both branches replace this form, so going back from the next screen does not lead to a
    // question that has already been sent.
    if (payResult === PayResultType.processing) {
      NavigationService.replace('PayProcessing', { serviceType: 'quota', completeTo: () => NavigationService.pop(2) })
    } else {
      // With a category, two screens are popped: the result and the one beneath it. Without one,
      // only the result goes.
      const completeTo = () => NavigationService.pop(hasCategory ? 2 : 1)
      NavigationService.replace('QuestionResult', { uid, categoryId, completeTo })
    }
  }

  // Nothing to ask, because the draft is kept. But as a guarded form it is replaced by a link to another one: merged
  // parameters would send the question to the wrong adviser.
  useLeaveGuard(false)

  function goBack() {
    record('click', '提问⻚-点击返回按钮')
    NavigationService.back(route.key)
  }

  useHeader({
    background: Color.card,
    onBack: goBack,
    right: {
      title: '提问',
      tintColor: Color.themeColor,
      disabled: !modified,
      style: !modified && styles.faint,
      onPress: ask,
    },
  })

  // With "handled", a tap on a control works while the keyboard is open instead of merely closing
  // it. The tip treats an unknown coupon count like 0 and shows the price until the count arrives.
  return (
    <KeyboardAvoider style={styles.page}>
      <ScrollView ref={page} keyboardShouldPersistTaps="handled">
        {!isFree && <PriceTip hasCoupon={Boolean(couponCount)} />}
        <TextInput
          multiline
          autoFocus
          value={text}
          placeholder="请输入你的问题内容，不少于10字…"
          style={styles.input}
          onChangeText={changeText}
        />
        <View style={styles.bottom}>
          <Text style={styles.notice}>请勿向金牌理财师提问有关预测证券市场或证券品种走势、买卖建议等相关内容。</Text>
          <Counter length={text.length} limit={MAX_QUESTION_LENGTH} />
        </View>
      </ScrollView>
    </KeyboardAvoider>
  )
}

/** The adviser whom the server picks for a category, if there is one. */
async function matchAdviser(categoryId: number) {
  // The callback fills this in while the action is awaited. If it is not called, the empty string
  // remains.
  let masterId = ''
  await dispatchAndWait(
    Actions.quickQuestion.getFastQuotaCategoryMasterId({ categoryId, callBack: (id) => (masterId = id) }),
  )
  // An empty string converts to 0, so it gives undefined just as an id of "0" does, and the caller
  // then shows its failure message.
  return Number(masterId) > 0 ? masterId : undefined
}

/** Undefined until the server has answered, and 0 when that fails. A visitor who signs in gets their own count. */
function useAskCouponCount() {
  const uid = useStore((state) => state.user.uid)
  const [count, setCount] = useState<number>()

  // Runs again when the user id changes. The old count is not reset, so it stays until the new
  // answer arrives.
  useEffect(() => {
    const params = { couponType: ECouponType.ask, state: ECouponState.valid }
    execApi(mainApi.coupon.get_user_total, { params, showLoading: false }).then((data) => setCount(data?.total ?? 0))
  }, [uid])

  return count
}

/**
 * The first line depends on the coupon; the note about the reward is left out in audit mode,
 * whatever the coupon says.
 */
function PriceTip({ hasCoupon }: { hasCoupon: boolean }) {
  return (
    <View style={styles.tip}>
      <Image source={tipPicture} alt="" style={styles.tipPicture} />
      <View style={styles.tipTexts}>
        <Text style={styles.tipTitle}>
          {hasCoupon ? '用券免费提问，请合理编辑内容' : '提问价格：9.9Varno币，请合理编辑内容'}
        </Text>
        {!isAudit() && (
          <Text style={styles.tipNote}>
            若问题被人偷听，还能获得<Text style={styles.reward}> 45%的偷听费奖励</Text>
          </Text>
        )}
      </View>
    </View>
  )
}

/**
 * The input gives up flexible sizing for an automatic height, so it starts at 331px and grows with
 * the text while the page around it scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  faint: { opacity: 0.5 },
  tip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: '20px',
    paddingVertical: '24px',
    paddingHorizontal: '30px',
    backgroundColor: Color._ffc900_10,
  },
  tipPicture: { width: '64px', height: '64px' },
  tipTexts: { flex: 1, gap: '4px' },
  tipTitle: { fontSize: '26px', fontWeight: '500', color: Color.defaultTextColor },
  tipNote: { fontSize: '22px', color: Color.lightTextColor },
  reward: { color: Color.priceColor },
  input: {
    flex: 0,
    flexBasis: 'auto',
    height: 'auto',
    minHeight: '331px',
    padding: '30px',
    lineHeight: '48px',
    textAlignVertical: 'top',
  },
  bottom: {
    flexDirection: 'row',
    gap: '40px',
    marginHorizontal: '30px',
    paddingVertical: '20px',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  notice: { flex: 1, fontSize: '22px', lineHeight: '34px', color: Color.lightTextColor },
})
