import type { LayerHandle } from '@/overlays/FixedComponent'
import { createListeners, removeAll } from '@/platform/listeners'
import { addVodListener, EVodSceneType } from '@/platform/player/bus'
import { scriptLiteral, type WebFrameHandle } from '@/platform/webPage'
import { addSessionEnded, addUserLeft } from '@/store/session'
import { FreeAudioLayer } from './FreeAudioLayer'
import { FreeAudioPlayer, type FreeAudioRequest, type PlayStatus } from './FreeAudioPlayer'
import { tellSessionEnded } from './sessionEnd'

type WebViewRef = { readonly current: WebFrameHandle | null }

const listeners = createListeners<[status: PlayStatus]>()

let current: { player: FreeAudioPlayer; layer: LayerHandle; stopListening(): void } | undefined

/** A closed player is still there while its bar slides out. */
const openPlayer = () => (current?.player.getState().isClosed ? undefined : current?.player)

function createPlayer() {
  dispose()
  const player = new FreeAudioPlayer(listeners.emit)
  current = {
    player,
    layer: FreeAudioLayer.show({ player, onHidden: dispose }),
    stopListening: removeAll(
      addVodListener((scene) => scene !== EVodSceneType.freeAudio && dispose()),
      addSessionEnded(tellSessionEnded),
      // Its share button sends this user's opinion.
      addUserLeft(dispose),
    ),
  }
  return player
}

function dispose() {
  if (!current) return
  const { player, layer, stopListening } = current
  current = undefined
  stopListening()
  player.close()
  FreeAudioLayer.hide(layer)
}

const getPlayStatus = (): PlayStatus => openPlayer()?.getPlayStatus() ?? { pid: '', isPlaying: false }

function pushStatus(webView: WebViewRef, status: PlayStatus) {
  // The pid ends in an id that may come from a link.
  const text = scriptLiteral(JSON.stringify(status))
  webView.current?.injectJavaScript(`window.onPlayStatusChange && window.onPlayStatusChange(${text}); true;`)
}

/**
 * The player of the daily pages' audio. It floats above every screen, and closes when another player starts or its user
 * leaves.
 */
export const FreeAudioPlayerManager = {
  play: (request: FreeAudioRequest) => (openPlayer() ?? createPlayer()).play(request),

  getPlayStatus,

  /** A listener outlives the player, and hears the next one too. */
  addPlayStatusListener: listeners.add,

  /** The page hears every change through its global function `onPlayStatusChange`. */
  addPlayStatusListenerForWebView: (webView: WebViewRef) => listeners.add((status) => pushStatus(webView, status)),

  sendPlayStatus: (webView: WebViewRef) => pushStatus(webView, getPlayStatus()),

  dispose,
}
