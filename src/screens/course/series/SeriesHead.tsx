import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { Avatar } from '@/components/pictures/Avatar'
import { HEADER_HEIGHT } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NoScoreHint } from '@/screens/course/NoScoreHint'
import { openInstitution } from '@/screens/course/openInstitution'
import type { StoredCourse } from '@/slices/course'

export const HEAD_PICTURE_HEIGHT = px(420)

/** The picture of a series, and under it its author, title and score. */
export function SeriesHead({ course }: { course: StoredCourse }) {
  const { headPic, title, subTitle, author, authorType, score } = course

  return (
    <View style={[styles.head, !headPic && styles.withoutPicture]}>
      {Boolean(headPic) && (
        <View style={styles.picture}>
          <Image source={resizeImgUrl(headPic, 750)} style={StyleSheet.absoluteFill} />
          <LinearGradient colors={['rgba(0, 5, 0, 0.3)', 'transparent']} style={StyleSheet.absoluteFill} />
        </View>
      )}
      <View style={styles.row}>
        <Touchable aria-label={author?.name ?? '讲师'} activeOpacity={1} onPress={() => openInstitution(course)}>
          <Avatar imgUri={author?.avatar} type={authorType} avatarSize="84px" tagSize="20px" />
        </Touchable>
        <View style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.note}>{[author?.name, subTitle].filter(Boolean).join(' - ')}</Text>
        </View>
        <View style={styles.rating}>
          <Text style={styles.score}>{score || '-'}</Text>
          <View style={styles.ratingLabel}>
            <Text style={styles.note}>评分</Text>
            {!score && <NoScoreHint reach={40} />}
          </View>
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  head: { backgroundColor: Color.card },
  withoutPicture: { paddingTop: HEADER_HEIGHT },
  picture: { height: HEAD_PICTURE_HEIGHT },
  row: { flexDirection: 'row', alignItems: 'center', gap: '20px', padding: '30px' },
  texts: { flex: 1, gap: '6px' },
  title: { fontSize: '32px', lineHeight: '44px', fontWeight: 'bold', color: Color.defaultTextColor },
  note: { fontSize: '24px', lineHeight: '34px', color: Color.lightTextColor },
  rating: {
    alignItems: 'center',
    paddingLeft: '28px',
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  score: { fontSize: '40px', lineHeight: '50px', fontWeight: 'bold', color: Color.priceColor },
  ratingLabel: { flexDirection: 'row', alignItems: 'center', gap: '6px' },
})
