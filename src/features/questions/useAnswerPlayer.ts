/*
 * Fetches the play credentials of one answer, prepares the shared player with them, and turns the
 * player's events into React state. Other code uses the same player, so ownsPlayer decides whether
 * this hook may react to an event or stop the sound. A press either toggles pause or runs start,
 * while blur, leaving the foreground, a new quotaId and unmounting all run stop.
 */
import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useRef, useState } from 'react'
import type { Id } from '@/api/answers/common'
import { EOrderType, getPlayAuth } from '@/api/playAuth'
import { Toast } from '@/overlays/Toast'
import { keepAwake } from '@/platform/keepAwake'
import { onAppStateChange } from '@/platform/lifecycle'
import { AliyunPlayer, type AudioCallbacks } from '@/platform/player/AliyunPlayer'
import { emitVodState, EVodSceneType, EVodState } from '@/platform/player/bus'

/**
 * Started and Paused are the two states that doPlay toggles between. From the others it fetches
 * credentials and prepares again.
 */
export const PlayerState = { Idle: 0, Started: 2, Paused: 3, Stopped: 4, Completed: 5, Error: 9, Loading: 11 } as const
export type PlayerState = (typeof PlayerState)[keyof typeof PlayerState]

/** Plays one answer on the app's single player, until the screen or the app is left, or another sound takes over. */
export function useAnswerPlayer(quotaId: Id) {
  const screen = use(NavigationContext)
  const [playState, setPlayState] = useState<PlayerState>(PlayerState.Idle)
  const [duration, setDuration] = useState(0)
  // A ref, because callbacks installed during an earlier render must see the current value.
  const ownsPlayer = useRef(false)
  const isMounted = useRef(false)

  useEffect(() => {
    function stop() {
      if (!ownsPlayer.current) return
      // Cleared before the player is stopped, so that a resulting onStop is ignored and cannot
      // replace Idle with Stopped.
      ownsPlayer.current = false
      AliyunPlayer.stop()
      AliyunPlayer.release()
      setPlayState(PlayerState.Idle)
    }

    // Set here and not just at creation, since the cleanup clears it whenever the screen or
    // quotaId changes.
    isMounted.current = true
    const stopListening = screen?.addListener('blur', stop)
    const appState = onAppStateChange((state) => state !== 'active' && stop())
    return () => {
      isMounted.current = false
      stopListening?.()
      appState.remove()
      stop()
    }
  }, [screen, quotaId])

  useEffect(() => {
    if (playState !== PlayerState.Started) return
    keepAwake(true)
    // Runs on any change away from Started and on unmount, so pausing lets the device sleep again.
    return () => keepAwake(false)
  }, [playState])

  function takePlayer() {
    // The next owner may leave some of these callbacks in place.
    const enter = (state: PlayerState) => () => ownsPlayer.current && setPlayState(state)
    const callbacks: AudioCallbacks = {
      onPrepared: (event) => ownsPlayer.current && setDuration(event.duration),
      onStart: enter(PlayerState.Started),
      onCompletion: enter(PlayerState.Completed),
      onStop: enter(PlayerState.Stopped),
      onBgPlay: enter(PlayerState.Started),
      onBgPause: enter(PlayerState.Paused),
      onInterruptionBegan: enter(PlayerState.Paused),
      onError({ msg }) {
        if (!ownsPlayer.current) return
        Toast.show({ message: msg })
        setPlayState(PlayerState.Error)
      },
    }
    // The callbacks do nothing while this is false, so it is set before they are installed.
    ownsPlayer.current = true
    Object.assign(AliyunPlayer, callbacks, { onLoadEndListener: losePlayer })
  }

  // Unlike stop, this leaves the player alone, because the sound now belongs to someone else.
  function losePlayer() {
    ownsPlayer.current = false
    setPlayState(PlayerState.Idle)
  }

  async function start() {
    const { vid, playAuth } = (await getPlayAuth(EOrderType.eavesdrop, quotaId)) ?? {}
    // The user may have left during the request. Comparing with false lets the hook also work
    // outside a navigator, where screen is undefined.
    if (!vid || !playAuth || !isMounted.current || screen?.isFocused() === false) return
    emitVodState(EVodSceneType.interest, EVodState.start)
    await AliyunPlayer.prepare({ vid, playAuth })
    takePlayer()
    setPlayState(PlayerState.Loading)
  }

  /** Pauses, resumes, or else plays from the beginning. */
  async function doPlay() {
    if (playState !== PlayerState.Started && playState !== PlayerState.Paused) return start()
    emitVodState(EVodSceneType.interest, EVodState.start)
    const pauses = playState === PlayerState.Started
    // Set ahead of the player's answer, so the button changes at once. The choice is kept in
    // pauses because both lines depend on it.
    setPlayState(pauses ? PlayerState.Paused : PlayerState.Started)
    await (pauses ? AliyunPlayer.pause() : AliyunPlayer.start())
  }

  return { playState, duration, doPlay }
}
