/*
 * Draws one evaluation as a row: the writer's avatar, then name, stars, text and time. It copes
 * with missing fields by leaving out the stars or the text, and a press on the avatar opens the
 * writer's own page if the writer is an adviser.
 */
import { View } from 'react-native'
import type { Evaluation } from '@/api/answers/consultation'
import { Color } from '@/components/Color'
import { dayTimeFormat } from '@/components/format/timeFormats'
import { Avatar, MASTER } from '@/components/pictures/Avatar'
import { Stars } from '@/components/Stars'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'

/**
 * Any field may be missing, so the row must draw without them.
 */
type Props = Partial<Pick<Evaluation, 'star' | 'createTime' | 'content' | 'userDetail'>>

/** A public evaluation of a service. */
export function PrizeItem({ star, createTime, content, userDetail: writer }: Props) {
  // Takes a number or a string and drops decimals: "4.5" gives 4. A missing star gives NaN and
  // hides the stars, whereas 0 is still passed to them.
  const score = parseInt(String(star), 10)

  return (
    <View style={styles.row}>
      <Touchable
        aria-label={writer?.name}
        disabled={!writer?.isMaster}
        style={styles.writer}
        onPress={() => writer?.uid && NavigationService.navigate('MasterIndex', { uid: writer.uid })}
      >
        <Avatar imgUri={writer?.pic} avatarSize="72px" tagSize="20px" type={writer?.isMaster ? MASTER : null} />
      </Touchable>
      <View style={styles.body}>
        <Text numberOfLines={1} style={styles.name}>
          {writer?.name}
        </Text>
        {!Number.isNaN(score) && <Stars score={score} size="24px" />}
        {Boolean(content) && <Text style={styles.content}>{content}</Text>}
        <Text style={styles.time}>{dayTimeFormat(createTime)}</Text>
      </View>
    </View>
  )
}

/**
 * The divider belongs to the body and not to the row, so it starts right of the avatar: 30px
 * padding, 72px avatar and 20px gap put it at 122px.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: '20px',
    paddingTop: '30px',
    paddingHorizontal: '30px',
    backgroundColor: Color.card,
  },
  writer: { alignSelf: 'flex-start' },
  body: {
    flex: 1,
    gap: '10px',
    paddingBottom: '28px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  name: { fontSize: '26px', fontWeight: 'bold', color: Color.defaultTextColor },
  content: { marginTop: '8px', fontSize: '28px', lineHeight: '42px', color: Color.defaultTextColor },
  time: { fontSize: '22px', color: Color.lightTextColor },
})
