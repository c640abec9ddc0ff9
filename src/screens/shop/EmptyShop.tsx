/*
 * Fills the places where a shop has nothing to show: a message for missing products, one for
 * missing recommendations with a button to the management, and an entry for adding products. The
 * parts keep no state of their own. Whoever renders them chooses which one appears and runs the
 * animated value that moves the entry.
 */
import { Image } from 'expo-image'
import { Animated, View } from 'react-native'
import type { Shop } from '@/api/answers/shop'
import emptyRecommend from '@/assets/noDataIcon/emptyRecommend.png'
import emptyShop from '@/assets/noDataIcon/emptyShop.png'
import addProduct from '@/assets/shop/addProduct.png'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { useWillFocus } from '@/navigation/useWillFocus'
import { AddShopProductPopup } from './addProduct/AddShopProductPopup'

export function NoProducts() {
  return (
    <View style={styles.empty}>
      <Image source={emptyShop} style={styles.shopPicture} />
      <Text style={styles.text}>店铺尚未添加产品</Text>
    </View>
  )
}

/**
 * Recommendations are set on another screen, so this message, unlike the one above, carries a
 * button that leads there.
 */
export function NoRecommendations() {
  return (
    <View style={styles.empty}>
      <Image source={emptyRecommend} style={styles.recommendPicture} />
      <Text style={styles.text}>店铺尚未设置推荐</Text>
      <BlockButton
        text="去设置"
        btnCellStyle={styles.button}
        btnTextStyle={styles.buttonText}
        onPress={() => NavigationService.navigate('ShopManage')}
      />
    </View>
  )
}

/** The picture at the bottom of an empty shop. It bounces in as `entrance` goes from 0 to 1. */
export function AddProductEntry({ shop, entrance }: { shop: Shop; entrance: Animated.Value }) {
  const { shopId, hasAllPlatformProduct } = shop
  // A hook can run only while rendering, so its result is taken here and handed to the popup,
  // which is shown later from a press.
  const addWillFocusListener = useWillFocus()
  // The distance below the resting place, linear between the stops. It starts at 300, is 145 at
  // 0.35, overshoots upwards to -10 at 0.7, drops to 20 at 0.9 and ends at 0. The range is not
  // clamped, so a value of 1.1 would lift the picture to -20.
  const translateY = entrance.interpolate({ inputRange: [0, 0.7, 0.9, 1], outputRange: [300, -10, 20, 0] })

  return (
    <Animated.View style={[styles.entry, { transform: [{ translateY }] }]}>
      <Touchable
        aria-label="添加产品"
        activeOpacity={0.9}
        onPress={() => AddShopProductPopup.show({ shopId, hasAllPlatformProduct, addWillFocusListener })}
      >
        <Image source={addProduct} style={styles.entryPicture} />
        <Icon name="shop_deal" size={{ width: '80px', height: '80px' }} style={styles.entryIcon} />
      </Touchable>
    </Animated.View>
  )
}

/**
 * The entry is laid over the bottom of its parent and takes no room from other content. Its icon
 * is 80px high and starts 40px above the picture, so its middle sits on the picture's upper edge.
 */
const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: '40px', paddingTop: '200px', paddingBottom: '160px' },
  shopPicture: { width: '176px', height: '176px' },
  recommendPicture: { width: '176px', height: '159px' },
  text: { fontSize: '24px', color: Color._000_45 },
  button: {
    width: '218px',
    height: '72px',
    borderWidth: '1px',
    borderColor: Color._000_25,
    backgroundColor: 'transparent',
  },
  buttonText: { fontSize: '28px' },
  entry: { position: 'absolute', right: 0, bottom: 0, left: 0 },
  entryPicture: { width: '750px', height: '434px' },
  entryIcon: { position: 'absolute', top: '-40px', alignSelf: 'center' },
})
