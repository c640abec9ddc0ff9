/*
 * Draws a row of editing buttons and keeps it in step with the text at the caret. On mount it
 * subscribes to the editor, and each report of the page replaces the list of selected items, from
 * which the buttons take their state. A press on a default button goes the other way: a plain edit
 * is sent straight to the page, while a picture or a link first has the caret saved and then goes
 * to the caller or the link dialog.
 */
import { Fragment, useEffect, useEffectEvent, useState, type ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { keepsFocus } from '@/platform/keyboard'
import { actions, type EditorAction } from './channel'
import type { RichTextEditor } from './RichTextEditor'

interface Props {
  /**
   * Has to return the editor by the time the mount effect runs; at a press, null makes the command
   * do nothing.
   */
  getEditor(): RichTextEditor | null | undefined
  /** Read once, on mount. */
  actions?: readonly EditorAction[]
  /** In place of the default button, whose press it then has to handle itself. */
  renderAction?(action: EditorAction, selected: boolean): ReactNode
  /**
   * Called once the page has been told to save the caret; the insertion itself is left to the
   * caller.
   */
  onPressAddImage?(): void
  /**
   * Takes the place of the built-in link dialog.
   */
  onPressAddLink?(): void
  /**
   * Wins over the default icons, action by action.
   */
  iconMap?: Partial<Record<EditorAction, IconName>>
  iconTint?: string
  selectedIconTint?: string
  /**
   * Replaces the default red background instead of adding to it.
   */
  selectedButtonStyle?: StyleProp<ViewStyle>
  unselectedButtonStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
}

/**
 * The keys, in this order, are also the buttons shown when no actions are given.
 */
const defaultIcons = new Map<EditorAction, IconName>([
  [actions.insertImage, 'article_insertImage'],
  [actions.setBold, 'article_bold'],
  [actions.setItalic, 'article_italic'],
  [actions.insertBulletsList, 'article_bulletList'],
  [actions.insertOrderedList, 'article_orderList'],
  [actions.insertLink, 'article_link'],
])

/**
 * Names for screen readers. A default button without one falls back to the action's own value.
 */
export const actionLabels: Partial<Record<EditorAction, string>> = {
  [actions.insertImage]: '插入图片',
  [actions.insertLink]: '插入链接',
  [actions.setBold]: '加粗',
  [actions.setItalic]: '斜体',
  [actions.insertBulletsList]: '无序列表',
  [actions.insertOrderedList]: '有序列表',
  [actions.undo]: '撤销',
  [actions.redo]: '重做',
}

/** Whether the action edits the text without needing any data. */
const isPlainEdit = (action: EditorAction) =>
  /^[a-z]/.test(action) || action === actions.setParagraph || action === actions.removeFormat

/** Buttons that follow the formats at an editor's caret. */
export function RichTextToolbar({ getEditor, renderAction, style, ...props }: Props) {
  const [shownActions] = useState(props.actions ?? [...defaultIcons.keys()])
  // The page's last report. For example, ["bold", "undo"] means that the caret is in bold text and
  // that there is something to undo.
  const [selectedItems, setSelectedItems] = useState<readonly unknown[]>([])

  // An editor mounted in the same commit is found, because React fills refs before it runs these
  // effects.
  const bind = useEffectEvent(() => {
    const editor = getEditor()
    if (!editor) throw new Error('Toolbar has no editor!')
    return editor.registerToolbar(setSelectedItems)
  })
  useEffect(() => bind().remove, [])

  // "bold" starts with a lower-case letter and is sent at once. "INST_IMAGE" saves the caret and
  // calls onPressAddImage. "SET_TEXT_COLOR" would need a colour, so it ends at the second check
  // and does nothing.
  async function press(action: EditorAction) {
    const editor = getEditor()
    if (isPlainEdit(action)) return editor?._sendAction(action)
    if (action !== actions.insertImage && action !== actions.insertLink) return
    editor?.prepareInsert()
    if (action === actions.insertImage) props.onPressAddImage?.()
    else if (props.onPressAddLink) props.onPressAddLink()
    else editor?.showLinkDialog(await editor.getSelectedText())
  }

  const defaultButton = (action: EditorAction, selected: boolean) => (
    <Touchable
      aria-label={actionLabels[action] ?? action}
      aria-selected={selected}
      style={[styles.button, selected ? (props.selectedButtonStyle ?? styles.selected) : props.unselectedButtonStyle]}
      onPress={() => press(action)}
    >
      <Icon
        name={props.iconMap?.[action] ?? defaultIcons.get(action)}
        size="medium"
        fill={selected ? props.selectedIconTint : props.iconTint}
      />
    </Touchable>
  )

  // Taps have to reach the buttons while the keyboard stays open; a scroll view that does not
  // persist taps would spend them on closing it.
  return (
    <View {...keepsFocus} role="toolbar" style={[styles.bar, style]}>
      <ScrollView horizontal bounces={false} keyboardShouldPersistTaps="always" style={styles.row}>
        {shownActions.map((action) => (
          <Fragment key={action}>{(renderAction ?? defaultButton)(action, selectedItems.includes(action))}</Fragment>
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { height: 50, alignItems: 'center', backgroundColor: '#D3D3D3' },
  row: { maxWidth: '100%' },
  button: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  selected: { backgroundColor: 'red' },
})
