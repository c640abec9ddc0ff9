/*
 * Shows a flash's text as a touchable block that switches between four lines and the full length
 * with each tap, in red for an important flash.
 */
import { useState } from 'react'
import type { NewsFlash } from '@/api/answers/news'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { isImportant } from './flashDays'

/** The text of a flash: four lines, and after a tap all of it. */
export function NewsTextDescription({ rowData }: { rowData: NewsFlash }) {
  const [isExpanded, setExpanded] = useState(false)
  // Line breaks go, as each would use up one of the four lines. Missing content becomes an empty
  // text.
  const text = String(rowData.content ?? '').replace(/[\r\n]/g, '')

  return (
    <Touchable aria-expanded={isExpanded} activeOpacity={1} onPress={() => setExpanded(!isExpanded)}>
      <Text numberOfLines={isExpanded ? undefined : 4} style={[styles.text, isImportant(rowData) && styles.important]}>
        {text}
      </Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  text: { fontSize: '30px', lineHeight: '48px', color: Color.defaultTextColor },
  important: { color: Color.red },
})
