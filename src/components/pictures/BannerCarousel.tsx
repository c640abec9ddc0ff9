/*
 * Turns a list of banners into the pages of a `Carousel`, each a touchable picture that reports
 * its link and index. It first decides from the store whether to show anything at all, and renders
 * nothing when hidden or when the list is missing or empty. Timing, swiping and dots are left to
 * `Carousel`.
 */
import { Image } from 'expo-image'
import type { StyleProp, ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { useStore } from '@/store/hooks'
import { isAudit } from '@/store/reviewMode'
import { isLogin } from '@/store/session'
import { Carousel } from './Carousel'

interface Props {
  bannerList?: readonly { imageUrl?: string; jumpUrl?: string }[] | null
  /** The link is empty for a banner that opens nothing. */
  navigateToWebview?(link: string, index: number): void
  /** Hidden while nobody is signed in. */
  needLogin?: boolean
  /** In design pixels, as is the height. */
  bannerWidth?: number
  /**
   * These two size the picture, not the box around it, which is 690 by 180 unless `cellStyle`
   * changes it. The default picture is slightly larger, and the carousel clips what sticks out.
   */
  bannerHeight?: number
  cellStyle?: StyleProp<ViewStyle>
  dotColor?: string
  activeDotColor?: string
}

/** The server's banners. An app store's reviewer sees none. */
export function BannerCarousel({ bannerList, needLogin, bannerWidth = 710, bannerHeight = 181, ...props }: Props) {
  // Both checks run inside the selector, so a sign-out hides the banners without a new prop from
  // the parent.
  const isHidden = useStore(() => isAudit() || (needLogin && !isLogin()))

  if (isHidden || !bannerList?.length) return null
  // Only the shown page can be reached with the Tab key; the neighbours are rendered outside the
  // visible box and would otherwise take focus there.
  return (
    <Carousel
      count={bannerList.length}
      dotColor={props.dotColor}
      activeDotColor={props.activeDotColor}
      style={[styles.box, props.cellStyle]}
      renderPage={(index, isShown) => (
        <Touchable
          aria-label={`活动 ${index + 1}`}
          activeOpacity={1}
          tabIndex={isShown ? 0 : -1}
          style={styles.page}
          onPress={() => props.navigateToWebview?.(bannerList[index]?.jumpUrl ?? '', index)}
        >
          <Image
            source={resizeImgUrl(bannerList[index]?.imageUrl, bannerWidth)}
            style={{ width: px(bannerWidth), height: px(bannerHeight) }}
          />
        </Touchable>
      )}
    />
  )
}

const styles = StyleSheet.create({
  box: { width: '690px', height: '180px', marginTop: '30px', marginHorizontal: '30px', borderRadius: '12px' },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Color._eee },
})
