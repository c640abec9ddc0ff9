/*
 * Edits the introduction as HTML that lives in the editor's own page, so the screen asks for it
 * through readBody instead of holding it in state. Once the editor is ready, its first HTML is
 * remembered, and leaving compares the current HTML with that copy. Saving reads the body once,
 * checks the length of its plain text, uploads the new pictures, puts their links into the HTML
 * and sends the result to the store. A failure at any of these steps leaves the screen open.
 */
import { useEffect, useRef, useState } from 'react'
import { explainFailure } from '@/api/endedSession'
import { getTxtFromHtml, replaceHtmlImgWithOssImgUrl, type EditorPicture } from '@/api/richTextImages'
import { EResourceType, upload } from '@/api/upload'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { KeyboardAvoider } from '@/components/KeyboardAvoider'
import { StyleSheet } from '@/components/StyleSheet'
import { ArticleRichEditor } from '@/features/articles/editor/ArticleRichEditor'
import { actions } from '@/features/articles/editor/channel'
import type { RichTextEditor } from '@/features/articles/editor/RichTextEditor'
import { useEditorPictures } from '@/features/articles/editor/useEditorPictures'
import { WritingToolbar } from '@/features/articles/editor/WritingToolbar'
import { useLeaveGuard, withoutAsking } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { confirm } from '@/overlays/confirm'
import { Toast } from '@/overlays/Toast'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import { OutlinedSave } from './OutlinedSave'

const TEXT_LIMIT = 1000

/**
 * Both constants stand outside the component, so each render passes the same objects to the hook
 * and the toolbar.
 */
const pictureOptions = { prefix: 'resume_img_rich', tooMany: '最多只允许插入50张图片' }
const toolbarActions = [actions.insertImage]

/** Uploads the new pictures, and gives the HTML with their links; null when that fails. */
async function withUploadedPictures(html: string, pictures: readonly EditorPicture[]) {
  if (pictures.length === 0) return html
  const files = pictures.map(({ fileName, uri }) => ({ name: fileName, uri }))
  const links = await upload(EResourceType.userImage, files)
  // Links are matched to pictures by position, so a short answer cannot be used: three pictures
  // with two links give null. A missing answer also ends here, because its length reads as
  // undefined.
  if (links?.length !== pictures.length) return null
  const uploaded = pictures.map(({ fileId }, index) => ({ fileId, uri: links[index] ?? '' }))
  return replaceHtmlImgWithOssImgUrl(html, uploaded)
}

/** The editor of the card's introduction, a rich text with pictures. */
export default function CFPInfoRichEdit({ route }: ScreenProps<'CFPInfoRichEdit'>) {
  const uid = useStore(({ user }) => user.uid)
  const editor = useRef<RichTextEditor>(null)
  const { addPicture, readBody } = useEditorPictures(editor, pictureOptions)
  // Goes from false to true at the first focus and is not set back. It both arms the leave guard
  // and reveals the toolbar.
  const [wasFocused, setFocused] = useState(false)
  /** The saved text as the editor's page writes it, which may differ from the server's spelling. */
  const savedHtml = useRef<string>(null)

  // The effect hands back the handler's remove function as its cleanup. React calls it detached
  // from its object, so remove must not depend on "this".
  useEffect(() => editor.current?.setContentFocusHandler(() => setFocused(true)).remove, [])

  // Until this has run, savedHtml is null and equals no HTML, so a user who leaves that early is
  // asked to confirm.
  async function rememberSavedHtml() {
    savedHtml.current = (await readBody()).contentHtml
  }

  // Resolves to true when the screen may be left: at once if the HTML is unchanged, otherwise
  // according to the user's answer.
  async function askToLeave() {
    editor.current?.blurContentEditor()
    const { contentHtml } = await readBody()
    return contentHtml === savedHtml.current || confirm({ title: '确定要放弃编辑吗？' })
  }

  async function save() {
    // The HTML and the picture list come from the same read, so the file ids in the list belong to
    // this very HTML.
    const { contentHtml, imgUriList } = await readBody()
    // The limit applies to the text without its markup: 1000 characters pass, 1001 do not.
    // Checking before the upload avoids sending pictures for a text that is refused anyway.
    if (getTxtFromHtml(contentHtml).length > TEXT_LIMIT) return Toast.show({ message: '字数超限制' })

    editor.current?.blurContentEditor()
    const resume = await withUploadedPictures(contentHtml, imgUriList)
    // Compared with null and not tested for truth, because an empty string is a valid result: it
    // is how a cleared introduction gets saved.
    if (resume === null) return explainFailure('图片上传失败, 请稍后再试')

    const isSaved = await dispatchAndWait(Actions.masterObj.masterBaseEdit({ uid, baseInfo: { uid, resume } }))
    // The guard is still armed after a successful save, since wasFocused stays true, so going back
    // must bypass the question.
    if (isSaved) withoutAsking(() => NavigationService.back(route.key))
  }

  // Only the editor's page knows whether the text has changed, and it answers asynchronously.
  useLeaveGuard(wasFocused, askToLeave)
  useHeader({
    title: textParam(route.params.title) ?? '设置个人简介',
    background: Color.card,
    right: <OutlinedSave onPress={save} />,
  })

  return (
    <KeyboardAvoider style={styles.page}>
      <ArticleRichEditor
        ref={editor}
        contentPlaceholder="请输入个人简介"
        initialContentHTML={textParam(route.params.value)}
        editorInitializedCallback={rememberSavedHtml}
      />
      <WritingToolbar editor={editor} actions={toolbarActions} hidden={!wasFocused} onAddPicture={addPicture} />
    </KeyboardAvoider>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
})
