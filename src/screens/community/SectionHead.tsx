import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

interface Props {
  title: string
  total?: number
  /** The order filter. */
  children?: ReactNode
}

/** A grey band and the title row, between what is commented on and its comments. */
export function SectionHead({ title, total = 0, children }: Props) {
  return (
    <>
      <View style={styles.band} />
      <View style={styles.row}>
        <Text role="heading" style={styles.title}>
          {total > 0 ? `${title}(${total})` : title}
        </Text>
        {children}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  band: { height: '30px', backgroundColor: '#F9F9F9' },
  row: {
    height: '105px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: '30px',
  },
  title: { fontSize: '32px', fontWeight: 'bold', color: Color.black },
})
