import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef, type ComponentProps } from 'react'
import { Color } from '@/components/Color'
import { shareButton } from '@/components/headers/headerItems'
import { useHeader } from '@/components/headers/useHeader'
import { StyleSheet } from '@/components/StyleSheet'
import { CampaignPage, CampaignStatusBar } from '@/features/campaign/CampaignPage'
import { textParam } from '@/navigation/params'
import { isWebAddress, type WebFrameHandle } from '@/platform/webPage'

type Props = Omit<ComponentProps<typeof CampaignPage>, 'ref'>

/** A campaign page that reloads when the user returns to it, to show what was achieved in the other screens. */
export function CampaignFrame(props: Props) {
  const navigation = useNavigation()
  const page = useRef<WebFrameHandle>(null)

  useEffect(() => {
    let wasCovered = false
    const stopBlur = navigation.addListener('blur', () => (wasCovered = true))
    const stopFocus = navigation.addListener('focus', () => {
      if (wasCovered) page.current?.reload()
      wasCovered = false
    })
    return () => {
      stopBlur()
      stopFocus()
    }
  }, [navigation])

  return <CampaignPage ref={page} mixedContentMode="always" style={styles.page} {...props} />
}

/** For a screen without a header, whose page draws the way back. */
export function HeaderlessCampaignFrame(props: Props) {
  return (
    <>
      <CampaignStatusBar barStyle="dark-content" stripColor={Color.page} />
      <CampaignFrame {...props} />
    </>
  )
}

export const useShareHeader = (share: () => unknown) => useHeader({ right: shareButton(share) })

/** A route parameter that is an http or https address. Anything else counts as missing. */
export function webAddressParam(value: unknown) {
  const url = textParam(value)
  return url && isWebAddress(url) ? url : undefined
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
})
