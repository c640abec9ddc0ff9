/*
 * Loads one article by its id and lays out the screen around it, with a skeleton, a refusal or an
 * error in its place until it is there. Both share buttons go through one press handler, so a
 * share in progress holds back the other button too. The scroll offset drives the fade of the
 * header's title. Two positions, recorded as the layout settles, let the opinion button scroll to
 * the reader's own opinion.
 */
import { useRef, type ReactNode } from 'react'
import { Animated, View, type ScrollViewInstance, type StyleProp, type ViewStyle } from 'react-native'
import type { FullArticle } from '@/api/answers/article'
import type { Id } from '@/api/answers/common'
import { usePress } from '@/components/buttons/usePress'
import { Color } from '@/components/Color'
import { HEADER_HEIGHT } from '@/components/screenMetrics'
import { scrollDefaults } from '@/components/ScrollView'
import { ErrorState } from '@/components/states/ErrorState'
import { GoneState } from '@/components/states/GoneState'
import { StyleSheet } from '@/components/StyleSheet'
import { ShareActionBar, type BarTab } from '@/features/share/ShareActionBar'
import { useScrollOffset } from '@/platform/scrollOffset'
import { useStore } from '@/store/hooks'
import { ArticleDisclaimer } from './ArticleDisclaimer'
import { ArticleSkeleton } from './ArticleSkeleton'
import { ArticleView } from './ArticleView'
import { addOrEdit } from './Opinion'
import { useArticle } from './useArticle'
import { useArticleHeader } from './useArticleHeader'

interface Props {
  articleId: Id
  /** Both share buttons ignore presses until it settles. */
  onShare(article: FullArticle): Promise<unknown>
  /** Called by both share buttons. With it, the header's button shows before the article has loaded. */
  onSharePress?(button: 'header' | 'bar'): void
  /** Stays above the scrolling part. */
  notice?: ReactNode
  /** Scrolls with the article, above its title. */
  preface?: ReactNode
  bounces?: boolean
  disclaimerStyle?: StyleProp<ViewStyle>
}

/** A whole screen for reading and forwarding one article. Give it a new `key` for another. */
export function ArticlePage({ articleId, onShare, onSharePress, notice, preface, bounces, disclaimerStyle }: Props) {
  const { article, refusal, isFetching, retry } = useArticle(articleId)
  const isSignedIn = useStore(({ user }) => user.uid !== '')
  // The same limit ends the title's fade in ArticleHeader, so change the two together.
  const [yOffset, onScroll] = useScrollOffset(2 * HEADER_HEIGHT)
  const scroller = useRef<ScrollViewInstance>(null)
  // A ref, because the positions are read only on a press and need no render when they change. The
  // first is measured from the top of the scrolled content and the second from the top of the
  // article view, so they have to be added: 120 and 1800 scroll to 1920.
  const tops = useRef({ view: 0, opinion: 0 })

  // Returns the promise of onShare, which is what keeps further presses out until it settles.
  // Before the article has loaded, only onSharePress is called and there is nothing to wait for.
  const { press: share } = usePress((button: 'header' | 'bar') => {
    onSharePress?.(button)
    return article && onShare(article)
  })

  useArticleHeader({ title: article?.title, yOffset, onShare: (article || onSharePress) && (() => share('header')) })

  // An empty opinion counts as none, and then the tab offers to add one.
  const opinionTab: BarTab = {
    title: article?.userOpinion ? '编辑观点' : '添加观点',
    iconName: 'article_editOpinion',
    tintColor: article?.userOpinion ? Color._000_45 : Color._000,
    onPress() {
      scroller.current?.scrollTo({ y: tops.current.view + tops.current.opinion })
      if (article) addOrEdit(article)
    },
  }

  // Fetching is tested first, so the skeleton takes precedence over an earlier refusal or error.
  // The refusal is compared with null, so even an empty text leads to the gone page, which has no
  // retry.
  function renderWithoutArticle() {
    if (isFetching) return <ArticleSkeleton withHead />
    if (refusal !== null) return <GoneState text={refusal} />
    return <ErrorState text="文章暂时无法打开" onRetry={retry} />
  }

  return (
    <View style={styles.page}>
      {!article && renderWithoutArticle()}
      {article && (
        <>
          {notice}
          <Animated.ScrollView
            {...scrollDefaults}
            ref={scroller}
            bounces={bounces}
            scrollEventThrottle={8}
            contentContainerStyle={styles.content}
            onScroll={onScroll}
          >
            {preface}
            <View onLayout={({ nativeEvent }) => (tops.current.view = nativeEvent.layout.y)}>
              <ArticleView article={article} onOpinionLayout={(top) => (tops.current.opinion = top)} />
            </View>
            <ArticleDisclaimer style={disclaimerStyle} />
          </Animated.ScrollView>
          <ShareActionBar tabList={isSignedIn ? [opinionTab] : []} btnPress={() => share('bar')} />
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  content: { flexGrow: 1, backgroundColor: Color.page },
})
