import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { Visitor } from '@/api/answers/ifa'
import { Color } from '@/components/Color'
import { Avatar } from '@/components/pictures/Avatar'
import { StyleSheet, type Length } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { useStore } from '@/store/hooks'

interface Props {
  visitor: Partial<Visitor> | undefined
  avatarSize?: Length
  /** Of the badge that marks a visitor whose phone number is known. */
  badgeSize?: Length
  /** Stands at the right of the name. */
  time?: string
  /** The lines under the name. */
  children?: ReactNode
}

/** A visitor's avatar and name. The adviser's remark takes the name's place, and the nickname moves beneath it. */
export function VisitorIdentity({ visitor, avatarSize = '100px', badgeSize = '30px', time, children }: Props) {
  const remark = useStore((state) => state.ifaDetail.remarkList[visitor?.unionId ?? ''])

  return (
    <View style={styles.row}>
      <Avatar
        imgUri={visitor?.avatar}
        avatarSize={avatarSize}
        tagIcon={visitor?.mobile ? 'ifa_mobile' : ''}
        tagSize={badgeSize}
      />
      <View style={styles.column}>
        <View>
          <View style={styles.nameLine}>
            <Text numberOfLines={1} style={styles.name}>
              {remark || visitor?.nickname}
            </Text>
            {Boolean(time) && <Text style={styles.time}>{time}</Text>}
          </View>
          {Boolean(remark) && (
            <Text numberOfLines={1} style={styles.nickname}>
              {visitor?.nickname}
            </Text>
          )}
        </View>
        {children}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexGrow: 1, flexDirection: 'row', gap: '24px' },
  column: { flex: 1, justifyContent: 'center', gap: '12px' },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: '20px' },
  name: { flex: 1, fontSize: '32px', lineHeight: '46px', fontWeight: '600', color: Color._000_85 },
  nickname: { fontSize: '24px', lineHeight: '34px', color: Color._000_45 },
  time: { fontSize: '22px', color: Color._000_25 },
})
