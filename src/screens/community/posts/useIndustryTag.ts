/*
 * Finds out whether the user has an industry tag and reports it as a status for the screen to
 * draw. The list of tags is requested only if the first answer says there is none, and then handed
 * to the picker panel. A choice is sent with fetchTagBind, whose callback sets the status to bound
 * and hides the panel. The effect owns that panel and hides it on cleanup as well.
 */
import { useEffect, useState } from 'react'
import type { IndustryTags, TagBinding } from '@/api/answers/community'
import { PopupPanel } from '@/components/popups/PopupPanel'
import { NavigationService } from '@/navigation/NavigationService'
import type { LayerHandle } from '@/overlays/FixedComponent'
import { Actions } from '@/store/actions'
import type { Action } from '@/store/catalog'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { rowsOf } from '@/store/merge'
import { showSelectLabel } from './SelectLabel'

const { fetchHasTag, fetchCommunityTags, fetchTagBind } = Actions.community

/** What the action's worker hands to its callback; nothing when the request fails. */
async function responseTo<Data>(actionWith: (request: { callBack(data: Data): void }) => Action) {
  let response: Data | undefined
  // The callback has to run before dispatchAndWait resolves; an answer after that would be lost,
  // and the caller would see undefined.
  await dispatchAndWait(actionWith({ callBack: (data) => (response = data) }))
  return response
}

/** Checks that the user has an industry tag, and opens the picker if not. Its close button leaves the screen. */
export function useIndustryTag(routeKey: string) {
  const [status, setStatus] = useState<'checking' | 'failed' | 'missing' | 'bound'>('checking')
  // Its value has no meaning of its own; a change makes the effect run again.
  const [attempt, setAttempt] = useState(0)

  useEffect(() => {
    // Belongs to one run of the effect. It is tested after each await in check(), so that an
    // outdated run neither sets a status nor opens a panel.
    let isCancelled = false
    let panel: LayerHandle | undefined

    // Reads panel only when called, by which time showSelectLabel has returned the handle.
    function onBound() {
      setStatus('bound')
      PopupPanel.hide(panel)
    }

    async function check() {
      const binding = await responseTo<TagBinding>(fetchHasTag)
      if (isCancelled) return
      if (!binding) return setStatus('failed')
      if (binding.has) return setStatus('bound')

      const tags = rowsOf((await responseTo<IndustryTags>(fetchCommunityTags))?.tags)
      if (isCancelled) return
      // An empty list counts as a failure, since a panel without cards could never be confirmed.
      if (tags.length === 0) return setStatus('failed')
      setStatus('missing')
      panel = showSelectLabel({
        selectLabel: tags,
        goBack: () => NavigationService.back(routeKey),
        // The status changes only through onBound. Until that is called the panel stays open, and
        // the user can confirm again.
        onSelectLabel: (tag) => dispatchAndWait(fetchTagBind({ ...tag, callBack: onBound })),
      })
    }

    check()
    return () => {
      isCancelled = true
      PopupPanel.hide(panel)
    }
  }, [routeKey, attempt])

  // Replaces the failed status at once, while the new attempt starts the requests over.
  function checkAgain() {
    setStatus('checking')
    setAttempt(attempt + 1)
  }

  return { status, checkAgain }
}
