import { createVideoPlayer, type VideoPlayer } from 'expo-video'
import type { Medium, MediumEvents } from './Playback'

/** A video that stands still for so long without loading has been paused. */
const PAUSE_MS = 1000

/** Opens a video for a `Playback`. `show` gets the player that the view is to draw, and null when that has ended. */
export function openVideo(uri: string, events: MediumEvents, show: (player: VideoPlayer | null) => void): Medium {
  // A player for each medium: in a browser, a view loads a replaced source a second time when it next renders.
  const player = createVideoPlayer({ uri })
  let pauseTimer: ReturnType<typeof setTimeout> | undefined

  function lookForPause() {
    clearTimeout(pauseTimer)
    pauseTimer = setTimeout(() => {
      if (!player.playing && player.status === 'readyToPlay') events.onPlayingChange(false)
    }, PAUSE_MS)
  }

  const subscriptions = [
    player.addListener('statusChange', ({ status }) => {
      if (status === 'error') events.onFailed()
      if (status !== 'readyToPlay') return
      // A pause while it buffers changes nothing that `playingChange` would tell.
      lookForPause()
      events.onLoaded()
    }),
    player.addListener('playToEnd', events.onEnded),
    // A video also stops playing while it buffers, and on iOS for a moment after a seek.
    player.addListener('playingChange', lookForPause),
  ]
  show(player)

  return {
    play() {
      clearTimeout(pauseTimer)
      player.play()
    },
    pause: () => player.pause(),
    seek: (position) => void (player.currentTime = position),
    setSpeed: (speed) => void (player.playbackRate = speed),
    getPosition: () => player.currentTime,
    getDuration: () => player.duration,
    release() {
      clearTimeout(pauseTimer)
      subscriptions.forEach((subscription) => subscription.remove())
      player.pause()
      show(null)
      // Not before the view has let go of it.
      setTimeout(() => player.release(), 1000)
    },
  }
}
