import { createAudioPlayer, type AudioMetadata, type AudioStatus } from 'expo-audio'
import { setPlaybackMode } from '@/platform/audioMode'
import { os } from '@/platform/device'
import { pictureLink } from '@/platform/pictureLink'
import { quietly } from '@/platform/quietly'
import { whenQuiet, type Medium, type MediumEvents, type Source } from './Playback'
import './standIn'

/** `patches/` adds the last member: the system has paused the sound, as for a call, and not the user. */
type Status = AudioStatus & { isInterrupted?: boolean }

/** A sound that stands still for so long after its start without loading has been refused. */
const START_MS = 1000

/**
 * A sound for a `Playback`. It goes on in the background and with the ring switch off. With `lockScreen`, it has
 * controls there and among the notifications; without them Android stops it after a few minutes in the background.
 */
export const soundSource = (getAddress: Source['getAddress'], lockScreen?: AudioMetadata): Source => ({
  getAddress,
  open(address, events, former) {
    const sound = former instanceof Sound ? former : new Sound()
    const { artworkUrl } = lockScreen ?? {}
    sound.load(address, events, artworkUrl ? { ...lockScreen, artworkUrl: pictureLink(artworkUrl) } : lockScreen)
    return sound
  },
})

/** Plays one sound after another on the same native player. */
class Sound implements Medium {
  private readonly player = createAudioPlayer(null, {
    updateInterval: 1000,
    // Without this, iOS gives up the audio session at each pause. The app cannot get it back in the background, and a
    // video that has started meanwhile would stop. On Android, it would only keep other apps' music from going on.
    keepAudioSessionActive: os === 'ios',
  })
  private readonly subscription = this.player.addListener('playbackStatusUpdate', (status) => this.handleStatus(status))
  /** Missing between two sounds. */
  private events?: MediumEvents
  private lockScreen?: AudioMetadata
  private hasControls = false
  private isLoaded = false
  private wasPaused = true
  private wasInterrupted = false
  private startTimer?: ReturnType<typeof setTimeout>

  constructor() {
    // For each new player, because a video sets a mode of its own.
    quietly(setPlaybackMode)
  }

  load(uri: string, events: MediumEvents, lockScreen?: AudioMetadata) {
    this.events = events
    this.lockScreen = lockScreen
    this.isLoaded = false
    this.wasPaused = true
    this.player.replace({ uri })
    if (!lockScreen) this.hideControls()
    else if (this.hasControls) this.player.updateLockScreenMetadata(lockScreen)
    else this.showControls()
  }

  play() {
    this.player.play()
    this.showControls()
    clearTimeout(this.startTimer)
    this.startTimer = setTimeout(() => {
      if (this.player.paused && !this.player.isBuffering) this.events?.onRefused()
    }, START_MS)
  }

  pause() {
    clearTimeout(this.startTimer)
    this.player.pause()
  }

  seek = (position: number) => void quietly(() => this.player.seekTo(position))

  setSpeed = (speed: number) => this.player.setPlaybackRate(speed, 'high')

  getPosition = () => this.player.currentTime

  getDuration = () => this.player.duration

  release() {
    this.events = undefined
    this.pause()
  }

  async free() {
    this.hideControls()
    // On iOS the audio session ends with its last player, and a video that has started by then would stop.
    if (os === 'ios') await whenQuiet()
    this.subscription.remove()
    this.player.remove()
    this.player.release()
  }

  private showControls() {
    if (!this.lockScreen || this.hasControls) return
    try {
      const options = { showSeekBackward: true, showSeekForward: true }
      this.player.setActiveForLockScreen(true, this.lockScreen, options)
      this.hasControls = true
    } catch {
      // Android refuses in the background. The next start tries again.
    }
  }

  private hideControls() {
    if (this.hasControls) this.player.clearLockScreenControls()
    this.hasControls = false
  }

  private handleStatus({ error, didJustFinish, isInterrupted }: Status) {
    const { player, events } = this
    if (!events) {
      // The lock screen's play button would resume the last sound.
      if (!player.paused) player.pause()
      return
    }
    if (error) return events.onFailed()

    // The player is asked, not the status: that may be older than the last command, or be about the last sound. In a
    // browser its `playing` is false during every seek.
    if (!this.isLoaded) {
      this.isLoaded = player.isLoaded
      if (this.isLoaded) events.onLoaded()
      return
    }
    if (didJustFinish) return events.onEnded()
    // Android says so while it is paused, and iOS as it plays on.
    this.wasInterrupted ||= Boolean(isInterrupted)
    if (!player.isBuffering && player.paused !== this.wasPaused) {
      this.wasPaused = player.paused
      events.onPlayingChange(!this.wasPaused, this.wasInterrupted)
      if (!this.wasPaused) this.wasInterrupted = false
    }
    events.onProgress()
  }
}
