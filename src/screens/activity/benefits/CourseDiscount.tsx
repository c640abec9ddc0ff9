/*
 * Shows discounted courses from the store in up to two sections, running and coming, inside the
 * shared page frame. The page's list and the countdown load through the same fetchData: when the
 * count reaches its end, a new request replaces the offers, and the new times in the store give
 * the countdown a new key. A press on a card leads to the screen for that kind of course.
 */
import { memo } from 'react'
import { View } from 'react-native'
import type { Offer } from '@/api/answers/welfare'
import { getServerTime } from '@/api/client'
import courseDiscount from '@/assets/activity/benefits/courseDiscount.png'
import inProgress from '@/assets/activity/benefits/inProgress.png'
import willBegin from '@/assets/activity/benefits/willBegin.png'
import { Color } from '@/components/Color'
import { formatMoneyShort } from '@/components/format/money'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { ECourseType } from '@/slices/courseKinds'
import type { LoadFlags } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { BenefitCourseItem } from './BenefitCourseItem'
import { BenefitPage, BenefitSection } from './BenefitPage'
import { CourseDiscountCountDown } from './CourseDiscountCountDown'
import { discountPeriod } from './discountPeriod'

/** The courses whose discount runs now, and those whose discount is to come. */
export default function CourseDiscount() {
  const discounts = useStore((state) => state.benefit.courseDiscount)
  const dispatch = useDispatch()
  // The defaults cover the time before the first answer: both lists are empty, so neither section
  // is shown.
  const { courseInProgressList = [], courseWillBeginList = [], currentTime = 0 } = discounts
  // The countdown follows the first running course alone. The fallback merely keeps the arithmetic
  // valid while the list is empty, as the countdown is not shown then.
  const firstEndTime = courseInProgressList[0]?.discountEndTime ?? currentTime

  // Shared by the list, which passes its own flags, and by the countdown's end.
  const fetchData = (flags: LoadFlags) => dispatch(Actions.benefit.fetchCourseDiscount(flags))

  // The end time is in seconds and the server clock in milliseconds, hence the division: an end at
  // 5000 and a clock of 4,400,500 give 5000 - 4400 = 600 seconds. The key holds both times because
  // the countdown reads its seconds once; without a new key, a later answer would not change a
  // running count. The fetch at the end asks for no loading display, so the offers are renewed
  // quietly.
  const countDown = (
    <CourseDiscountCountDown
      // Each response starts the count anew.
      key={`${currentTime}-${firstEndTime}`}
      // By the clock: the offers may still be those of an earlier visit.
      diffSeconds={firstEndTime - Math.floor(getServerTime() / 1000)}
      onEnd={() => fetchData({ refresh: false, showLoading: false })}
    />
  )

  // The countdown is the aside of the running section, so it mounts and unmounts with that
  // section. The section keys are fixed strings, so a section keeps its state when the other one
  // appears or goes.
  return (
    <BenefitPage
      title="限时特价"
      banner={courseDiscount}
      sections={[
        courseInProgressList.length > 0 && (
          <BenefitSection key="running" picture={inProgress} title="正在抢购" aside={countDown}>
            <Courses courses={courseInProgressList} />
          </BenefitSection>
        ),
        courseWillBeginList.length > 0 && (
          <BenefitSection key="coming" picture={willBegin} title="即将开始">
            <Courses courses={courseWillBeginList} />
          </BenefitSection>
        ),
      ]}
      closingLine="每日更新，明天再回来看看吧"
      paging={discounts}
      fetchData={fetchData}
    />
  )
}

/**
 * Keyed by courseId, which must therefore be unique within one list; the same course may still
 * stand in both sections.
 */
function Courses({ courses }: { courses: readonly Offer[] }) {
  return (
    <View style={styles.courses}>
      {courses.map((course) => (
        <CourseDiscountItem key={course.courseId} course={course} />
      ))}
    </View>
  )
}

/**
 * A course of any other type opens nothing.
 */
function openCourse({ courseType, courseId }: Offer) {
  if (courseType === ECourseType.micro) NavigationService.navigate('MicroCourse', { courseId })
  if (courseType === ECourseType.series) NavigationService.navigate('CourseDetail', { courseId })
}

/**
 * With memo, a card renders again only when it gets another course object, not whenever the page
 * around it renders.
 */
const CourseDiscountItem = memo(function CourseDiscountItem({ course }: { course: Offer }) {
  // The operational texts and the benefits picture take precedence over the course's own. The
  // operator is || and not ??, so an empty string also falls back.
  return (
    <Touchable activeOpacity={0.8} onPress={() => openCourse(course)}>
      <Text style={styles.period}>{discountPeriod(course)}</Text>
      <View style={styles.card}>
        <BenefitCourseItem
          title={course.operationalTitle || course.title}
          subTitle={course.operationalSubtitle || course.subTitle}
          imgUri={course.benefitsPic || course.cover}
        />
        <View style={styles.priceLine}>
          <Text style={styles.prices}>
            限时价 <Text style={styles.price}>{formatMoneyShort(course.discountPriceE2)}</Text> Varno币{' '}
            <Text style={styles.listPrice}>原价 {formatMoneyShort(course.priceE2)} Varno币</Text>
          </Text>
        </View>
      </View>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  courses: { gap: '28px', paddingHorizontal: '30px' },
  period: { marginBottom: '14px', fontSize: '24px', color: Color.descTextColor },
  card: { paddingHorizontal: '28px', borderRadius: '16px', backgroundColor: Color.card },
  priceLine: { paddingVertical: '18px', borderTopWidth: StyleSheet.hairlineWidth, borderColor: Color.divider },
  prices: { fontSize: '26px', color: Color.defaultTextColor },
  price: { fontSize: '38px', fontWeight: 'bold', color: Color.priceColor },
  listPrice: { fontSize: '24px', textDecorationLine: 'line-through', color: Color.lightTextColor },
})
