import { useEffect, useSyncExternalStore } from 'react'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import type { AudioPlayer } from './AudioPlayer'
import { FullPlayer } from './FullPlayer'
import { MiniIcon } from './MiniIcon'

interface Props extends LayerProps {
  player: AudioPlayer
  /** The icon of the closed player has slid out. */
  onHidden(): void
}

function PlayerViews({ player, onHidden }: Props) {
  const state = useSyncExternalStore(player.subscribe, player.getState)

  // Whoever removes the layer, no sound goes on without its controls.
  useEffect(() => player.close, [player])

  return (
    <>
      <MiniIcon
        isShown={!state.isClosed}
        isPlaying={state.isPlaying}
        onPress={player.showFullPlayer}
        onHidden={onHidden}
      />
      <FullPlayer player={player} state={state} />
    </>
  )
}

export const AudioPlayerLayer = FixedComponent(PlayerViews, { isPassive: true })
