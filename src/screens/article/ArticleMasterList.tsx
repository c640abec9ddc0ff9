/*
 * Lists the user's published articles, with a header button to write another and a menu on each
 * article to edit or delete it. Both depend on the writing permission in the store, which the
 * screen requests itself if it is not known yet.
 */
import { useEffect } from 'react'
import type { Article } from '@/api/answers/article'
import { useHeader } from '@/components/headers/useHeader'
import { showActionSheet } from '@/components/popups/ActionSheet'
import { NewsItem } from '@/features/articles/NewsItem'
import { NavigationService } from '@/navigation/NavigationService'
import { confirm } from '@/overlays/confirm'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useDispatch, useStore } from '@/store/hooks'
import { OwnArticles } from './OwnArticles'
import { PillButton } from './PillButton'

const TITLE = '我发表的文章'

const write = () => NavigationService.navigate('WriteArticle')

async function offerOptions(article: Article) {
  // The result is compared with the labels themselves, so a changed label must change below as
  // well. A result that matches neither does nothing.
  const choice = await showActionSheet({ title: TITLE, options: ['编辑', '删除'] })
  if (choice === '编辑') NavigationService.navigate('WriteArticle', { articleData: article, navFrom: 'articleList' })
  if (choice === '删除' && (await confirm({ title: '确认删除吗？' })))
    await dispatchAndWait(Actions.article.articleMasterDelete(article.articleId, 'MASTER'))
}

export default function ArticleMasterList() {
  const uid = useStore((state) => state.user.uid)
  // Undefined is kept apart from false: false is a known refusal and starts no request.
  const canWrite = useStore((state) => state.user.userMy?.writeArticle)
  const dispatch = useDispatch()

  // The permission to write is loaded by the personal centre, which a link bypasses.
  const isRightUnknown = uid !== '' && canWrite === undefined
  // Runs again when a sign-in turns the empty uid into a real one; renders that leave both
  // dependencies unchanged send nothing.
  useEffect(() => {
    if (isRightUnknown) dispatch(Actions.user.my({ showLoading: false, showToast: false }))
  }, [dispatch, isRightUnknown])

  useHeader({ right: Boolean(canWrite) && <PillButton text="写文章" onPress={write} /> })

  return (
    <OwnArticles
      articleType="MASTER"
      emptyText="暂无文章"
      renderItem={({ item }) => (
        <NewsItem topicData={item} showTime showSelect showOption={Boolean(canWrite)} onOption={offerOptions} />
      )}
    />
  )
}
