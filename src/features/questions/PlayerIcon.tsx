/*
 * Turns a player state into a label, a motion name and an icon, so that they agree wherever
 * playback is shown.
 */
import { ActivityIndicator } from 'react-native'
import { Color } from '@/components/Color'
import { px } from '@/components/StyleSheet'
import { SoundWaves } from './SoundWaves'
import { PlayerState } from './useAnswerPlayer'

/**
 * States without an entry, such as one that is not playing, fall back to '播放' in `playerLabelOf`.
 */
const labels: Partial<Record<PlayerState, string>> = {
  [PlayerState.Loading]: '缓冲中',
  [PlayerState.Started]: '播放中',
  [PlayerState.Paused]: '暂停',
}

export const playerLabelOf = (playState: PlayerState) => labels[playState] ?? '播放'

/** The state as a ring or the waves take it. */
export function motionOf(playState: PlayerState) {
  if (playState === PlayerState.Started) return 'running'
  return playState === PlayerState.Paused ? 'paused' : 'idle'
}

export function PlayerIcon({ playState, imgSize = px(40) }: { playState: PlayerState; imgSize?: number }) {
  if (playState !== PlayerState.Loading)
    return <SoundWaves state={motionOf(playState)} size={imgSize} color={Color.gold} />
  // The spinner's drawing doesn't grow with width and height, so it is scaled as well: `px(60)`
  // gives a factor of 1.5.
  const style = { width: imgSize, height: imgSize, transform: [{ scale: imgSize / px(40) }] }
  return <ActivityIndicator aria-hidden color={Color.gold} style={style} />
}
