import { Image } from 'expo-image'
import { useState } from 'react'
import { DeviceEventEmitter, View } from 'react-native'
import type { PunchCard } from '@/api/answers/course'
import { callApiBase, mainApi, submitApi } from '@/api/client'
import { refusalOf } from '@/api/refusal'
import clockInBg from '@/assets/course/clockInBg.png'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { isSameDay } from '@/components/format/timeFormats'
import { PageHeader } from '@/components/headers/PageHeader'
import { Avatar } from '@/components/pictures/Avatar'
import { BOTTOM_INSET, HEADER_HEIGHT } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { ErrorState } from '@/components/states/ErrorState'
import { GoneState } from '@/components/states/GoneState'
import { SignInFirst } from '@/components/states/SignInFirst'
import { useLoad } from '@/components/states/useLoad'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { functionParam, numberParam } from '@/navigation/params'
import type { Routes, ScreenProps } from '@/navigation/routes'
import { isLowVersionAndroid } from '@/platform/deviceTraits'
import { coursePageUrl } from '@/screens/course/shareCourse'
import { ECourseType } from '@/slices/courseKinds'
import { useStore } from '@/store/hooks'
import { REFRESH_CALENDAR_EVENT } from './campEvents'
import { FloatingBack } from './FloatingBack'
import { askForScreenshot, sharePoster } from './sharePoster'

export default function ClockIn({ route: { params } }: ScreenProps<'ClockIn'>) {
  const courseId = numberParam(params.courseId)
  const lessonId = numberParam(params.lessonId)
  const uid = useStore(({ user }) => user.uid)

  if (!courseId || !lessonId || !uid) {
    return (
      <>
        <PageHeader />
        {uid ? <GoneState /> : <SignInFirst />}
      </>
    )
  }
  return (
    <PunchPage
      key={`${lessonId}/${uid}`}
      courseId={courseId}
      lessonId={lessonId}
      punchDate={numberParam(params.punchDate)}
      fetchData={functionParam(params.fetchData)}
    />
  )
}

interface Props extends Pick<Routes['ClockIn'], 'fetchData'> {
  courseId: number
  lessonId: number
  punchDate?: number
}

function PunchPage({ courseId, lessonId, punchDate, fetchData }: Props) {
  const nickname = useStore(({ user }) => user.weChat?.nickname || user.nickname)
  const avatar = useStore(({ user }) => user.weChat?.avatar || user.avatar)
  const [card, setCard] = useState<PunchCard>()
  const { authorName, courseTitle, punchStatus } = card ?? {}
  const studyDays = card?.studyDays ?? 0
  const isPunched = punchStatus === 'PUNCH'

  async function load() {
    const call = { params: { courseId, lessonId }, showLoading: true, showToast: true }
    const result = await callApiBase(mainApi.course.punch_share, call)
    const data = result.data?.code === 0 && result.data.data
    if (!data) return refusalOf(result)
    setCard((current) => ({ ...current, ...data }))
  }

  const { isLoading, result: refusal, retry } = useLoad([], load)

  /** Resolves to whether it has punched the lesson in. */
  async function punchIn() {
    if (!isSameDay(punchDate) || isPunched) return false
    if (!(await submitApi(mainApi.course.punch_in, { params: { courseId, lessonId }, showLoading: false })))
      return false
    DeviceEventEmitter.emit(REFRESH_CALENDAR_EVENT)
    load()
    fetchData?.({ courseId, lessonId })
    return true
  }

  async function share() {
    if (isLowVersionAndroid()) return askForScreenshot((await punchIn()) ? '打卡成功。' : '')
    const info = { nickname, avatar, authorName, courseTitle, studyDays }
    const qrCodeParams = { url: coursePageUrl(), courseId, type: ECourseType.series, s: 'course', s2: lessonId }
    return sharePoster({ template: 'LESSON', info, qrCodeParams }, punchIn)
  }

  if (!card && !isLoading) {
    return (
      <>
        <PageHeader />
        {typeof refusal === 'string' ? <GoneState text={refusal} /> : <ErrorState onRetry={retry} />}
      </>
    )
  }

  const isPunchDay = isSameDay(punchDate)
  const punchDayLabel = isPunched ? '已打卡，继续分享' : '分享给好友完成打卡'

  return (
    <View style={styles.page}>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <Image source={clockInBg} style={StyleSheet.absoluteFill} />
          <View style={styles.student}>
            <Avatar imgUri={avatar} avatarSize="80px" />
            <Text numberOfLines={1} style={styles.name}>
              {nickname}
            </Text>
          </View>
          {card && <Progress card={card} />}
          <View style={styles.motto}>
            <Text style={styles.mottoText}>用时间累积财富，靠复利收获奇迹。</Text>
            <Text style={styles.mottoText}>——定投训练营</Text>
          </View>
        </View>
        <ThemeButton
          buttonTheme="green"
          text={isPunchDay ? punchDayLabel : '分享'}
          icon={isPunchDay && !isPunched ? 'clockIn' : ''}
          iconFill={Color._fff}
          iconSize={styles.buttonIcon}
          onPress={share}
        />
      </ScrollView>
      <FloatingBack />
    </View>
  )
}

function Progress({ card: { authorName, courseTitle, studyDays = 0 } }: { card: PunchCard }) {
  return (
    <>
      <Text style={styles.text}>我正在学习</Text>
      <View style={styles.course}>
        <View style={styles.author}>
          <Text numberOfLines={1} style={[styles.text, styles.bold]}>
            {authorName || ' '}
          </Text>
        </View>
        <Text numberOfLines={2} style={[styles.text, styles.courseTitle]}>
          {` 的${courseTitle ?? ''}`}
        </Text>
      </View>
      <Text style={styles.studied}>已学习</Text>
      <View accessible aria-label={`${studyDays}天`} style={styles.days}>
        {[...String(studyDays).padStart(3, '0')].map((digit, index) => (
          <View key={index} style={styles.tile}>
            <Text style={styles.digit}>{digit}</Text>
          </View>
        ))}
        <Text style={styles.text}>天</Text>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  content: { paddingBottom: BOTTOM_INSET },
  card: {
    height: '1132px',
    paddingTop: HEADER_HEIGHT + px(10),
    paddingHorizontal: '50px',
    backgroundColor: '#73ACFE',
  },
  student: { flexDirection: 'row', alignItems: 'center', gap: '20px', marginBottom: '30px' },
  name: { flex: 1, fontSize: '32px', fontWeight: 'bold', color: Color._fff },
  text: { fontSize: '28px', lineHeight: '44px', color: Color._fff },
  bold: { fontWeight: 'bold' },
  course: { flexDirection: 'row', alignItems: 'flex-start' },
  author: { maxWidth: '50%', borderBottomWidth: '6px', borderColor: Color.brand },
  courseTitle: { flex: 1 },
  studied: { marginTop: '30px', fontSize: '52px', lineHeight: '72px', fontWeight: 'bold', color: Color._fff },
  days: { flexDirection: 'row', alignItems: 'flex-end', gap: '8px', marginTop: '10px' },
  tile: {
    width: '60px',
    height: '88px',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: '8px',
    backgroundColor: Color.brand,
  },
  digit: { fontSize: '64px', lineHeight: '80px', fontWeight: 'bold', color: '#594400' },
  motto: { position: 'absolute', bottom: '176px', left: '50px', gap: '12px' },
  mottoText: { fontSize: '32px', color: Color.descTextColor },
  buttonIcon: { width: '40px', height: '46px' },
})
