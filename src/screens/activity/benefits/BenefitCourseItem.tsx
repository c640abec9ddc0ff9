/*
 * Lays out one offer as a row, with a square picture on the left and up to two lines each of title
 * and subtitle beside it. It holds no state and handles no press, so lists can wrap it as they
 * need.
 */
import { Image } from 'expo-image'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

interface Props {
  title?: string
  subTitle?: string
  imgUri?: string
  style?: StyleProp<ViewStyle>
}

/** A course or a lesson on offer. The row around it takes the press. */
export function BenefitCourseItem({ title, subTitle, imgUri, style }: Props) {
  // The caller's style comes last, so it wins over the row's own. Boolean() turns an empty
  // subtitle into false, which React skips; a bare '' would be a string outside a Text, which
  // React Native does not accept.
  return (
    <View style={[styles.row, style]}>
      <Image source={resizeImgUrl(imgUri, 348) || undefined} style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        {Boolean(subTitle) && (
          <Text numberOfLines={2} style={styles.subTitle}>
            {subTitle}
          </Text>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: '26px', paddingVertical: '28px' },
  picture: { width: '174px', height: '174px', borderRadius: '16px', backgroundColor: Color._eee },
  texts: { flex: 1, gap: '12px' },
  title: { fontSize: '32px', lineHeight: '44px', fontWeight: 'bold', color: Color.defaultTextColor },
  subTitle: { fontSize: '26px', lineHeight: '36px', color: Color.lightTextColor },
})
