import { Image } from 'expo-image'
import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import type { Course } from '@/api/answers/course'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { lessonCountLabel } from './courseLabels'

interface Props {
  picture: string | undefined
  /** The width to ask the image host for, in design pixels. */
  resizeTo: number
  style: StyleProp<ViewStyle>
  /** Lie over the picture. */
  children?: ReactNode
}

export function CourseCover({ picture, resizeTo, style, children }: Props) {
  return (
    <View style={[styles.cover, style]}>
      <Image source={resizeImgUrl(picture, resizeTo)} recyclingKey={picture} style={StyleSheet.absoluteFill} />
      {children}
    </View>
  )
}

/** The number of lessons, in the lower right corner of a cover. */
export function LessonBadge({ course }: { course: Course }) {
  return (
    <View style={styles.badge}>
      <Text style={styles.count}>{lessonCountLabel(course)}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  cover: { backgroundColor: '#E5E5E5', overflow: 'hidden' },
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    paddingHorizontal: '10px',
    borderTopLeftRadius: '8px',
    backgroundColor: 'rgba(0, 0, 0, 0.47)',
  },
  count: { fontSize: '20px', lineHeight: '32px', color: Color._fff },
})
