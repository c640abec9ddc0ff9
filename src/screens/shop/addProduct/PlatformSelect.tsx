/*
 * Offers the two ways to add a product, as picture cards that lead to the panel's `optimization`
 * and `custom` pages. Both pass on the parameters unchanged, since those pages need the same
 * options. When `hasAllPlatformProduct` is set, the custom card moves to the top and the platform
 * card turns grey and cannot be pressed.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import customBg from '@/assets/shop/customBg.png'
import optimizationBg from '@/assets/shop/optimizationBg.png'
import optimizationBgGray from '@/assets/shop/optimizationBgGray.png'
import { Color } from '@/components/Color'
import type { PanelPageProps } from '@/components/popups/SwitchPanel'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import type { AddProductOptions, AddProductPages } from './addProductPages'

export function PlatformSelect({ nav }: PanelPageProps<AddProductOptions, AddProductPages>) {
  // Built once here because both layouts show it, in different places.
  const customCard = <Card label="自定义产品" picture={customBg} onPress={() => nav.navigate('custom', nav.params)} />

  if (nav.params.hasAllPlatformProduct) {
    return (
      <ScrollView contentContainerStyle={styles.content}>
        {customCard}
        <Separator text="暂无可添加的平台产品" />
        <Card label="平台优选产品" picture={optimizationBgGray} />
      </ScrollView>
    )
  }

  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Card label="平台优选产品" picture={optimizationBg} onPress={() => nav.navigate('optimization', nav.params)} />
      <Separator text="或者" />
      {customCard}
    </ScrollView>
  )
}

PlatformSelect.navOptions = { title: '选择添加类型' }

/**
 * Leaving out `onPress` is what disables a card. `label` is not drawn but read out by screen
 * readers; `picture` is the number that React Native gives an imported image.
 */
function Card({ label, picture, onPress }: { label: string; picture: number; onPress?(): void }) {
  return (
    <Touchable aria-label={label} disabled={!onPress} activeOpacity={0.8} onPress={onPress}>
      <Image source={picture} style={styles.card} />
    </Touchable>
  )
}

/**
 * The lines use the hairline width, the thinnest that the platform draws.
 */
function Separator({ text }: { text: string }) {
  return (
    <View style={styles.separator}>
      <View style={styles.line} />
      <Text style={styles.separatorText}>{text}</Text>
      <View style={styles.line} />
    </View>
  )
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: '50px', paddingVertical: '60px' },
  card: { width: '690px', height: '340px' },
  separator: { flexDirection: 'row', alignItems: 'center', gap: '24px' },
  line: { width: '80px', height: StyleSheet.hairlineWidth, backgroundColor: Color._ddd },
  separatorText: { fontSize: '24px', color: Color.lightTextColor },
})
