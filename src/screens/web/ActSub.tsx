import { useEffect } from 'react'
import { DeviceEventEmitter } from 'react-native'
import type { ScreenProps } from '@/app/routes'
import { Color } from '@/components/Color'
import { textOf } from '@/platform/webPage'
import { cardOf } from './bridge/sharing'
import { CampaignPage, CampaignStatusBar, useClosePage } from './campaign/CampaignPage'
import { useCampaignUrl } from './campaign/useCampaignUrl'
import { ShareService } from './share/ShareService'

/** Any campaign page that a link names. */
export default function ActSub({ route }: ScreenProps<'ActSub'>) {
  const uri = useCampaignUrl(textOf(route.params.href) ?? '', ['clientId', 'sid'])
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
