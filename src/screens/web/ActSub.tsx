/*
 * Loads the address from the route's `href` as a campaign page that can close itself and open the
 * share sheet, and emits an event when the screen goes away.
 */
import { useEffect } from 'react'
import { DeviceEventEmitter } from 'react-native'
import { Color } from '@/components/Color'
import { usePageUrl } from '@/components/webViews/usePageUrl'
import { CampaignPage, CampaignStatusBar, useClosePage } from '@/features/campaign/CampaignPage'
import { cardOf } from '@/features/share/pageCard'
import { ShareService } from '@/features/share/ShareService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'

/** Any campaign page that a link names. */
export default function ActSub({ route }: ScreenProps<'ActSub'>) {
  const uri = usePageUrl(textParam(route.params.href) ?? '', ['clientId', 'sid'])
  const back = useClosePage()

  // The effect does nothing on mount. It only returns a cleanup, so listeners hear the event once,
  // when the screen unmounts.
  useEffect(() => () => DeviceEventEmitter.emit('actBackEvent'), [])

  return (
    <>
      <CampaignStatusBar barStyle="dark-content" stripColor={Color._fff} />
      <CampaignPage
        uri={uri}
        scrollEnabled={false}
        messages={{ back, share: (item) => ShareService.share(cardOf(item)) }}
      />
    </>
  )
}
