/*
 * Shows a menu of tags over a dimmed layer and runs its life from slide-in to removal. A phase
 * state drives it: an effect starts the slide or timer that belongs to the phase, and the cleanup
 * of that effect stops it when the phase changes. A chosen tag goes through a short pause and a
 * slide-out, and the back key goes straight to the slide-out. A press on the overlay, on the blank
 * part of the menu or on the close button skips the animation. Both ways of closing end in the
 * same removal step, which reports to the caller before the layer goes.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { Animated, Pressable, View } from 'react-native'
import { Color } from '@/components/Color'
import { Easings } from '@/components/Easings'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { slop, StyleSheet, type Length } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useBackPress } from '@/overlays/backPress'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import { useNativeDriver } from '@/platform/animation'
import { isRecord } from '@/store/merge'

const SLIDE_MS = 100
/**
 * After a choice the menu stays still for this long and then slides out, so the layer goes about
 * 50 + 100 = 150 ms after the tap.
 */
const PAUSE_AFTER_CHOICE_MS = 50

/**
 * Any value but GROUP, also none at all, is treated as SINGLE.
 */
export const ChoiceItemType = { SINGLE: 0, GROUP: 1 } as const

/** Where the close button goes: in the corner over the tags, or in a row of its own above them. */
export const CloseType = { SameLine: 0, AnotherLine: 1 } as const

export interface MenuEntry {
  /**
   * The text on the tag. Having this field is also what lets an entry into a SINGLE menu.
   */
  sceneName: string
}

export interface MenuGroup {
  /**
   * Without a name, or with an empty one, the block has no heading.
   */
  groupName?: string
  groups: readonly MenuEntry[]
}

interface Props extends LayerProps {
  /**
   * SINGLE shows the plain entries as one block and drops groups without a word. GROUP needs a
   * non-empty `groups` in each tab, and rendering throws otherwise.
   */
  tabs?: readonly (MenuEntry | MenuGroup)[]
  choiceItemType?: (typeof ChoiceItemType)[keyof typeof ChoiceItemType]
  /** In each block, the first entry that has all these fields is marked. */
  selectedItem?: object
  /** The index counts within the entry's group. */
  onMenuItemClick?(entry: MenuEntry, index: number): void
  showClose?: boolean
  closeType?: (typeof CloseType)[keyof typeof CloseType]
  closeIcon?: IconName
  closeIconSize?: Length
  closeIconFill?: string
  /**
   * The distance from the top of the layer at which both the dimming and the menu begin.
   */
  toTop?: number
  /** Down to the bottom of the screen, instead of half its height. */
  fullScreen?: boolean
  onMenuWillShow?(): void
  /**
   * Comes only when the slide-in has run to its end, so a menu closed before that skips it.
   */
  onMenuShowed?(): void
  onMenuWillHide?(): void
  onMenuHidden?(): void
}

/**
 * 'open' includes the slide-in. No step leads back to an earlier phase; the back key may skip
 * 'chosen'.
 */
type Phase = 'open' | 'chosen' | 'hiding'

function blocksOf({ tabs = [], choiceItemType }: Props): MenuGroup[] {
  if (choiceItemType !== ChoiceItemType.GROUP) return [{ groups: tabs.filter((tab) => 'sceneName' in tab) }]
  return tabs.map((tab) => {
    if ('groups' in tab && tab.groups?.length > 0) return tab
    throw new Error('ChoiceItemType.GROUP: tabs must have "groups" params')
  })
}

/**
 * Tests whether `value` has at least the fields of `pattern`, at any depth of nested records. `{
 * sceneName: 'A' }` matches `{ sceneName: 'A', id: 1 }`, but not the other way round. An empty
 * pattern matches every record. Other values are compared as JSON text, so 1 and '1' differ.
 */
function matches(value: unknown, pattern: unknown): boolean {
  if (isRecord(value) && isRecord(pattern)) {
    // A missing field and one set to undefined give the same JSON result, so `in` is needed to
    // refuse an entry that lacks the field.
    return Object.keys(pattern).every((key) => matches(value[key], pattern[key]) && key in value)
  }
  return JSON.stringify(value) === JSON.stringify(pattern)
}

function Menu(props: Props) {
  // With the default `{}` every entry matches, so the first tag of each block is marked when the
  // caller gives no `selectedItem`.
  const { selectedItem = {}, closeType = CloseType.SameLine, closeIconSize = '25px', toTop = 0 } = props
  const [phase, setPhase] = useState<Phase>('open')
  // 0 is out of place and transparent, 1 is fully shown. The value is kept in state so that each
  // render animates the same one.
  const [progress] = useState(() => new Animated.Value(0))

  function remove() {
    props.onMenuHidden?.()
    props.removeComponent()
  }

  // As an effect event this reads the latest props, while the effect depends on `phase` alone.
  // With the callbacks as dependencies, a rerender by the caller could restart the slide and
  // report again.
  const enter = useEffectEvent((entered: Phase) => {
    function slide(toValue: number, then?: () => void) {
      const sliding = Animated.timing(progress, {
        toValue,
        duration: SLIDE_MS,
        easing: Easings.easeOutCubic,
        useNativeDriver,
      })
      // A stopped slide ends with `finished` false and so skips `then`. Going back during the
      // slide-in therefore reports no `onMenuShowed`, and the next slide starts from wherever the
      // value stands.
      sliding.start(({ finished }) => finished && then?.())
      return () => sliding.stop()
    }

    switch (entered) {
      case 'open':
        props.onMenuWillShow?.()
        return slide(1, props.onMenuShowed)
      case 'chosen': {
        const timer = setTimeout(() => setPhase('hiding'), PAUSE_AFTER_CHOICE_MS)
        // The back key can start the hiding during the pause; the timer must not outlive its
        // phase.
        return () => clearTimeout(timer)
      }
      case 'hiding':
        props.onMenuWillHide?.()
        return slide(0, remove)
    }
  })
  useEffect(() => enter(phase), [phase])
  // Unlike a press on the overlay, the back key lets the menu slide out.
  useBackPress(() => setPhase('hiding'))

  function choose(entry: MenuEntry, index: number) {
    // Ignores further taps during the pause and the slide-out, so that one menu gives one choice.
    if (phase !== 'open') return
    setPhase('chosen')
    props.onMenuItemClick?.(entry, index)
  }

  function hideAtOnce() {
    // `onMenuWillHide` has been reported by then, and the running slide will remove the menu.
    if (phase === 'hiding') return
    props.onMenuWillHide?.()
    remove()
  }

  // In the corner the 30px padding already enlarges the touch area: a 25px icon gets 85px. The row
  // has no such padding and uses `hitSlop` instead.
  const isInCorner = closeType === CloseType.SameLine
  const close = props.showClose && (
    <Touchable
      aria-label="关闭"
      hitSlop={slop(isInCorner ? 0 : 30)}
      style={isInCorner ? styles.corner : styles.closeRow}
      onPress={hideAtOnce}
    >
      <Icon
        name={props.closeIcon ?? 'menuClose'}
        size={{ width: closeIconSize, height: closeIconSize }}
        fill={props.closeIconFill ?? Color.defaultTextColor}
      />
    </Touchable>
  )
  // The menu itself does not fade, it only moves: halfway, at 0.5, it stands 5 units above its
  // place.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [-10, 0] })

  // The veil fills the whole layer, so a press above `toTop` closes the menu too, although that
  // strip is not dimmed. The corner button comes after the scroll view in order to lie on top of
  // it and stay put while the tags scroll.
  return (
    <View style={styles.layer}>
      <Pressable testID="overlay" accessible={false} tabIndex={-1} style={styles.veil} onPress={hideAtOnce}>
        <Animated.View style={[styles.dimmed, { top: toTop, opacity: progress }]} />
      </Pressable>
      <Animated.View
        role="dialog"
        style={[
          styles.menu,
          props.fullScreen ? styles.full : styles.half,
          { marginTop: toTop, transform: [{ translateY }] },
        ]}
      >
        {/* On an iPhone, a scroll view inside anything pressable does not scroll. */}
        <ScrollView contentContainerStyle={styles.scroller}>
          <Pressable accessible={false} tabIndex={-1} style={styles.content} onPress={hideAtOnce}>
            {!isInCorner && close}
            {blocksOf(props).map((block, index) => (
              <TagBlock key={index} {...block} selectedItem={selectedItem} onChoose={choose} />
            ))}
          </Pressable>
        </ScrollView>
        {isInCorner && close}
      </Animated.View>
    </View>
  )
}

interface BlockProps extends MenuGroup {
  selectedItem: object
  onChoose(entry: MenuEntry, index: number): void
}

function TagBlock({ groupName, groups: entries, selectedItem, onChoose }: BlockProps) {
  // Only the first match is marked, even among equal entries; with -1 no tag is.
  const selected = entries.findIndex((entry) => matches(entry, selectedItem))
  return (
    <>
      {Boolean(groupName) && <Text style={styles.groupName}>{groupName}</Text>}
      <View style={styles.tags}>
        {entries.map((entry, index) => (
          <Touchable
            key={index}
            aria-selected={index === selected}
            style={[styles.tag, index === selected && styles.selectedTag]}
            onPress={() => onChoose(entry, index)}
          >
            <Text numberOfLines={1} style={[styles.name, index === selected && styles.selectedName]}>
              {entry.sceneName}
            </Text>
          </Touchable>
        ))}
        {entries.length % 3 === 2 && <View style={styles.gap} />}
      </View>
    </>
  )
}

/** A menu of tags that drops down below a tab bar. It closes itself. */
export const ChoiceMenus = FixedComponent(Menu)

/**
 * `gap` must stay as wide as `tag`. It fills a last row of two, as with 5 entries, where
 * `space-between` would otherwise push the second tag to the right edge.
 */
const styles = StyleSheet.create({
  layer: { flex: 1 },
  veil: { ...StyleSheet.absoluteFill, cursor: 'auto' },
  dimmed: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.75)' },
  // A touch below its scroll view goes to the veil.
  menu: { backgroundColor: Color.page, pointerEvents: 'box-none' },
  full: { flex: 1, paddingBottom: BOTTOM_INSET },
  half: { height: '50%' },
  scroller: { flexGrow: 1 },
  content: { flexGrow: 1, padding: '30px', cursor: 'auto' },
  corner: { position: 'absolute', top: 0, right: 0, padding: '30px' },
  closeRow: { alignSelf: 'flex-end', marginBottom: '30px' },
  groupName: { marginBottom: '20px', fontSize: '24px', color: Color.lightTextColor },
  tags: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  tag: {
    width: '210px',
    height: '78px',
    marginBottom: '22px',
    paddingHorizontal: '10px',
    justifyContent: 'center',
    borderRadius: '12px',
    backgroundColor: Color.whiteColor,
  },
  selectedTag: { backgroundColor: '#E1EDFF' },
  name: { fontSize: '26px', color: Color.descTextColor, textAlign: 'center' },
  selectedName: { color: Color.themeColor },
  gap: { width: '210px' },
})
