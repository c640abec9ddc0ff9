/*
 * Draws the top of the home page: one large picture or a banner carousel, an optional strip about
 * signing, and the menu. The parent passes in the content, while the strip's visibility is worked
 * out from the user and signing data in the store. The picture runs up under the status bar,
 * whereas the carousel is pushed down to leave room for the drawer button that HomeBars lays over
 * the page.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import type { Banner, CornerMarker, KeyVisual } from '@/api/answers/home'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { BannerCarousel } from '@/components/pictures/BannerCarousel'
import { STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { getRole } from '@/slices/roles'
import { useStore } from '@/store/hooks'
import { KEY_VISUAL_BACKGROUND } from './HomeBars'
import { HomeMenu } from './HomeMenu'
import { gotoKV, navigateToWebview } from './homeNavigation'

interface Props {
  /**
   * Null and undefined both select the banners. HomeTop then leaves out its own carousel, so the
   * banners appear in one place at a time.
   */
  kv?: KeyVisual | null
  bannerList?: readonly Banner[]
  markerList?: readonly CornerMarker[]
}

/** The key visual or else the banners, and the menu beneath. */
export function HomeHeader({ kv, bannerList, markerList }: Props) {
  // Returns one boolean instead of the objects it reads, so the component depends on the outcome
  // alone.
  const isShowBindAR = useStore(({ user, rmSign: { arByRMInfo } }) => {
    // The first test matters: without it, a missing arIfaId and a missing uid would be equal and
    // count as a match.
    const isOwnExpert = Boolean(arByRMInfo?.arIfaId) && arByRMInfo?.arIfaId === user.uid
    // The entry needs the isRM role, and goes away once `bound` is set or the user is that expert.
    // An isRM user without any arByRMInfo does get it, as both negations then hold.
    return getRole(user.roleList).isRM && !isOwnExpert && !arByRMInfo?.bound
  })

  // The colour falls back just as in HomeBackdrop, so pulling the list down shows no seam above
  // the picture. An empty colour string takes the fallback as well.
  return (
    <View style={styles.header}>
      {kv ? (
        <Touchable
          aria-label="主题活动"
          activeOpacity={1}
          style={{ backgroundColor: kv.bgColor || KEY_VISUAL_BACKGROUND }}
          onPress={() => gotoKV(kv.link)}
        >
          <Image source={kv.bgImage} priority="high" style={styles.keyVisual} />
        </Touchable>
      ) : (
        <View style={styles.belowDrawerButton}>
          <BannerCarousel
            bannerList={bannerList}
            bannerWidth={690}
            cellStyle={styles.banners}
            navigateToWebview={navigateToWebview}
          />
        </View>
      )}
      {isShowBindAR && <SignAssistEntry />}
      <HomeMenu markerList={markerList} />
    </View>
  )
}

/** Leads a promoter to the expert who helps with the signing. */
function SignAssistEntry() {
  return (
    <View style={styles.assist}>
      <Icon name="home_bag" size={{ width: '42px', height: '42px' }} />
      <Text numberOfLines={1} style={styles.assistText}>
        专属协作专家，助你签单无忧
      </Text>
      <BlockButton
        text="立即查看"
        btnCellStyle={styles.button}
        btnTextStyle={styles.buttonText}
        onPress={() => NavigationService.navigate('SignStep')}
      />
    </View>
  )
}

/**
 * The picture's height is fixed, so the menu doesn't jump when the image arrives. For the banners,
 * px(50) of padding and a 50px margin add up to 100 below the status bar, clear of the 76px drawer
 * button.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: Color.page },
  keyVisual: { height: '558px' },
  belowDrawerButton: { paddingTop: STATUSBAR_HEIGHT + px(50) },
  banners: { marginTop: '50px' },
  assist: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: '16px',
    marginHorizontal: '30px',
    paddingTop: '30px',
    paddingBottom: '40px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color._000_05,
  },
  assistText: { flex: 1, fontSize: '28px', fontWeight: '500', color: Color._000_85 },
  button: { width: '136px', height: '64px' },
  buttonText: { fontSize: '24px' },
})
