import { createRef, type Ref } from 'react'
import { View } from 'react-native'
import { StyleSheet } from '@/components/StyleSheet'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import { within } from '@/platform/timing'
import { WebFrame } from '@/platform/WebFrame'
import { parseMessage, type PageMessage, type WebFrameHandle } from '@/platform/webPage'
import { canvasScript, READY, type PageRequest, type Painting, type Scan } from './canvas.page'

/** A page that does not answer within this time counts as dead. */
const ANSWER_TIMEOUT_MS = 15_000
const PING_TIMEOUT_MS = 1000

// The language picks the Chinese forms of characters that Japanese shares.
const blankPage = { html: '<!DOCTYPE html><html lang="zh-CN"><meta charset="utf-8"></html>' }

/** Serves one poster at a time: first its pictures are loaded, then it is painted. */
export interface Canvas {
  /** The number by which commands name the picture. Rejects when it does not load. */
  load(uri: string): Promise<number>
  /** The finished picture, as the data URL of a PNG. */
  paint(painting: Painting): Promise<string>
  /** The brightness of each of the picture's pixels, row by row. */
  scan(scan: Scan): Promise<Uint8Array>
  isAlive(): Promise<boolean>
  close(): void
}

interface Props extends LayerProps {
  frame: Ref<WebFrameHandle>
  onMessage: (message: PageMessage) => void
}

function HiddenCanvas({ frame, onMessage }: Props) {
  return (
    <View aria-hidden style={styles.host}>
      <WebFrame
        ref={frame}
        source={blankPage}
        injectedJavaScript={canvasScript}
        onMessage={onMessage}
        accessibilityLabel="海报画布"
        style={styles.frame}
      />
    </View>
  )
}

const CanvasHost = FixedComponent(HiddenCanvas, { isPassive: true })

/** Puts a canvas on the overlay layer, out of sight, and waits until it listens. */
export async function openCanvas(): Promise<Canvas> {
  const frame = createRef<WebFrameHandle>()
  const waiting = new Map<unknown, (result: unknown) => void>()
  let lastId = READY

  async function answerTo(id: number, timeoutMs = ANSWER_TIMEOUT_MS) {
    const result = await within(timeoutMs, new Promise((resolve) => waiting.set(id, resolve)))
    waiting.delete(id)
    if (typeof result !== 'string') throw new Error('The poster canvas failed')
    return result
  }

  async function send(request: PageRequest, timeoutMs?: number) {
    const id = ++lastId
    const answer = answerTo(id, timeoutMs)
    frame.current?.postMessage(JSON.stringify({ id, ...request }))
    return { id, result: await answer }
  }

  function onMessage({ data }: PageMessage) {
    const { id, result } = parseMessage(data) ?? {}
    waiting.get(id)?.(result)
  }

  const handle = CanvasHost.show({ frame, onMessage })
  const close = () => CanvasHost.hide(handle)
  try {
    await answerTo(READY)
  } catch (error) {
    close()
    throw error
  }

  return {
    load: async (uri) => (await send({ type: 'load', uri })).id,
    async paint(painting) {
      const { result } = await send({ type: 'paint', ...painting })
      // A canvas that found no memory exports "data:,".
      if (!result.startsWith('data:image/')) throw new Error('The poster is too large')
      return result
    },
    async scan(scan) {
      const { result } = await send({ type: 'scan', ...scan })
      return Uint8Array.from(atob(result), (byte) => byte.charCodeAt(0))
    },
    isAlive: () => send({ type: 'ping' }, PING_TIMEOUT_MS).then(Boolean, () => false),
    close,
  }
}

const styles = StyleSheet.create({
  host: { height: 0, overflow: 'hidden' },
  frame: { width: 1, height: 1 },
})
