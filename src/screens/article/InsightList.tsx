/*
 * Shows built-in insights as list cards in a scroll view, without loading anything.
 */
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { InsightItem, LIST, type Insight } from './InsightItem'

const HEADLINE = '金价回落因美元反弹 贸易战风险或升级限制黄金跌幅'

/**
 * The first title is the headline twice over, so a long title can be seen next to a shorter one.
 * The names serve as React keys and must differ.
 */
const samples: readonly Insight[] = [
  { type: 'master', title: HEADLINE + HEADLINE, name: '顾言之' },
  { type: 'organization', title: HEADLINE, name: '远望财富研究院' },
]

/** A showcase of two fixed cards. */
export default function InsightListScreen() {
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.cards}>
      {samples.map((insight) => (
        <View key={insight.name} style={styles.box}>
          <InsightItem insightData={insight} applyScene={LIST} />
        </View>
      ))}
    </ScrollView>
  )
}

/**
 * The box repeats the height and corner radius of the list card, 466px and 6px, so that its shadow
 * follows the card's edge.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: Color._f8f8f8 },
  cards: { gap: '30px', padding: '30px' },
  box: {
    height: '466px',
    borderRadius: '6px',
    boxShadow: [{ offsetX: 0, offsetY: '2px', blurRadius: '24px', color: 'rgba(0, 0, 0, 0.11)' }],
  },
})
