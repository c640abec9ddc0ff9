/*
 * Shows a small banner while the device is on mobile data. The state is read once on mount and
 * then followed through change events, and both go to the same handler. The countdown that hides
 * the banner needs `isPlaying`, so a paused or still loading video does not use up the time in
 * which it can be read.
 */
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { getNetworkState, onNetworkChange } from '@/platform/network'
import { quietly } from '@/platform/quietly'

const SHOW_TIME = 5000

/** Warns of mobile data. Once the video plays, the warning stays for `SHOW_TIME`. */
export function CellularNote({ isPlaying, bottom }: { isPlaying: boolean; bottom: number }) {
  const [isShown, setShown] = useState(false)

  useEffect(() => {
    const follow = ({ type }: { type: string }) => setShown(type === 'cellular')
    quietly(() => getNetworkState().then(follow))
    return onNetworkChange(follow).remove
  }, [])

  useEffect(() => {
    // A pause clears the timer, and the next start counts anew: stopped after 3 of the 5 seconds,
    // the note gets the full 5 again.
    if (!isShown || !isPlaying) return
    const timer = setTimeout(() => setShown(false), SHOW_TIME)
    return () => clearTimeout(timer)
  }, [isShown, isPlaying])

  if (!isShown) return null
  return (
    <View style={[styles.note, { bottom }]}>
      <Icon name="video_warn" size="tiny" />
      <Text style={styles.text}>正在使用非WIFI网络，播放可能耗费流量</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  note: {
    position: 'absolute',
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '8px',
    paddingHorizontal: '16px',
    borderRadius: '18px',
    backgroundColor: Color._000_45,
    pointerEvents: 'none',
  },
  text: { fontSize: '20px', lineHeight: '36px', color: Color._fff },
})
