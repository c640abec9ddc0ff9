/*
 * Shows the bar under a course that the user does not own yet, and starts each way of getting it.
 * Price, pay state and remaining discount are worked out afresh in each render, and they decide
 * which buttons appear and what they say. A press first passes the sign-in check, and then leads
 * to the free lessons, the group sheet, the pay sheet or, for a free course, straight to adding
 * it. Whatever follows a wait checks that the user is still on this screen before it navigates.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { View } from 'react-native'
import type { CollegeCourse } from '@/api/answers/college'
import { getServerTime } from '@/api/client'
import { askToSignIn } from '@/api/feedback'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { isGroup, purchased } from '@/features/courses/course'
import { DiscountCountDown } from '@/features/courses/DiscountCountDown'
import { PAYING_LABEL } from '@/features/courses/price'
import { NavigationService } from '@/navigation/NavigationService'
import { buyLabel, fullPriceLabel, isFree } from '@/screens/college/courseLabels'
import { addFreeCourse, buyCourse } from '@/screens/college/buyCourse'
import { openFreeTry, openPlayer } from '@/screens/college/openCourse'
import { refreshCourse } from '@/screens/college/useCourseDetail'
import { getFreeTryLessons } from '@/slices/college'
import { ECoursePayStateData } from '@/slices/courseKinds'
import { isLogin } from '@/store/session'
import { CollegeFreeTryPicker } from './CollegeFreeTryPicker'
import { CollegeOverlay, GROUP_COLORS } from './CollegeOverlay'

/**
 * Checks the session at the moment of the press, not when the bar is rendered, so a session that
 * has ended in between is noticed. A signed-out press asks for the sign-in and drops the action;
 * the user presses again afterwards.
 */
const whenSignedIn = (action: () => unknown) => () => (isLogin() ? action() : askToSignIn())

/** The ways to get a course: a free try, a group buy, and buying or adding it. */
export function CollegeBuyBar({ courseId, courseDetail }: { courseId: number; courseDetail: CollegeCourse }) {
  const { baseCourse: course, payState } = courseDetail
  // Once the payment is recorded, the new pay state makes the whole bar disappear.
  if (!course || purchased(payState)) return null

  const isFreeCourse = isFree(course)
  const isPaying = payState === ECoursePayStateData.paying
  // A free course offers no try, as it can be added at no cost.
  const freeLessons = isFreeCourse ? [] : getFreeTryLessons(courseId)
  // The end time is in seconds and the server's clock in milliseconds. An end at 1700000100 with
  // the clock at 1700000040000 leaves 60000, one minute. A missing end time counts as 0, which
  // gives a negative rest and so no countdown. When the countdown asks for new data, the course is
  // fetched again.
  const discountLeft = course.isDiscount ? (course.discountEndTime ?? 0) * 1000 - getServerTime() : 0
  const label = isFreeCourse ? '加入我的课程' : buyLabel(course)

  // One free lesson opens directly; from two on the user picks from the sheet.
  function tryLesson() {
    const [first, second] = freeLessons
    if (second) CollegeFreeTryPicker.show({ lessons: freeLessons, onItemPress: openFreeTry })
    else if (first) openFreeTry(first)
  }

  async function buy() {
    // Taken before the first await, because afterwards the user may already be on another screen.
    const isStillHere = NavigationService.rememberScreen()
    if (isFreeCourse) {
      const isAdded = await addFreeCourse(courseId)
      // If adding fails, the user stays on the page with the button still there to press again.
      if (isAdded && isStillHere()) openPlayer(courseId)
    } else if (!isPaying) {
      // Not reached while a payment is being processed: the button then shows its waiting label,
      // and a press does nothing, so no second order is started.
      await buyCourse(courseId, () => {
        // WeChat's answer may come after the user has gone elsewhere.
        if (isStillHere()) NavigationService.replace('KezCoursePlay', { courseId })
        else refreshCourse(courseId)
      })
    }
  }

  return (
    <View style={styles.bar}>
      {discountLeft > 0 && (
        <View style={styles.discount}>
          <DiscountCountDown
            showDiscount
            millisUntilFinished={discountLeft}
            txtStyle={styles.discountText}
            refreshData={() => refreshCourse(courseId)}
          />
        </View>
      )}
      <View style={styles.row}>
        {freeLessons.length > 0 && (
          <Touchable style={styles.freeTry} onPress={whenSignedIn(tryLesson)}>
            <Icon name="course_free" size={styles.freeTryIcon} />
            <Text style={styles.freeTryText}>免费试看</Text>
          </Touchable>
        )}
        <View style={styles.buttons}>
          {isGroup(course.groupType) && (
            <Touchable
              activeOpacity={0.8}
              style={styles.button}
              onPress={whenSignedIn(() => CollegeOverlay.show({ courseId, groupPic: course.groupPic }))}
            >
              <LinearGradient colors={GROUP_COLORS} start={[0, 0.5]} end={[1, 0.5]} style={StyleSheet.absoluteFill} />
              <Text style={[styles.label, styles.groupLabel]}>2人拼团免费</Text>
            </Touchable>
          )}
          <Touchable activeOpacity={0.8} style={[styles.button, styles.buy]} onPress={whenSignedIn(buy)}>
            <Text style={[styles.label, isPaying && styles.payingLabel]}>{isPaying ? PAYING_LABEL : label}</Text>
            {!isPaying && Boolean(course.isDiscount) && <Text style={styles.fullPrice}>{fullPriceLabel(course)}</Text>}
          </Touchable>
        </View>
      </View>
    </View>
  )
}

/**
 * The buttons share the row's width equally, so the buy button shrinks to half when the group buy
 * is offered. The hidden overflow of their container cuts both backgrounds, including the
 * gradient, to its rounded corners.
 */
const styles = StyleSheet.create({
  bar: {
    paddingBottom: BOTTOM_INSET,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
    backgroundColor: Color.card,
  },
  discount: { height: '48px', alignItems: 'center', justifyContent: 'center', backgroundColor: '#F3F0EC' },
  discountText: { fontSize: '24px', color: Color.gold },
  row: { flexDirection: 'row', gap: '30px', paddingHorizontal: '30px', paddingVertical: '16px' },
  freeTry: { alignItems: 'center', justifyContent: 'center', gap: '4px' },
  freeTryIcon: { width: '42px', height: '42px' },
  freeTryText: { fontSize: '22px', color: Color.defaultTextColor },
  buttons: { flex: 1, height: '88px', flexDirection: 'row', borderRadius: '8px', overflow: 'hidden' },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  buy: { backgroundColor: Color.brand },
  label: { fontSize: '28px', fontWeight: '500', textAlign: 'center', color: Color._000_85 },
  groupLabel: { color: Color._fff },
  // Has to fit beside the group buy.
  payingLabel: { fontSize: '24px' },
  fullPrice: { fontSize: '20px', textDecorationLine: 'line-through', color: Color._000_45 },
})
