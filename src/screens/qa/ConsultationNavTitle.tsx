/*
 * Turns a header's title into a menu button. A press shows Menu as an overlay through
 * FixedComponent, and the choice goes back to the owner as an index. The owner keeps the
 * selection, so the title changes only when it passes a new selected value.
 */
import { Pressable, View } from 'react-native'
import { Color } from '@/components/Color'
import { HEADER_HEIGHT } from '@/components/screenMetrics'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useBackPress } from '@/overlays/backPress'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'

interface Props {
  titles: readonly string[]
  selected: number
  onSelect(index: number): void
}

/** A header's title that drops down the other titles. */
export function ConsultationNavTitle(props: Props) {
  // The menu gets the props as they are at the moment of the press, including the onSelect of that
  // render.
  return (
    <Touchable aria-haspopup="menu" hitSlop={slop(20)} style={styles.anchor} onPress={() => Dropdown.show(props)}>
      <Text style={styles.title}>{props.titles[props.selected]}</Text>
      <View style={styles.triangle} />
    </Touchable>
  )
}

/**
 * There are three ways out: the back press and the veil close the menu without a choice, and a row
 * closes it with one.
 */
function Menu({ titles, selected, onSelect, removeComponent: close }: Props & LayerProps) {
  useBackPress(close)

  // Closes first, so the overlay is already on its way out when the owner reacts. The current
  // entry is reported like the others, which Consultation uses to reload its list.
  function choose(index: number) {
    close()
    onSelect(index)
  }

  // The veil comes before the menu and so lies beneath it: a press on a row reaches the row, and
  // one elsewhere closes the menu. Titles serve as keys and must differ from one another.
  return (
    <>
      <Pressable accessible={false} tabIndex={-1} style={styles.veil} onPress={close} />
      <View role="menu" style={styles.menu}>
        {titles.map((title, index) => (
          <Touchable key={title} role="menuitem" style={styles.row} onPress={() => choose(index)}>
            <Text style={[styles.entry, index === selected && styles.selected]}>{title}</Text>
          </Touchable>
        ))}
      </View>
    </>
  )
}

const Dropdown = FixedComponent(Menu)

/**
 * The triangle is an empty box drawn by its borders, of which only the top one has a colour. It is
 * 2 × 10.5 = 21px wide, and with the gap of 16px that makes the anchor's padding of 37px.
 */
const styles = StyleSheet.create({
  // The padding is as wide as the triangle and its gap, so that the text stays centred.
  anchor: { flexDirection: 'row', alignItems: 'center', gap: '16px', paddingLeft: '37px' },
  title: { fontSize: '36px', fontWeight: '500', color: Color._fff },
  triangle: {
    borderTopWidth: '12px',
    borderLeftWidth: '10.5px',
    borderRightWidth: '10.5px',
    borderColor: 'transparent',
    borderTopColor: Color._fff,
  },
  veil: { ...StyleSheet.absoluteFill, cursor: 'auto' },
  menu: {
    width: '210px',
    alignSelf: 'center',
    marginTop: HEADER_HEIGHT,
    paddingVertical: '2.5px',
    borderRadius: '8px',
    backgroundColor: Color.card,
    boxShadow: `0 2px 12px ${Color._000_20}`,
  },
  row: { height: '76px', alignItems: 'center', justifyContent: 'center' },
  entry: { fontSize: '28px', color: Color.defaultTextColor },
  selected: { fontWeight: '500', color: Color.themeColor },
})
