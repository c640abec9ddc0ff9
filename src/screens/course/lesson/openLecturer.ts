import { MASTER } from '@/components/pictures/Avatar'
import { NavigationService } from '@/navigation/NavigationService'
import type { StoredLesson } from '@/slices/course'

/** Opens the page of the adviser or the institution that teaches the lesson. */
export function openLecturer({ author, authorType }: StoredLesson) {
  if (!author) return
  if (authorType === MASTER) NavigationService.navigate('MasterIndex', { uid: author.uid })
  else NavigationService.navigate('CompanyInfo', { instituteId: author.uid })
}
