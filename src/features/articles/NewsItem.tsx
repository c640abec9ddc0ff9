/*
 * Draws an article as a row with its title and a line of facts, and its picture on the right if it
 * has one. NewsItem decides on the picture and on whether the article was edited, and hands all
 * its props on to Facts, which picks what the line shows. With showOption the same row is wrapped,
 * to lay a menu button over it and to put the day of the last edit below. A press goes to the
 * host's handler or else opens the article's screen. The component is memoized, so a host that
 * passes new callbacks at each render loses that benefit.
 */
import { Image } from 'expo-image'
import { memo } from 'react'
import { View } from 'react-native'
import type { Article } from '@/api/answers/article'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { dayTimeFormat } from '@/components/format/timeFormats'
import Icon from '@/components/icons/Icon'
import { slop, StyleSheet, wholePx } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'

interface Props {
  topicData: Article
  /** Shows the release date instead of the author. */
  showTime?: boolean
  /** Marks an article that the editors have selected. */
  showSelect?: boolean
  /**
   * Adds the number of readers, with 0 for an article that has no count.
   */
  showRead?: boolean
  /** For the author: a button for a menu, and the day of the last edit. */
  showOption?: boolean
  /**
   * Takes effect only together with showOption, as there is no button otherwise.
   */
  onOption?(article: Article): void
  /** Instead of opening the article. */
  goArticleDetail?(article: Article): void
}

/**
 * Kept outside the component, so that the default handler is the same function at each render.
 */
const openArticle = ({ articleId }: Article) => NavigationService.navigate('ArticleDetail', { articleId })

/** An article as a row of a list. */
export const NewsItem = memo(function NewsItem(props: Props) {
  const { topicData: article, showOption, onOption, goArticleDetail = openArticle } = props
  // The editors' cover goes before the article's own, and an empty text counts as none. 272 is the
  // width of the picture in the styles below. Without either cover the title gets taller lines and
  // the row loses its minimum height.
  const picture = resizeImgUrl(article.selectionCover || article.cover, 272)
  // An article that has just been saved has its times as texts.
  const wasEdited = Boolean(article.updateTime) && Number(article.updateTime) !== Number(article.releaseTime)

  // Built once for both layouts, so the plain row and the one with a menu cannot drift apart.
  const row = (
    <Touchable
      activeOpacity={0.8}
      style={[styles.row, Boolean(picture) && styles.illustrated]}
      onPress={() => goArticleDetail(article)}
    >
      <View style={styles.texts}>
        <Text numberOfLines={2} style={[styles.title, !picture && styles.wideTitle]}>
          {article.title}
        </Text>
        <Facts {...props} />
      </View>
      {Boolean(picture) && <Image source={picture} recyclingKey={picture} style={styles.picture} />}
    </Touchable>
  )

  // The note about the last edit belongs to the author's layout alone. The two times are compared
  // as numbers: an updateTime of "1700" and a releaseTime of 1700 are equal, so no note appears.
  // Without an update time there is none either.
  if (!showOption) return row
  return (
    <View>
      <View>
        {row}
        <Touchable
          aria-label="更多操作"
          hitSlop={slop(10)}
          style={[styles.option, Boolean(picture) && styles.optionBesidePicture]}
          onPress={() => onOption?.(article)}
        >
          <Icon name="articleOption" size={{ width: '44px', height: '26px' }} />
        </Touchable>
      </View>
      {wasEdited && (
        <View style={styles.edit}>
          <Icon name="editArrow" size={{ width: '16px', height: '10px' }} style={styles.arrow} />
          <Text style={styles.editText}>最后编辑于{dayTimeFormat(article.updateTime)}</Text>
        </View>
      )}
    </View>
  )
})

/**
 * The badge needs both the host's wish and a selection above 0; a missing selection becomes NaN,
 * which fails the comparison. With showTime the date takes the place of the author, and the icon
 * that tells an institute from a person goes as well. Only the author or date shrinks when the
 * line is too narrow.
 */
function Facts({ topicData: article, showTime, showSelect, showRead, showOption }: Props) {
  return (
    <View style={[styles.facts, showOption && styles.beforeOption]}>
      {showSelect && Number(article.selection) > 0 && (
        <View style={styles.selected}>
          <Text style={styles.selectedText}>精选</Text>
        </View>
      )}
      {!showTime && <Icon name={article.articleType === 'INSTITUTE' ? 'organization' : 'master'} size="tiny" />}
      <Text numberOfLines={1} style={[styles.fact, styles.source]}>
        {showTime ? dayTimeFormat(article.releaseTime) : article.authorInfo?.nickname}
      </Text>
      {showRead && (
        <>
          <View style={styles.dot} />
          <Text style={styles.fact}>{article.pageView ?? 0}人已读</Text>
        </>
      )}
    </View>
  )
}

/**
 * Several numbers depend on each other. An illustrated row is at least 30 + 165 + 30 = 225 high,
 * for the picture and the padding. The menu button lies 332 from the right beside a picture: 30 of
 * padding, 272 of picture and 30 of gap. The facts keep 64 free for it, its width of 44 and 20
 * more. Its bottom of 34 is the padding of 30 plus 4, which centres its 26 in the 34 of the facts.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: '30px', padding: '30px', backgroundColor: Color.card },
  illustrated: { minHeight: wholePx(30 + 165 + 30) },
  texts: { flex: 1, justifyContent: 'space-between', gap: '16px' },
  title: { fontSize: '30px', lineHeight: '42px', fontWeight: '500', color: Color.defaultTextColor },
  wideTitle: { lineHeight: '48px' },
  picture: { width: '272px', height: '165px', borderRadius: '6px', backgroundColor: '#E5E5E5' },

  facts: { height: '34px', flexDirection: 'row', alignItems: 'center', gap: '10px' },
  beforeOption: { marginRight: '64px' },
  fact: { fontSize: '24px', color: Color.lightTextColor },
  source: { flexShrink: 1 },
  selected: {
    width: '60px',
    height: '26px',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Color.gold,
  },
  selectedText: { fontSize: '20px', lineHeight: '24px', fontWeight: '500', color: Color.gold },
  dot: { width: '4px', height: '4px', borderRadius: '2px', backgroundColor: Color.lightTextColor },

  // Over the row and not inside it: a screen reader reaches no button within a button.
  option: { position: 'absolute', right: '30px', bottom: '34px' },
  optionBesidePicture: { right: '332px' },
  edit: { height: '60px', justifyContent: 'center', paddingHorizontal: '30px', backgroundColor: Color._eee },
  arrow: { position: 'absolute', top: '-9px', left: '37px' },
  editText: { fontSize: '22px', color: Color.lightTextColor },
})
