/*
 * Asks which share channels are available and draws a button for each, passing the pressed one to
 * `handleShare`. What is shared, and how, is left to the parent.
 */
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { usePress } from '@/components/buttons/usePress'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { SHARE_CHANNEL_CONFIG, type ShareChannel } from '@/features/share/channels'
import { PANEL_HEIGHT } from '@/features/share/ImageSharePanel'
import { ShareService } from '@/features/share/ShareService'

/** The share channels in a row at the bottom of a screen. No channel takes a press until `handleShare` has ended. */
export function ShareChannelBar({ handleShare }: { handleShare(channel: ShareChannel): Promise<void> }) {
  // null until the answer arrives, and an empty array when no channel is available. Both draw
  // nothing, so the bar takes up no room before it has a button.
  const [channels, setChannels] = useState<readonly ShareChannel[] | null>(null)
  const { press } = usePress(handleShare)

  // The empty dependency list asks once per mount, so a channel that becomes available later does
  // not appear until the bar is mounted again.
  useEffect(() => {
    ShareService.getAvailableChannels({ showPoster: true, showWxMini: true }).then(setChannels)
  }, [])

  if (!channels?.length) return null
  return (
    <View style={styles.bar}>
      {channels.map((channel) => (
        <Touchable key={channel} style={styles.channel} onPress={() => press(channel)}>
          <Icon name={SHARE_CHANNEL_CONFIG[channel].icon} size={styles.icon} />
          <Text style={styles.label}>{SHARE_CHANNEL_CONFIG[channel].text}</Text>
        </Touchable>
      ))}
    </View>
  )
}

/**
 * The height is borrowed from the image share panel, so the two stay equal when that constant
 * changes.
 */
const styles = StyleSheet.create({
  bar: {
    height: PANEL_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    paddingHorizontal: '147px',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
    backgroundColor: Color.card,
  },
  channel: { width: '150px', alignItems: 'center', gap: '28px' },
  icon: { width: '96px', height: '96px' },
  label: { fontSize: '20px', color: Color.lightTextColor },
})
