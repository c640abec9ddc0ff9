/*
 * Lays out a loaded article as two blocks: the paper, from the title to the source, and the
 * opinion area. Signed-in readers find their opinion and name card in the latter, visitors a card
 * to sign in. The height of the paper is reported to the caller, which needs it to scroll to the
 * opinion area. The title and source share a side margin that marginOf derives from the content.
 */
import { View } from 'react-native'
import type { FullArticle } from '@/api/answers/article'
import { Color } from '@/components/Color'
import { dayTimeFormat } from '@/components/format/timeFormats'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { selectIsAdviser } from '@/slices/roles'
import { useStore } from '@/store/hooks'
import { ArticleBody } from './ArticleBody'
import { marginOf } from './articleDocument'
import { NameCard, SignInCard } from './NameCard'
import { Opinion } from './Opinion'
import { plainText } from './plainText'

interface Props {
  article: FullArticle
  /** Tells where the opinion area begins, from the top of the view. */
  onOpinionLayout?(top: number): void
}

/** An article from its title down to the reader's own opinion and name card. */
export function ArticleView({ article, onOpinionLayout }: Props) {
  const isSignedIn = useStore(({ user }) => user.uid !== '')
  const isAdviser = useStore(selectIsAdviser)
  const { title, content, source } = article
  // Trimmed so that a brief of nothing but spaces becomes an empty string, which draws neither the
  // summary nor the rule below it.
  const summary = plainText(article.brief).trim()

  // Stands after the hooks, which must run in the same order on every render, and before marginOf,
  // which gets the content. An empty string passes, so the title and byline still show.
  if (typeof content !== 'string') return null
  const margin = { paddingHorizontal: marginOf(content) }
  // The paper starts at the top of this view, so its height is also the place where the opinion
  // area's top margin begins: a paper 1500 high reports 1500.
  return (
    <View>
      {/* A browser reports a change of size, but not a change of position. */}
      <View style={styles.paper} onLayout={({ nativeEvent }) => onOpinionLayout?.(nativeEvent.layout.height)}>
        <View style={[styles.head, margin]}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <Text style={styles.note}>{bylineOf(article, isAdviser)}</Text>
        </View>
        {summary !== '' && (
          <View style={styles.summary}>
            <Text style={styles.summaryText}>{summary}</Text>
            <View style={styles.rule} />
          </View>
        )}
        <ArticleBody content={content} />
        {Boolean(source) && <Text style={[styles.note, styles.source, margin]}>文章来源：{source}</Text>}
      </View>
      <View style={styles.opinionArea}>
        {isSignedIn && <Opinion article={article} />}
        {isSignedIn ? <NameCard /> : <SignInCard />}
      </View>
    </View>
  )
}

/**
 * An imported article names its source and author instead of a date; without a source the byline
 * is empty, and a missing author leaves a gap rather than the word undefined. Other articles show
 * the release time, followed for advisers by the author's nickname if there is one, as in "· 嘉树".
 */
function bylineOf({ articleType, source, sourceAuthorName, releaseTime, authorInfo }: FullArticle, isAdviser: boolean) {
  if (articleType === 'LCS_IMPORT') return source ? `原文由 ${source} ${sourceAuthorName ?? ''} 发布` : ''
  return `${dayTimeFormat(releaseTime)} ${isAdviser && authorInfo?.nickname ? `· ${authorInfo.nickname}` : ''}`
}

/**
 * The top margin of opinionArea lets the colour behind show between the two blocks, which have the
 * same background.
 */
const styles = StyleSheet.create({
  paper: { paddingBottom: '30px', backgroundColor: Color.card },
  head: { gap: '16px', paddingTop: '20px', paddingBottom: '40px' },
  title: { fontSize: '40px', lineHeight: '60px', fontWeight: 'bold', color: Color.defaultTextColor },
  note: { fontSize: '24px', lineHeight: '36px', color: Color.lightTextColor },
  summary: { alignItems: 'center', gap: '32px', paddingBottom: '40px' },
  summaryText: { width: '600px', fontSize: '30px', lineHeight: '50px', textAlign: 'center', color: Color._000_45 },
  rule: { width: '60px', height: '4px', borderRadius: '2px', backgroundColor: Color._ddd },
  source: { paddingTop: '20px' },
  opinionArea: { gap: '30px', marginTop: '30px', padding: '30px', backgroundColor: Color.card },
})
