import { useState } from 'react'
import type { FullArticle } from '@/api/answers/article'
import type { Id } from '@/api/answers/common'
import { useLoad } from '@/components/states/useLoad'
import { selectIsAdviser } from '@/slices/roles'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'

/** The store may hold only the counters of an article that was never opened. */
const isWhole = (article?: Partial<FullArticle>): article is FullArticle =>
  article?.articleId !== undefined && article.title !== undefined

/** Fetches an article and the reader's own card, and again when the reader changes: the opinion in it is theirs. */
export function useArticle(articleId: Id) {
  const stored = useStore((state) => state.articleObj[articleId])
  const refusal = useStore((state) => state.articleDetail[articleId]?.refusal ?? null)
  const uid = useStore(({ user }) => user.uid)
  const isAdviser = useStore(selectIsAdviser)
  const [firstUid] = useState(uid)
  const needsCard = uid !== '' && (uid === firstUid || isAdviser)

  const { isLoading, retry } = useLoad([articleId, uid], () =>
    dispatchAndWait(Actions.article.fetchArticleDetail(articleId)),
  )

  const fetchCard = () =>
    dispatchAndWait(Actions.masterObj.fetchMasterDetail({ uid, refresh: false, showLoading: false }))
  const card = useLoad([uid], fetchCard, { enabled: needsCard })

  return {
    // A deleted article may still be in the store from an earlier visit.
    article: isWhole(stored) && refusal === null ? stored : undefined,
    refusal,
    isFetching: isLoading,
    retry() {
      retry()
      card.retry()
    },
  }
}
