// The editor page. It edits with the web view's own commands: only they work together with the system's input
// methods, its selection menu and its undo history.
import type { EditorAction, EditorImage, EditorLink, EditorReport } from './channel'

// The body scrolls, not the document, which an iPhone would shift when its keyboard opens.
const style = `
  html, body { height: 100%; margin: 0; }
  html { overflow: hidden; -webkit-text-size-adjust: none; -webkit-tap-highlight-color: transparent; }
  body { overflow-y: auto; padding: 0 4vw; font-family: -apple-system, sans-serif; }
  [contenteditable] { position: relative; outline: none; overflow-wrap: break-word; }
  [placeholder]::before { content: attr(placeholder); position: absolute; color: #bbbbbb; pointer-events: none; }
  p, ul, ol { margin: 0; }
  ul, ol { padding-left: 1.6em; }
  img { display: block; max-width: 100%; height: auto; margin: 8px auto; }`

export const editorHtml = `<!DOCTYPE html>
<html lang="zh-CN">
  <head>
    <meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
    <meta http-equiv="Content-Security-Policy" content="script-src-attr 'none'; frame-src 'none'; object-src 'none'">
    <style>${style}</style>
    <style id="customStyle"></style>
  </head>
  <body>
    <div id="zss_editor_title" role="textbox" aria-label="标题"></div>
    <div id="separatorContainer"><hr></div>
    <div id="zss_editor_content" role="textbox" aria-label="正文" aria-multiline="true"></div>
  </body>
</html>`

export const editorScript = pageScript(() => {
  /** The space to keep between the caret's line and the edges of the view. */
  const CARET_MARGIN = 24

  const byId = (id: string) => document.getElementById(id)!
  const title = byId('zss_editor_title')
  const content = byId('zss_editor_content')
  const selection = document.getSelection()!
  // Android may inject a script twice.
  if (content.isContentEditable) return

  const placeholders = new Map<HTMLElement, string>()
  const insertedImages = new Set<string>()
  let lastCaret: Range | undefined
  let savedCaret: Range | undefined
  let lastSelectedText = ''
  let isComposing = false
  let reportsChanges = false

  const report = (type: EditorReport, data?: unknown) => window.postMessage(JSON.stringify({ type, data }))

  // The content

  const isBlank = (field: HTMLElement) => !field.textContent && !field.querySelector('img, li, hr')

  /** Leaves out the sources of inserted pictures: those are megabytes long, and the app has them. */
  function contentHtml() {
    if (isBlank(content)) return ''
    const copy = document.implementation.createHTMLDocument().importNode(content, true)
    copy.querySelectorAll('img').forEach((image) => insertedImages.has(image.id) && image.setAttribute('src', ''))
    return copy.innerHTML
  }

  // CSS `:empty` does not work: an emptied field keeps a line break, and removing that would clear the undo history.
  function showPlaceholders() {
    placeholders.forEach((text, field) => {
      if (isBlank(field)) field.setAttribute('placeholder', text)
      else field.removeAttribute('placeholder')
    })
  }

  function showTitle(isShown: boolean) {
    title.hidden = byId('separatorContainer').hidden = !isShown
  }

  // The caret

  function caret() {
    const range = selection.rangeCount > 0 ? selection.getRangeAt(0) : undefined
    return range && content.contains(range.commonAncestorContainer) ? range : undefined
  }

  /** Without a range, the caret goes to the end. */
  function focusAt(range?: Range) {
    content.focus({ preventScroll: true })
    if (range && content.contains(range.commonAncestorContainer)) {
      selection.removeAllRanges()
      selection.addRange(range)
    } else {
      selection.selectAllChildren(content)
      selection.collapseToEnd()
    }
  }

  function elementAtCaret() {
    const { focusNode, focusOffset } = selection
    const node = focusNode?.childNodes[focusOffset] ?? focusNode?.lastChild ?? focusNode
    return node instanceof Element ? node : node?.parentElement
  }

  function revealCaret() {
    const range = caret()
    if (!range?.collapsed || document.activeElement !== content) return
    // A caret outside any text has no box of its own.
    const line = range.getClientRects()[0] ?? elementAtCaret()?.getBoundingClientRect()
    if (!line) return
    const below = line.bottom + CARET_MARGIN - window.innerHeight
    const above = line.top - CARET_MARGIN
    if (below > 0) document.body.scrollTop += below
    else if (above < 0) document.body.scrollTop += above
  }

  // Editing

  function edit(command: string, value?: string) {
    // Blurring is the only way to make an input method commit its pending text.
    if (isComposing) content.blur()
    if (document.activeElement !== content || !caret()) focusAt(lastCaret)
    document.execCommand(command, false, value)
    reportSelection()
  }

  function restoreSelection() {
    focusAt(savedCaret ?? lastCaret)
    savedCaret = undefined
  }

  const escaped = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`)

  function insertImage({ id, src }: EditorImage) {
    insertedImages.add(id)
    restoreSelection()
    // The caret cannot be placed beside a picture, so typing continues on a new line.
    edit('insertHTML', `<div><img id="${escaped(id)}" src="${escaped(src)}"></div><div><br></div>`)
  }

  function insertLink({ url, title: text }: EditorLink) {
    restoreSelection()
    const old = elementAtCaret()?.closest('a')
    if (old) selection.getRangeAt(0).selectNode(old)
    edit('insertHTML', `<a href="${escaped(url)}">${escaped(text || url)}</a>`)
  }

  /** The on/off formats, each with the name of its `execCommand` command. */
  const toggleFormats = {
    bold: 'bold',
    italic: 'italic',
    underline: 'underline',
    subscript: 'subscript',
    superscript: 'superscript',
    strikeThrough: 'strikeThrough',
    justifyLeft: 'justifyLeft',
    justifyCenter: 'justifyCenter',
    justifyRight: 'justifyRight',
    justifyFull: 'justifyFull',
    unorderedList: 'insertUnorderedList',
    orderedList: 'insertOrderedList',
  }
  const blockFormats = { h1: 'h1', h2: 'h2', h3: 'h3', h4: 'h4', h5: 'h5', h6: 'h6', SET_PARAGRAPH: 'p' }

  function reportSelection() {
    const block = document.queryCommandValue('formatBlock')
    const formats = [
      ...Object.entries(toggleFormats).filter(([, command]) => document.queryCommandState(command)),
      ...Object.entries(blockFormats).filter(([, tag]) => tag === block),
    ]
    const history = ['undo', 'redo'].filter((command) => document.queryCommandEnabled(command))
    report('SELECTION_CHANGE', [...formats.map(([action]) => action), ...history])
  }

  // The channel

  const reportFocus = (field: HTMLElement, type: EditorReport) => () => void (field.onfocus = () => report(type))

  const commands: Record<
    Exclude<EditorAction, keyof typeof toggleFormats | keyof typeof blockFormats>,
    (data: never) => unknown
  > = {
    undo: () => edit('undo'),
    redo: () => edit('redo'),
    indent: () => edit('indent'),
    outdent: () => edit('outdent'),
    horizontalRule: () => edit('insertHorizontalRule'),
    REMOVE_FORMAT: () => edit('removeFormat'),
    SET_TEXT_COLOR: (color: string) => edit('foreColor', color),
    SET_BACKGROUND_COLOR: (color: string) => edit('hiliteColor', color),

    PREPARE_INSERT: () => (savedCaret = caret()?.cloneRange() ?? lastCaret),
    RESTORE_SELECTION: restoreSelection,
    INST_IMAGE: insertImage,
    INST_LINK: insertLink,
    UPDATE_LINK: insertLink,

    SET_TITLE_HTML: (html: string) => (title.innerHTML = html),
    SET_CONTENT_HTML: (html: string) => (content.innerHTML = html),
    GET_TITLE_HTML: () => report('TITLE_HTML_RESPONSE', title.innerHTML),
    GET_TITLE_TEXT: () => report('TITLE_TEXT_RESPONSE', title.textContent),
    GET_CONTENT_HTML: () => report('CONTENT_HTML_RESPONSE', contentHtml()),
    GET_SELECTED_TEXT: () => report('SELECTED_TEXT_RESPONSE', selection.toString()),
    ENABLE_ON_CHANGE: () => (reportsChanges = true),
    INPUT_LISTEN: () => (reportsChanges = true),
    REMOVE_INPUT_LISTEN: () => (reportsChanges = false),

    FOCUS_TITLE: () => title.focus(),
    FOCUS_CONTENT: () => focusAt(lastCaret),
    BLUR_TITLE_EDITOR: () => title.blur(),
    BLUR_CONTENT_EDITOR: () => content.blur(),
    SET_TITLE_FOCUS_HANDLER: reportFocus(title, 'TITLE_FOCUSED'),
    SET_CONTENT_FOCUS_HANDLER: reportFocus(content, 'CONTENT_FOCUSED'),

    ZSSS_INIT: () => document.execCommand('styleWithCSS', false, 'false'),
    SHOW_TITLE: () => showTitle(true),
    HIDE_TITLE: () => showTitle(false),
    TOGGLE_TITLE: () => showTitle(Boolean(title.hidden)),
    SET_TITLE_PLACEHOLDER: (text: string) => placeholders.set(title, text),
    SET_CONTENT_PLACEHOLDER: (text: string) => placeholders.set(content, text),
    SET_CUSTOM_CSS: (sheet: string) => (byId('customStyle').textContent = sheet),
    // Never higher than the view, or a short text could be scrolled out of sight.
    SET_EDITOR_HEIGHT: (height: number) => (content.style.minHeight = `min(${height}px, 100%)`),
    SET_FOOTER_HEIGHT: (height: number) => (content.style.marginBottom = `${height}px`),
    SET_PLATFORM: (system: string) => (document.body.dataset.platform = system),
  }

  const handlers = new Map<string, (data: never) => unknown>(Object.entries(commands))
  for (const [action, command] of Object.entries(toggleFormats)) handlers.set(action, () => edit(command))
  for (const [action, tag] of Object.entries(blockFormats)) handlers.set(action, () => edit('formatBlock', tag))

  document.addEventListener('message', (event) => {
    if (!(event instanceof MessageEvent)) return
    const command: { type: string; data: never } = JSON.parse(event.data)
    handlers.get(command.type)?.(command.data)
    showPlaceholders()
  })

  // User input

  document.addEventListener('selectionchange', () => {
    const range = caret()
    if (!range) return
    lastCaret = range.cloneRange()
    reportSelection()
    const text = selection.toString()
    if (text === lastSelectedText) return
    lastSelectedText = text
    report('SELECTED_TEXT_CHANGED', text)
  })

  document.addEventListener('input', () => {
    showPlaceholders()
    revealCaret()
    reportSelection()
    if (reportsChanges) report('CONTENT_CHANGE', contentHtml())
  })

  content.addEventListener('compositionstart', () => (isComposing = true))
  content.addEventListener('compositionend', () => (isComposing = false))

  // A pasted file would never be uploaded: pictures are added with the toolbar.
  content.addEventListener('paste', (event) => {
    if (!event.clipboardData?.types.some((type) => type.startsWith('text/'))) event.preventDefault()
  })

  document.addEventListener('click', ({ target }) => {
    const link = target instanceof Element && target.closest('a')
    if (link) report('LINK_TOUCHED', { url: link.href, title: link.textContent })
  })

  // A tap on the empty space beneath a short text puts the caret at its end.
  document.addEventListener('mousedown', (event) => {
    if (event.target !== document.body || event.clientY < content.getBoundingClientRect().bottom) return
    event.preventDefault()
    focusAt()
  })

  // The keyboard has opened, or a picture has loaded and changed the height.
  window.addEventListener('resize', revealCaret)
  content.addEventListener('load', revealCaret, true)
  document.body.addEventListener('scroll', () => report('SCROLL', document.body.scrollTop))

  title.contentEditable = content.contentEditable = 'true'
  report('ZSS_INITIALIZED')
})
