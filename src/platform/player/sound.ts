import { createAudioPlayer, type AudioMetadata } from 'expo-audio'
import { setPlaybackMode } from '@/platform/audioMode'
import { quietly } from '@/platform/quietly'
import type { Medium, MediumEvents, Source } from './Playback'
import './standIn'

/**
 * A sound for a `Playback`. It goes on in the background and with the ring switch off. With `lockScreen`, it has
 * controls there and among the notifications; without them Android stops it after a few minutes in the background.
 */
export const soundSource = (getAddress: Source['getAddress'], lockScreen?: AudioMetadata): Source => ({
  getAddress,
  open: (address, events) => openSound(address, events, lockScreen),
})

function openSound(uri: string, events: MediumEvents, lockScreen?: AudioMetadata): Medium {
  // Each time, because a video sets a mode of its own.
  quietly(setPlaybackMode)
  const player = createAudioPlayer({ uri }, { updateInterval: 1000 })
  let wasPaused = true

  const subscription = player.addListener('playbackStatusUpdate', ({ error, didJustFinish, isLoaded }) => {
    if (error) return events.onFailed()
    if (didJustFinish) return events.onEnded()
    // The player is asked, not the status: that may be older than the last command, and in a browser its `playing`
    // is false during every seek.
    if (!player.isBuffering && player.paused !== wasPaused) {
      wasPaused = player.paused
      events.onPlayingChange(!wasPaused)
    } else if (isLoaded) events.onLoaded()
  })

  if (lockScreen) {
    quietly(() => player.setActiveForLockScreen(true, lockScreen, { showSeekBackward: true, showSeekForward: true }))
  }

  return {
    play: () => player.play(),
    pause: () => player.pause(),
    seek: (position) => void quietly(() => player.seekTo(position)),
    setSpeed: (speed) => player.setPlaybackRate(speed, 'high'),
    getPosition: () => player.currentTime,
    getDuration: () => player.duration,
    release() {
      subscription.remove()
      player.pause()
      if (lockScreen) player.clearLockScreenControls()
      player.remove()
      player.release()
    },
  }
}
