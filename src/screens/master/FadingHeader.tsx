import { useRoute } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import { Color } from '@/components/Color'
import { fadeIn, fadeOut, useFadeSnap, type FadeRange } from '@/components/headers/fades'
import { backButton, shareButton } from '@/components/headers/headerItems'
import { PageHeader, type HeaderItem } from '@/components/headers/PageHeader'
import { StyleSheet } from '@/components/StyleSheet'
import { NavigationService } from '@/navigation/NavigationService'
import { os } from '@/platform/device'

interface Props {
  scrollY: Animated.Value
  /** The offsets between which the clear bar fades out, and those between which the solid one fades in. */
  clearRange: FadeRange
  solidRange: FadeRange
  title?: string
  /** Puts the clear bar's icons on dark discs, for a picture of any colour. */
  hasDiscs?: boolean
  /** Android's status bar stays dark over the picture. */
  isDarkOnAndroid?: boolean
  onShare?(): unknown
}

/** Two title bars over a page that begins with a picture: a clear one with white icons gives way to a white one. */
export function FadingHeader({ scrollY, clearRange, solidRange, title, hasDiscs, isDarkOnAndroid, onShare }: Props) {
  const { key } = useRoute()
  const [isSolid, setSolid] = useState(false)
  const turningPoint = (clearRange[1] + solidRange[0]) / 2
  useFadeSnap(scrollY, [clearRange[0], solidRange[1]])

  useEffect(() => {
    const listener = scrollY.addListener(({ value }) => setSolid(value > turningPoint))
    return () => scrollY.removeListener(listener)
  }, [scrollY, turningPoint])

  const barStyle = isSolid || (isDarkOnAndroid && os === 'android') ? 'dark-content' : 'light-content'
  const back = backButton(() => NavigationService.back(key))
  const share = onShare ? shareButton(() => onShare()) : null
  const disc = hasDiscs && { style: styles.disc, iconSize: styles.discIcon }
  const clearShare: HeaderItem = share && { ...share, ...disc }

  return (
    <View style={styles.header}>
      <Animated.View aria-hidden={isSolid} style={[fadeOut(scrollY, clearRange), isSolid && styles.inert]}>
        <PageHeader
          background="transparent"
          tint={Color._fff}
          barStyle={barStyle}
          left={{ ...back, ...disc }}
          right={clearShare}
        />
      </Animated.View>
      <Animated.View
        aria-hidden={!isSolid}
        style={[styles.solid, fadeIn(scrollY, solidRange), !isSolid && styles.inert]}
      >
        <PageHeader bottomLine background={Color.card} barStyle={barStyle} title={title} right={share} />
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, right: 0, left: 0 },
  solid: StyleSheet.absoluteFill,
  inert: { pointerEvents: 'none' },
  disc: { width: '60px', height: '60px', borderRadius: '30px', backgroundColor: Color._000_25 },
  discIcon: { width: '32px', height: '32px' },
})
