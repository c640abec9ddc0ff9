// The app asks for no interest tags at present. These are the places where it would.
import { getStore } from '@/store/store'
import { NavigationService } from './NavigationService'

export const getInterestTags = () => getStore()?.getState().global.showInterestDialog

export function setInterestTags(_isSelectTap?: boolean) {}

/** The back action of the screens after which the question would come. */
export const needShowDialog = () => NavigationService.pop()
