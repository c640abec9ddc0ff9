/*
 * Draws one client as a slice of a card that continues over neighbouring rows, with the list
 * telling each row whether it is an end of that card. A press opens the client's detail and passes
 * the whole record as its parameters.
 */
import { memo } from 'react'
import { View } from 'react-native'
import type { Client, ClientBinding } from '@/api/answers/client'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { Avatar } from '@/components/pictures/Avatar'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { kindBySubType, taggedTitle } from '@/screens/client/contentTypes'
import { cardEnds } from './cardEnds'

/**
 * Deliberately partial in its type: a binding state without an entry here yields no tag.
 */
const bindTags: { readonly [State in ClientBinding]?: string } = {
  BOUND: '已绑定',
  BOUND_WITH_OTHER: '已绑定其他推广官',
}

/**
 * A lone row can be both first and last, and then gets both card ends.
 */
interface Props {
  client: Client
  isFirst: boolean
  isLast: boolean
}

/**
 * Memoised on a shallow comparison, so a row is drawn again when its client object or one of its
 * end flags changes.
 */
export const ClientRow = memo(function ClientRow({ client, isFirst, isLast }: Props) {
  // Without a kind the latest activity is left out, even if the client has a title for it.
  const kind = kindBySubType(client)
  const bindTag = client.bindStateDetailEnum && bindTags[client.bindStateDetailEnum]

  return (
    <Touchable
      style={[styles.row, isFirst && cardEnds.top, isLast && cardEnds.bottom]}
      onPress={() => NavigationService.navigate('VisitorDetail', client)}
    >
      <Avatar imgUri={resizeImgUrl(client.avatar, 72)} avatarSize="96px" />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {client.name || client.nickname}
        </Text>
        {Boolean(kind && client.lastViewTitle) && (
          <Text numberOfLines={1} style={styles.activity}>
            最新动态: {taggedTitle(kind, client.lastViewTitle)}
          </Text>
        )}
      </View>
      {Boolean(bindTag) && (
        <View style={[styles.tag, cardEnds.bottom]}>
          <Text style={styles.tagText}>{bindTag}</Text>
        </View>
      )}
    </Touchable>
  )
})

/**
 * The tag hangs from the row's top edge and takes no part in the layout. Its 32px fit within the
 * row's top padding of 42px, which leaves 10px above the avatar and texts.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: '30px',
    paddingVertical: '42px',
    paddingHorizontal: '30px',
    backgroundColor: Color.card,
  },
  texts: { flex: 1, gap: '12px' },
  name: { fontSize: '32px', fontWeight: 'bold', color: Color._000_85 },
  activity: { fontSize: '24px', color: Color._000_45 },
  tag: {
    position: 'absolute',
    top: 0,
    right: '30px',
    height: '32px',
    justifyContent: 'center',
    paddingHorizontal: '12px',
    backgroundColor: Color._000_05,
  },
  tagText: { fontSize: '20px', color: Color._000_45 },
})
