// Everything that floats above the screens is a layer of one host. A later layer lies above the earlier ones.
// The topmost layer that takes the back key is modal: a phone's screen reader finds nothing beneath it, and in the
// browser it holds the focus and handles Escape.
import {
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useSyncExternalStore,
  type ComponentType,
  type ReactNode,
} from 'react'
import { View, type ViewInstance } from 'react-native'
import { useKeyboardHeight } from '@/components/KeyboardAvoider'
import { deviceWidth } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { os } from '@/platform/device'
import { useFocusTrap } from '@/platform/keysAndMouse'
import { createListeners } from '@/platform/listeners'
import { covered } from '@/platform/screenReader'
import { BackRank, dismissLayer, pressBackOnLayers, setHiddenRanks, useHiddenRanks, useModalRank } from './backPress'
import { Boundary } from './Boundary'
import { areTapsBlocked, blockTaps, TapShield } from './TapShield'

/** The handle of an open layer. */
export interface LayerHandle {
  readonly id: number
}

/** What every overlay gets beside its own properties. */
export interface LayerProps {
  /** Closes the overlay's own layer. */
  removeComponent(): void
}

interface LayerOptions {
  /** For an overlay that a second tap cannot harm, such as a toast: taps are not blocked when it opens or closes. */
  isPassive?: boolean
}

interface Layer extends LayerOptions {
  readonly handle: LayerHandle
  readonly owner: unknown
  readonly element: ReactNode
}

let layers: readonly Layer[] = []
let lastId = 0
const changes = createListeners()

function setLayers(next: readonly Layer[]) {
  layers = next
  changes.emit()
}

const close = (isClosing: (layer: Layer) => boolean) =>
  layers.some(isClosing) ? setLayers(layers.filter((layer) => !isClosing(layer))) : undefined

const hide = (handle?: LayerHandle | null) => close((layer) => layer.handle === handle)

export const closeAllLayers = () => close(() => true)

/**
 * Closes the menus, sheets and dialogs as the back key would, so that their callers hear of it in the usual way.
 * What the back key cannot close stays: a toast, a loading overlay, a dialog that must be answered.
 */
export function dismissLayers() {
  for (const { handle } of layers) dismissLayer(handle.id)
}

const isModal = (layer: Layer) => !layer.isPassive

/** Closes the menus, sheets and dialogs at once, without asking about what was typed in them. */
export const closeModalLayers = () => close(isModal)

/**
 * Takes the menus, sheets and dialogs out of sight. The returned function brings them back with all that is in them.
 * The large player becomes small, and stays so.
 */
export function hideModalLayers() {
  for (const layer of layers) if (!isModal(layer)) dismissLayer(layer.handle.id)
  setHiddenRanks(layers.filter(isModal).map(({ handle }) => handle.id))
  return () => setHiddenRanks([])
}

/** Resolves once an open layer has closed, whoever closes it. */
export function whenClosed(handle: LayerHandle) {
  return new Promise<void>((resolve) => {
    const subscription = changes.add(() => {
      if (layers.some((layer) => layer.handle === handle)) return
      subscription.remove()
      resolve()
    })
  })
}

const subscribe = (listener: () => void) => changes.add(listener).remove

export function LayerHost({ children }: { children?: ReactNode }) {
  const open = useSyncExternalStore(subscribe, () => layers)
  const keyboardHeight = useKeyboardHeight()
  const modalRank = useModalRank()
  const hiddenRanks = useHiddenRanks()
  return (
    // Android no longer shrinks the window of an app that draws from edge to edge, so the app adds the padding itself.
    <View
      style={[styles.host, os === 'android' && { marginBottom: keyboardHeight }]}
      // On a busy phone, the second tap can hit its target before the shield is on screen.
      onStartShouldSetResponderCapture={areTapsBlocked}
    >
      {/* Never flattened, or a phone would move every view to another parent each time these are covered. */}
      <View collapsable={false} {...(modalRank > 0 && covered)} style={styles.screens}>
        {children}
      </View>
      {open.map((layer) => (
        <LayerView
          key={layer.handle.id}
          {...layer}
          modalRank={modalRank}
          isHidden={hiddenRanks.includes(layer.handle.id)}
        />
      ))}
      <TapShield />
    </View>
  )
}

interface LayerViewProps extends Layer {
  modalRank: number
  isHidden: boolean
}

function LayerView({ handle, element, isPassive, modalRank, isHidden }: LayerViewProps) {
  const view = useRef<ViewInstance>(null)
  useFocusTrap(view, modalRank === handle.id, pressBackOnLayers)

  useLayoutEffect(() => {
    if (isPassive) return
    blockTaps()
    return () => {
      // A popup has blocked taps since it began to slide out, which is long enough.
      if (!areTapsBlocked()) blockTaps()
    }
  }, [isPassive])

  return (
    <View
      ref={view}
      collapsable={false}
      {...(modalRank > handle.id && covered)}
      aria-hidden={isHidden || undefined}
      style={[styles.layer, isHidden && styles.hidden]}
      onAccessibilityEscape={pressBackOnLayers}
    >
      <BackRank value={handle.id}>
        <Boundary onError={() => hide(handle)}>{element}</Boundary>
      </BackRank>
    </View>
  )
}

/**
 * Turns a component into an overlay that code opens and closes by handle. Rendered as an element, the overlay is open
 * for as long as that is mounted.
 */
export function FixedComponent<AllProps extends LayerProps, Statics extends object = object>(
  Overlay: ComponentType<AllProps>,
  statics?: Statics & LayerOptions,
) {
  type Props = Omit<AllProps, keyof LayerProps>

  const layerOf = (handle: LayerHandle, props?: Props): Layer => ({
    handle,
    owner: Overlay,
    isPassive: statics?.isPassive,
    element: <Overlay {...({ ...props, removeComponent: () => hide(handle) } as AllProps)} />,
  })

  function show(...[props]: object extends Props ? [props?: Props] : [props: Props]): LayerHandle {
    const handle = { id: ++lastId }
    setLayers([...layers, layerOf(handle, props)])
    return handle
  }

  /** Re-renders the layer with exactly these props. */
  function update(handle: LayerHandle | null | undefined, props: Props) {
    setLayers(layers.map((layer) => (layer.handle === handle ? layerOf(handle, props) : layer)))
  }

  function Fixed(props: Props) {
    const handle = useRef<LayerHandle>(null)
    const open = useEffectEvent(() => show(props))
    useEffect(() => {
      const opened = (handle.current = open())
      return () => hide(opened)
    }, [])
    useEffect(() => update(handle.current, props), [props])
    return null
  }
  Fixed.displayName = `FixedComponent(${Overlay.displayName || Overlay.name || 'Component'})`

  const isOwn = (layer: Layer) => layer.owner === Overlay
  const operations = { show, update, hide, clear: () => close(isOwn), size: 0 }
  return Object.defineProperty(Object.assign(Fixed, statics, operations), 'size', {
    get: () => layers.filter(isOwn).length,
  })
}

const styles = StyleSheet.create({
  host: { flex: 1, overflow: 'hidden' },
  screens: { flex: 1 },
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  // Not `display: 'none'`, with which scrolled content would jump back to its start.
  hidden: { opacity: 0, transform: [{ translateX: -deviceWidth }] },
})
