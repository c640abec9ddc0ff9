/*
 * Stacks what scrolls above the feed's rows, from the header down to the section title. Its
 * content comes partly from props and partly from the store, and its layout events report two
 * heights to the parent. The parent uses them to place the fading title bar and to tell when this
 * content has scrolled away.
 */
import { memo } from 'react'
import { View } from 'react-native'
import type { Banner, CornerMarker } from '@/api/answers/home'
import { Color } from '@/components/Color'
import { SectionTitle } from '@/components/lists/SectionTitle'
import { BannerCarousel } from '@/components/pictures/BannerCarousel'
import { StyleSheet } from '@/components/StyleSheet'
import { useStore } from '@/store/hooks'
import { HomeHeader } from './HomeHeader'
import { feedTitle, navigateTo, navigateToWebview } from './homeNavigation'
import { MorningPaperCards } from './MorningPaperCards'
import { NewsTicker } from './NewsTicker'

/**
 * The callbacks should keep their identity between renders, as HomeA's state setters do. Otherwise
 * memo would render all of this again with each change of the feed.
 */
interface Props {
  bannerList?: readonly Banner[]
  markerList?: readonly CornerMarker[]
  onHeight(height: number): void
  /** Of the section title, which is the last part. */
  onTitleHeight(height: number): void
}

/** The content above the feed's rows. */
export const HomeTop = memo(function HomeTop({ bannerList, markerList, onHeight, onTitleHeight }: Props) {
  // The fields are selected one by one, so loading another page of rows, which changes the slice
  // but not these, gives no cause to render.
  const kv = useStore(({ home }) => home.homeA.kv)
  const morningPaper = useStore(({ home }) => home.homeA.morningPaper)
  const morningPaperOversea = useStore(({ home }) => home.homeA.morningPaperOversea)
  const marketReview = useStore(({ home }) => home.homeA.marketReview)

  // Layout is reported again whenever the height changes, for example when a card arrives late.
  // The banners sit here only beside a key visual, since HomeHeader shows them otherwise.
  return (
    <View style={styles.top} onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}>
      <HomeHeader kv={kv} bannerList={bannerList} markerList={markerList} />
      <MorningPaperCards
        morningPaper={morningPaper}
        morningPaperOversea={morningPaperOversea}
        marketReview={marketReview}
        navigateTo={navigateTo}
        contentStyle={styles.cards}
      />
      <NewsTicker hiddenLine navigateTo={navigateTo} />
      {kv && <BannerCarousel bannerList={bannerList} bannerWidth={690} navigateToWebview={navigateToWebview} />}
      <SectionTitle
        {...feedTitle}
        titleStyle={styles.title}
        onLayout={({ nativeEvent }) => onTitleHeight(nativeEvent.layout.height)}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  top: { backgroundColor: Color.card },
  cards: { paddingTop: '30px' },
  title: { fontSize: '32px', color: Color.black },
})
