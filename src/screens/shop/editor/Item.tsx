/*
 * Lays out a card with a title row and, if there are children, a body below it. The same title
 * content goes into either a button or a plain view, depending on whether `onPress` is given.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

interface Props {
  title: string
  subtitle?: string
  isRequired?: boolean
  /**
   * Fills the rest of the title row and is aligned to its end.
   */
  right?: ReactNode
  /** With it the title row is a button, and ends in an arrow. */
  onPress?(): unknown
  /** Stands under a divider. */
  children?: ReactNode
}

/** A card of the editor's form. */
export function Item({ title, subtitle, isRequired, right, onPress, children }: Props) {
  // The view around `right` is drawn even when `right` is missing, because its `flex: 1` is what
  // pushes the arrow to the far edge.
  const head = (
    <>
      <Text style={styles.title}>{title}</Text>
      {isRequired && <Text style={styles.required}>*</Text>}
      {Boolean(subtitle) && <Text style={styles.subtitle}>{subtitle}</Text>}
      <View style={styles.right}>{right}</View>
    </>
  )

  // A caller may pass `condition && <Field />` as children: `false` then leaves out the body
  // together with its divider.
  return (
    <View style={styles.card}>
      {onPress ? (
        <Touchable style={styles.head} onPress={() => void onPress()}>
          {head}
          <Icon name="shop_arrow" size="tiny" />
        </Touchable>
      ) : (
        <View style={styles.head}>{head}</View>
      )}
      {Boolean(children) && <View style={styles.body}>{children}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: '30px', borderRadius: '12px', backgroundColor: Color.card },
  head: { height: '108px', flexDirection: 'row', alignItems: 'center', gap: '10px' },
  title: { fontSize: '30px', fontWeight: '500', color: Color._000_85 },
  required: { fontSize: '30px', color: '#FF4100' },
  subtitle: { fontSize: '24px', color: Color.lightTextColor },
  right: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  body: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: Color.divider },
})
