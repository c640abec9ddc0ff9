// The rows of content that advisers forward. Each kind has one height, so that a list knows its rows' places unseen.
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { memo } from 'react'
import { View } from 'react-native'
import type { FeedItem } from '@/api/answers/home'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { formatNum } from '@/components/format/numberLabels'
import { commentTimeFormat } from '@/components/format/timeFormats'
import { IconStatRow } from '@/components/lists/IconStatRow'
import { StyleSheet, wholePx } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { EWeShareType, openItem, weShareEnum, type CellProps } from './weShare'

/**
 * Lists read these heights and the styles below use the same values, so a cell is drawn exactly as
 * tall as its list expects. The content has to fit: an article of 208 less two paddings of 30
 * leaves 148, and two title lines of 42 plus the facts row of 30 take 114. After a change to a
 * font size, line height or margin, this sum has to be done again.
 */
export const cellHeights = { first: wholePx(418), article: wholePx(208), poster: wholePx(347), activity: wholePx(492) }

/**
 * These three helpers fill separate slots of IconStatRow (first, second, third), so a cell spreads
 * the ones it wants and the order of the spreads makes no difference.
 */
const timeOf = ({ publishTime }: FeedItem) => ({ firstTxt: commentTimeFormat(publishTime) })
/**
 * Without `as const` the type of the icon's name would widen to string.
 */
const sharesOf = ({ shareNum }: FeedItem) => ({ secondTxt: formatNum(shareNum), secondIcon: 'home_share' }) as const
const viewsOf = ({ viewNum }: FeedItem) => ({ thirdTxt: formatNum(viewNum, 100), thirdIcon: 'home_views' }) as const

/** The big card with which the home feed begins, for an item of any type. */
export const FirstShareCell = memo(function FirstShareCell(item: CellProps) {
  // Later siblings are drawn over earlier ones: the picture fills the card, the gradient darkens
  // its lowest 184px, and the texts, pushed down by flex-end, lie on the dark part. Articles get
  // the 热点 badge here, since their tagName is empty.
  return (
    <View testID="first-row" style={styles.first}>
      <Touchable activeOpacity={0.9} style={styles.card} onPress={() => openItem(item)}>
        <Image source={resizeImgUrl(item.imgUrl, 690)} style={StyleSheet.absoluteFill} />
        <LinearGradient colors={['rgba(0, 0, 0, 0)', Color._000_65]} style={styles.shade} />
        {item.type === EWeShareType.article && (
          <BlockButton
            text="热点"
            iconName="home_hot"
            iconSize={styles.flame}
            iconStyle={styles.flame}
            btnCellStyle={styles.hot}
            btnTextStyle={styles.hotText}
          />
        )}
        <Text numberOfLines={2} style={styles.headline}>
          {item.title}
        </Text>
        <IconStatRow
          {...timeOf(item)}
          {...sharesOf(item)}
          {...viewsOf(item)}
          iconFill={Color._fff}
          txtStyle={styles.white}
        />
      </Touchable>
    </View>
  )
})

/**
 * The title goes along as a parameter, so an article with id 7 opens ArticleDetail with {
 * articleId: 7, title }. The item's fields are the props themselves, so memo compares them one by
 * one: a new item object with identical field values is not drawn again, but a new navigateTo
 * function draws the cell again.
 */
export const ArticleShareCell = memo(function ArticleShareCell(item: CellProps) {
  return (
    <Touchable style={[styles.cell, styles.article]} onPress={() => openItem(item, { title: item.title })}>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={[styles.title, styles.smallTitle]}>
          {item.title}
        </Text>
        <View style={styles.facts}>
          <TypeTag type={item.type} />
          <IconStatRow {...timeOf(item)} {...sharesOf(item)} {...viewsOf(item)} cellStyle={styles.stats} />
        </View>
      </View>
      <Image source={resizeImgUrl(item.imgUrl, 245)} style={[styles.picture, styles.thumbnail]} />
      <View style={styles.line} />
    </Touchable>
  )
})

/**
 * The inner View keeps title and content together at the top, while space-between sends the facts
 * to the bottom. The picture has a width but no height of its own, so the row stretches it to 347
 * - 60 = 287. contentPosition keeps the top of the poster in view where the picture is cropped.
 */
export const PosterShareCell = memo(function PosterShareCell(item: CellProps) {
  return (
    <Touchable style={[styles.cell, styles.poster]} onPress={() => openItem(item)}>
      <View style={styles.texts}>
        <View>
          <Text numberOfLines={2} style={styles.title}>
            {item.title}
          </Text>
          <Text numberOfLines={2} style={styles.content}>
            {item.content}
          </Text>
        </View>
        <View style={styles.facts}>
          <TypeTag type={item.type} />
          <IconStatRow {...timeOf(item)} {...sharesOf(item)} cellStyle={styles.stats} />
        </View>
      </View>
      <Image source={resizeImgUrl(item.imgUrl, 245)} contentPosition="top" style={[styles.picture, styles.thumbnail]} />
      <View style={styles.line} />
    </Touchable>
  )
})

export const ActivityShareCell = memo(function ActivityShareCell(item: CellProps) {
  // An empty label stays empty below instead of turning into a bare 客户参与. A label of 12 becomes
  // 12客户参与.
  const joined = formatNum(item.joinNum, 0)
  return (
    <Touchable style={[styles.cell, styles.activity]} onPress={() => openItem(item)}>
      <Text style={styles.title}>{item.title}</Text>
      <Image source={resizeImgUrl(item.imgUrl, 690)} style={[styles.picture, styles.widePicture]} />
      <View style={styles.facts}>
        <TypeTag type={item.type} />
        <IconStatRow {...sharesOf(item)} thirdTxt={joined && `${joined}客户参与`} cellStyle={styles.stats} />
      </View>
      <View style={styles.line} />
    </Touchable>
  )
})

function TypeTag({ type }: Pick<FeedItem, 'type'>) {
  const text = weShareEnum[type]?.tagName
  // Covers both a type without an entry and the empty tagName of articles, which would otherwise
  // leave an empty coloured box. The stats then begin at the left edge of the row.
  if (!text) return null
  return (
    <View style={[styles.tag, tagGrounds[type]]}>
      <Text style={[styles.tagText, type === EWeShareType.poster && styles.darkTagText]}>{text}</Text>
    </View>
  )
}

/**
 * Keyed by the item types themselves, for the lookup in TypeTag. An entry comes after styles.tag
 * in the style array, so its ground replaces the brand colour set there. The empty entry changes
 * nothing, as articles get no tag.
 */
const tagGrounds = StyleSheet.create({
  ITEM_ARTICLE: {},
  ITEM_BED_TIME: { backgroundColor: Color._5478e5 },
  ITEM_POSTER: { backgroundColor: Color.brand },
  ITEM_GET_USER: { backgroundColor: Color._d96039, borderWidth: '1px', borderColor: '#FFCDBC' },
})

/**
 * The sum for an activity is exact with a title of two lines: 492 less 60 of padding is 432, and
 * 84 + 300 + 30 plus two gaps of 9 make 432. A third line takes its 42 from widePicture, the part
 * that is allowed to shrink. The dividing line is positioned absolutely, so it takes no room from
 * the others.
 */
const styles = StyleSheet.create({
  first: { height: cellHeights.first, paddingHorizontal: '30px', backgroundColor: Color.card },
  card: {
    flex: 1,
    justifyContent: 'flex-end',
    padding: '30px',
    borderRadius: '12px',
    backgroundColor: Color._ddd,
    overflow: 'hidden',
  },
  shade: { position: 'absolute', right: 0, bottom: 0, left: 0, height: '184px' },
  hot: { width: '78px', height: '30px', marginBottom: '7px', borderRadius: '5px', backgroundColor: '#E02020' },
  flame: { width: '14px', height: '18px', marginRight: '4px' },
  hotText: { fontSize: '20px', fontWeight: '700', color: Color._fff },
  headline: {
    marginBottom: '10px',
    fontSize: '34px',
    lineHeight: '42px',
    fontWeight: '700',
    color: Color._fff,
    textShadowColor: Color._000_45,
    textShadowRadius: '8px',
  },
  white: { color: Color._fff },

  cell: { padding: '30px', backgroundColor: Color.card },
  article: { height: cellHeights.article, flexDirection: 'row', gap: '30px' },
  poster: { height: cellHeights.poster, flexDirection: 'row', gap: '30px' },
  activity: { height: cellHeights.activity, justifyContent: 'space-between', gap: '9px' },
  texts: { flex: 1, justifyContent: 'space-between' },
  title: { fontSize: '30px', lineHeight: '42px', fontWeight: '700', color: Color._000_85 },
  smallTitle: { fontSize: '28px' },
  content: { marginTop: '15px', fontSize: '24px', lineHeight: '36px', color: Color.lightTextColor },
  picture: { borderRadius: '12px', backgroundColor: Color._f4f4f4 },
  thumbnail: { width: '245px' },
  // It gives way to a title of more than two lines.
  widePicture: { flexShrink: 1, height: '300px' },
  facts: { height: '30px', flexDirection: 'row', alignItems: 'center' },
  stats: { flex: 1 },
  tag: {
    height: '30px',
    justifyContent: 'center',
    marginRight: '12px',
    paddingHorizontal: '8px',
    borderRadius: '2px',
    backgroundColor: Color.brand,
  },
  tagText: { fontSize: '20px', fontWeight: '500', color: Color._fff_85 },
  darkTagText: { color: Color._000_85 },
  line: {
    position: 'absolute',
    right: '30px',
    bottom: 0,
    left: '30px',
    borderTopWidth: '1px',
    borderColor: Color.divider,
  },
})
