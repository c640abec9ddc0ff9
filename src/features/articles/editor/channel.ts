// The private channel between the editor component and its page. Each message is the JSON of `{ type, data }`.

/** Commands to the page. Those in capitals control it; the others format the text at the caret. */
export const actions = {
  undo: 'undo',
  redo: 'redo',

  inputListen: 'INPUT_LISTEN',
  removeInputListen: 'REMOVE_INPUT_LISTEN',
  enableOnChange: 'ENABLE_ON_CHANGE',

  setTitleHtml: 'SET_TITLE_HTML',
  setContentHtml: 'SET_CONTENT_HTML',
  getTitleHtml: 'GET_TITLE_HTML',
  getTitleText: 'GET_TITLE_TEXT',
  toggleTitle: 'TOGGLE_TITLE',
  hideTitle: 'HIDE_TITLE',
  showTitle: 'SHOW_TITLE',
  getContentHtml: 'GET_CONTENT_HTML',
  getSelectedText: 'GET_SELECTED_TEXT',

  blurTitleEditor: 'BLUR_TITLE_EDITOR',
  blurContentEditor: 'BLUR_CONTENT_EDITOR',
  focusTitle: 'FOCUS_TITLE',
  focusContent: 'FOCUS_CONTENT',
  setTitleFocusHandler: 'SET_TITLE_FOCUS_HANDLER',
  setContentFocusHandler: 'SET_CONTENT_FOCUS_HANDLER',

  setBold: 'bold',
  setItalic: 'italic',
  setUnderline: 'underline',
  setSubscript: 'subscript',
  setSuperscript: 'superscript',
  setStrikethrough: 'strikeThrough',
  removeFormat: 'REMOVE_FORMAT',
  setTextColor: 'SET_TEXT_COLOR',
  setBackgroundColor: 'SET_BACKGROUND_COLOR',

  heading1: 'h1',
  heading2: 'h2',
  heading3: 'h3',
  heading4: 'h4',
  heading5: 'h5',
  heading6: 'h6',
  setParagraph: 'SET_PARAGRAPH',
  alignLeft: 'justifyLeft',
  alignCenter: 'justifyCenter',
  alignRight: 'justifyRight',
  alignFull: 'justifyFull',
  insertBulletsList: 'unorderedList',
  insertOrderedList: 'orderedList',
  setHR: 'horizontalRule',
  setIndent: 'indent',
  setOutdent: 'outdent',

  insertLink: 'INST_LINK',
  updateLink: 'UPDATE_LINK',
  insertImage: 'INST_IMAGE',
  prepareInsert: 'PREPARE_INSERT',
  restoreSelection: 'RESTORE_SELECTION',

  setTitlePlaceholder: 'SET_TITLE_PLACEHOLDER',
  setContentPlaceholder: 'SET_CONTENT_PLACEHOLDER',
  setCustomCSS: 'SET_CUSTOM_CSS',
  init: 'ZSSS_INIT',
  setEditorHeight: 'SET_EDITOR_HEIGHT',
  setFooterHeight: 'SET_FOOTER_HEIGHT',
  setPlatform: 'SET_PLATFORM',
} as const

/**
 * The union of the values that are sent, not of the keys: "bold" and "INST_LINK", not "setBold"
 * and "insertLink". The page's command table is typed by it, so a new action without a handler
 * there does not compile. Spelling matters too: RichTextToolbar sends a value that starts with a
 * lower-case letter without any data.
 */
export type EditorAction = (typeof actions)[keyof typeof actions]

/** Reports from the page. */
export const messages = {
  TITLE_HTML_RESPONSE: 'TITLE_HTML_RESPONSE',
  TITLE_TEXT_RESPONSE: 'TITLE_TEXT_RESPONSE',
  CONTENT_HTML_RESPONSE: 'CONTENT_HTML_RESPONSE',
  SELECTED_TEXT_RESPONSE: 'SELECTED_TEXT_RESPONSE',
  ZSS_INITIALIZED: 'ZSS_INITIALIZED',
  SCROLL: 'SCROLL',
  LOG: 'LOG',
  TITLE_FOCUSED: 'TITLE_FOCUSED',
  CONTENT_FOCUSED: 'CONTENT_FOCUSED',
  SELECTION_CHANGE: 'SELECTION_CHANGE',
  CONTENT_CHANGE: 'CONTENT_CHANGE',
  LINK_TOUCHED: 'LINK_TOUCHED',
  SELECTED_TEXT_CHANGED: 'SELECTED_TEXT_CHANGED',
} as const

/**
 * Taken from the keys, while the app listens by the values, so each key has to equal its value.
 */
export type EditorReport = keyof typeof messages

/**
 * The id ends up on the img element and ties it to its source. The page reports an inserted
 * picture with an empty src, and the bridge fills it in again by id. Ids therefore have to be
 * unique within an editor: a second picture with the same id would give its source to both.
 */
export interface EditorImage {
  id: string
  src: string
}

/**
 * The title is the link's visible text; when it is empty, the page shows the url instead.
 * Inserting while the caret is inside a link replaces that link.
 */
export interface EditorLink {
  url: string
  title: string
}
