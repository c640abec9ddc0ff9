/*
 * Draws a row of five shortcuts and decorates them with markers from the server. Each fixed entry
 * is merged with the marker of the same entranceType, and the result is passed as props to one
 * menu button. The button shows either a count of new visitors or a small mark, never both. The
 * mark runs its own short animation once after it mounts.
 */
import { Image } from 'expo-image'
import { memo, useEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import type { CornerMarker } from '@/api/answers/home'
import iconMarkerHot from '@/assets/homeV2/iconMarkerHot01.png'
import iconMarkerContent from '@/assets/homeV2/iconMarkerNew01.png'
import iconMarkerFeature from '@/assets/homeV2/iconMarkerNew02.png'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useNativeDriver } from '@/platform/animation'
import { useStore } from '@/store/hooks'
import { getUid } from '@/store/session'
import { navigateTo } from './homeNavigation'

/**
 * An entry has the shape of a marker plus its action, so a marker can be spread straight over it.
 */
interface Entry extends CornerMarker {
  onPress(): void
}

/**
 * The order here is the order on screen. entranceType links an entry to its marker and is also the
 * React key, so it must stay unique.
 */
const menuEntries: readonly Entry[] = [
  {
    entranceType: 'ARTICLE_FORWARD',
    icon: 'home_menuA01',
    func: '文章转发',
    onPress: () => navigateTo('ArticleForward', { statsIndex: 0 }),
  },
  { entranceType: 'POSTER_FORWARD', icon: 'home_menuA02', func: '海报转发', onPress: () => navigateTo('Poster') },
  {
    entranceType: 'VISITOR',
    icon: 'home_menuA04',
    func: '访客分析',
    onPress: () => navigateTo('ShareTracker', { needLogin: true }),
  },
  {
    entranceType: 'CARD',
    icon: 'home_menuA08',
    func: '投顾名片',
    // getUid() is called on the press, not when the module loads, so it gives the user of that
    // moment.
    onPress: () => navigateTo('MasterIndex', { uid: getUid(), needLogin: true }),
  },
  {
    entranceType: 'RECEIVE_VISITOR',
    icon: 'home_menuA06',
    func: '获客活动',
    onPress: () => navigateTo('ReceiveVisitors'),
  },
]

/**
 * Indexed by markType. 'CUSTOM' has no image here because it brings its own url, and a type that
 * is not listed yields no mark.
 */
const markerImages = { CONTENT_NEW: iconMarkerContent, FEATURE_NEW: iconMarkerFeature, HOT: iconMarkerHot }

/** A marker may also bring another icon or label. A null marker is ignored. */
function withMarker(entry: Entry, markerList?: readonly CornerMarker[]): Entry {
  // The first match wins, so further markers for the same entry have no effect. Without a list or
  // a match, the entry keeps its own values.
  const marker = markerList?.find(({ entranceType }) => entranceType === entry.entranceType)
  // The spread lets a marker's fields replace the entry's, even with null, so icon and func are
  // settled again afterwards. A marker with icon null and func 'A' keeps the entry's icon and
  // takes the label 'A'. An empty func is not null: it stays, and the button then shows no label.
  return { ...entry, ...marker, icon: marker?.icon ?? entry.icon, func: marker?.func ?? entry.func }
}

/** The adviser's five main tools. The server's markers decorate them. */
export const HomeMenu = memo(function HomeMenu({ markerList }: { markerList?: readonly CornerMarker[] }) {
  // Counts as 0 while the store has no number, which hides the badge.
  const newVisitors = useStore(({ ifa }) => ifa.num ?? 0)

  return (
    <View style={styles.menu}>
      {menuEntries.map((entry) => (
        <MenuEntry
          key={entry.entranceType}
          {...withMarker(entry, markerList)}
          msgCount={entry.entranceType === 'VISITOR' ? newVisitors : 0}
        />
      ))}
    </View>
  )
})

/**
 * The remaining props stay together in `entry`, which supplies the action and the optional second
 * icon.
 */
function MenuEntry({ icon, size, func, markType, url, msgCount, ...entry }: Entry & { msgCount: number }) {
  // This is a url string for 'CUSTOM', a bundled image for a known type, and otherwise empty. The
  // badge takes precedence: with 3 new visitors a 'HOT' mark is hidden and "3" is shown. A count
  // of 99 is written out, and 100 becomes "99+".
  const mark = markType === 'CUSTOM' ? url : markType && markerImages[markType]

  return (
    <Touchable aria-label={func} style={styles.entry} onPress={() => entry.onPress()}>
      <Icon name={icon} size={size ?? 'big'} />
      {Boolean(func) && (
        <Text numberOfLines={1} style={styles.label}>
          {func}
        </Text>
      )}
      <Icon name={entry.subIcon} size={entry.subSize ?? undefined} />
      {msgCount > 0 && (
        <View style={styles.badge}>
          <Text style={styles.count}>{msgCount > 99 ? '99+' : msgCount}</Text>
        </View>
      )}
      {mark && msgCount === 0 ? <Mark source={mark} /> : null}
    </Touchable>
  )
}

/** It hops twice to catch the eye, and then keeps still. */
const Mark = memo(function Mark({ source }: { source: string | number }) {
  // The lazy initial state creates a single Animated.Value for the component's lifetime.
  const [time] = useState(() => new Animated.Value(0))

  // Depends on the value alone, so a new source swaps the picture without hopping again.
  useEffect(() => {
    // Runs from 0 to 4 in 900 ms after a pause of one second. As it is no interaction, work queued
    // for after interactions doesn't wait for it.
    const hops = Animated.timing(time, {
      toValue: 4,
      delay: 1000,
      duration: 900,
      useNativeDriver,
      isInteraction: false,
    })
    hops.start()
    // Ends the hops, or the pause before them, if the mark goes away early.
    return () => hops.stop()
  }, [time])

  // Each hop spans two units of time: up 8 at 1 and back at 2, then up 5 at 3 and back at 4.
  // Negative values move upwards. The last output is 0, so the mark comes to rest in its normal
  // place.
  const translateY = time.interpolate({ inputRange: [0, 1, 2, 3, 4], outputRange: [0, px(-8), 0, px(-5), 0] })
  return (
    <Animated.View testID="mark" style={[styles.mark, { transform: [{ translateY }] }]}>
      <Image source={source} contentFit="contain" style={StyleSheet.absoluteFill} />
    </Animated.View>
  )
})

const styles = StyleSheet.create({
  menu: { flexDirection: 'row', paddingHorizontal: '30px', paddingTop: '40px' },
  entry: { flex: 1, alignItems: 'center', gap: '6px', paddingTop: '20px', paddingBottom: '34px' },
  label: { fontSize: '24px', lineHeight: '34px', color: Color._000_85 },
  mark: { position: 'absolute', top: '5%', right: '-15%', width: '72px', height: '28px' },
  badge: {
    position: 'absolute',
    top: '5px',
    left: '63%',
    minWidth: '32px',
    height: '28px',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: '6px',
    borderRadius: '14px',
    borderBottomLeftRadius: 0,
    backgroundColor: '#FF4100',
  },
  count: { fontSize: '22px', lineHeight: '28px', fontWeight: '600', color: Color._fff },
})
