import { BusinessType, PayController, PayResultType } from '@/features/pay/PayController'
import { NavigationService } from '@/navigation/NavigationService'
import { ECoursePayStateData, ECourseType, type PayState } from '@/slices/courseKinds'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { isLogin } from '@/store/session'
import { getStore } from '@/store/store'
import { refreshCourse } from './useCourseDetail'

/** Resolves to whether the course is now one of the user's. */
export function addFreeCourse(courseId: number) {
  return dispatchAndWait(Actions.course.addInMyCourse({ showLoading: false, courseId, courseType: ECourseType.series }))
}

/** Opens the pay sheet, and writes the outcome into the course's record. Resolves when the sheet is gone. */
export function buyCourse(courseId: number, onBought: () => void) {
  // Not left to the next refresh, which may fail: the course would still be for sale.
  function setPayState(payState: PayState) {
    // Whoever signs in next may be somebody else.
    if (!isLogin()) return
    getStore()?.dispatch(Actions.college.setAgentCourseDetail({ [courseId]: { courseDetail: { payState } } }))
  }

  async function completeTo() {
    NavigationService.back()
    const isPaid = await controller.isPaid()
    if (isPaid !== undefined) setPayState(isPaid ? ECoursePayStateData.paySuccess : ECoursePayStateData.noPay)
    refreshCourse(courseId)
  }

  const controller = new PayController(BusinessType.course, courseId)
  return controller.checkout({}, (payResult) => {
    if (payResult === PayResultType.success) {
      setPayState(ECoursePayStateData.paySuccess)
      onBought()
    } else if (payResult === PayResultType.processing && controller.isUserStillHere()) {
      // Elsewhere a toast has told the user, and the next press on "buy" asks for the outcome.
      setPayState(ECoursePayStateData.paying)
      NavigationService.navigate('PayResult', { type: BusinessType.course, payResult, completeTo })
    }
  })
}
