/*
 * Draws a small menu over a full-screen veil, placed by the header or by a view that it measures
 * once after mounting. One animated value drives both opacity and slide. A press on the veil, the
 * back key or a chosen entry only marks the menu as closed; the fade back to 0 follows, and its
 * end calls `removeComponent`. The menu therefore stays mounted, but inert, while it fades out.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { Animated, Pressable, View, type ViewInstance } from 'react-native'
import { Color } from '@/components/Color'
import { Easings } from '@/components/Easings'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { HEADER_HEIGHT } from '@/components/screenMetrics'
import { StyleSheet, toUnits, type Length } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useBackPress } from '@/overlays/backPress'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import { useNativeDriver } from '@/platform/animation'
import { getDisplayScale } from '@/platform/displaySize'

/** Where the pointer sits: above the menu at one of its sides, or beneath it. */
export const ETrianglePosition = { left: 'left', right: 'right', bottomLeft: 'bottomLeft' } as const

export interface MenuEntry {
  menuIcon: IconName
  menuTxt: string
  onMenuClick(): unknown
}

interface Props extends LayerProps {
  menuList: readonly MenuEntry[]
  trianglePosition?: keyof typeof ETrianglePosition
  /** From the screen's edge on the pointer's side. */
  offsetX?: Length
  /** From the top of the menu's view, or else the header's lower edge, to the menu's top: upwards for `bottomLeft`. */
  offsetY?: Length
  /** From the menu's side to the pointer. */
  triangleOffset?: Length
  /** The view that the menu belongs to. */
  getViewRef?(): ViewInstance | null
}

function Menu({ menuList, trianglePosition = 'right', getViewRef, removeComponent, ...offsets }: Props) {
  const { offsetX = '20px', offsetY = 0, triangleOffset = '34px' } = offsets
  const isAbove = trianglePosition === ETrianglePosition.bottomLeft
  const side = trianglePosition === ETrianglePosition.right ? 'right' : 'left'
  // Positive is down the screen. An `offsetY` of 10 units gives 10 for a menu under its view, and
  // -10 for `bottomLeft`, whose menu has to start higher.
  const shift = toUnits(offsetY) * (isAbove ? -1 : 1)

  // Holds until the view is measured, and for good without one. A negative shift counts as 0 here,
  // so the menu starts no higher than the header's lower edge.
  const [top, setTop] = useState(HEADER_HEIGHT + Math.max(shift, 0))
  const [isOpen, setOpen] = useState(true)
  const [progress] = useState(() => new Animated.Value(0))

  // The measured position is divided by the display scale to bring it into the units of `shift`.
  // It is taken once, so the menu does not follow a view that moves later.
  const measureAnchor = useEffectEvent(() =>
    getViewRef?.()?.measureInWindow((_, viewTop) => setTop(viewTop / getDisplayScale() + shift)),
  )
  useEffect(() => measureAnchor(), [])

  // Reads the latest `removeComponent` without being a dependency of the fade, which a new
  // callback would otherwise restart.
  const onClosed = useEffectEvent(removeComponent)
  useEffect(() => {
    const toValue = isOpen ? 1 : 0
    const fade = Animated.timing(progress, { toValue, duration: 100, easing: Easings.easeOutCubic, useNativeDriver })
    // The callback keeps the `isOpen` of its own run. The end of the opening fade does nothing,
    // also when closing cuts it short, and the end of the closing fade removes the menu.
    fade.start(() => isOpen || onClosed())
    return fade.stop
  }, [isOpen, progress])

  const close = () => setOpen(false)
  useBackPress(close, menuList.length > 0)

  function choose({ onMenuClick }: MenuEntry) {
    // Entries can still be pressed during the 100 ms of the closing fade. Without this check a
    // double press would run the action twice.
    if (!isOpen) return
    close()
    return onMenuClick()
  }

  // Has to stay below the hooks, which must run in the same order on each render.
  if (menuList.length === 0) return null
  // The menu slides towards its place from the side of its view: halfway through the fade it is 20
  // units too low above a view, or 10 too high below one. Closing runs the same way back.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [isAbove ? 40 : -20, 0] })
  return (
    <>
      <Pressable accessible={false} tabIndex={-1} style={styles.veil} onPress={close} />
      <Animated.View
        role="menu"
        style={[styles.box, { top, [side]: toUnits(offsetX), opacity: progress, transform: [{ translateY }] }]}
      >
        <View style={[isAbove ? styles.pointerDown : styles.pointerUp, { [side]: toUnits(triangleOffset) }]}>
          <Icon name="menuTriangle" size="small" />
        </View>
        {menuList.map((entry, index) => (
          <Touchable key={entry.menuTxt} role="menuitem" style={styles.entry} onPress={() => choose(entry)}>
            {index > 0 && <View style={styles.line} />}
            <Icon name={entry.menuIcon} size={{ width: '31px', height: '31px' }} />
            <Text style={styles.text}>{entry.menuTxt}</Text>
          </Touchable>
        ))}
      </Animated.View>
    </>
  )
}

/** A dark menu that points at the button which has opened it. */
export const TrianglePopMenu = FixedComponent(Menu)

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, cursor: 'auto' },
  box: { position: 'absolute', borderRadius: '12px', backgroundColor: '#4C4C4C' },
  pointerUp: { position: 'absolute', top: '-20px' },
  pointerDown: { position: 'absolute', bottom: '-20px', transform: [{ rotate: '180deg' }] },
  entry: {
    width: '290px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '20px',
    paddingVertical: '30px',
    paddingLeft: '55px',
  },
  line: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: '186px',
    height: StyleSheet.hairlineWidth,
    backgroundColor: 'rgba(216, 216, 216, 0.2)',
  },
  text: { fontSize: '30px', lineHeight: '42px', color: Color._fff },
})
