/*
 * Draws a square picture with a dark gradient band across its bottom edge that carries the company
 * name; isLarge switches the frame, band and text sizes together.
 */
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { nameFormat } from '@/components/format/textCutting'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

interface Props {
  /**
   * The frame's background colour shows wherever no picture is drawn.
   */
  imageUrl?: string
  /**
   * Shortened by nameFormat with a limit of 10, then held to a single line.
   */
  companyName?: string
  /** 170px instead of 140px. */
  isLarge?: boolean
}

/** A domestic product's picture, with its insurer's name across the bottom. */
export function InsurerPicture({ imageUrl, companyName, isLarge }: Props) {
  // The image is positioned absolutely and takes no room in the layout, so flex-end puts the band
  // at the bottom. The image comes first so that the band is painted over it.
  return (
    <View style={[styles.frame, isLarge && styles.largeFrame]}>
      <Image source={resizeImgUrl(imageUrl, isLarge ? 170 : 690)} style={StyleSheet.absoluteFill} />
      <LinearGradient colors={[Color._000_20, Color._000_60]} style={[styles.band, isLarge && styles.largeBand]}>
        <Text numberOfLines={1} style={[styles.name, isLarge && styles.largeName]}>
          {nameFormat(companyName, 10)}
        </Text>
      </LinearGradient>
    </View>
  )
}

/**
 * The large styles are applied after the base ones and override just what differs: the band grows
 * from 40px to 48px. The frame's overflow cuts the picture and the band to its rounded corners.
 */
const styles = StyleSheet.create({
  frame: {
    width: '140px',
    height: '140px',
    justifyContent: 'flex-end',
    borderRadius: '8px',
    backgroundColor: Color.page,
    overflow: 'hidden',
  },
  largeFrame: { width: '170px', height: '170px' },
  band: { height: '40px', justifyContent: 'center' },
  largeBand: { height: '48px' },
  name: { fontSize: '20px', fontWeight: '500', textAlign: 'center', color: Color._fff },
  largeName: { fontSize: '24px', fontWeight: 'bold' },
})
