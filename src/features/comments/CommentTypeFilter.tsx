/*
 * Shows the current order on a button and opens a menu below it in an overlay layer. The button
 * hands its props and a ref to itself to the menu, which measures the button to find its own
 * place. The choice is held by the parent: the menu reports a new order through `onSelectChange`,
 * and the button's text changes once the parent passes that order back as `orderBy`.
 */
import { useLayoutEffect, useRef, useState, type RefObject } from 'react'
import { Pressable, View, type ViewInstance } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { deviceHeight } from '@/components/screenMetrics'
import { px, slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useBackPress } from '@/overlays/backPress'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import { EOrderByTypeData, type CommentOrder } from '@/slices/commentKinds'

const options = [
  { text: '按时间排序', orderBy: EOrderByTypeData.orderByTime },
  { text: '按热度排序', orderBy: EOrderByTypeData.orderByLike },
] as const

/**
 * 77 for each option plus 2, so 156 design units for two options. The rows share this height
 * through `flex: 1`, and the placing of the menu relies on it too.
 */
const MENU_HEIGHT = px(77 * options.length + 2)

interface Props {
  orderBy: CommentOrder
  onSelectChange(choice: { orderBy: CommentOrder }): void
}

/** The drop-down that orders comments by time or by likes. It belongs at the right end of a section's head. */
export function CommentTypeFilter(props: Props) {
  const button = useRef<ViewInstance>(null)
  return (
    <Touchable
      ref={button}
      hitSlop={slop(24)}
      style={styles.button}
      onPress={() => Menu.show({ ...props, anchor: button })}
    >
      <Icon name="selectArrow" size="tiny" />
      <Text style={styles.text}>{options.find(({ orderBy }) => orderBy === props.orderBy)?.text}</Text>
    </Touchable>
  )
}

interface MenuProps extends Props, LayerProps {
  anchor: RefObject<ViewInstance | null>
}

/**
 * A press outside, the back button and a choice all end in `close`, which the layer supplies as
 * `removeComponent`.
 */
function OrderMenu({ orderBy: current, onSelectChange, anchor, removeComponent: close }: MenuProps) {
  // Until the button has been measured, the menu lies its own height above the top of the screen,
  // so it is not seen in a wrong place first.
  const [top, setTop] = useState(-MENU_HEIGHT)
  useBackPress(close)

  useLayoutEffect(() => {
    anchor.current?.measureInWindow((_x, y, _width, height) => {
      // Places the menu just below the button, but keeps it clear of the bottom edge. Say the
      // screen is 800 high, the menu 78, and the two margins 6 and 30: a button that ends at 700
      // asks for 706, and the menu gets 800 - 78 - 30 = 692.
      setTop(Math.min(y + height + px(12), deviceHeight - MENU_HEIGHT - px(60)))
    })
  }, [anchor])

  function choose(orderBy: CommentOrder) {
    // The menu goes away even when the current order is pressed again; the parent hears nothing in
    // that case.
    close()
    if (orderBy !== current) onSelectChange({ orderBy })
  }

  return (
    <>
      <Pressable accessible={false} tabIndex={-1} style={styles.veil} onPress={close} />
      <View role="menu" style={[styles.menu, { top }]}>
        {options.map(({ text, orderBy }) => (
          <Touchable key={orderBy} role="menuitem" style={styles.option} onPress={() => choose(orderBy)}>
            <Text style={[styles.text, orderBy === current && styles.selected]}>{text}</Text>
          </Touchable>
        ))}
      </View>
    </>
  )
}

const Menu = FixedComponent(OrderMenu)

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: '8px' },
  text: { fontSize: '26px', color: Color.descTextColor },
  selected: { color: Color.gold },
  veil: { ...StyleSheet.absoluteFill, cursor: 'auto' },
  menu: {
    position: 'absolute',
    right: '20px',
    height: MENU_HEIGHT,
    borderRadius: '12px',
    backgroundColor: Color.card,
    boxShadow: [{ offsetX: 0, offsetY: '4px', blurRadius: '24px', color: Color._000_12 }],
  },
  option: { flex: 1, justifyContent: 'center', paddingHorizontal: '36px' },
})
