/*
 * Draws an insight as a card, with a picture above a title and the author's avatar and name. The
 * caller picks one of two sizes by key. Shared styles hold what both sizes have in common, and
 * those of the chosen size are applied after them.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import insightBg from '@/assets/article/insightBg.png'
import { Color } from '@/components/Color'
import { Avatar } from '@/components/pictures/Avatar'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

/**
 * Both constants are keys of variants, and applyScene accepts just these keys, so the lookup in
 * the component finds a style.
 */
export const RECMOND = 'recmond'
export const LIST = 'list'

/**
 * A missing or empty imagesPreview is replaced by the bundled background, while a missing avatar
 * is passed on to Avatar together with the type.
 */
export interface Insight {
  readonly title: string
  readonly imagesPreview?: string
  readonly name: string
  readonly avatar?: string
  readonly type: 'master' | 'organization'
}

interface Props {
  insightData?: Insight
  /** Whether the card is in a row of recommendations, or in a list. */
  applyScene?: keyof typeof variants
}

/**
 * Without data it draws nothing, so a caller may render it before the insight is there.
 */
export function InsightItem({ insightData, applyScene = RECMOND }: Props) {
  if (!insightData) return null
  const { title, imagesPreview, name, avatar, type } = insightData
  const variant = variants[applyScene]

  return (
    <View style={[styles.card, variant.card]}>
      <Image source={imagesPreview || insightBg} style={variant.picture} />
      <View style={variant.texts}>
        <Text numberOfLines={2} style={[styles.title, variant.title]}>
          {title}
        </Text>
        <View style={styles.profile}>
          <Avatar imgUri={avatar} type={type} avatarSize="48px" />
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        </View>
      </View>
    </View>
  )
}

/**
 * Heights are fixed so that cards match whatever the length of their titles. Picture and texts add
 * up to 298 + 205 = 503px in a row of recommendations and to 230 + 236 = 466px in a list; the
 * boxes in InsightList rely on the second sum.
 */
const variants = {
  [RECMOND]: StyleSheet.create({
    card: { marginHorizontal: '10px', borderRadius: '16px' },
    picture: { height: '298px' },
    texts: { height: '205px', gap: '25px', paddingHorizontal: '20px', paddingVertical: '24px' },
    title: { fontSize: '30px', lineHeight: '42px' },
  }),
  [LIST]: StyleSheet.create({
    card: { borderRadius: '6px' },
    picture: { height: '230px' },
    texts: { height: '236px', gap: '20px', padding: '30px' },
    title: { fontSize: '32px', lineHeight: '54px' },
  }),
}

/**
 * Hiding the overflow cuts the picture to the rounded corners, whose radius comes from the chosen
 * size.
 */
const styles = StyleSheet.create({
  card: {
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
    backgroundColor: Color.card,
    overflow: 'hidden',
  },
  title: { fontWeight: '700', color: Color.defaultTextColor },
  profile: { flexDirection: 'row', alignItems: 'center', gap: '16px' },
  name: { flexShrink: 1, fontSize: '24px', color: Color.defaultTextColor },
})
