/*
 * Shows a sheet with a looping three-picture guide and a button that goes on to WeChat. The sheet
 * runs as a layer of its own through FixedComponent. Closing takes two stages: close empties the
 * sheet by clearing isOpen, and the layer is removed once Popup reports onHidden.
 */
import { Image } from 'expo-image'
import { useState } from 'react'
import { Animated, View } from 'react-native'
import { checkThenJumpWx } from '@/api/weChatJump'
import addGuide1 from '@/assets/rmSign/addGuide1.png'
import addGuide2 from '@/assets/rmSign/addGuide2.png'
import addGuide3 from '@/assets/rmSign/addGuide3.png'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { Popup } from '@/components/popups/Popup'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import { BottomBar } from './StepLayout'
import { useLoop } from './useLoop'

const guidePictures = [addGuide1, addGuide2, addGuide3]
const PICTURE_MS = 2000

function QrSavedSheet({ removeComponent }: LayerProps) {
  // The children of Popup depend on this flag, while Popup itself stays mounted. Calling
  // removeComponent directly from close would take the layer away before Popup could report that
  // it is hidden.
  const [isOpen, setOpen] = useState(true)
  const close = () => setOpen(false)

  return (
    <Popup modal aria-label="已保存到相册" style={styles.sheet} onOverlayPress={close} onHidden={removeComponent}>
      {isOpen && (
        <>
          <View style={styles.headline}>
            <Icon name="rmSign_success" size={styles.tick} />
            <Text style={styles.title}>已保存到相册</Text>
          </View>
          <Guide />
          <BottomBar style={styles.bar}>
            <BlockButton
              text="去微信添加"
              iconName="rmSign_wx"
              tintColor={Color._000_85}
              btnCellStyle={styles.button}
              onPress={checkThenJumpWx}
            />
          </BottomBar>
          <Touchable aria-label="关闭" hitSlop={slop(30)} style={styles.close} onPress={close}>
            <Icon name="close" size={styles.closeIcon} />
          </Touchable>
        </>
      )}
    </Popup>
  )
}

/** Tells a promoter who has saved their expert's code how to go on in WeChat. */
export const QrSavedPopup = FixedComponent(QrSavedSheet)

/** The pictures lie on top of each other, and each fades in when its turn comes. */
function Guide() {
  // One round gives each picture the same share: 3 pictures of 2000 ms make 6000 ms. A picture
  // added to the list lengthens the round by itself.
  const progress = useLoop(guidePictures.length * PICTURE_MS)

  function opacityOf(index: number) {
    const turn = index / guidePictures.length
    // For index 1 the turn is 0.333, so the picture fades in from 0.293 to 0.333, which is 240 ms
    // of a 6000 ms round. The clamp keeps it opaque afterwards, and the next one covers it. Index
    // 0 has the range -0.04 to 0, so it is opaque from the start and lies beneath the others when
    // the round begins again.
    return progress.interpolate({ inputRange: [turn - 0.04, turn], outputRange: [0, 1], extrapolate: 'clamp' })
  }

  // The label on the group describes the whole guide once; the pictures have an empty alt because
  // they add nothing to it.
  return (
    <View role="img" aria-label="打开微信扫一扫，从相册选择二维码，再添加到通讯录" style={styles.guide}>
      {guidePictures.map((picture, index) => (
        <Animated.View key={index} style={[StyleSheet.absoluteFill, { opacity: opacityOf(index) }]}>
          <Image source={picture} alt="" contentFit="contain" style={StyleSheet.absoluteFill} />
        </Animated.View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: { height: '1182px', backgroundColor: Color.page },
  close: { position: 'absolute', top: '30px', left: '30px' },
  closeIcon: { width: '27px', height: '27px' },
  headline: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: '14px', marginTop: '96px' },
  tick: { width: '40px', height: '40px' },
  title: { fontSize: '32px', fontWeight: '500', color: Color._000_85 },
  guide: { flex: 1, width: '614px', alignSelf: 'center', marginTop: '20px' },
  bar: { alignItems: 'center' },
  button: { width: '400px' },
})
