/*
 * Shows a banner's picture on a dark mask and reports how the user left it: a press on the picture
 * calls `onOpen`, the close button or the back key calls `onHide`. It does not close itself, so
 * its caller has to do that in both callbacks.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import type { PopUpBanner } from '@/api/answers/app'
import Icon from '@/components/icons/Icon'
import { STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { px, slop, StyleSheet } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { useBackPress } from '@/overlays/backPress'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import { isAndroidX, isIPhoneX } from '@/platform/deviceTraits'
import type { BannerSeen } from '@/slices/global'

interface Props extends LayerProps {
  uniqueId: string
  time: number
  bannerData: PopUpBanner
  onHide(seen: BannerSeen & PopUpBanner): void
  onOpen(seen: BannerSeen & PopUpBanner): void
}

function Banner({ uniqueId, time, bannerData, onHide, onOpen }: Props) {
  // The id and the time come last, so they win over fields of the same name in the banner's data.
  const seen = { ...bannerData, uniqueId, time }

  // This stands before the early return because React needs the same hooks in each render. Without
  // a picture the second argument is false.
  useBackPress(() => onHide(seen), Boolean(bannerData.imageUrl))

  if (!bannerData.imageUrl) return null
  const paddingTop = STATUSBAR_HEIGHT + px(isIPhoneX() || isAndroidX() ? 270 : 152)
  return (
    <View role="dialog" aria-modal style={[styles.mask, { paddingTop }]}>
      <Touchable aria-label="查看活动" activeOpacity={1} onPress={() => onOpen(seen)}>
        <Image source={bannerData.imageUrl} contentFit="contain" style={styles.picture} />
      </Touchable>
      <Touchable aria-label="关闭" hitSlop={slop(24)} style={styles.close} onPress={() => onHide(seen)}>
        <Icon name="home_close" size="big" />
      </Touchable>
    </View>
  )
}

export const BulletBanner = FixedComponent(Banner)

const styles = StyleSheet.create({
  mask: { flex: 1, alignItems: 'center', backgroundColor: 'rgba(0, 0, 0, 0.8)' },
  picture: { width: '630px', height: '840px' },
  close: { marginTop: '72px' },
})
