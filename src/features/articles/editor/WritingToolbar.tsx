/*
 * Dresses the general toolbar for the writing screens, with its own icons, its own buttons and
 * room for the home indicator. The general toolbar still subscribes to the editor and passes each
 * button its selected state. Presses are handled here, because a custom button bypasses the
 * general toolbar's handling: pictures go to the caller, and other actions go straight to the
 * page.
 */
import type { RefObject } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { useKeyboardHeight } from '@/components/KeyboardAvoider'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { actions, type EditorAction } from './channel'
import type { RichTextEditor } from './RichTextEditor'
import { actionLabels, RichTextToolbar } from './RichTextToolbar'

interface Props {
  /**
   * Has to be filled by the time the effects of the mount run, or RichTextToolbar throws.
   */
  editor: RefObject<RichTextEditor | null>
  /**
   * Later changes are ignored, as RichTextToolbar keeps its first list. Apart from insertImage,
   * list only actions that need no data, since a press sends none.
   */
  actions: readonly EditorAction[]
  /**
   * The toolbar stays mounted while hidden, so it goes on following the caret and is up to date
   * when shown again.
   */
  hidden?: boolean
  /**
   * Runs after the command to save the caret, so the picture can go there even if the editor is
   * blurred meanwhile.
   */
  onAddPicture(): void
}

/**
 * For undo and redo, "active" means that the step is possible. The picture button has no state to
 * show, hence the same icon twice.
 */
const editorToolbarIcons: Partial<Record<EditorAction, { inactive: IconName; active: IconName }>> = {
  [actions.insertImage]: { inactive: 'article_insertImage', active: 'article_insertImage' },
  [actions.setBold]: { inactive: 'article_bold', active: 'article_activeBold' },
  [actions.setItalic]: { inactive: 'article_italic', active: 'article_activeItalic' },
  [actions.insertBulletsList]: { inactive: 'article_bulletList', active: 'article_activeBulletList' },
  [actions.insertOrderedList]: { inactive: 'article_orderList', active: 'article_activeOrderList' },
  [actions.undo]: { inactive: 'article_undoDisable', active: 'article_undo' },
  [actions.redo]: { inactive: 'article_redoDisable', active: 'article_redo' },
}

/** The toolbar of the writing screens, for the bottom of the screen. */
export function WritingToolbar({ editor, actions: shownActions, hidden, onAddPicture }: Props) {
  // An open keyboard covers the home indicator, so the padding is left out then.
  const isOnKeyboard = useKeyboardHeight() > 0

  function press(action: EditorAction) {
    if (action !== actions.insertImage) return editor.current?._sendAction(action)
    editor.current?.prepareInsert()
    onAddPicture()
  }

  function renderAction(action: EditorAction, selected: boolean) {
    // A missing "undo" means that nothing can be undone, so its button is disabled. A missing
    // "bold" only means that the format is off, so that button stays enabled. For the same reason
    // an available "undo" is not announced as selected.
    const isHistory = action === actions.undo || action === actions.redo
    const disabled = isHistory && !selected
    return (
      <Touchable
        aria-label={actionLabels[action]}
        aria-selected={selected && !isHistory}
        disabled={disabled}
        style={[styles.button, disabled && styles.disabled]}
        onPress={() => press(action)}
      >
        <Icon name={editorToolbarIcons[action]?.[selected ? 'active' : 'inactive']} size={styles.icon} />
      </Touchable>
    )
  }

  return (
    <View style={[!isOnKeyboard && styles.aboveHomeIndicator, hidden && styles.hidden]}>
      <RichTextToolbar
        getEditor={() => editor.current}
        actions={shownActions}
        renderAction={renderAction}
        style={styles.bar}
      />
    </View>
  )
}

/**
 * The padding has the bar's colour, so that both look like one surface.
 */
const styles = StyleSheet.create({
  aboveHomeIndicator: { paddingBottom: BOTTOM_INSET, backgroundColor: Color._f8f8f8 },
  hidden: { display: 'none' },
  bar: {
    height: '88px',
    alignItems: 'flex-start',
    borderTopWidth: 1,
    borderColor: Color.divider,
    backgroundColor: Color._f8f8f8,
  },
  button: { width: '105px', height: '88px', alignItems: 'center', justifyContent: 'center' },
  // A browser's disabled button swallows the press, and the editor would lose the focus.
  disabled: { pointerEvents: 'none' },
  icon: { width: '60px', height: '60px' },
})
