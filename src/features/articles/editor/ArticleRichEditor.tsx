/*
 * Adapts the general editor for writing articles: it supplies a style sheet, hides the title and
 * works out the least height of the text from the screen, the keyboard and the caller's spacing.
 */
import { Color } from '@/components/Color'
import { getScreenHeight } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { RichTextEditor, type RichTextEditorProps } from './RichTextEditor'

interface Props extends Omit<RichTextEditorProps, 'availableHeight'> {
  /**
   * Space that the caller covers above and below the text; it only lowers the height and adds no
   * padding.
   */
  contentInset?: { top?: number; bottom?: number }
}

const articleEditorCSS = `
  body { box-sizing: border-box; overflow-x: hidden; }
  #zss_editor_title { height: 0; margin: 0; padding: 0; font-size: 0; line-height: 0; }
  #zss_editor_content {
    box-sizing: border-box;
    padding: ${px(15)}px 0 ${px(30)}px;
    font-size: ${px(34)}px;
    line-height: ${px(54)}px;
    text-align: justify;
    color: ${Color.defaultTextColor};
    caret-color: ${Color.brand};
  }
  #separatorContainer, hr { display: none; }
  [placeholder]::before { color: ${Color.lightTextColor}; }`

/** The editor of the writing screens: a body in the articles' type, without a title field. */
export function ArticleRichEditor({ contentInset = {}, ...props }: Props) {
  const { marginTop, marginBottom } = StyleSheet.flatten(props.style) ?? {}
  // Lengths that are absent or not numbers count as zero. A marginTop of 10 and a bottom inset of
  // 20 give 30; with a screen of 800 and a keyboard of 300, the height is 800 - 600 - 30 = 170.
  const spacing = [marginTop, marginBottom, contentInset.top, contentInset.bottom]
    .filter((length) => typeof length === 'number')
    .reduce((sum, length) => sum + length, 0)

  // The caller's props come last, so its own customCSS replaces this sheet as a whole.
  return (
    <RichTextEditor
      hiddenTitle
      customCSS={articleEditorCSS}
      availableHeight={(keyboardHeight) => getScreenHeight() - 2 * keyboardHeight - spacing}
      {...props}
    />
  )
}
