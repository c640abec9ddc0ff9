import type { Dispatch } from 'redux'
import { EEventId, stats } from '@/api/analytics'
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import type { SearchScope } from './searchTabs'

export const record = (attributes: Record<string, string>) => stats(EEventId.Search, attributes)

/** Makes the word the keyword, and shows its results. A result screen that is open already reloads them. */
export function openResults(dispatch: Dispatch, word: string, scope: SearchScope) {
  dispatch(Actions.search.setSearchInputValue(word))
  dispatch(Actions.search.cleanSuggestions())
  NavigationService.navigate('SearchResult', scope)
}
