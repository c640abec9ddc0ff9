/*
 * Puts a fixed picture of a shop under a half-transparent black layer. The tabs and the product
 * area are constants, so nothing is fetched here for them. The layer holds the header and the one
 * way forward, a button to 'Authentication'.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import certify from '@/assets/shop/certify.png'
import sampleShop from '@/assets/shop/sampleShop.png'
import { Color } from '@/components/Color'
import { PageHeader } from '@/components/headers/PageHeader'
import { StyleSheet } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { ShopTypeStrip } from '@/features/products/ShopTypeTabView'
import { NavigationService } from '@/navigation/NavigationService'
import { RECOMMEND_TAB } from './ownShop'
import { ShopHead } from './ShopHead'

/**
 * These entries only feed the strip; their ids are not used for a request here.
 */
const SAMPLE_TABS = [RECOMMEND_TAB, { typeId: 'insure', typeName: '保险规划' }]

/** For a user who is not certified: what their shop could look like, dimmed, and the way to get one. */
export function SampleShop() {
  return (
    <>
      <View aria-hidden>
        <ShopHead>
          <ShopTypeStrip typeList={SAMPLE_TABS} selectedTab={1} showChoiceMenu={false} bgColor="transparent" />
        </ShopHead>
        <Image source={sampleShop} style={styles.sample} />
      </View>
      <View style={styles.layer}>
        <PageHeader background="transparent" tint={Color._fff} barStyle="light-content" />
        <Touchable aria-label="去认证" activeOpacity={0.9} onPress={() => NavigationService.navigate('Authentication')}>
          <Image source={certify} style={styles.certify} />
        </Touchable>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  sample: { width: '750px', height: '604px' },
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'space-between', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  certify: { width: '750px', height: '632px' },
})
