// The app does not ask for interest tags at present. These are the hooks where it would.
import { getStore } from '@/store/store'
import { NavigationService } from './NavigationService'

export const getInterestTags = () => getStore()?.getState().global.showInterestDialog

export function setInterestTags(_isSelectTap?: boolean) {}

/** The back action of the screens after which the app would ask for interest tags. */
export const needShowDialog = () => NavigationService.pop()
