/*
 * Draws a mock chat message: a bubble with title, description and picture, beside the sender's
 * avatar. Both texts are shortened before they are laid out.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import defaultAvatar from '@/assets/my/LcsDefault.png'
import chatBubble from '@/assets/news/chatBubble.png'
import { Color } from '@/components/Color'
import { cutToLength } from '@/components/format/textCutting'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

/**
 * The limits leave out the dots, which are added on top.
 */
const TITLE_LENGTH = 27
const DESCRIPTION_LENGTH = 23

/**
 * A title of 27 passes unchanged, while one of 28 is cut to 27 and gets three dots.
 */
const shorten = (text: string, length: number) => (text.length > length ? `${cutToLength(text, length)}...` : text)

interface Props {
  title: string
  description: string
  picture?: string
  /** The sender's. */
  avatar?: string
}

/** How a shared card looks in a chat. */
export function ChatPreview({ title, description, picture, avatar }: Props) {
  // The picture's box stays when there is no picture, so the description keeps its width. `||`
  // lets an empty avatar string fall back to the default image as well.
  return (
    <View style={styles.chat}>
      <View style={styles.card}>
        <Image source={chatBubble} contentFit="fill" style={StyleSheet.absoluteFill} />
        <Text numberOfLines={2} style={styles.title}>
          {shorten(title, TITLE_LENGTH)}
        </Text>
        <View style={styles.body}>
          <Text style={styles.description}>{shorten(description, DESCRIPTION_LENGTH)}</Text>
          <View style={styles.picture}>{Boolean(picture) && <Image source={picture} style={styles.picture} />}</View>
        </View>
      </View>
      <Image source={avatar || defaultAvatar} style={styles.avatar} />
    </View>
  )
}

/**
 * The card leaves 500 - 24 - 36 = 440px for text, about 15 full-width characters of the 28px title
 * on a line, so 27 and the dots fit its two lines. The description has 440 - 82 - 20 = 338px,
 * again about 15 characters a line at 22px.
 */
const styles = StyleSheet.create({
  chat: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    gap: '10px',
    margin: '30px',
    marginBottom: '40px',
    paddingVertical: '56px',
    paddingHorizontal: '30px',
    borderRadius: '20px',
    backgroundColor: Color._ededed,
  },
  card: { width: '500px', height: '226px', justifyContent: 'space-between', padding: '24px', paddingRight: '36px' },
  title: { fontSize: '28px', lineHeight: '40px', color: Color.defaultTextColor },
  body: { flexDirection: 'row', gap: '20px' },
  description: { flex: 1, fontSize: '22px', lineHeight: '32px', color: Color.lightTextColor },
  picture: { width: '82px', height: '82px' },
  avatar: { width: '76px', height: '76px', borderRadius: '8px' },
})
