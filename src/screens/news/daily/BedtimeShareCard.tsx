/*
 * Renders a lesson as an HTML document in a web view that does not scroll, framed and with a badge
 * in the corner. `isViewShot` picks between two sizes and must reach the frame, the document's
 * style and the badge alike, or their proportions drift apart.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import badge from '@/assets/bemtime/cardBadge.png'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { FitContentWebView } from '@/components/webViews/FitContentWebView'
import { lessonDocument, lessonStyle } from './lessonDocument'
import type { LessonData } from './pageRecords'

interface Props {
  pageData: LessonData
  /** The larger card that is captured, not the one that the poster screen shows. */
  isViewShot?: boolean
  /**
   * Handed to the web view, so it tells of the document and not of the badge image.
   */
  onLoad?(): void
}

/** A whole bedtime lesson as a poster. */
export function BedtimeShareCard({ pageData, isViewShot = false, onLoad }: Props) {
  return (
    <View style={[styles.frame, isViewShot ? styles.captured : styles.shown]}>
      <FitContentWebView
        source={{ html: lessonDocument(pageData) }}
        customStyle={lessonStyle(pageData?.title, isViewShot)}
        accessibilityLabel="课堂海报"
        scrollEnabled={false}
        bounces={false}
        onLoad={onLoad}
      />
      <Image source={badge} style={[styles.badge, isViewShot && styles.largeBadge]} />
    </View>
  )
}

/**
 * Inside the borders the widths are 555 - 16 = 539px and 750 - 32 = 718px, about 3 to 4. The badge
 * grows by the same ratio, from 168px to 224px.
 */
const styles = StyleSheet.create({
  frame: { borderColor: '#947C6C', backgroundColor: Color.card, pointerEvents: 'none' },
  shown: { width: '555px', borderWidth: '8px' },
  captured: { width: '750px', minHeight: '1146px', borderWidth: '16px' },
  badge: { position: 'absolute', top: 0, left: 0, width: '168px', height: '48px' },
  largeBadge: { width: '224px', height: '64px' },
})
