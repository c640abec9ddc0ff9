/*
 * Renders one fixed line of text as the whole screen, with no data or state.
 */
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

export default function AssetHelp() {
  return <Text style={styles.text}>资产帮助页</Text>
}

const styles = StyleSheet.create({
  text: { padding: '30px', fontSize: '30px', color: Color.defaultTextColor },
})
