import type { Course, Lesson } from '@/api/answers/course'
import { purchased } from '@/features/courses/course'
import { NavigationService } from '@/navigation/NavigationService'

export const openPlayer = (courseId: number) => NavigationService.navigate('KezCoursePlay', { courseId })

export const openFreeTry = ({ courseId, lessonId }: Lesson) =>
  NavigationService.navigate('KezCoursePlay', { courseId, lessonId, freeTry: true })

export const openCoursePage = (courseId: number) => NavigationService.navigate('KezCourseDetail', { courseId })

export const openCourse = ({ courseId, payState }: Course) =>
  purchased(payState) ? openPlayer(courseId) : openCoursePage(courseId)
