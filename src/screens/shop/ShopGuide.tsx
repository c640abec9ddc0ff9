/*
 * Lays a dark layer with a lit sample button, a pointer and a tip over a still picture of the
 * shop's management. `ShopManage` renders it with its own bottom bar and takes `GUIDE_HEADER` for
 * as long as it shows. Its one action sets `hideShopGuide` in the store, whereupon `ShopManage`
 * renders the real page instead.
 */
import { Image } from 'expo-image'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import click from '@/assets/shop/click.png'
import guideImg from '@/assets/shop/guideImg.png'
import guideTips from '@/assets/shop/guideTips.png'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import type { HeaderOptions } from '@/components/headers/useHeader'
import { StyleSheet } from '@/components/StyleSheet'
import { CardButton } from '@/features/products/CardButton'
import { Actions } from '@/store/actions'
import { useDispatch } from '@/store/hooks'

/** The header in the colour that the page has under the guide's layer. The way back stays open. */
export const GUIDE_HEADER: HeaderOptions = { background: '#313131', tint: Color._fff_45, barStyle: 'light-content' }

/** Shown once, in place of the shop's management: how a product is recommended. */
export function ShopGuide({ bottomBar }: { bottomBar: ReactNode }) {
  const dispatch = useDispatch()

  // The layer has to come after the page: later siblings are drawn on top, and it keeps presses
  // from the real bottom bar beneath. `aria-hidden` does the same for screen readers.
  return (
    <>
      <View aria-hidden style={styles.page}>
        <Image source={guideImg} style={styles.sample} />
        {bottomBar}
      </View>
      <View style={styles.layer}>
        <View aria-hidden style={styles.spotlight}>
          <CardButton text="加入推荐" variant="recommend" style={styles.sampleButton} />
          <Image source={click} style={styles.pointer} />
        </View>
        <Image source={guideTips} alt="点击加入推荐，产品将展示在店铺首页，最多推荐10款" style={styles.tips} />
        <BlockButton
          text="知道了"
          btnCellStyle={styles.button}
          btnTextStyle={styles.buttonText}
          onPress={() => dispatch(Actions.app.setHideShopGuide({ hideShopGuide: true }))}
        />
      </View>
    </>
  )
}

/**
 * The spotlight is a circle because its radius is half its side: 248 / 2 = 124. It takes no
 * pointer events, so the sample button in it cannot be pressed. Under black at 0.8 a colour
 * channel keeps a fifth: 245 becomes 49, the 0x31 of `GUIDE_HEADER`.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'space-between', backgroundColor: Color.page },
  sample: { width: '750px', height: '577px' },
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', backgroundColor: 'rgba(0, 0, 0, 0.8)' },
  spotlight: {
    width: '248px',
    height: '248px',
    marginTop: '317px',
    marginRight: '9px',
    alignSelf: 'flex-end',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: '124px',
    backgroundColor: Color.card,
    pointerEvents: 'none',
  },
  sampleButton: { marginLeft: 0, pointerEvents: 'none' },
  pointer: { position: 'absolute', top: '136px', left: '120px', width: '80px', height: '88px' },
  tips: { width: '600px', height: '220px' },
  button: {
    width: '240px',
    height: '76px',
    marginTop: '60px',
    borderWidth: '2px',
    borderColor: Color._fff,
    backgroundColor: 'transparent',
  },
  buttonText: { fontSize: '30px', color: Color._fff },
})
