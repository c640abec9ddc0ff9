/*
 * Builds up to three cards from the home answer and lays them in a row that turns one card at a
 * time. cardsOf drops what has no usable id and sets the order, and each card carries its own
 * icon, picture and route, so the rendering needs no test for the kind when it is pressed. When a
 * drag ends, the handler finds the card where it began and scrolls to that card or a neighbour.
 * CardContent draws the inside of a card, and Trend one index within it.
 */
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { memo, useRef } from 'react'
import { View, type ScrollViewInstance, type StyleProp, type ViewStyle } from 'react-native'
import type { HomeHead, MarketReview, MorningPaper, StockIndex } from '@/api/answers/home'
import marketBg from '@/assets/homeV2/marketBg.png'
import marketImg from '@/assets/homeV2/marketImg.png'
import morningPaperImg from '@/assets/homeV2/morningPaperImg.png'
import overseaPaperImg from '@/assets/homeV2/overseaPaperImg.png'
import paperBg from '@/assets/homeV2/paperBg.png'
import { clamp } from '@/components/clamp'
import { Color } from '@/components/Color'
import { isSameDay, paperTimeFormat } from '@/components/format/timeFormats'
import { GradientTag } from '@/components/GradientTag'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { ScrollView } from '@/components/ScrollView'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import type { NavigateTo } from '@/features/feed/weShare'
import type { RouteName } from '@/navigation/routes'
import { useDragEnd } from '@/platform/dragEnd'
import { rowsOf } from '@/store/merge'
import { isAndroidAudit } from '@/store/reviewMode'

/** The scroll offsets at which the row snaps, one for each card. */
const SNAP_OFFSETS = [0, px(641), px(1312)]
/** A drag further than this turns to the next card. */
const CARD_SWIPE_DISTANCE = 10

/**
 * The head's fields arrive as separate props, so memo compares them one by one and a new object
 * around the same values causes no render by itself.
 */
interface Props extends Omit<HomeHead, 'kv'> {
  navigateTo: NavigateTo
  contentStyle?: StyleProp<ViewStyle>
}

/**
 * The common shape of papers and reviews. The review's id is left out because it travels inside
 * opens, which is spread straight into navigateTo.
 */
interface Card extends Omit<MarketReview, 'marketReviewId'> {
  tagIcon: IconName
  picture: number
  isDark?: boolean
  opens: [route: RouteName, params: object]
}

/**
 * Gives an array of one card or none, so that cardsOf can spread the result without testing it.
 */
function paperCard(paper: MorningPaper | null | undefined, tagIcon: IconName, picture: number): Card[] {
  // The comparison is negated so that an undefined or NaN id is turned away together with zero and
  // negative ones.
  if (!paper || !(paper.morningPaperId > 0)) return []
  return [{ ...paper, tagIcon, picture, opens: ['MorningPage', { morningPaperId: paper.morningPaperId }] }]
}

/** The market review comes after the close, so on the morning paper's own day it is the newest and goes first. */
function cardsOf({ morningPaper, morningPaperOversea, marketReview }: HomeHead): Card[] {
  const papers = [
    ...paperCard(morningPaper, 'home_morningPager', morningPaperImg),
    ...paperCard(morningPaperOversea, 'home_todayInternational', overseaPaperImg),
  ]
  if (!marketReview || !(marketReview.marketReviewId > 0)) return papers

  const { marketReviewId, releaseTime } = marketReview
  const review: Card = {
    ...marketReview,
    tagIcon: 'home_marketReview',
    picture: marketImg,
    isDark: true,
    opens: ['MarketReview', { marketReviewId }],
  }
  // Only the morning paper's date counts here, not that of the overseas paper. With both papers
  // present, a review of the same day gives review, morning, overseas; one of another day gives
  // morning, overseas, review.
  return isSameDay(morningPaper?.releaseTime, releaseTime) ? [review, ...papers] : [...papers, review]
}

/** The day's morning papers and market review, side by side. */
export const MorningPaperCards = memo(function MorningPaperCards({ navigateTo, contentStyle, ...head }: Props) {
  const cards = cardsOf(head)
  const row = useRef<ScrollViewInstance>(null)

  const paging = useDragEnd('x', (from, to) => {
    // A move of exactly 10 still counts as none: from 0 to 10 the step is 0 and the row returns to
    // its card, from 0 to 11 it is 1.
    const step = Math.abs(to - from) > CARD_SWIPE_DISTANCE ? Math.sign(to - from) : 0
    // Rounding finds the starting card although the offsets are no exact multiples of 641: 1312 /
    // 641 is about 2.05, hence 2. One step further makes 3, which the clamp brings back to 2 when
    // there are three cards.
    row.current?.scrollTo({ x: SNAP_OFFSETS[clamp(Math.round(from / px(641)) + step, 0, cards.length - 1)] })
  })

  // Stands below the hooks, which must run in the same order on every render.
  if (isAndroidAudit() || !(head.morningPaper || head.morningPaperOversea || head.marketReview)) return null
  return (
    <LinearGradient colors={[Color._f4f4f4, Color._fff]}>
      <ScrollView
        ref={row}
        horizontal
        directionalLockEnabled
        contentContainerStyle={[styles.row, contentStyle]}
        {...paging}
      >
        {cards.map((card) => (
          <Touchable
            key={card.tagIcon}
            activeOpacity={0.8}
            style={[styles.card, card.isDark && styles.darkCard, cards.length === 1 && styles.onlyCard]}
            onPress={() => navigateTo(...card.opens)}
          >
            <CardContent {...card} />
          </Touchable>
        ))}
      </ScrollView>
    </LinearGradient>
  )
})

/**
 * The background comes first and fills the card absolutely, so the tag, picture and texts are
 * drawn over it.
 */
function CardContent({ title, releaseTime, stockIndex, tagIcon, picture, isDark }: Card) {
  const tagColor = isDark ? Color._92C8F8 : Color._ffcf00
  return (
    <>
      <Image source={isDark ? marketBg : paperBg} contentFit="fill" style={StyleSheet.absoluteFill} />
      <GradientTag colors={[tagColor, tagColor]}>
        <Icon name={tagIcon} size={{ width: '93px', height: '30px' }} />
      </GradientTag>
      <Image source={picture} style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={[styles.title, isDark && styles.lightTitle]}>
          {title}
        </Text>
        <View style={styles.facts}>
          <Text style={[styles.date, isDark && styles.lightDate]}>{paperTimeFormat(releaseTime, true, '·')}</Text>
          {rowsOf(stockIndex?.hsIndexList)
            .slice(0, 3)
            .map((index, position) => (
              <Trend key={position} {...index} />
            ))}
        </View>
      </View>
    </>
  )
}

function Trend({ name, changePoint }: StockIndex) {
  // parseFloat reads a leading number out of text, so "-0.5%" gives -0.5 and a down arrow. Zero
  // and NaN, the result for a missing value, are both falsy and give the level bar.
  const change = parseFloat(String(changePoint))
  return (
    <View style={styles.trend}>
      {change ? <Icon name={change > 0 ? 'up' : 'down'} size={styles.arrow} /> : <View style={styles.level} />}
      <Text style={styles.indexName}>{String(name ?? '').slice(0, 2)}</Text>
    </View>
  )
}

/**
 * Card width and gap are tied to SNAP_OFFSETS. With the padding of 30 the second card begins at
 * 701 and the third at 1372, so the offsets 641 and 1312 both leave a card 60 from the left edge.
 * Change these numbers together.
 */
const styles = StyleSheet.create({
  row: { gap: '30px', paddingHorizontal: '30px' },
  card: {
    width: '641px',
    height: '172px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '19px',
    paddingHorizontal: '30px',
    borderRadius: '8px',
    overflow: 'hidden',
  },
  darkCard: { backgroundColor: '#223255' },
  onlyCard: { width: '690px' },
  picture: { width: '112px', height: '112px', marginTop: '16px' },
  texts: { width: '450px', gap: '10px' },
  title: { fontSize: '30px', lineHeight: '36px', fontWeight: '600', color: Color.black },
  lightTitle: { color: Color._fff },
  facts: { flexDirection: 'row', alignItems: 'center', gap: '14px' },
  date: { flexGrow: 1, fontSize: '22px', lineHeight: '30px', color: Color._999 },
  lightDate: { color: 'rgba(255, 255, 255, 0.6)' },
  trend: { flexDirection: 'row', alignItems: 'center', gap: '6px' },
  arrow: { width: '14px', height: '10px' },
  level: { width: '16px', height: '4px', borderRadius: '2px', backgroundColor: '#A3A7B1' },
  indexName: { fontSize: '22px', lineHeight: '30px', color: '#8E919A' },
})
