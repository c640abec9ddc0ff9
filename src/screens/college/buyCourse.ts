import { BusinessType, PayController, PayResultType } from '@/features/pay/PayController'
import { NavigationService } from '@/navigation/NavigationService'
import { ECourseType } from '@/slices/courseKinds'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { refreshCourse } from './useCourseDetail'

/** Resolves to whether the course is now one of the user's. */
export function addFreeCourse(courseId: number) {
  return dispatchAndWait(Actions.course.addInMyCourse({ showLoading: false, courseId, courseType: ECourseType.series }))
}

/** Opens the pay sheet, and resolves when it is gone. */
export function buyCourse(courseId: number, onBought: () => void) {
  function completeTo() {
    refreshCourse(courseId)
    NavigationService.back()
  }

  return new PayController(BusinessType.course, courseId).checkout({}, (payResult) => {
    if (payResult === PayResultType.success) return onBought()
    if (payResult !== PayResultType.processing) return
    NavigationService.navigate('PayResult', { type: BusinessType.course, payResult, completeTo })
  })
}
