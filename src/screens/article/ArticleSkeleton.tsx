/*
 * Draws grey bars where an article will appear: five for the text, and two more above them for the
 * title and byline when it stands in for a whole page.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { CustomFade, Placeholder } from '@/components/states/Placeholder'
import { StyleSheet } from '@/components/StyleSheet'

interface Props {
  /** Covers the whole page, not only the body. */
  withHead?: boolean
  /**
   * ArticleBody passes an absolute fill, which lays the bars over a web view that has not reported
   * its height yet.
   */
  style?: StyleProp<ViewStyle>
}

/** Grey placeholder lines for an article that is loading. */
export function ArticleSkeleton({ withHead, style }: Props) {
  // Being accessible as a whole makes the bars one element, so a screen reader reads the label
  // once instead of stepping through them.
  return (
    <View accessible aria-busy aria-label="文章加载中" style={[styles.page, style]}>
      <CustomFade duration={800}>
        {withHead && (
          <View style={styles.head}>
            <Placeholder style={[styles.bar, styles.title]} />
            <Placeholder style={[styles.bar, styles.byline]} />
          </View>
        )}
        {[0, 1, 2, 3, 4].map((line) => (
          <Placeholder key={line} style={[styles.bar, line === 2 && styles.short]} />
        ))}
      </CustomFade>
    </View>
  )
}

/**
 * The later style wins where two are combined: bar gives 30px of height, which title raises to
 * 42px and byline lowers to 24px, while both keep its margins.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: '40px', backgroundColor: Color.card },
  head: { paddingTop: '16px', paddingBottom: '30px' },
  bar: { height: '30px', marginVertical: '14px', borderRadius: '6px' },
  title: { height: '42px', width: '88%' },
  byline: { height: '24px', width: '30%' },
  short: { width: '50%' },
})
