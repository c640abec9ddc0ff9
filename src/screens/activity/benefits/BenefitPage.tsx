/*
 * Frames a scrolling list whose rows are whole sections, between a banner and a footer. One
 * animated scroll offset drives both the header drawn over the list and, through a listener, the
 * switch of the status bar from light to dark. Loading stays with the caller, who passes the
 * paging state and a fetch function; the signed-in user's id serves as the list's reload key.
 */
import { Image } from 'expo-image'
import { useEffect, useState, type ReactElement, type ReactNode } from 'react'
import { View } from 'react-native'
import emptyBanner from '@/assets/activity/benefits/emptyBanner.png'
import { Color } from '@/components/Color'
import { HeaderOpacity } from '@/components/headers/HeaderOpacity'
import { HeaderStatusBar } from '@/components/headers/PageHeader'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { BOTTOM_INSET, HEADER_HEIGHT } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { os } from '@/platform/device'
import { isIPhoneX } from '@/platform/deviceTraits'
import { useScrollOffset } from '@/platform/scrollOffset'
import type { LoadFlags, Paging } from '@/slices/paging'
import { useStore } from '@/store/hooks'

/**
 * Serves as the limit of the scroll value, the threshold of the status bar and the range of the
 * header. Keep these three the same, or bar and header change at different moments.
 */
const SOLID_BAR_OFFSET = px(340)
/**
 * The picture's full height. The area around it may be lower and then cuts off the picture's top.
 */
const BANNER_HEIGHT = px(388)
/** How far the title in the banner reaches up from its bottom. */
const BANNER_TITLE_HEIGHT = px(146)

/**
 * On Android the area grows with the header: in design units, a header of 150 gives 150 + 146 =
 * 296, which beats 280, while one of 120 gives 266, so 280 stays.
 */
function visibleBannerHeight() {
  // On a narrow phone, the title would lie under the back button.
  if (os === 'android') return Math.max(px(280), HEADER_HEIGHT + BANNER_TITLE_HEIGHT)
  return isIPhoneX() ? BANNER_HEIGHT : px(340)
}

/**
 * The caller owns the data; this component keeps no copy of the sections or the paging state.
 */
interface Props {
  title: string
  banner: number
  /** Each with a key; `false` for a section that has nothing to show. */
  sections: readonly (ReactElement | false)[]
  closingLine: string
  paging: Paging
  fetchData(flags: LoadFlags): void
}

/** The frame of the pages with offers: a banner, sections of offers, and a closing line. */
export function BenefitPage({ title, banner, sections, closingLine, paging, fetchData }: Props) {
  const uid = useStore((state) => state.user.uid)
  const [scrollY, onScroll] = useScrollOffset(SOLID_BAR_OFFSET)
  const [isBarSolid, setBarSolid] = useState(false)

  // The comparison must include equality: in the browser the value is clamped to SOLID_BAR_OFFSET
  // and never exceeds it. The listener fires with each change of the value, but React skips the
  // render while the boolean stays the same. scrollY is one object for the component's life, so
  // this subscribes once per mount.
  useEffect(() => {
    const listener = scrollY.addListener(({ value }) => setBarSolid(value >= SOLID_BAR_OFFSET))
    return () => scrollY.removeListener(listener)
  }, [scrollY])

  // Sections that are false are dropped before the list sees them, so they take no row. A section
  // without a key would get the row key "null", and two of those would clash. HeaderOpacity comes
  // after the list so that it is drawn over it.
  return (
    <>
      <HeaderStatusBar barStyle={isBarSolid ? 'dark-content' : 'light-content'} />
      <BaseListComponent
        dataList={sections.filter((section) => section !== false)}
        paging={paging}
        fetchData={({ refresh, showLoading }) => fetchData({ refresh, showLoading })}
        reloadKey={uid}
        progressViewOffset={HEADER_HEIGHT}
        keyExtractor={({ key }) => String(key)}
        renderItem={({ item }) => item}
        ListHeaderComponent={
          <View style={[styles.bannerArea, { height: visibleBannerHeight() }]}>
            <Image source={banner} style={styles.banner} />
          </View>
        }
        ListFooterComponent={
          <View style={styles.footer}>
            <Text style={styles.closingLine}>{closingLine}</Text>
            <Image source={emptyBanner} style={styles.footerPicture} />
          </View>
        }
        onScroll={onScroll}
      />
      <HeaderOpacity yOffset={scrollY} imageH={SOLID_BAR_OFFSET} title={title} />
    </>
  )
}

interface SectionProps {
  /** The heading's picture, and what it says. */
  picture: number
  title: string
  /** Follows the heading on its line. */
  aside?: ReactNode
  children: ReactNode
}

/**
 * The heading is a picture, so its title reaches screen readers as the picture's alt text.
 */
export function BenefitSection({ picture, title, aside, children }: SectionProps) {
  return (
    <View>
      <View style={styles.heading}>
        <Image source={picture} alt={title} style={styles.headingPicture} />
        {aside}
      </View>
      {children}
    </View>
  )
}

/**
 * Anchoring the banner to the bottom keeps its lower part, where the title is, in view when
 * bannerArea is lower than the picture.
 */
const styles = StyleSheet.create({
  bannerArea: { overflow: 'hidden' },
  banner: { position: 'absolute', bottom: 0, width: '100%', height: BANNER_HEIGHT },
  heading: { height: '108px', flexDirection: 'row', alignItems: 'center', gap: '12px', paddingHorizontal: '30px' },
  headingPicture: { width: '200px', height: '48px' },
  footer: { alignItems: 'center', gap: '16px', paddingTop: '50px', paddingBottom: BOTTOM_INSET + px(30) },
  closingLine: { fontSize: '24px', color: Color.lightTextColor },
  footerPicture: { width: '360px', height: '100px' },
})
