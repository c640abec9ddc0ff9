import { useEffect, useSyncExternalStore } from 'react'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import type { FreeAudioPlayer } from './FreeAudioPlayer'
import { FreeFullPlayer } from './FreeFullPlayer'
import { FreeMiniPlayer } from './FreeMiniPlayer'

interface Props extends LayerProps {
  player: FreeAudioPlayer
  /** The bar of the closed player has slid out. */
  onHidden(): void
}

function PlayerViews({ player, onHidden }: Props) {
  const state = useSyncExternalStore(player.subscribe, player.getState)

  // Whoever removes the layer, no sound goes on without its controls.
  useEffect(() => player.close, [player])

  return (
    <>
      <FreeMiniPlayer player={player} state={state} onHidden={onHidden} />
      <FreeFullPlayer player={player} state={state} />
    </>
  )
}

export const FreeAudioLayer = FixedComponent(PlayerViews, { isPassive: true })
