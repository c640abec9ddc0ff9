/*
 * Draws the large view of the daily audio from the state it is given and sends each press back to
 * the player. It keeps no state of its own: a press changes the player, whose new state comes back
 * through the `state` prop. Both ways out to other screens, sharing and opening the page, first
 * hide the sheet and then call the callback of the current request. The sheet's sliding and the
 * progress row come from `PlayerSheet`.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { device, os } from '@/platform/device'
import { EPlayerState } from '@/platform/player/bus'
import type { FreeAudioPlayer, FreeAudioState } from './FreeAudioPlayer'
import { CONTROL_SIZE, PlayerControl, PlayerProgress, PlayerSheet } from './PlayerSheet'

/**
 * `state` is the snapshot the parent subscribed to. Reading `player.getState()` here instead would
 * not cause a render when it changes.
 */
interface Props {
  player: FreeAudioPlayer
  state: FreeAudioState
}

/** The sheet that the floating bar opens. */
export function FreeFullPlayer({ player, state }: Props) {
  const { audioData, position, duration, speed } = state
  // Loading, paused and completed all show the play button. Pressing it while nothing is loaded
  // makes `toggle` load the audio again.
  const isPlaying = state.playerState === EPlayerState.started
  // On Android below API level 24 the button is left out, so the speed stays at the 1 that the
  // player starts with.
  const canChangeSpeed = os === 'ios' || device.apiLevel >= 24

  function share() {
    // The share may lead to the sign-in or the poster, and the sheet would hide those screens.
    player.hideFullPlayer()
    audioData?.onShareClick()
  }

  // Only the sheet is hidden, not the player closed, so the audio plays on and the floating bar
  // stays.
  function openPage() {
    player.hideFullPlayer()
    audioData?.onImgClick()
  }

  // The player's methods can be passed without a wrapper because they are arrow properties, bound
  // to their player. Turning one into an ordinary method would lose `this` here.
  return (
    <PlayerSheet isShown={state.isPlayerFull} onBackPress={player.hideFullPlayer}>
      <View style={styles.header}>
        <Touchable aria-label="收起" hitSlop={slop(40)} onPress={player.hideFullPlayer}>
          <Icon name="audio_arrowDown" />
        </Touchable>
        <Touchable aria-label="分享" hitSlop={slop(40)} onPress={share}>
          <Icon name="share" />
        </Touchable>
      </View>
      <View style={styles.content}>
        <Touchable activeOpacity={0.8} style={styles.link} onPress={openPage}>
          <Text numberOfLines={2} style={styles.title}>
            {audioData?.title}
          </Text>
          <Image source={audioData?.contentImgUri} style={styles.picture} />
        </Touchable>
      </View>
      {canChangeSpeed && (
        <Touchable hitSlop={slop(20)} style={styles.speed} onPress={player.nextSpeed}>
          <Text style={styles.speedText}>{speed}X倍速</Text>
        </Touchable>
      )}
      <PlayerProgress position={position} duration={duration} onSeek={player.seek} />
      <View style={styles.controls}>
        <PlayerControl aria-label="后退10秒" onPress={player.skipBack}>
          <Icon name="audio_back" size="medium" />
        </PlayerControl>
        <PlayerControl aria-label={isPlaying ? '暂停' : '播放'} onPress={player.toggle}>
          <Icon name={isPlaying ? 'freeAudio_stop' : 'freeAudio_play'} size={CONTROL_SIZE} />
        </PlayerControl>
        <PlayerControl aria-label="前进10秒" onPress={player.skipForward}>
          <Icon name="audio_forward" size="medium" />
        </PlayerControl>
      </View>
    </PlayerSheet>
  )
}

/**
 * `content` takes all the height that is left, which keeps the speed, progress and controls at the
 * bottom. The background of `picture` fills its place until the image has loaded.
 */
const styles = StyleSheet.create({
  header: {
    height: '116px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: '40px',
  },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  link: { maxWidth: '630px', alignItems: 'center', gap: '56px' },
  title: {
    fontSize: '36px',
    lineHeight: '50px',
    fontWeight: '600',
    textAlign: 'center',
    color: Color.defaultTextColor,
  },
  picture: { width: '442px', height: '442px', borderRadius: '16px', backgroundColor: Color.page },
  speed: {
    width: '168px',
    height: '52px',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: '36px',
    borderRadius: '26px',
    backgroundColor: Color.page,
  },
  speedText: { fontSize: '24px', color: Color.descTextColor },
  controls: { flexDirection: 'row', justifyContent: 'center', gap: '64px', marginTop: '56px' },
})
