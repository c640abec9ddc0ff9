/*
 * Runs the face check and turns its outcome into either the next signing step or a message on the
 * card. `checkFace` does the whole exchange and answers with a single word; the component stores
 * that word as its state and draws from it. Success is not a state of the card, because it moves
 * the flow on to the expert choice through the store. When a limit is reached, the start button
 * gives way to customer service.
 */
import { Image } from 'expo-image'
import { useState } from 'react'
import { View } from 'react-native'
import { callApiBase, execApi } from '@/api/client'
import { brioApi } from '@/api/endpoints'
import faceCheck from '@/assets/rmSign/faceCheck.png'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Toast } from '@/overlays/Toast'
import { RPVerify } from '@/platform/RPVerify'
import { EStepKey } from '@/slices/rmSign'
import { Actions } from '@/store/actions'
import { useDispatch } from '@/store/hooks'
import { getUid } from '@/store/session'
import { CustomerServiceButton } from './CustomerServiceButton'
import { StepCard } from './StepLayout'

/**
 * The limit names come from the keys of `limits`, so a new entry there widens this type. The
 * comparison that picks `limit` in `FaceVerifyStep` names the keys one by one and has to be
 * extended too.
 */
type State = 'default' | 'fail' | keyof typeof limits

const limits = {
  overDayLimit: { title: '人脸核验今日次数超过限制', tip: '抱歉，今日尝试次数已超限，请联系客服咨询。' },
  overAllLimit: { title: '人脸核验次数超过限制', tip: '抱歉，尝试次数已超限，请联系客服咨询。' },
}

/**
 * Compared as strings with the `code` inside the response data; a numeric code would match none of
 * them.
 */
const OVER_DAY_LIMIT = '102020'
const OVER_ALL_LIMIT = '102021'
const IS_PRACTISING_ADVISER = '102017'

/** The server issues a token, the phone captures the face, and the server judges. Gives nothing if no check began. */
async function checkFace(): Promise<State | 'success' | undefined> {
  // The same parameters serve both requests, so the verdict is asked for the user who got the
  // token.
  const params = { ifaId: getUid() }
  const { data } = await callApiBase(brioApi.rm_sign_get_real_person_auth_token, {
    params,
    showLoading: true,
    showLogin: true,
  })
  if (data?.code === OVER_DAY_LIMIT) return 'overDayLimit'
  if (data?.code === OVER_ALL_LIMIT) return 'overAllLimit'
  // Ends with `undefined` after the message, as do the other cases where no capture began, so the
  // card keeps what it showed before.
  if (data?.code === IS_PRACTISING_ADVISER) return void Toast.show({ message: data.msg || '在职理财师不能签约RM' })
  // From here on a token is certain; without one there is nothing to start the capture with.
  if (!data?.verifyToken) return

  try {
    // Kept apart from `start` because the two failures mean different things: here the user is
    // told to update the app, while an error during the capture counts as a failed check.
    await RPVerify.init()
  } catch {
    return void Toast.show({ message: '请将App升级到最新版本后重试！' })
  }
  try {
    await RPVerify.start(data.verifyToken)
  } catch {
    return 'fail'
  }
  // The capture ending without an error is not yet a pass. The server's verdict decides, and a
  // missing verdict or any status other than '1' counts as 'fail'.
  const verdict = await execApi(brioApi.rm_sign_get_real_person_auth_result, { params, showLogin: true })
  return verdict?.realPersonAuthStatus === '1' ? 'success' : 'fail'
}

/** Proves that the person who holds the phone is the one whose identity was checked. */
export function FaceVerifyStep() {
  const dispatch = useDispatch()
  // Held in the component alone, so mounting the step again starts at 'default', even after a
  // limit was reported.
  const [state, setState] = useState<State>('default')
  // Undefined for 'default' and 'fail', which both keep the start button; the button's text tells
  // the two apart.
  const limit = state === 'overDayLimit' || state === 'overAllLimit' ? limits[state] : undefined

  // An `undefined` outcome changes nothing: after an earlier failure, for instance, the failure
  // picture and the retry button stay.
  async function start() {
    const outcome = await checkFace()
    if (outcome === 'success') dispatch(Actions.rmSign.setRmSignStepKey({ stepKey: EStepKey.choice }))
    else if (outcome) setState(outcome)
  }

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <StepCard title="人脸核验">
        {state === 'default' ? (
          <Image source={faceCheck} alt="" style={styles.picture} />
        ) : (
          <View style={styles.failure}>
            <Icon name="rmSign_fail" size={styles.failIcon} />
            <Text style={styles.failTitle}>{limit?.title ?? '抱歉，身份核验未通过'}</Text>
          </View>
        )}
        {limit ? (
          <>
            <Text style={styles.tip}>{limit.tip}</Text>
            <CustomerServiceButton style={styles.button} />
          </>
        ) : (
          <>
            <View style={styles.tipLine}>
              <Icon name="rmSign_tips" size="tiny" />
              <Text style={styles.tip}>
                请确保核验的人脸为进行<Text style={styles.stressed}>身份证实名的本人</Text>
              </Text>
            </View>
            <BlockButton
              text={state === 'fail' ? '重新核验' : '开始人脸核验'}
              btnCellStyle={styles.button}
              onPress={start}
            />
          </>
        )}
      </StepCard>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { paddingVertical: '46px' },
  picture: { height: '394px', marginHorizontal: '-30px' },
  failure: { alignItems: 'center', gap: '36px', paddingTop: '90px', paddingBottom: '30px' },
  failIcon: { width: '96px', height: '96px' },
  failTitle: { fontSize: '32px', fontWeight: 'bold', color: Color._000_85 },
  tipLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: '10px' },
  tip: { fontSize: '24px', lineHeight: '36px', textAlign: 'center', color: Color._000_45 },
  stressed: { color: Color._f2610a },
  button: { marginTop: '56px', marginBottom: '40px' },
})
