import { Image } from 'expo-image'
import { memo } from 'react'
import type { Message } from '@/api/answers/message'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { truncateText } from '@/components/format/textCutting'
import { dayTimeFormat } from '@/components/format/timeFormats'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useStore } from '@/store/hooks'
import { MessageList } from './MessageList'
import { openMessage } from './messageTargets'

export function SystemMessage() {
  const messages = useStore(({ message }) => message.system)
  return (
    <MessageList
      kind={{ type: 'system' }}
      messages={messages}
      keyExtractor={({ msgId }) => String(msgId)}
      renderItem={({ item }) => <MessageCard message={item} />}
    />
  )
}

const MessageCard = memo(function MessageCard({ message }: { message: Message }) {
  const { messageTitle, picUrl, content, time } = message
  return (
    <Touchable style={styles.card} onPress={() => openMessage(message)}>
      <Text style={styles.title}>{messageTitle}</Text>
      {Boolean(picUrl) && <Image source={resizeImgUrl(picUrl)} style={styles.picture} />}
      {Boolean(content) && <Text style={styles.summary}>{truncateText(content, 48)}</Text>}
      <Text style={styles.time}>{dayTimeFormat(time)}</Text>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  card: { gap: '16px', marginTop: '20px', padding: '30px', backgroundColor: Color.card },
  title: { fontSize: '30px', lineHeight: '42px', fontWeight: '600', color: Color.defaultTextColor },
  picture: { width: '690px', height: '221px', borderRadius: '12px', backgroundColor: Color._eee },
  summary: { fontSize: '26px', lineHeight: '38px', color: Color.descTextColor },
  time: { fontSize: '24px', color: Color.lightTextColor },
})
