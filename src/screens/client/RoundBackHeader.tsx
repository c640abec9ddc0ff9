import { Animated, View } from 'react-native'
import { Color } from '@/components/Color'
import { fadeIn, fadeOut, useFadeSnap } from '@/components/headers/fades'
import { PageHeader } from '@/components/headers/PageHeader'
import Icon from '@/components/icons/Icon'
import { HEADER_HEIGHT } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { NavigationService } from '@/navigation/NavigationService'

/** The scroll offset at which the title bar is fully visible. */
export const FADE_DISTANCE = 150

/** A back button over the picture at the top of a page. It gives way to a white title bar as the page scrolls. */
export function RoundBackHeader({ title, scrollY }: { title?: string; scrollY: Animated.Value }) {
  useFadeSnap(scrollY, [0, FADE_DISTANCE])

  const roundBack = {
    icon: <Icon name="backO" size={styles.back} />,
    'aria-label': '返回',
    onPress: () => NavigationService.back(),
  }

  return (
    <View style={styles.header}>
      <Animated.View aria-hidden style={[StyleSheet.absoluteFill, fadeIn(scrollY, [0, FADE_DISTANCE])]}>
        <PageHeader title={title} background={Color.card} />
      </Animated.View>
      <Animated.View style={fadeOut(scrollY, [0, FADE_DISTANCE])}>
        <PageHeader left={roundBack} background="transparent" />
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, right: 0, left: 0, height: HEADER_HEIGHT },
  back: { width: '61px', height: '61px' },
})
