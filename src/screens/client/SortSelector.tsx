/*
 * Shows a list's current order on a button and lets the user pick another from a floating menu. A
 * press measures the button and hands `SortMenu` the options, the callback and a box in window
 * coordinates; the menu closes itself before it reports a choice. The chosen order belongs to the
 * parent, so the title changes only when a new `sort` comes in.
 */
import { useRef } from 'react'
import { Pressable, View, type StyleProp, type ViewInstance, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useBackPress } from '@/overlays/backPress'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'

export interface SortOption<Key extends string = string> {
  readonly title: string
  /** What the server calls the order. */
  readonly key: Key
}

/**
 * `NoInfer` keeps the callback out of type inference: `Key` comes from `options` and `sort`, and a
 * handler with an unfitting parameter type is an error.
 */
interface Choice<Key extends string> {
  options: readonly SortOption<Key>[]
  sort: Key
  /** Not called for the order that is chosen already. */
  onChange(sort: NoInfer<Key>): void
}

interface Props<Key extends string> extends Choice<Key> {
  /** "pill" stands on the page; "plain" is for a white card. */
  variant?: 'pill' | 'plain'
  style?: StyleProp<ViewStyle>
}

/** Shows the order of a list, and drops down a menu of the others. */
export function SortSelector<Key extends string>({ variant = 'pill', style, ...choice }: Props<Key>) {
  const button = useRef<ViewInstance>(null)
  const isPill = variant === 'pill'
  // Undefined when no option has the current key; the button then shows its arrow without a title.
  const title = choice.options.find(({ key }) => key === choice.sort)?.title

  function openMenu() {
    // Measured at each press, because the button may have moved with the page since the last one.
    // The menu lines up with the button's left edge and starts a little below it: top 200 and
    // height 30 give 230 + px(8).
    button.current?.measureInWindow((left, top, _, height) =>
      SortMenu.show({ ...choice, box: { left, top: top + height + px(8), width: px(isPill ? 210 : 190) } }),
    )
  }

  return (
    <Touchable
      ref={button}
      aria-label={`排序：${title}`}
      style={[styles.button, isPill ? styles.pill : styles.plain, style]}
      onPress={openMenu}
    >
      <Icon name="selectArrow" size={styles.arrow} fill={isPill ? undefined : Color._d6d6d6} />
      <Text style={styles.title}>{title}</Text>
    </Touchable>
  )
}

/**
 * Typed for plain strings, so the selector's narrower `Key` is lost here. The keys it reports are
 * taken from the same `options`, which keeps them within that type.
 */
const SortMenu = FixedComponent(function Menu(props: LayerProps & Choice<string> & { box: ViewStyle }) {
  const { options, sort, box, removeComponent: close } = props
  useBackPress(close)

  function choose(key: string) {
    // Closes first, so the menu goes away even when the order was chosen already and there is no
    // change to report.
    close()
    if (key !== sort) props.onChange(key)
  }

  // The veil is drawn before the menu and so lies beneath it: a press beside the menu closes it,
  // while a press on an item reaches the item. It is left out of accessibility and the tab order
  // because it has nothing to announce.
  return (
    <>
      <Pressable accessible={false} tabIndex={-1} style={styles.veil} onPress={close} />
      <View role="menu" style={[styles.menu, box]}>
        {options.map(({ title, key }, index) => (
          <Touchable
            key={key}
            role="menuitem"
            style={[styles.option, index > 0 && styles.laterOption]}
            onPress={() => choose(key)}
          >
            <Text style={[styles.optionText, key === sort && styles.chosenText]}>{title}</Text>
          </Touchable>
        ))}
      </View>
    </>
  )
})

const styles = StyleSheet.create({
  button: { height: '60px', flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: '12px' },
  pill: { width: '190px', justifyContent: 'center', borderRadius: '30px', backgroundColor: Color.card },
  plain: { flexDirection: 'row-reverse' },
  arrow: { width: '21px', height: '16px' },
  title: { fontSize: '24px', color: Color._000_65 },

  veil: { ...StyleSheet.absoluteFill, cursor: 'auto' },
  menu: {
    position: 'absolute',
    borderWidth: '1px',
    borderColor: Color.divider,
    borderRadius: '8px',
    backgroundColor: Color.card,
    boxShadow: [{ offsetX: 0, offsetY: '6px', blurRadius: '24px', color: Color._000_10 }],
  },
  option: { height: '77px', alignItems: 'center', justifyContent: 'center' },
  laterOption: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: Color.divider },
  optionText: { fontSize: '28px', color: Color._000_45 },
  chosenText: { fontWeight: '600', color: Color._000_85 },
})
