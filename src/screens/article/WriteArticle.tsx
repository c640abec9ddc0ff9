/*
 * Provides the writing screen: a title, a rich text body and a toolbar, with ways out to
 * publishing and to the drafts. The title lives in React state, but the body has to be read from
 * the editor asynchronously. readManuscript joins the two with the cover and category that the
 * publishing screen left behind. Both ways out start from that manuscript: goOn hands it to
 * PostArticle, and askToLeave offers to save it as a draft.
 */
import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import {
  clearParamCatagoryListAndCover,
  getParamCatagoryListAndCover,
  getTxtFromHtml,
  IMGTYPERICH,
} from '@/api/richTextImages'
import { Color } from '@/components/Color'
import { isBlank } from '@/components/format/blank'
import { cutToLength } from '@/components/format/textCutting'
import { useHeader } from '@/components/headers/useHeader'
import { CountedTextInput } from '@/components/inputs/CountedTextInput'
import { KeyboardAvoider } from '@/components/KeyboardAvoider'
import { showActionSheet } from '@/components/popups/ActionSheet'
import { StyleSheet } from '@/components/StyleSheet'
import { ArticleRichEditor } from '@/features/articles/editor/ArticleRichEditor'
import { actions } from '@/features/articles/editor/channel'
import type { RichTextEditor } from '@/features/articles/editor/RichTextEditor'
import { useEditorPictures } from '@/features/articles/editor/useEditorPictures'
import { WritingToolbar } from '@/features/articles/editor/WritingToolbar'
import { useLeaveGuard } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Toast } from '@/overlays/Toast'
import { dismissKeyboard } from '@/platform/keyboard'
import { rowsOf } from '@/store/merge'
import { PillButton } from './PillButton'
import { saveDraft, type Manuscript } from './writing/saveArticle'

const TITLE_LIMIT = 50
/**
 * Measured on the text taken out of the HTML, and checked on the way to publishing; askToLeave
 * does not check it before saving a draft.
 */
const BODY_LIMIT = 20_000

/** The time that the editor's page and the keyboard get to settle out of sight. */
const REVEAL_DELAY_MS = 500

const pictureOptions = { prefix: IMGTYPERICH, tooMany: '富文本最多只允许插入50张图片' }

const toolbarActions = [
  actions.insertImage,
  actions.setBold,
  actions.setItalic,
  actions.insertBulletsList,
  actions.insertOrderedList,
  actions.undo,
  actions.redo,
]

/**
 * Dismisses the whole writing stack and asks nothing itself; the question about a draft comes from
 * the leave guard below.
 */
const close = () => NavigationService.dismiss('ArticlePostStack')

export default function WriteArticle({ route }: Pick<ScreenProps<'WriteArticle'>, 'route'>) {
  const { navFrom } = route.params
  // A new article brings no data, and the empty object lets its fields simply read as undefined.
  const articleData = route.params.articleData ?? {}
  const editor = useRef<RichTextEditor>(null)
  const { addPicture, readBody } = useEditorPictures(editor, pictureOptions)
  const [title, setTitle] = useState(textParam(articleData.title) ?? '')
  const [isTitleFocused, setTitleFocused] = useState(false)
  const [isShown, setShown] = useState(false)

  // Half a second after mounting, the page turns visible. The cleanup stops the timer if the user
  // leaves sooner.
  useEffect(() => {
    const timer = setTimeout(() => setShown(true), REVEAL_DELAY_MS)
    return () => clearTimeout(timer)
  }, [])
  // However the writing ends, its cover and category must not end up on the next article.
  useEffect(() => () => clearParamCatagoryListAndCover(), [])

  async function readManuscript(): Promise<Manuscript> {
    // Read at the time of the call, not during render, because the publishing screen may have
    // changed these values since.
    const { category, cover, useCover } = getParamCatagoryListAndCover()
    // A choice made on the publishing screen wins over what the draft came with: an empty category
    // list or a null cover falls back to articleData. A title of nothing but spaces becomes an
    // empty string, which askToLeave relies on to recognise an empty manuscript.
    return {
      ...(await readBody()),
      articleId: articleData.articleId,
      // The field cuts its text only once it has lost the focus.
      title: isBlank(title) ? '' : cutToLength(title.trim(), TITLE_LIMIT),
      category: category.length > 0 ? category : rowsOf(articleData.category),
      cover: cover ?? (articleData.cover ? { uri: articleData.cover } : null),
      useCover,
      navFrom,
      articleData,
    }
  }

  // Two calls, because the body has its focus inside the editor's own page while the title is a
  // native field.
  function stopTyping() {
    editor.current?.blurContentEditor()
    dismissKeyboard()
  }

  async function goOn() {
    const manuscript = await readManuscript()
    // Comes before stopTyping, so a text that is too long leaves the user in the editor with the
    // keyboard still up.
    if (getTxtFromHtml(manuscript.contentHtml).length > BODY_LIMIT) return Toast.show({ message: '正文字数超限制' })
    stopTyping()
    NavigationService.navigate('PostArticle', manuscript)
  }

  // Resolves to whether the screen may be left.
  async function askToLeave() {
    stopTyping()
    const manuscript = await readManuscript()
    // With neither title nor body there is nothing to keep, so leaving needs no question. A cover
    // or category alone does not count.
    if (!manuscript.title && !manuscript.contentHtml) return true
    const choice = await showActionSheet({ title: '是否保存到草稿箱', options: ['保存草稿', '不保存'] })
    // The result of saving is passed on to the guard, so it decides whether the screen closes.
    if (choice === '保存草稿') return saveDraft(manuscript)
    // Closing the sheet without a choice matches neither option, gives false and keeps the editor
    // open.
    return choice === '不保存'
  }
  // Always on: only the editor's page knows whether there is a body, and it answers asynchronously.
  useLeaveGuard(true, askToLeave)

  // The button needs a title that is not blank. An empty body does not stop it here; PostArticle
  // refuses that when publishing.
  useHeader({
    background: Color.card,
    left: { icon: 'close', iconSize: styles.close, 'aria-label': '关闭', onPress: close },
    right: <PillButton text="下一步" disabled={isBlank(title)} onPress={goOn} />,
  })

  // The toolbar is hidden while the title has the focus, since its actions work on the body.
  return (
    <View style={styles.screen}>
      <KeyboardAvoider style={[styles.page, !isShown && styles.unseen]}>
        <View style={styles.titleRow}>
          <CountedTextInput
            autoFocus
            placeholder="请输入文章标题"
            placeholderTextColor={Color.lightTextColor}
            maxLength={TITLE_LIMIT}
            enableFloatView={{ hideFinishButton: true }}
            value={title}
            style={styles.title}
            onChangeText={setTitle}
            onFocus={() => setTitleFocused(true)}
            onBlur={() => setTitleFocused(false)}
          />
        </View>
        <ArticleRichEditor
          ref={editor}
          contentPlaceholder="正文内容..."
          initialContentHTML={textParam(articleData.content)}
        />
        <WritingToolbar editor={editor} actions={toolbarActions} hidden={isTitleFocused} onAddPicture={addPicture} />
      </KeyboardAvoider>
    </View>
  )
}

/**
 * The unseen style changes the opacity and nothing else, so the hidden page is still mounted and
 * laid out, and the editor can load and the title take its focus meanwhile.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Color.card },
  page: { flex: 1 },
  unseen: { opacity: 0 },
  close: { width: '29px', height: '29px' },
  titleRow: {
    marginHorizontal: '30px',
    flexDirection: 'row',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color._f0f0f0,
  },
  title: { height: '136px', padding: 0, fontSize: '36px', color: Color.defaultTextColor },
})
