import { BusinessType, PayController, PayResultType } from '@/features/pay/PayController'
import { NavigationService } from '@/navigation/NavigationService'
import { ECoursePayStateData, type PayState } from '@/slices/courseKinds'
import { Actions } from '@/store/actions'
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
  const setPayState = (payState: PayState) =>
    getStore()?.dispatch(Actions.courseObj.purchaseState({ courseId, payState, classId, isMicroCourse }))

  return new PayController(BusinessType.course, courseId).checkout({ classId }, (payResult) => {
    if (payResult === PayResultType.processing) {
      setPayState(ECoursePayStateData.paying)
      const completeTo = () => NavigationService.back()
      NavigationService.navigate('PayResult', { type: BusinessType.course, payResult, completeTo })
    } else if (payResult === PayResultType.success) {
      setPayState(ECoursePayStateData.paySuccess)
      onPaySuccess?.()
    }
  })
}
