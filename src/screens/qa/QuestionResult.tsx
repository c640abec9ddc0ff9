/*
 * Confirms to the user that a question has been put to an adviser, and recommends services and
 * answers below. The route's uid and category start the request, and the result is read back from
 * the store, where it counts only if it belongs to the same adviser. A category above 0 also
 * brings in the matching animation and a delayed entrance of the content. The finish button
 * replaces this page with the user's question list.
 */
import { Image } from 'expo-image'
import { useLayoutEffect, type ReactNode } from 'react'
import { Animated, View } from 'react-native'
import { Click, EEventId, stats } from '@/api/analytics'
import type { Consultation } from '@/api/answers/consultation'
import headerBg from '@/assets/qa/resultHeaderBg.png'
import { Color } from '@/components/Color'
import { PageHeader } from '@/components/headers/PageHeader'
import { LineHeng } from '@/components/Line'
import { Avatar, MASTER } from '@/components/pictures/Avatar'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { StoredQaItem } from '@/features/questions/QaItem'
import { NavigationService } from '@/navigation/NavigationService'
import { functionParam, numberParam, textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useBackPress } from '@/overlays/backPress'
import type { Result } from '@/slices/quickQuestion'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { AdviserMatchingAnimation } from './AdviserMatchingAnimation'
import { ConsultItem } from './ConsultItem'
import { useTimeline } from './useTimeline'

/**
 * Stands in for a result that belongs to another adviser. Its fields are undefined, so the name
 * and introduction stay blank and no recommendations are listed.
 */
const NO_RESULT: Result = {}

/**
 * Sends a label under the Click key of this page's event.
 */
const record = (label: string) => stats(EEventId.QuestionResult, { [Click]: label })

/** Follows a paid question: who was asked, and what else they offer. Only "完成" leaves it. */
export default function QuestionResultScreen({ route }: ScreenProps<'QuestionResult'>) {
  const uid = textParam(route.params.uid) ?? ''
  const categoryId = numberParam(route.params.categoryId) ?? 0
  const result = useStore((state) => state.questionResult)
  const dispatch = useDispatch()

  // Runs before the first paint, and again if the adviser or the category changes while the page
  // is mounted.
  useLayoutEffect(() => {
    dispatch(Actions.questionResult.fastQuotaResultPage({ showLoading: true, masterId: uid, categoryId }))
  }, [categoryId, dispatch, uid])
  useBackPress()

  // The slice holds the previous question's result until this one's has come.
  const { masterDetail: adviser, consultList, quotaList } = String(result.masterId) === uid ? result : NO_RESULT
  const services = rowsOf(consultList)
  const answers = rowsOf(quotaList)

  // With replace, the finished page leaves the stack, so going back from the question list doesn't
  // return to it. The completeTo callback is handed on to that list and not called here.
  function finish() {
    record('提问结果页-点击完成按钮')
    NavigationService.replace('MyQuestionsList', { completeTo: functionParam(route.params.completeTo) })
  }

  // Uses the uid from the route and not the loaded adviser, so the avatar works before the result
  // has come.
  function openAdviser() {
    NavigationService.navigate('MasterIndex', { uid })
    record('提问结果⻚页-点击金牌理财师头像')
  }

  // Sends two events: the first counts the press, the second carries the title with an underscore
  // before it, so a title "A" is sent as "_A".
  function openService({ consultId, title }: Consultation) {
    NavigationService.navigate('ConsultationDetail', { consultId })
    record('提问结果页-点击关联的咨询')
    stats(EEventId.QuestionResult, { ConsultTitle: `_${title}` })
  }

  // Built once, so that it can be placed with or without the entrance below. The heading appears
  // if there is at least one service or answer: 0 services and 2 answers are enough.
  const content = (
    <>
      <View style={styles.top}>
        <Image source={headerBg} alt="" style={styles.picture} />
        <View style={styles.summary}>
          <Text role="heading" style={styles.title}>
            已向金牌理财师提问
          </Text>
          <Text style={styles.note}>金牌理财师解答后将会短信通知</Text>
          <Touchable aria-label="理财师主页" style={styles.avatar} onPress={openAdviser}>
            <Avatar imgUri={adviser?.officePic} avatarSize="168px" tagSize="28px" type={MASTER} />
          </Touchable>
          <Text numberOfLines={1} style={styles.name}>
            {adviser?.name}
          </Text>
          <Text numberOfLines={2} style={styles.note}>
            {adviser?.briefIntro}
          </Text>
        </View>
        <Text style={styles.refund}>若超过48小时未能成功解答，将自动退款</Text>
      </View>
      {services.length + answers.length > 0 && (
        <View style={styles.heading}>
          <LineHeng length="60px" style={styles.line} />
          <Text style={styles.headingText}>相关推荐</Text>
          <LineHeng length="60px" style={styles.line} />
        </View>
      )}
      <ScrollView horizontal contentContainerStyle={styles.services}>
        {services.map((service) => (
          <ConsultItem
            key={service.consultId}
            consultData={service}
            only={services.length === 1}
            goConsultationDetail={() => openService(service)}
          />
        ))}
      </ScrollView>
      {answers.map(({ quotaId }) => (
        <StoredQaItem key={quotaId} quotaId={quotaId} hasMastIcon itemStyle={styles.answer} />
      ))}
    </>
  )

  // The bar is outside the ScrollView and keeps its place while the page moves. A missing category
  // was turned into 0 above, so such a page shows its content at once, without Reveal or the
  // animation.
  return (
    <>
      <ScrollView bounces={false} contentContainerStyle={styles.page}>
        {categoryId > 0 ? <Reveal>{content}</Reveal> : content}
      </ScrollView>
      <View style={styles.bar}>
        <Image source={headerBg} alt="" style={styles.picture} />
        <PageHeader
          left={false}
          right={{ title: '完成', onPress: finish }}
          background="transparent"
          tint={Color._fff}
          barStyle="light-content"
        />
      </View>
      {categoryId > 0 && <AdviserMatchingAnimation />}
    </>
  )
}

/** Fades in, and then rises to its place. */
function Reveal({ children }: { children: ReactNode }) {
  // Each pair is a time and a value. The content starts to appear at 500 and is fully opaque at
  // 1100, still 50 too low. It moves up from 1600 and arrives at 2200, which is also the length of
  // the timeline, so change the two together.
  const through = useTimeline(2200)
  const transform = [{ translateY: through([1600, 50], [2200, 0]) }]
  return <Animated.View style={{ opacity: through([500, 0], [1100, 1]), transform }}>{children}</Animated.View>
}

/**
 * The picture and the top block share a height of 1003px, which keeps the bar's piece of the
 * picture in line with the page's. The summary is positioned absolutely and takes no room, so the
 * automatic margin pushes the refund note to the bottom of the block. A 168px avatar in a 185px
 * circle leaves a rim of 8.5px.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: '400px' },
  top: { height: '1003px', backgroundColor: '#217DF9' },
  picture: { position: 'absolute', top: 0, width: '100%', height: '1003px' },
  // The same part of the picture as at the top of the page, which scrolls under it.
  bar: { position: 'absolute', top: 0, right: 0, left: 0, overflow: 'hidden' },
  summary: { position: 'absolute', top: '250px', right: '60px', left: '60px', alignItems: 'center' },
  title: { fontSize: '48px', lineHeight: '68px', fontWeight: 'bold', color: Color._fff },
  note: { marginTop: '12px', fontSize: '26px', lineHeight: '38px', textAlign: 'center', color: Color._fff_85 },
  avatar: {
    width: '185px',
    height: '185px',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: '92px',
    borderRadius: '92.5px',
    backgroundColor: Color.card,
  },
  name: { marginTop: '32px', fontSize: '36px', fontWeight: '600', color: Color._fff },
  refund: {
    marginTop: 'auto',
    fontSize: '24px',
    lineHeight: '80px',
    textAlign: 'center',
    color: Color._fff_85,
    backgroundColor: Color._000_10,
  },
  heading: { height: '110px', flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: '20px' },
  line: { backgroundColor: Color.disabled },
  headingText: { fontSize: '28px', color: Color.descTextColor },
  services: { gap: '20px', paddingHorizontal: '30px' },
  answer: { marginTop: '24px', marginHorizontal: '30px', borderRadius: '12px' },
})
