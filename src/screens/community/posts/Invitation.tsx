/*
 * Fills a page with a centred picture, a text and one large button, and leaves both the wording
 * and the effect of the press to the caller.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import invitation from '@/assets/community/invitation.png'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { GoldButton } from './GoldButton'

interface Props {
  text: string
  buttonText: string
  onPress(): void
}

/** Stands in place of the posts, and leads to the step that is missing. */
export function Invitation({ text, buttonText, onPress }: Props) {
  return (
    <View style={styles.page}>
      <Image source={invitation} style={styles.picture} />
      <Text style={styles.text}>{text}</Text>
      <GoldButton text={buttonText} size="large" onPress={onPress} />
    </View>
  )
}

/**
 * The bottom padding of 160px takes part in the centring, so the group sits 80px above the true
 * middle of the page.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: '48px',
    paddingHorizontal: '80px',
    paddingBottom: '160px',
    backgroundColor: Color.card,
  },
  picture: { width: '216px', height: '216px' },
  text: { fontSize: '26px', lineHeight: '44px', textAlign: 'center', color: Color.lightTextColor },
})
