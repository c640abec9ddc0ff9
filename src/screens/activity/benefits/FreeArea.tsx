/*
 * Shows this week's free lessons and free answers as two sections of the shared page frame, both
 * from one part of the store and one request. Lessons are drawn here from their offers, while for
 * answers the page holds ids alone and leaves each one to StoredQaItem. Opening a lesson requires
 * a signed-in user.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import type { Offer } from '@/api/answers/welfare'
import { askToSignIn } from '@/api/feedback'
import bannerFree from '@/assets/activity/benefits/bannerFree.png'
import freeEavesdrop from '@/assets/activity/benefits/freeEavesdrop.png'
import freeLearn from '@/assets/activity/benefits/freeLearn.png'
import limitFreeBg from '@/assets/activity/benefits/limitFreeBg.png'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { StoredQaItem } from '@/features/questions/QaItem'
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { isLogin } from '@/store/session'
import { BenefitCourseItem } from './BenefitCourseItem'
import { BenefitPage, BenefitSection } from './BenefitPage'

/** The lessons and answers that are free this week. */
export default function FreeArea() {
  const free = useStore((state) => state.benefit.free)
  const dispatch = useDispatch()
  // Both lists come out of their stored form here, so the checks for empty sections and the
  // children work on plain arrays.
  const lessons = rowsOf(free.courses)
  const quotaIds = rowsOf(free.quotas)

  // An empty list yields false, which BenefitPage filters out, so no heading stands without rows.
  // Both sections share the paging state of free, and one fetch loads them.
  return (
    <BenefitPage
      title="每周限免"
      banner={bannerFree}
      sections={[
        lessons.length > 0 && <FreeLessons key="lessons" lessons={lessons} />,
        quotaIds.length > 0 && <FreeAnswers key="answers" quotaIds={quotaIds} />,
      ]}
      closingLine="每周持续更新中"
      paging={free}
      fetchData={(flags) => dispatch(Actions.benefit.fetchFree(flags))}
    />
  )
}

/**
 * The session is read at the moment of the press, so a sign-in after the page was drawn counts.
 * Without one, the user is asked to sign in and the lesson does not open. An offer without a
 * lessonId passes 0.
 */
function openLesson({ courseId, lessonId = 0 }: Offer) {
  if (isLogin()) NavigationService.navigate('CourseLessonDetail', { courseId, lessonId })
  else askToSignIn()
}

/**
 * The key joins course and lesson, since several lessons of one course may be on offer: lessons 1
 * and 2 of course 7 become "7-1" and "7-2". The rule is a top border from the second row on, so it
 * appears between rows and not above the first. For the first row the style is false, which React
 * Native ignores.
 */
function FreeLessons({ lessons }: { lessons: readonly Offer[] }) {
  return (
    <BenefitSection picture={freeLearn} title="免费学习">
      <View style={styles.lessons}>
        {lessons.map((lesson, index) => (
          <Touchable key={`${lesson.courseId}-${lesson.lessonId}`} onPress={() => openLesson(lesson)}>
            <BenefitCourseItem
              title={lesson.operationalTitle || lesson.title}
              subTitle={lesson.operationalSubtitle}
              imgUri={lesson.benefitsPic}
              style={index > 0 && styles.ruled}
            />
          </Touchable>
        ))}
      </View>
    </BenefitSection>
  )
}

/**
 * The number in the band is the count of ids loaded so far, so it changes with the list. The
 * background picture comes first in the band because later siblings are drawn over it. Rules
 * between the answers work as in the lessons, by a top border from the second item on.
 */
function FreeAnswers({ quotaIds }: { quotaIds: readonly number[] }) {
  return (
    <BenefitSection picture={freeEavesdrop} title="免费偷听">
      <View style={styles.band}>
        <Image source={limitFreeBg} style={StyleSheet.absoluteFill} />
        <Icon name="clock" fill={Color.priceColor} size={{ width: '30px', height: '30px' }} />
        <Text style={styles.bandText}>
          {quotaIds.length}个付费问答<Text style={styles.stressed}>限免中</Text>，总价值
          <Text style={styles.stressed}>超百元</Text>
        </Text>
      </View>
      {quotaIds.map((quotaId, index) => (
        <StoredQaItem key={quotaId} quotaId={quotaId} hasMastIcon itemStyle={index > 0 && styles.ruled} />
      ))}
    </BenefitSection>
  )
}

/**
 * Both lists share the ruled style, so a change to it affects lessons and answers alike.
 * hairlineWidth is the thinnest line that the platform draws well.
 */
const styles = StyleSheet.create({
  lessons: { paddingHorizontal: '30px', backgroundColor: Color.card },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: Color.divider },
  band: { height: '80px', flexDirection: 'row', alignItems: 'center', gap: '12px', paddingHorizontal: '30px' },
  bandText: { fontSize: '26px', color: Color.descTextColor },
  stressed: { color: Color.priceColor },
})
