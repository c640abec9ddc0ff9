import { Image } from 'expo-image'
import { useEffect, useState, type ReactNode } from 'react'
import { Animated, View } from 'react-native'
import shopBg from '@/assets/shop/shopBg.png'
import { Color } from '@/components/Color'
import { nameFormat } from '@/components/format/textCutting'
import { fadeIn, useFadeSnap, type FadeRange } from '@/components/headers/fades'
import { shareButton } from '@/components/headers/headerItems'
import { PageHeader } from '@/components/headers/PageHeader'
import { Avatar } from '@/components/pictures/Avatar'
import { HEADER_HEIGHT } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { ArRoleTag } from '@/features/advisers/ArRoleTag'
import { NavigationService } from '@/navigation/NavigationService'
import { useStore } from '@/store/hooks'
import { selectOwnShop } from './ownShop'
import { ownerOf } from './shopShare'

/** The scroll offsets between which the sticky header fades in: its tab strip replaces the page's, which has reached it. */
const STICKY_RANGE: FadeRange = [px(164), px(204)]
export const STICKY_END = STICKY_RANGE[1]

function useOwner() {
  const user = useStore((state) => state.user)
  const { name, avatar } = ownerOf(useStore(selectOwnShop), user)
  return { uid: user.uid, avatar, title: `${nameFormat(name || '我')}的产品店铺` }
}

/** The top of the shop page: its owner on the shop's picture, and the tab strip as `children`. */
export function ShopHead({ children }: { children?: ReactNode }) {
  const { uid, avatar, title } = useOwner()
  const openCard = () => NavigationService.navigate('MasterIndex', { uid, needLogin: true })

  return (
    <View style={styles.head}>
      <Image source={shopBg} style={styles.picture} />
      <View style={styles.owner}>
        <Touchable aria-label="我的名片" onPress={openCard}>
          <Avatar imgUri={avatar} avatarSize="104px" />
        </Touchable>
        <View style={styles.texts}>
          <Text role="heading" numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <ArRoleTag />
        </View>
      </View>
      {children}
    </View>
  )
}

interface HeadersProps {
  scrollY: Animated.Value
  onShare(): unknown
  /** The tab strip of the sticky header. */
  children: ReactNode
}

/**
 * A header on the top of the shop's picture, under which the page scrolls, and a white one with the tab strip that takes
 * over when the page's strip has gone.
 */
export function ScrollingHeaders({ scrollY, onShare, children }: HeadersProps) {
  const { title } = useOwner()
  const [isSticky, setSticky] = useState(false)
  useFadeSnap(scrollY, STICKY_RANGE)

  useEffect(() => {
    const listener = scrollY.addListener(({ value }) => setSticky(value > STICKY_RANGE[0]))
    return () => scrollY.removeListener(listener)
  }, [scrollY])

  const right = shareButton(onShare)
  return (
    <View style={styles.headers}>
      <View aria-hidden={isSticky} style={styles.pictureHeader}>
        <Image source={shopBg} style={styles.picture} />
        <PageHeader background="transparent" right={right} />
      </View>
      {isSticky && (
        <Animated.View style={[styles.headers, fadeIn(scrollY, STICKY_RANGE)]}>
          <PageHeader title={title} background={Color.card} right={right} />
          {children}
        </Animated.View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  head: { paddingTop: HEADER_HEIGHT, paddingBottom: '30px' },
  owner: { flexDirection: 'row', alignItems: 'center', gap: '20px', padding: '30px' },
  texts: { flex: 1, gap: '10px' },
  title: { fontSize: '36px', fontWeight: 'bold', color: Color._000_85 },
  picture: { position: 'absolute', top: 0, width: '750px', height: '460px' },
  headers: { position: 'absolute', top: 0, right: 0, left: 0 },
  pictureHeader: { overflow: 'hidden' },
})
