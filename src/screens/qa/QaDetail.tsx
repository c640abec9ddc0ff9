/*
 * Shows an answered question with its adviser, its facts and either a player or an offer to buy
 * the answer. The question is read from the store by the route's id; a first load fills it, and a
 * pull or a sign-in refreshes it. Whether the answer is unlocked is worked out from that stored
 * question in each render, so an update of the store is enough to swap the offer for the player.
 * Visits that come from the campaign are reported in addition to the usual clicks.
 */
import { Image } from 'expo-image'
import { useCallback, useEffect } from 'react'
import { View } from 'react-native'
import { Click, EEventId, stats } from '@/api/analytics'
import payingVoice from '@/assets/qa/payingVoice.png'
import qaBg from '@/assets/qa/qaBg.png'
import voice from '@/assets/qa/voice.png'
import { Color } from '@/components/Color'
import { formatSeconds } from '@/components/format/durations'
import { withoutLineBreaks } from '@/components/format/lineBreaks'
import { dayTimeFormat } from '@/components/format/timeFormats'
import { useHeader } from '@/components/headers/useHeader'
import Icon from '@/components/icons/Icon'
import { RefreshControl } from '@/components/lists/RefreshControl'
import { ScrollView } from '@/components/ScrollView'
import { useRecordLoad } from '@/components/states/useRecordLoad'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { FollowItem } from '@/features/advisers/FollowItem'
import { isUnlocked, usePurchase } from '@/features/questions/listening'
import { numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { PAYING_DESC, type StoredQuestion } from '@/slices/question'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { addLoginSuccess } from '@/store/session'
import { entry } from '@/store/slice'
import { PlayerCircle } from './PlayerCircle'

const { fetchQuotaDetail } = Actions.quotaDetail

/** An answered question, with the answer to buy or to play. */
export default function QaDetail({ route }: ScreenProps<'QaDetail'>) {
  // A missing id becomes 0, which the load below receives as undefined and so as no id at all.
  const quotaId = numberParam(route.params.quotaId) ?? 0
  const isFromCampaign = route.params.from === 'putinmarket'
  const question = useStore((state) => entry(state.quotaDetail, quotaId))
  const refreshing = useStore((state) => state.quotaDetail.refreshing)
  const dispatch = useDispatch()
  const { placeholder, isGone } = useRecordLoad({
    id: quotaId || undefined,
    // The first load shows its progress and can be refused. The refresh below sets both flags the
    // other way round, as the content is already on the screen.
    request: (onRefused) => fetchQuotaDetail({ quotaId, refresh: false, showLoading: true, onRefused }),
  })

  // Keeps its identity while the id stays the same, so the sign-in listener is not registered
  // again in each render.
  const refresh = useCallback(
    () => dispatch(fetchQuotaDetail({ quotaId, refresh: true, showLoading: false })),
    [dispatch, quotaId],
  )
  // The listener's remove function is itself the effect's cleanup. It is called without its
  // object, so it must not depend on this.
  useEffect(() => addLoginSuccess(refresh).remove, [refresh])

  // Does nothing for other visits, so callers need not check. Question 12 is reported under
  // quotaId12, and a missing id under quotaIdother.
  const recordCampaign = useCallback(
    (label: string) => {
      if (isFromCampaign) stats(EEventId.PutinMarket, { [`quotaId${quotaId || 'other'}`]: label })
    },
    [isFromCampaign, quotaId],
  )
  // If the id changes while the screen stays open, the cleanup still reports the exit under the
  // old id before the entry under the new one.
  useEffect(() => {
    recordCampaign('进入')
    return () => recordCampaign('退出')
  }, [recordCampaign])

  useHeader({ background: Color.card })

  // A stored entry without a title does not count as loaded. A question that is gone gives way to
  // the placeholder even if the store still holds it.
  if (!question?.title || isGone) return placeholder

  function recordAdviserPress() {
    stats(EEventId.QaDetail, { [Click]: '达⼈头像' })
    recordCampaign('金牌理财师头像')
  }

  // The player is keyed by the question's id, so another question gets a fresh player instead of
  // the state of the last one.
  return (
    <ScrollView refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}>
      <Image source={qaBg} alt="" style={styles.banner} />
      <FollowItem
        uid={question.masterId ?? ''}
        avatar={question.officePic}
        nickname={question.name}
        briefIntro={question.briefIntro}
        userType="USER_TYPE_MASTER"
        onGoMasterIndexClick={recordAdviserPress}
      />
      <View style={styles.card}>
        <Text selectable style={styles.title}>
          {withoutLineBreaks(question.title)}
        </Text>
        <View style={styles.facts}>
          <Icon name="master_earphone" size="tiny" />
          <Text style={styles.fact}>{question.eavesdropNum ?? 0}人偷听</Text>
          <Icon name="master_clock" size="tiny" style={styles.clock} />
          <Text style={styles.fact}>时长{formatSeconds(question.radioTime)}</Text>
          <Text style={[styles.fact, styles.date]}>{dayTimeFormat(question.answerTime)}</Text>
        </View>
        <View style={styles.answer}>
          {isUnlocked(question) ? (
            <PlayerCircle key={quotaId} question={question} />
          ) : (
            <LockedAnswer question={question} onPaid={() => recordCampaign('播放')} />
          )}
        </View>
      </View>
    </ScrollView>
  )
}

/**
 * Offers the answer for sale. While a payment is being confirmed, the stored description equals
 * PAYING_DESC, and the picture and text ask the user to refresh instead of naming the offer.
 */
function LockedAnswer({ question, onPaid }: { question: StoredQuestion; onPaid(): void }) {
  const { offer, buy } = usePurchase(question, { onPaid })
  const isConfirming = question.eavesdropDesc === PAYING_DESC

  // The click is recorded before the purchase starts, so it counts even if the user gives up. The
  // purchase is returned to the button as the result of the press.
  function press() {
    stats(EEventId.QaDetail, { [Click]: '播放按钮' })
    return buy()
  }

  return (
    <Touchable activeOpacity={0.8} style={styles.locked} onPress={press}>
      <Image source={isConfirming ? payingVoice : voice} alt="" style={styles.picture} />
      <Text style={styles.offer}>{isConfirming ? '支付确认中，查询结果请刷新' : offer}</Text>
    </Touchable>
  )
}

/**
 * The banner's own height limits it to a strip at the top, although absoluteFill also pins the
 * bottom. It comes first in the page, so the adviser and the card are drawn over it. The date's
 * automatic margin pushes it to the right end of its row.
 */
const styles = StyleSheet.create({
  banner: { ...StyleSheet.absoluteFill, height: '420px' },
  card: {
    marginHorizontal: '30px',
    marginBottom: '60px',
    paddingTop: '44px',
    paddingHorizontal: '36px',
    borderRadius: '16px',
    backgroundColor: Color.card,
  },
  title: { fontSize: '36px', lineHeight: '54px', fontWeight: '500', color: Color.defaultTextColor },
  facts: { flexDirection: 'row', alignItems: 'center', gap: '8px', marginVertical: '32px' },
  fact: { fontSize: '24px', color: Color.lightTextColor },
  clock: { marginLeft: '24px' },
  date: { marginLeft: 'auto' },
  answer: {
    alignItems: 'center',
    paddingVertical: '56px',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  locked: { alignItems: 'center', gap: '20px' },
  picture: { width: '168px', height: '168px' },
  offer: { fontSize: '26px', color: Color.gold },
})
