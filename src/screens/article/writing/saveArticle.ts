/*
 * Sends an article to the server, as a draft or for publication, and then brings the store's
 * article list into line. Both exported functions go through `post`, which prepares the pictures,
 * makes the request and shows a refusal, so they only have to turn an empty result into false. The
 * store is touched after a successful reply alone.
 */
import type { Article, ArticleCategory } from '@/api/answers/article'
import { callApiBase, mainApi } from '@/api/client'
import { toastFailure, whileLoading } from '@/api/feedback'
import { isKickedOut } from '@/api/refusal'
import { getTxtFromHtml, processMasterAddApiParams, type EditorPicture, type PostingParams } from '@/api/richTextImages'
import type { Routes } from '@/navigation/routes'
import { Toast } from '@/overlays/Toast'
import { Actions } from '@/store/actions'
import { getStore } from '@/store/store'
import { showForbiddenWords } from './forbiddenWords'

const FORBIDDEN_WORDS = 1000010

/** An article as the writing screens hold it, and where it was opened from. */
export type Manuscript = Routes['WriteArticle'] &
  PostingParams & {
    articleId?: number
    title: string
    contentHtml: string
    imgUriList: readonly EditorPicture[]
  }

interface Posted extends Article {
  articleType: 'MASTER' | 'MASTER_DRAFT'
  content: string
  category: readonly ArticleCategory[]
}

/**
 * Unix time in whole seconds, as text: 1700000000999 ms becomes '1700000000'.
 */
const now = () => String(Math.floor(Date.now() / 1000))

/** Uploads the pictures and posts the article. A failure is shown, and returns nothing. */
function post(articleType: Posted['articleType'], manuscript: Manuscript) {
  const { articleId, title, contentHtml, imgUriList, cover, useCover, category } = manuscript

  return whileLoading(true, async (): Promise<Posted | void> => {
    // With `useCover` off the cover goes in as null, even if the manuscript still holds one.
    const prepared = await processMasterAddApiParams(contentHtml, imgUriList, useCover ? cover : null)
    if (!prepared) return
    const params = { articleId, articleType, title, ...prepared, category }
    const { data: reply } = await callApiBase(mainApi.article.master_add, { params, showLogin: true })

    // A draft refused with the same code skips the dialog and reaches the toast below.
    if (reply?.code === FORBIDDEN_WORDS && articleType === 'MASTER') return showForbiddenWords(reply.message)
    // Has to come before the general failure, or a kicked-out user would get a toast from here as
    // well.
    if (isKickedOut(reply?.code)) return
    if (reply?.code !== 0) return toastFailure(reply?.message)
    // The reply's id wins, then the one that was sent, then 0. The callers list the article in the
    // store under this id.
    return { ...params, articleId: reply.data?.articleId ?? articleId ?? 0, cover: prepared.cover ?? '' }
  })
}

/** Whether the draft was saved. That of a published article is a new one, which leaves the article as it is. */
export async function saveDraft(manuscript: Manuscript) {
  const { navFrom, articleData, articleId } = manuscript
  // From the list of articles the id is replaced by 0, so the request does not name the published
  // article.
  const draft = await post('MASTER_DRAFT', { ...manuscript, articleId: navFrom === 'articleList' ? 0 : articleId })
  if (!draft) return false

  Toast.show({ message: '已保存到草稿箱' })
  const updateTime = now()
  // A draft from the draft list keeps its first creation time; otherwise both times are the same
  // stamp.
  const createTime = navFrom === 'draftList' ? articleData?.createTime : updateTime
  const brief = getTxtFromHtml(draft.content)
  getStore()?.dispatch(Actions.article.addMasterListArticle({ ...draft, brief, createTime, updateTime }))
  return true
}

/** Whether the article was published. */
export async function publish(manuscript: Manuscript) {
  const article = await post('MASTER', manuscript)
  if (!article) return false

  Toast.show({ message: '发布成功' })
  const { navFrom, articleData = {} } = manuscript
  const { commentCount = 0, likeCount = 0, pageView = 0 } = articleData
  const updateTime = now()
  // Only an article that was already listed keeps its times. Publishing a draft counts as creating
  // and releasing it now, whatever createTime the draft had.
  const { createTime, releaseTime } =
    navFrom === 'articleList' ? articleData : { createTime: updateTime, releaseTime: updateTime }
  const listed = { selectionCover: '', commentCount, likeCount, pageView, createTime, releaseTime, updateTime }
  getStore()?.dispatch(Actions.article.addMasterListArticle({ ...article, ...listed }))
  // The list has just gained the published entry; without this step the draft's entry would stay
  // beside it.
  if (navFrom === 'draftList') {
    getStore()?.dispatch(
      Actions.article.deleteMasterListArticle({ articleId: article.articleId, articleType: 'MASTER_DRAFT' }),
    )
  }
  return true
}
