/*
 * Shows who wrote something, as a tall card or as a slim bar, and leads to that author on a press.
 * The follow status and the two ids choose the form, and `userType` chooses the wording and the
 * target. Both forms share `open`, so a press does the same in either. The component holds no
 * state: a follow shows up here only when the owner passes a new `initFollowStatus`.
 */
import { View } from 'react-native'
import type { Id } from '@/api/answers/common'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { Avatar, MASTER, ORGANIZATION } from '@/components/pictures/Avatar'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'

interface Props {
  /** Of the author, or of the institution. */
  uid?: Id
  /** Of the signed-in person. */
  userUid?: Id
  avatar?: string
  nickname?: string
  briefIntro?: string
  userType?: 'USER_TYPE_MASTER' | 'USER_TYPE_INSTITUTE'
  initFollowStatus?: boolean
  /**
   * Called for an expert only, and without the id: the owner has to know whose page to open.
   */
  onGoMasterIndexClick?(): void
}

/** An author's card, for a dark background. For one who is followed, and for oneself, it is a slim white bar. */
export function FollowItem({ uid, userUid, avatar, nickname, briefIntro, userType, ...props }: Props) {
  // Anything but an expert is worded and drawn as an institution, whereas `open` checks for the
  // institution type explicitly.
  const isMaster = userType === 'USER_TYPE_MASTER'

  function open() {
    if (isMaster) props.onGoMasterIndexClick?.()
    // Without an id there is no company to show, so the press does nothing.
    if (userType === 'USER_TYPE_INSTITUTE' && uid) NavigationService.navigate('CompanyInfo', { instituteId: uid })
  }

  // Ids may come as number or string, so they are compared as text: 7 and '7' are the same person.
  if (props.initFollowStatus || String(userUid) === String(uid)) {
    return (
      <Touchable style={[styles.row, styles.bar]} onPress={open}>
        <Avatar imgUri={avatar} avatarSize="36px" />
        <Text numberOfLines={1} style={styles.origin}>
          来自{isMaster ? '金牌理财师' : '机构'} <Text style={styles.originName}>{nickname}</Text>
        </Text>
        <Icon name="arrow" size="tiny" fill={Color._000_25} />
      </Touchable>
    )
  }
  // An empty intro is turned into false and takes no line, which leaves the name centred beside
  // the avatar.
  return (
    <Touchable style={[styles.row, styles.card]} onPress={open}>
      <Avatar imgUri={avatar} avatarSize="78px" type={isMaster ? MASTER : ORGANIZATION} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {nickname}
        </Text>
        {Boolean(briefIntro) && (
          <Text numberOfLines={2} style={styles.intro}>
            {briefIntro}
          </Text>
        )}
      </View>
    </Touchable>
  )
}

/**
 * `card` sets no background, so its white texts rely on the dark one behind it; `bar` brings its
 * own.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: '30px' },
  bar: { height: '96px', gap: '12px', backgroundColor: Color.card },
  origin: { flex: 1, fontSize: '26px', color: Color.lightTextColor },
  originName: { color: Color.descTextColor },
  card: { height: '180px', gap: '20px' },
  texts: { flex: 1, gap: '6px' },
  name: { fontSize: '30px', fontWeight: 'bold', color: Color._fff },
  intro: { fontSize: '22px', lineHeight: '32px', color: Color._fff, opacity: 0.7 },
})
