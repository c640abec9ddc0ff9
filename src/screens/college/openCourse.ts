import type { Course, Lesson } from '@/api/answers/course'
import { purchased } from '@/features/courses/course'
import { NavigationService } from '@/navigation/NavigationService'

// Players and course pages lead to each other, so each opens anew: `navigate` would return to one that is open further
// down, and close the page that the user has come from.

export const openPlayer = (courseId: number) => NavigationService.push('KezCoursePlay', { courseId })

export const openFreeTry = ({ courseId, lessonId }: Lesson) =>
  NavigationService.push('KezCoursePlay', { courseId, lessonId, freeTry: true })

export const openCoursePage = (courseId: number) => NavigationService.push('KezCourseDetail', { courseId })

export const openCourse = ({ courseId, payState }: Course) =>
  purchased(payState) ? openPlayer(courseId) : openCoursePage(courseId)
