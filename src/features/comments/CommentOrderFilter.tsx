/*
 * Draws two radio buttons that pick the order of comments and keeps the choice in its own state.
 * The parent does not pass the current choice in; it hears of a press through `onOrderByChange`. A
 * press first marks the button and then hands over the whole option, so the caller reads
 * `item.orderBy` from it.
 */
import { Fragment, useState } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { LineShu } from '@/components/Line'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

export const EOrderBy = { like: 'ORDER_BY_LIKE', time: 'ORDER_BY_TIME' } as const

/**
 * The state holds an index into this array, and a separator is drawn before each entry except the
 * first.
 */
const orders = [
  { title: '时间', orderBy: EOrderBy.time },
  { title: '热度', orderBy: EOrderBy.like },
] as const

interface Props {
  /** Also reports a press on the order that is chosen already. */
  onOrderByChange?(choice: { item: (typeof orders)[number] }): void
}

/** "时间 | 热度". It starts on "时间". */
export function CommentOrderFilter({ onOrderByChange }: Props) {
  // Index 0 is the time entry. Reordering `orders` would therefore also change which order is
  // marked at the start.
  const [selectIndex, setSelectIndex] = useState(0)

  return (
    <View role="radiogroup" style={styles.row}>
      {orders.map((item, index) => (
        <Fragment key={item.orderBy}>
          {index > 0 && <LineShu length="24px" style={styles.line} />}
          <Touchable
            role="radio"
            aria-checked={index === selectIndex}
            hitSlop={slop(30)}
            onPress={() => {
              setSelectIndex(index)
              onOrderByChange?.({ item })
            }}
          >
            <Text style={[styles.title, index === selectIndex && styles.selected]}>{item.title}</Text>
          </Touchable>
        </Fragment>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: '30px' },
  line: { backgroundColor: Color._d6d6d6 },
  title: { fontSize: '26px', color: Color.lightTextColor },
  selected: { color: Color.gold },
})
