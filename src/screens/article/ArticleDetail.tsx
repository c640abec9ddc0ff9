/*
 * Shows the article named by the route and shares it. ArticlePage hands the loaded article to
 * share, which asks for the channels, prepares one card and opens the overlay with a copy of that
 * card for each channel.
 */
import type { FullArticle } from '@/api/answers/article'
import { StyleSheet } from '@/components/StyleSheet'
import { selectIsAr } from '@/features/advisers/ArRoleTag'
import { ShareService } from '@/features/share/ShareService'
import { NavigationService } from '@/navigation/NavigationService'
import { numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useStore } from '@/store/hooks'
import { ArticlePage } from './ArticlePage'
import { prepareShare } from './articleShare'

export default function ArticleDetail({ route }: ScreenProps<'ArticleDetail'>) {
  const articleId = numberParam(route.params.articleId) ?? 0
  const { invite, userType } = useStore((state) => state.user)
  const isAr = useStore(selectIsAr) ? 1 : 0

  async function share(article: FullArticle) {
    // Taken before the first await, because finding the channels and preparing the card take time,
    // and the overlay must not open over a screen the user has since moved to.
    const isStillHere = NavigationService.rememberScreen()
    const channels = await ShareService.getAvailableChannels({ needLogin: true })
    if (!channels) return
    const card = await prepareShare(article, { invite, userType, isAr }, article.shareImageUrl)
    if (isStillHere()) await ShareService.showShareOverlay(channels.map((channel) => ({ ...card, channel })))
  }

  // The key makes React build a new page when the id changes, so no state or scroll position
  // carries over.
  return <ArticlePage key={articleId} articleId={articleId} disclaimerStyle={styles.disclaimer} onShare={share} />
}

const styles = StyleSheet.create({
  disclaimer: { marginBottom: 0 },
})
