/*
 * Two memoised footers tell the user whether a list goes on. `LoadStatus` chooses among three
 * texts and can be pressed only in the failed case; `HasMore` knows no failure and vanishes while
 * there is no data.
 */
import { memo } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

interface LoadStatusProps {
  hasMore?: boolean
  isError?: boolean
  loadNextPage?(): void
  noMoreText?: string
  txtColor?: string
}

/** The footer of a paged list: loading, failed with a retry, or the end. */
export const LoadStatus = memo(function LoadStatus({ hasMore, isError, loadNextPage, ...props }: LoadStatusProps) {
  const { noMoreText = '没有更多了', txtColor = Color._999 } = props
  // The colour comes last, so it wins over the grey in `styles.text`, which `HasMore` shows
  // unchanged.
  const textStyle = [styles.text, { color: txtColor }]

  // An error counts only while there is more to load: with `hasMore` false the end text shows,
  // whatever `isError` says. Without `loadNextPage` a press does nothing.
  return hasMore && isError ? (
    <Touchable style={styles.status} onPress={() => loadNextPage?.()}>
      <Text style={textStyle}>加载失败，点击重试</Text>
    </Touchable>
  ) : (
    <View style={styles.status}>
      <Text style={textStyle}>{hasMore ? '加载中' : noMoreText}</Text>
    </View>
  )
})

/** A simpler footer, without an error state. */
export const HasMore = memo(function HasMore({ hasData, hasNext }: { hasData?: boolean; hasNext?: boolean }) {
  if (!hasData) return null
  return (
    <View style={styles.plain}>
      <Text style={styles.text}>{hasNext ? '加载中...' : '没有更多了'}</Text>
    </View>
  )
})

const styles = StyleSheet.create({
  status: { height: '106px', justifyContent: 'center' },
  plain: { height: '120px', justifyContent: 'center' },
  text: { fontSize: '24px', textAlign: 'center', color: '#bbbbbb' },
})
