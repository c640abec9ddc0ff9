import { View } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

interface Props {
  length: number
  limit: number
}

/** "12/300". The length turns red above the limit. */
export function Counter({ length, limit }: Props) {
  return (
    <Text style={styles.count}>
      <Text style={length > limit && styles.over}>{length}</Text>/{limit}
    </Text>
  )
}

/** The counter on a bar of its own, under a form's fields. */
export function CounterBar(props: Props) {
  return (
    <View style={styles.bar}>
      <Counter {...props} />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    height: '72px',
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingHorizontal: '30px',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
    backgroundColor: Color._f8f8f8,
  },
  count: { fontSize: '24px', color: Color.lightTextColor },
  over: { color: '#FF4100' },
})
