import { BusinessType, PayController, PayResultType } from '@/features/pay/PayController'
import { NavigationService } from '@/navigation/NavigationService'
import { ECoursePayStateData, type PayState } from '@/slices/courseKinds'
import { Actions } from '@/store/actions'
import { isLogin } from '@/store/session'
import { getStore } from '@/store/store'

interface Order {
  courseId: number
  /** The period of a training camp. */
  classId?: number
  isMicroCourse?: boolean
  onPaySuccess?(): void
}

/** Opens the pay sheet, and writes the outcome into the course's record. Resolves when the sheet is gone. */
export function buyCourse({ courseId, classId, isMicroCourse, onPaySuccess }: Order) {
  const controller = new PayController(BusinessType.course, courseId)

  function setPayState(payState: PayState) {
    // Whoever signs in next may be somebody else.
    if (isLogin()) getStore()?.dispatch(Actions.courseObj.purchaseState({ courseId, payState, classId, isMicroCourse }))
  }

  function reload() {
    const request = { courseId, showLoading: false }
    const { course, courseObj } = Actions
    getStore()?.dispatch(isMicroCourse ? courseObj.fetchMicroCourseDetail(request) : course.fetchCourseDetail(request))
  }

  function finish() {
    setPayState(ECoursePayStateData.paySuccess)
    onPaySuccess?.()
  }

  async function completeTo() {
    NavigationService.back()
    const isPaid = await controller.isPaid()
    if (isPaid) finish()
    else if (isPaid === false) setPayState(ECoursePayStateData.noPay)
    else if (!controller.hasOrderNumber()) reload()
  }

  return controller.checkout({ classId }, (payResult) => {
    if (payResult === PayResultType.processing) {
      // Elsewhere a toast has told the user, and the next press on "buy" asks for the outcome.
      if (!controller.isUserStillHere()) return
      setPayState(ECoursePayStateData.paying)
      NavigationService.navigate('PayResult', { type: BusinessType.course, payResult, completeTo })
    } else if (payResult === PayResultType.success) {
      finish()
    }
  })
}
