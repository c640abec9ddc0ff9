import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

interface Props {
  name: IconName
  count?: number | string
  color?: string
}

/** The content of the like and the comment button: an icon with a small count at its top right corner. */
export function CountedIcon({ name, count, color = Color.defaultTextColor }: Props) {
  return (
    <View style={styles.block}>
      <Icon name={name} size={styles.icon} style={styles.icon} />
      <Text style={[styles.count, { color }]}>{count}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { minWidth: '68px', height: '48px', flexDirection: 'row', gap: '7px' },
  icon: { width: '38px', height: '38px', alignSelf: 'flex-end' },
  count: { fontSize: '20px', lineHeight: '24px' },
})
