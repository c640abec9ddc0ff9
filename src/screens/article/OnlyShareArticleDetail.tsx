/*
 * Shows an imported article with its notices and share buttons, or a skeleton while the import is
 * still running. The route's articleId decides between the two: as long as it is absent, the
 * screen listens for the end of the import. Success writes the id into the route params, which
 * turns the same screen into the article and ends the listening. Failure shows the message, if
 * there is one, and leaves the screen.
 */
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { Click, EEventId, stats } from '@/api/analytics'
import type { FullArticle } from '@/api/answers/article'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { addImportArticleListener } from '@/features/articles/importArticleEvent'
import { ShareService } from '@/features/share/ShareService'
import { NavigationService } from '@/navigation/NavigationService'
import { numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Toast } from '@/overlays/Toast'
import { useStore } from '@/store/hooks'
import { ArticlePage } from './ArticlePage'
import { prepareShare } from './articleShare'
import { ArticleSkeleton } from './ArticleSkeleton'
import { useArticleHeader } from './useArticleHeader'

/**
 * The keys double as the parameter type of recordShare, so another button needs its label here
 * first.
 */
const labels = { header: 'A端文章详情-点击右上角分享按钮', bar: 'A端文章详情-点击底部分享按钮' }
const recordShare = (button: keyof typeof labels) => stats(EEventId.Articalshare, { [Click]: labels[button] })

/** An article that was imported from WeChat. Without an id, it waits for the import that is under way. */
export default function OnlyShareArticleDetail({ route, navigation }: ScreenProps<'OnlyShareArticleDetail'>) {
  // A falsy id such as 0 or an empty string counts as an import under way too.
  const isImporting = !route.params.articleId
  // This id and incompleteId both go through numberParam, so the strict comparison that decides on
  // the notice compares like with like.
  const articleId = numberParam(route.params.articleId) ?? 0
  const invite = useStore(({ user }) => user.invite)
  /** The article that was imported without its sound or video, until the notice about it is closed. */
  const [incompleteId, setIncompleteId] = useState<number>()

  useEffect(() => {
    // An import that the user did not wait for must not replace or close an article that they opened since.
    if (!isImporting) return
    // The effect returns the listener's remove function, so listening stops on unmount and also
    // once setParams has given the route an id.
    return addImportArticleListener((event) => {
      if (event.type === 'success') {
        // An id instead of a flag ties the notice to one article: with 900 stored here, it shows
        // for article 900 and not for 901.
        setIncompleteId(event.isDeleteRichMedia ? numberParam(event.articleId) : undefined)
        return navigation.setParams({ articleId: event.articleId })
      }
      if (event.message) Toast.show({ message: event.message })
      NavigationService.back(route.key)
    }).remove
  }, [isImporting, navigation, route.key])

  async function share(article: FullArticle) {
    // Has to be taken before the await. Preparing the card takes time, and if the user has left by
    // then, the card is dropped instead of being shared from another screen.
    const isStillHere = NavigationService.rememberScreen()
    const card = await prepareShare(article, { invite })
    if (isStillHere()) await ShareService.share(card)
  }

  // The hooks all stand above this return, because React needs the same hooks in the same order
  // before and after the import ends.
  if (isImporting) return <Importing />
  // The key remounts the page when the id changes, so no local state of one article carries over
  // to the next.
  return (
    <ArticlePage
      key={articleId}
      articleId={articleId}
      bounces={false}
      notice={incompleteId === articleId && <MediaNotice onClose={() => setIncompleteId(undefined)} />}
      preface={
        <View style={[styles.line, styles.caution]}>
          <Icon name="tips" size="tiny" fill={Color.lightTextColor} />
          <Text style={styles.text}>转发前请谨慎审核内容，确保内容适合客户阅读。</Text>
        </View>
      }
      onSharePress={recordShare}
      onShare={share}
    />
  )
}

/**
 * A press on the share button is merely recorded here, since there is no article to share yet. As
 * a component of its own, it sets up this header just while the import is awaited.
 */
function Importing() {
  useArticleHeader({ onShare: () => recordShare('header') })
  return <ArticleSkeleton withHead />
}

/**
 * Keeps no state: closing clears the id in the parent, which then stops rendering the notice.
 */
function MediaNotice({ onClose }: { onClose(): void }) {
  return (
    <View style={[styles.line, styles.notice]}>
      <Text style={[styles.text, styles.noticeText]}>
        因微信技术规则限制，暂无法导入原文中的音频或视频部分内容，敬请谅解。
      </Text>
      <Touchable aria-label="关闭" hitSlop={slop(28)} onPress={onClose}>
        <Icon name="close" size="tiny" fill={Color._fe7849} />
      </Touchable>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', paddingVertical: '16px', paddingHorizontal: '30px' },
  text: { flex: 1, fontSize: '24px', lineHeight: '36px', color: Color.lightTextColor },
  caution: { gap: '10px', backgroundColor: Color.card },
  notice: { gap: '30px', backgroundColor: Color._fe7849_10 },
  noticeText: { color: Color._fe7849 },
})
