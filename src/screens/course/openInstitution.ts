import { MASTER } from '@/components/pictures/Avatar'
import { NavigationService } from '@/navigation/NavigationService'
import type { StoredCourse } from '@/slices/course'

/** Opens the page of the institution that teaches the course. Nothing opens for an adviser. */
export function openInstitution({ author, authorType }: StoredCourse) {
  if (author && authorType !== MASTER) NavigationService.navigate('CompanyInfo', { instituteId: author.uid })
}
