/*
 * Shows the lecture notes handed over in the route's microContent as rich text in a scrolling
 * page; it requests nothing itself.
 */
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { px, StyleSheet } from '@/components/StyleSheet'
import { RichTextWebView } from '@/components/webViews/RichTextWebView'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'

export default function LectureNotes({ route }: ScreenProps<'LectureNotes'>) {
  useHeader({ background: Color.card })

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <RichTextWebView htmlContent={textParam(route.params.microContent)} />
    </ScrollView>
  )
}

/**
 * px gives a number that can be added to BOTTOM_INSET, so the last line ends 30 design pixels
 * above the inset at the screen's bottom edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  content: { paddingTop: '30px', paddingBottom: BOTTOM_INSET + px(30) },
})
