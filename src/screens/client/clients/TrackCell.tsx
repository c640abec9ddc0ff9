/*
 * Draws one row of the trail: on the first row the adviser, then a vertical line beside a
 * pressable box, then the person whom the share reached. Each row ends with its own visitor and
 * the adviser is drawn on the first row alone, so consecutive rows read as one chain of people
 * joined by shares. The content kind is looked up once and serves both the tag in the title and
 * the page that a press opens.
 */
import { memo } from 'react'
import { View } from 'react-native'
import type { TrackEntry } from '@/api/answers/ifa'
import { Color } from '@/components/Color'
import { lastViewTimeFormat } from '@/components/format/timeFormats'
import Icon from '@/components/icons/Icon'
import { Avatar } from '@/components/pictures/Avatar'
import { StyleSheet, type Length } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { os } from '@/platform/device'
import { kindByType, openContent, taggedTitle } from '@/screens/client/contentTypes'
import { useStore } from '@/store/hooks'

/** One step of the trail along which a share reached a client. The trail starts with the adviser. */
export const TrackCell = memo(function TrackCell({ entry, isFirst }: { entry: TrackEntry; isFirst: boolean }) {
  const adviser = useStore((state) => state.user)
  // A poster has no kind: its title then stands without a tag, and a press opens nothing, though
  // an entry marked as deleted still shows its toast.
  const kind = kindByType(entry)

  return (
    <View style={[styles.cell, isFirst && styles.firstCell]}>
      {isFirst && <Person avatar={adviser.avatar} nickname={adviser.nickname} avatarSize="72px" />}
      <View style={styles.step}>
        <Icon name="ifa_trackLine" size={styles.line} />
        <Touchable style={styles.box} onPress={() => openContent(kind, entry)}>
          <Text style={styles.text}>{lastViewTimeFormat(entry.trackTime)} 分享了</Text>
          <Text numberOfLines={2} style={styles.text}>
            {taggedTitle(kind, entry.title)}
          </Text>
        </Touchable>
      </View>
      <Person avatar={entry.visitor?.avatar} nickname={entry.visitor?.nickname} avatarSize="60px" />
    </View>
  )
})

/**
 * Both texts are optional because a trail entry may lack its visitor; the name is then left empty.
 */
function Person({ avatar, nickname, avatarSize }: { avatar?: string; nickname?: string; avatarSize: Length }) {
  return (
    <View style={styles.person}>
      <Avatar imgUri={avatar} avatarSize={avatarSize} borderWidth={StyleSheet.hairlineWidth} borderColor={Color._eee} />
      <Text numberOfLines={1} style={styles.name}>
        {nickname}
      </Text>
    </View>
  )
}

/**
 * Each cell brings 30px below itself, so the first one alone needs padding above; on every cell it
 * would double the gap between rows.
 */
const styles = StyleSheet.create({
  cell: { gap: '20px', paddingHorizontal: '30px', paddingBottom: '30px' },
  firstCell: { paddingTop: '30px' },
  person: { flexDirection: 'row', alignItems: 'center', gap: '22px' },
  name: { flex: 1, fontSize: '30px', fontWeight: '600', color: Color._000_85 },
  step: { flexDirection: 'row', alignItems: 'center', paddingLeft: '30px' },
  line: { width: os === 'ios' ? '2px' : '3px', height: '154px' },
  box: { flex: 1, marginLeft: '52px', padding: '30px', borderRadius: '12px', backgroundColor: Color._ffc900_10 },
  text: { fontSize: '22px', lineHeight: '36px', color: Color._000_45 },
})
