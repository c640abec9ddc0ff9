// What the share sheet holds when the client stands next to the adviser.
import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import faceToFaceTit from '@/assets/share/faceToFaceTit.png'
import qrDecoration from '@/assets/share/qrDecoration.png'
import thumbnailImg from '@/assets/share/thumbnailImg.png'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { Switch } from '@/components/inputs/Switch'
import { QRCode } from '@/components/pictures/QRCode'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { Dialog } from '@/overlays/Dialog'

/**
 * A plain number, not a px string, because the animation needs a numeric target. The column uses
 * it as well, so the open panel fits its content exactly.
 */
const OPEN_HEIGHT = 300
/**
 * Serves as the visible text and as the switch's accessible name, which keeps the two equal.
 */
const SHOW_MY_NAME = '推广中展示我的姓名'

/**
 * Folds a captioned QR code in and out by animating the height of a clipping wrapper. The column
 * inside keeps its full height throughout, so the content is covered up, not squeezed.
 */
export function QrPanel({ isOpen, link }: { isOpen: boolean; link: string }) {
  // The lazy initialiser makes one Animated.Value for the life of the component. It starts at 0,
  // so a panel mounted open still unfolds.
  const [height] = useState(() => new Animated.Value(0))

  useEffect(() => {
    // Height is a layout property, which the native driver does not animate, hence the JavaScript
    // driver.
    const folding = Animated.timing(height, {
      toValue: isOpen ? OPEN_HEIGHT : 0,
      duration: 300,
      useNativeDriver: false,
    })
    folding.start()
    // Stops a running fold before the next begins. If isOpen flips at a height of 120, the new
    // animation starts from 120 and takes the full 300 ms back to 0.
    return () => folding.stop()
  }, [height, isOpen])

  // The content stays mounted at height 0, so it has to be hidden from screen readers explicitly.
  return (
    <Animated.View aria-hidden={!isOpen} style={[styles.panel, { height }]}>
      <View style={styles.column}>
        <Image source={faceToFaceTit} alt="请客户微信扫一扫" style={styles.caption} />
        <View style={styles.frame}>
          <Image source={qrDecoration} alt="" style={StyleSheet.absoluteFill} />
          <QRCode text={link} size="360px" />
        </View>
      </View>
    </Animated.View>
  )
}

/**
 * The value lives with the caller and passes straight through to Switch. The label is a separate
 * target: pressing it explains the setting and does not change it.
 */
export function NameSwitch(props: { value: boolean; onValueChange(value: boolean): void }) {
  return (
    <View style={styles.row}>
      <Touchable hitSlop={slop(20)} style={styles.question} onPress={explainNameSwitch}>
        <Text style={styles.text}>{SHOW_MY_NAME}</Text>
        <Icon name="quesCircle" size={styles.questionMark} />
      </Touchable>
      <Switch {...props} aria-label={SHOW_MY_NAME} size={styles.switch} />
    </View>
  )
}

function explainNameSwitch() {
  // Text styles are combined in order, so the explanation keeps the size and line height of text
  // but replaces its colour.
  Dialog.show({
    style: styles.dialog,
    content: (
      <>
        <Image source={thumbnailImg} alt="" style={styles.illustration} />
        <Text style={styles.title}>推广展示信息说明</Text>
        <Text style={[styles.text, styles.explanation]}>
          可选择当前分享内容是否在“微信/朋友圈分享卡片”、“邀请注册绑定页顶部”展示自己的头像和姓名
        </Text>
      </>
    ),
    buttons: [{ text: '我知道了', color: Color._207be4 }],
  })
}

/**
 * The illustration is as wide as the dialog and so reaches both edges. In the row, text line,
 * switch and row share a height of 42px.
 */
const styles = StyleSheet.create({
  panel: { overflow: 'hidden' },
  column: { height: OPEN_HEIGHT, alignItems: 'center', justifyContent: 'center', gap: '28px', paddingBottom: '46px' },
  caption: { width: '238px', height: '38px' },
  frame: { width: '395px', height: '395px', alignItems: 'center', justifyContent: 'center' },

  row: {
    height: '42px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: '30px',
  },
  question: { flexDirection: 'row', alignItems: 'center', gap: '10px' },
  text: { fontSize: '28px', lineHeight: '42px', color: Color.defaultTextColor },
  questionMark: { width: '32px', height: '32px' },
  switch: { width: '70px', height: '42px' },

  dialog: { width: '600px' },
  illustration: { width: '600px', height: '300px' },
  title: { marginTop: '36px', fontSize: '32px', fontWeight: '600', color: Color._000_85, textAlign: 'center' },
  explanation: { marginHorizontal: '44px', marginTop: '20px', marginBottom: '36px', color: Color.descTextColor },
})
