import { useEffect } from 'react'
import { DeviceEventEmitter } from 'react-native'
import { Color } from '@/components/Color'
import { CampaignPage, CampaignStatusBar, useClosePage } from '@/features/campaign/CampaignPage'
import { useCampaignUrl } from '@/features/campaign/useCampaignUrl'
import { cardOf } from '@/features/share/pageCard'
import { ShareService } from '@/features/share/ShareService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'

/** Any campaign page that a link names. */
export default function ActSub({ route }: ScreenProps<'ActSub'>) {
  const uri = useCampaignUrl(textParam(route.params.href) ?? '', ['clientId', 'sid'])
  const back = useClosePage()

  useEffect(() => () => DeviceEventEmitter.emit('actBackEvent'), [])

  return (
    <>
      <CampaignStatusBar barStyle="dark-content" backgroundColor={Color._fff} stripColor={Color._fff} />
      <CampaignPage
        uri={uri}
        scrollEnabled={false}
        messages={{ back, share: (item) => ShareService.share(cardOf(item)) }}
      />
    </>
  )
}
