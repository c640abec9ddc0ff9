/*
 * Shows the editor page in a web view and gives the parent a handle to command it. Commands leave
 * through the bridge as messages, and the page's reports come back through onMessage to the
 * listeners added with bridge.on. When a page reports that it is initialized, the bridge is
 * connected, which sends the content, and the settings follow. If the web view is lost, a new key
 * mounts another one, while the same bridge lives on and fills it with the content it knows.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useKeyboardHeight } from '@/components/KeyboardAvoider'
import { StyleSheet } from '@/components/StyleSheet'
import { os } from '@/platform/device'
import type { Subscription } from '@/platform/listeners'
import { WebFrame } from '@/platform/WebFrame'
import type { WebFrameHandle } from '@/platform/webPage'
import { createBridge } from './bridge'
import { actions, messages, type EditorAction, type EditorImage } from './channel'
import { editorHtml, editorScript } from './editor.page'
import { showLinkDialog } from './linkDialog'

export interface RichTextEditor {
  /** If the page does not answer, returns the content that it reported last. */
  getContentHtml(): Promise<string>
  /**
   * Resolves to an empty string while no page is connected.
   */
  getSelectedText(): Promise<string>
  /**
   * A command sent before the first page is connected is dropped, not queued.
   */
  _sendAction(action: EditorAction): void
  /** The page remembers the caret, before a picker or a dialog takes the focus. */
  prepareInsert(): void
  insertImage(image: EditorImage): void
  showLinkDialog(title: string): void
  blurContentEditor(): void
  /**
   * Holds until availableHeight yields a different number or a new page is set up, as both send
   * the computed height again.
   */
  setEditorHeight(height: number): void
  /**
   * Adds a listener beside the earlier ones, in spite of its name; the caller ends it through the
   * subscription.
   */
  setContentFocusHandler(handler: () => void): Subscription
  /** The listener gets the actions in effect at the caret, with "undo" and "redo" while they are possible. */
  registerToolbar(listener: (items: readonly unknown[]) => void): Subscription
}

export interface RichTextEditorProps {
  ref?: Ref<RichTextEditor>
  customCSS?: string
  contentPlaceholder?: string
  initialContentHTML?: string
  hiddenTitle?: boolean
  editorInitializedCallback?(): void
  /** The least height of the content area, beside a keyboard of that height. */
  availableHeight?(keyboardHeight: number): number
  style?: StyleProp<ViewStyle>
}

/**
 * Shared by all renders, so that the source prop keeps its identity.
 */
const source = { html: editorHtml }

export function RichTextEditor({ ref, initialContentHTML, availableHeight, style, ...props }: RichTextEditorProps) {
  const frame = useRef<WebFrameHandle>(null)
  // Created on the first render, so a later change of initialContentHTML has no effect.
  const [bridge] = useState(() => createBridge(initialContentHTML ?? ''))
  const [lostPages, setLostPages] = useState(0)
  // Limits editorInitializedCallback to the first page; a replacement page is set up without
  // calling it again.
  const wasReady = useRef(false)
  const keyboardHeight = useKeyboardHeight()
  const height = availableHeight?.(keyboardHeight) ?? 0

  useImperativeHandle(
    ref,
    () => ({
      getContentHtml: bridge.getContentHtml,
      getSelectedText: bridge.getSelectedText,
      _sendAction: (action) => bridge.send(action),
      prepareInsert: () => bridge.send(actions.prepareInsert),
      insertImage: bridge.insertImage,
      // The link goes to the caret saved by prepareInsert, or else to the last caret that the page
      // knows.
      showLinkDialog: (title) => showLinkDialog(title, (link) => bridge.send(actions.insertLink, link)),
      blurContentEditor: () => bridge.send(actions.blurContentEditor),
      setEditorHeight: (height) => bridge.send(actions.setEditorHeight, height),
      setContentFocusHandler: (handler) => bridge.on(messages.CONTENT_FOCUSED, () => handler()),
      registerToolbar: (listener) =>
        bridge.on(messages.SELECTION_CHANGE, (items) => Array.isArray(items) && listener(items)),
    }),
    [bridge],
  )

  // As an effect event it reads the latest props and height, though the subscription below is made
  // once. Connecting has to come first: until then the bridge has no page to post to.
  const setUpPage = useEffectEvent(() => {
    bridge.connect((text) => frame.current?.postMessage(text))
    bridge.send(actions.setPlatform, os)
    bridge.send(actions.setCustomCSS, props.customCSS ?? '')
    bridge.send(actions.setContentPlaceholder, props.contentPlaceholder ?? '')
    // The effect below does not cover this: on mount it runs before a page is connected, and a
    // replacement page alone does not run it again.
    bridge.send(actions.setEditorHeight, height)
    if (props.hiddenTitle) bridge.send(actions.hideTitle)
    // Comes after the settings, so commands sent from the callback reach a page that already has
    // its content and style.
    if (!wasReady.current) props.editorInitializedCallback?.()
    wasReady.current = true
  })
  useEffect(() => bridge.on(messages.ZSS_INITIALIZED, () => setUpPage()).remove, [bridge])
  useEffect(() => bridge.send(actions.setEditorHeight, height), [bridge, height])

  return (
    <WebFrame
      key={lostPages}
      ref={frame}
      accessibilityLabel="编辑器"
      source={source}
      injectedJavaScript={editorScript}
      scrollEnabled={false}
      hideKeyboardAccessoryView
      keyboardDisplayRequiresUserAction={false}
      style={[styles.editor, style]}
      onMessage={({ data }) => bridge.handleMessage(data)}
      onGone={() => setLostPages(lostPages + 1)}
    />
  )
}

const styles = StyleSheet.create({
  editor: { flex: 1 },
})
