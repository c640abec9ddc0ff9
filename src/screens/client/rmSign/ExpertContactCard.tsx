/*
 * Shows the promoter's assigned expert with a QR code to save, followed by a list of common
 * questions. The expert comes from `rmSign.arByRMInfo` in the store; the code section dispatches
 * requests for the binding status and the QR code, and their outcome is read back from that same
 * record. Saving takes a picture of the box around the code, so it is allowed once the current
 * image has really loaded. Until then, a press on the button fetches again.
 */
import { Image } from 'expo-image'
import { useEffect, useRef, useState } from 'react'
import { Animated, View, type ViewInstance } from 'react-native'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { Avatar } from '@/components/pictures/Avatar'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { onSaveToCameraRoll } from '@/features/share/viewShots'
import { Toast } from '@/overlays/Toast'
import { useNativeDriver } from '@/platform/animation'
import { getInvestorChannelId } from '@/slices/channels'
import type { Expert } from '@/slices/rmSign'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { QrSavedPopup } from './QrSavedPopup'
import { EQuestions } from './questions'
import { CardTitle, StepCard } from './StepLayout'

/** The promoter's expert, and the code by which to add them in WeChat. `showAnim` lets it rise into place. */
export function ExpertContactCard({ showAnim }: { showAnim: boolean }) {
  // The empty object stands in until the expert is known, so the rows below render with undefined
  // fields instead of failing.
  const expert = useStore((state) => state.rmSign.arByRMInfo) ?? {}
  // Without `showAnim` the value starts at its end, 1, and the animation in the effect then
  // changes nothing visible.
  const [shown] = useState(() => new Animated.Value(showAnim ? 0 : 1))

  useEffect(() => {
    const entrance = Animated.timing(shown, { toValue: 1, duration: 500, useNativeDriver })
    entrance.start()
    return entrance.stop
  }, [shown])

  // One value drives both effects: at 0.5 the block is half transparent and 50 below its place, at
  // 1 it is opaque and at rest.
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [100, 0] })
  return (
    <Animated.View style={[styles.block, { opacity: shown, transform: [{ translateY }] }]}>
      <StepCard style={styles.card}>
        <CardTitle>专属协作专家</CardTitle>
        <ExpertRow {...expert} />
        <ExpertCode {...expert} />
      </StepCard>
      <SignFaqList />
    </Animated.View>
  )
}

/**
 * A role that is missing, or that does not contain 'FUND', is labelled as an insurance expert.
 */
function ExpertRow({ avatar, nickname, ifaRoleEnum, bound }: Expert) {
  return (
    <View style={styles.expert}>
      <Avatar imgUri={avatar} avatarSize="118px" borderWidth="1px" borderColor={Color._eee} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {nickname}
        </Text>
        <Text numberOfLines={1} style={styles.role}>
          {ifaRoleEnum?.includes('FUND') ? '基金专家' : '保险专家'}
        </Text>
      </View>
      <Text style={styles.note}>{bound ? '已添加微信' : '未添加微信'}</Text>
    </View>
  )
}

function ExpertCode({ arIfaId, qrCode }: Expert) {
  const uid = useStore((state) => state.user.uid)
  const dispatch = useDispatch()
  // Counts the retries and has two uses: as a dependency it makes the effect send its requests
  // again, and as the image's key it mounts a new image, which loads again even if the address is
  // unchanged.
  const [attempt, setAttempt] = useState(0)
  // Holds the address that finished loading rather than a yes or no. When a different `qrCode`
  // arrives, the old value no longer matches, so the new image must load before it can be saved.
  const [loadedCode, setLoadedCode] = useState<string>()
  const box = useRef<ViewInstance>(null)

  useEffect(() => {
    // Both requests need the expert's id, and the binding status needs the user's as well. If
    // either is missing nothing is sent, and the effect runs again when it turns up.
    if (!arIfaId || !uid) return
    dispatch(Actions.rmSign.queryIfaWxBindStatus({ arIfaId, rmIfaId: uid }))
    dispatch(Actions.rmSign.getArWeComQrCodeByIfaid({ ifaId: arIfaId }))
  }, [arIfaId, attempt, dispatch, uid])

  function retry() {
    Toast.show({ message: '二维码尚未加载，请稍后再试' })
    // With no expert known there is no id to fetch a code for, so the expert is requested first.
    // Once `arIfaId` arrives, the effect above asks for the code by itself.
    if (uid && !arIfaId) dispatch(Actions.rmSign.getArByRm({ investorChannelId: getInvestorChannelId() }))
    setAttempt(attempt + 1)
  }

  function save() {
    // Capturing earlier would save an empty grey box, as the picture is taken of the view and not
    // of the image's address.
    if (!qrCode || loadedCode !== qrCode) return retry()
    const successCallback = () => QrSavedPopup.show()
    // The built-in tips are turned off because `QrSavedPopup` tells the user about the success
    // instead.
    return onSaveToCameraRoll(box, { format: 'jpg', quality: 0.95, showTips: false, successCallback })
  }

  return (
    <View style={styles.codeColumn}>
      <Text style={styles.note}>微信二维码</Text>
      <View ref={box} collapsable={false} style={styles.codeBox}>
        {Boolean(qrCode) && (
          <Image
            key={attempt}
            source={qrCode}
            alt="专家的微信二维码"
            style={styles.code}
            onLoad={() => setLoadedCode(qrCode)}
          />
        )}
      </View>
      <BlockButton
        text="保存并添加微信"
        iconName="rmSign_save"
        iconSize={styles.saveIcon}
        btnCellStyle={styles.save}
        btnTextStyle={styles.saveText}
        onPress={save}
      />
    </View>
  )
}

/**
 * Each question's text is its React key, so two entries must not ask the same thing. The dividing
 * line is drawn above the entries from the second on, which leaves none at the top of the card.
 */
function SignFaqList() {
  return (
    <>
      <Text role="heading" style={styles.faqTitle}>
        常见问题
      </Text>
      <StepCard>
        {EQuestions.map(({ ask, answer }, index) => (
          <View key={ask} style={[styles.entry, index > 0 && styles.laterEntry]}>
            <Text style={styles.ask}>{ask}</Text>
            <Text style={styles.answer}>{answer}</Text>
          </View>
        ))}
      </StepCard>
    </>
  )
}

/**
 * The negative top margin of `block` pulls the card up over whatever is laid out before it, so a
 * change in height there may call for a new value here.
 */
const styles = StyleSheet.create({
  block: { marginTop: '-298px' },
  card: { gap: '30px', paddingTop: '30px', paddingBottom: '56px' },
  expert: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: '24px',
    padding: '24px',
    borderRadius: '8px',
    backgroundColor: 'rgba(0, 0, 0, 0.02)',
  },
  texts: { flex: 1, gap: '10px' },
  name: { maxWidth: '313px', fontSize: '32px', fontWeight: 'bold', color: Color._000_85 },
  role: { fontSize: '24px', color: Color._000_45 },
  note: { fontSize: '24px', color: Color._000_25 },

  codeColumn: { alignItems: 'center', gap: '20px', marginTop: '20px' },
  codeBox: {
    width: '240px',
    height: '240px',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: '8px',
    backgroundColor: '#f7f7f7',
  },
  code: { width: '213px', height: '213px' },
  save: { width: '400px', marginTop: '28px', backgroundColor: Color._000_85 },
  saveIcon: { width: '32px', height: '32px' },
  saveText: { fontWeight: 'bold', color: Color.brand },

  faqTitle: { marginLeft: '30px', fontSize: '24px', lineHeight: '90px', fontWeight: 'bold', color: Color._000_85 },
  entry: { gap: '30px', paddingVertical: '30px' },
  laterEntry: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: Color.divider },
  ask: { fontSize: '28px', lineHeight: '42px', color: Color._000_65 },
  answer: { fontSize: '24px', lineHeight: '36px', color: Color._000_45 },
})
