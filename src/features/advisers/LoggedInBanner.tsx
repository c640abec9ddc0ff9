/*
 * Shows a pressable picture while the store holds a user id, and nothing otherwise. Where a press
 * leads is up to the host.
 */
import { Image, type ImageProps } from 'expo-image'
import { StyleSheet } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { useStore } from '@/store/hooks'

interface Props {
  /** 690 by 160 design pixels. */
  imgUrl: ImageProps['source']
  /**
   * A callback and not an address, in spite of its name.
   */
  jumpUrl(): void
}

/** The banner that invites a signed-in user to become a promoter. */
export function LoggedInBanner({ imgUrl, jumpUrl }: Props) {
  // Reduced to a boolean, so a change from one user id to another does not render the banner
  // again.
  const isSignedIn = useStore((state) => Boolean(state.user.uid))

  if (!isSignedIn) return null
  return (
    <Touchable aria-label="签约推广官" activeOpacity={0.8} style={styles.banner} onPress={jumpUrl}>
      <Image source={imgUrl} style={styles.picture} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  banner: { marginTop: '30px', marginHorizontal: '30px' },
  picture: { width: '100%', aspectRatio: 690 / 160, borderRadius: '8px' },
})
