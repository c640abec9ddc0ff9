import { Image, type ImageProps } from 'expo-image'
import { useState, type ReactNode } from 'react'
import { Animated, View, type NativeScrollEvent, type NativeSyntheticEvent, type StatusBarStyle } from 'react-native'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { HeaderOpacity } from '@/components/headers/HeaderOpacity'
import { HeaderStatusBar } from '@/components/headers/PageHeader'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { px, StyleSheet } from '@/components/StyleSheet'
import { copyAccountId } from './serviceAccount'

interface Props {
  title: string
  banner: ImageProps['source']
  /** In design pixels. */
  bannerHeight: number
  /** From this offset on, in design pixels, the title bar is solid and the copy button shows. */
  threshold: number
  /** The status bar's content while it lies over the banner. */
  bannerBarStyle?: StatusBarStyle
  hasCopyButton: boolean
  children: ReactNode
}

/** The frame of a guide to the WeChat service account: a banner under a fading header, and a floating copy button. */
export function GuidePage({ title, banner, bannerHeight, threshold, bannerBarStyle, hasCopyButton, children }: Props) {
  const [yOffset] = useState(() => new Animated.Value(0))
  const [isPastBanner, setPastBanner] = useState(false)

  function onScroll({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) {
    yOffset.setValue(contentOffset.y)
    setPastBanner(contentOffset.y >= px(threshold))
  }

  return (
    <View style={styles.page}>
      <HeaderStatusBar barStyle={isPastBanner ? 'dark-content' : bannerBarStyle} />
      <ScrollView scrollEventThrottle={16} contentContainerStyle={styles.content} onScroll={onScroll}>
        <Image source={banner} style={{ height: px(bannerHeight) }} />
        {children}
      </ScrollView>
      <HeaderOpacity yOffset={yOffset} imageH={px(threshold)} title={title} />
      {hasCopyButton && isPastBanner && (
        <View style={styles.floatingBar}>
          <BlockButton text="复制微信号并前往" btnCellStyle={styles.copy} onPress={copyAccountId} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.page },
  content: { paddingBottom: '250px' },
  floatingBar: {
    position: 'absolute',
    right: 0,
    bottom: BOTTOM_INSET,
    left: 0,
    height: '200px',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  copy: { width: '520px', height: '96px', borderRadius: '48px' },
})
