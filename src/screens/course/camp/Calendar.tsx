import { useNavigation } from '@react-navigation/native'
import { Image } from 'expo-image'
import { useEffect, useEffectEvent, useState } from 'react'
import { DeviceEventEmitter, View } from 'react-native'
import { callApiBase, getServerTime, mainApi, submitApi } from '@/api/client'
import { refusalOf } from '@/api/refusal'
import calendarHead from '@/assets/course/calendarHead.png'
import diplomaDim from '@/assets/course/diplomaDim.png'
import diplomaDivider from '@/assets/course/diplomaDivider.png'
import diplomaLit from '@/assets/course/diplomaLit.png'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { courseTimeFormat } from '@/components/format/timeFormats'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { EmptyList } from '@/components/states/EmptyList'
import { ErrorState } from '@/components/states/ErrorState'
import { GoneState } from '@/components/states/GoneState'
import { SignInFirst } from '@/components/states/SignInFirst'
import { useLoad } from '@/components/states/useLoad'
import { Waiting } from '@/components/states/Waiting'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { NavigationService } from '@/navigation/NavigationService'
import { numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Toast } from '@/overlays/Toast'
import { removeAll } from '@/platform/listeners'
import { useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { buildGrids, hasReachedLastDay, type CalendarDay, type MonthGrid } from './calendarGrids'
import { REFRESH_CALENDAR_EVENT } from './campEvents'
import { CALENDAR_BLUE, CampMonths } from './CampMonths'
import { FloatingBack } from './FloatingBack'

const NOT_YET = '讲堂结束后可领取'

export default function Calendar({ route: { params } }: ScreenProps<'Calendar'>) {
  const courseId = numberParam(params.courseId)
  const uid = useStore(({ user }) => user.uid)

  function renderContent() {
    if (!courseId) return <GoneState />
    if (!uid) return <SignInFirst />
    return (
      <CampCalendar key={`${courseId}/${uid}`} courseId={courseId} hasClass={Boolean(numberParam(params.classId))} />
    )
  }

  return (
    <View style={styles.page}>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <Image source={calendarHead} style={styles.head} />
        {renderContent()}
      </ScrollView>
      <FloatingBack />
    </View>
  )
}

interface Props {
  courseId: number
  /** A student of a class may open a lesson only from its day on. */
  hasClass: boolean
}

function CampCalendar({ courseId, hasClass }: Props) {
  const navigation = useNavigation()
  const [calendar, setCalendar] = useState<{ grids: readonly MonthGrid[]; canGetDiploma: boolean }>()
  const [isDrawDiploma, setDrawDiploma] = useState(false)

  async function load() {
    const call = { params: { courseId }, showLoading: true, showToast: true }
    const result = await callApiBase(mainApi.course.course_calendar, call)
    const data = result.data?.code === 0 && result.data.data
    if (!data) return refusalOf(result)
    const entries = rowsOf(data.calendarList).filter(({ date }) => date > 0)
    setCalendar({ grids: buildGrids(entries), canGetDiploma: hasReachedLastDay(entries) })
    setDrawDiploma(Boolean(data.isDrawDiploma))
  }

  const { isLoading, result: refusal, retry } = useLoad([], load)

  const reload = useEffectEvent(load)
  useEffect(() => removeAll(DeviceEventEmitter.addListener(REFRESH_CALENDAR_EVENT, () => reload())), [])

  if (!calendar) {
    if (isLoading) return <Waiting />
    return typeof refusal === 'string' ? <GoneState text={refusal} /> : <ErrorState onRetry={retry} />
  }
  const { grids, canGetDiploma } = calendar
  if (grids.length === 0) return <EmptyList desc="暂无内容" />

  function openLesson({ lessonId, date }: CalendarDay) {
    if (!lessonId || !date) return
    if (hasClass && getServerTime() < date * 1000) Toast.show({ message: `${courseTimeFormat(date)}开课当天可学习` })
    else NavigationService.push('CourseLessonDetail', { lessonId, courseId })
  }

  async function pressDiploma() {
    if (isDrawDiploma) return NavigationService.navigate('Graduate')
    if (!canGetDiploma) return Toast.show({ message: NOT_YET })

    const call = { params: { courseId }, showLoading: false }
    if (!(await submitApi(mainApi.course.draw_course_diploma, call))) return
    setDrawDiploma(true)
    if (navigation.isFocused()) NavigationService.navigate('Graduate')
  }

  const buttonColor = canGetDiploma ? Color.themeColor : Color.disabled

  return (
    <>
      <View style={styles.months}>
        <CampMonths grids={grids} onDayPress={openLesson} />
      </View>
      <Image source={diplomaDivider} style={styles.divider} />
      <View style={styles.diploma}>
        <Image source={isDrawDiploma ? diplomaLit : diplomaDim} style={styles.diplomaPicture} />
        <View style={styles.texts}>
          <Text style={styles.title}>毕业证书</Text>
          <Text style={styles.note}>{isDrawDiploma ? '已领取毕业证书' : NOT_YET}</Text>
        </View>
        <BlockButton
          text={isDrawDiploma ? '打开' : '领取'}
          btnCellStyle={[styles.button, { borderColor: buttonColor }]}
          btnTextStyle={[styles.buttonText, { color: buttonColor }]}
          onPress={pressDiploma}
        />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  content: { flexGrow: 1, paddingBottom: px(40) + BOTTOM_INSET },
  head: { height: '400px', backgroundColor: CALENDAR_BLUE },
  // The overlaps keep rounding from leaving a white line between the blue parts.
  months: { marginVertical: -1, backgroundColor: CALENDAR_BLUE },
  divider: { height: '60px' },
  diploma: { flexDirection: 'row', alignItems: 'center', gap: '24px', paddingHorizontal: '56px', paddingTop: '30px' },
  diplomaPicture: { width: '120px', height: '120px' },
  texts: { flex: 1, gap: '8px' },
  title: { fontSize: '32px', fontWeight: 'bold', color: Color.defaultTextColor },
  note: { fontSize: '24px', color: Color.lightTextColor },
  button: { width: '148px', height: '60px', borderWidth: 1, borderRadius: '30px', backgroundColor: 'transparent' },
  buttonText: { fontSize: '28px' },
})
