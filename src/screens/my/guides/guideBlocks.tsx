// The cards and the illustrated steps of both guides.
import { Image, type ImageProps } from 'expo-image'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

interface CardProps {
  title: string
  /** Stands after the title. */
  tag?: ReactNode
  /** Stands before the subtitle. */
  picture?: ReactNode
  /**
   * Cut after one line, and it shrinks to leave room for the picture before it.
   */
  subTitle?: string
  /** The button or the status, at the right. */
  children: ReactNode
}

/**
 * The texts take all the width that the children leave over, which keeps the button or status at
 * the right edge whatever the length of the title.
 */
export function ConditionCard({ title, tag, picture, subTitle, children }: CardProps) {
  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text style={styles.title}>{title}</Text>
          {tag}
        </View>
        <View style={styles.line}>
          {picture}
          <Text numberOfLines={1} style={styles.subTitle}>
            {subTitle}
          </Text>
        </View>
      </View>
      {children}
    </View>
  )
}

/** A heading between two short rules. */
export function StepsTitle({ title }: { title: string }) {
  // The role lets screen readers announce the title as a heading; the rules beside it are plain
  // views without text.
  return (
    <View style={styles.stepsTitle}>
      <View style={styles.rule} />
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <View style={styles.rule} />
    </View>
  )
}

interface StepProps {
  text: string
  /**
   * Drawn at 630 by 300 design pixels whatever its own size. With the box's padding and margin of
   * 30 each on both sides, that makes 630 + 120 = 750.
   */
  picture: ImageProps['source']
  /** Stands after the text. */
  children?: ReactNode
}

/**
 * Only the text can shrink in its row, so a button passed as a child keeps its size beside a long
 * text.
 */
export function Step({ text, picture, children }: StepProps) {
  return (
    <View style={styles.step}>
      <View style={styles.line}>
        <Text style={styles.stepText}>{text}</Text>
        {children}
      </View>
      <Image source={picture} style={styles.stepPicture} />
    </View>
  )
}

/**
 * Shared by card and step, and declared before styles because it is spread there while the module
 * loads. The const assertion keeps values such as '30px' as literal types, which would widen to
 * string in an object declared on its own.
 */
const box = {
  marginHorizontal: '30px',
  marginBottom: '20px',
  padding: '30px',
  borderRadius: '12px',
  backgroundColor: Color.card,
} as const

/**
 * The box is spread first in card and step, so a key added after it overrides the shared value for
 * that block alone.
 */
const styles = StyleSheet.create({
  card: { ...box, minHeight: '170px', flexDirection: 'row', alignItems: 'center', gap: '20px' },
  texts: { flex: 1, gap: '12px' },
  line: { flexDirection: 'row', alignItems: 'center', gap: '12px' },
  title: { fontSize: '32px', fontWeight: '600', color: Color.defaultTextColor },
  subTitle: { flexShrink: 1, fontSize: '26px', color: Color.lightTextColor },
  stepsTitle: { height: '130px', flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: '20px' },
  rule: { width: '40px', height: '2px', backgroundColor: Color.disabled },
  step: { ...box, gap: '24px' },
  stepText: { flexShrink: 1, fontSize: '28px', fontWeight: '500', color: Color.defaultTextColor },
  stepPicture: { width: '630px', height: '300px' },
})
