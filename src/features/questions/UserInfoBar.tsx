import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { Avatar, MASTER } from '@/components/pictures/Avatar'
import { StyleSheet, type Px } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

interface Props {
  avatarImg?: string
  avatarSize?: Px
  tagSize?: Px
  isMaster?: boolean
  /** The person's part in the order, above the name. */
  title: string
  titleStyle?: StyleProp<TextStyle>
  name?: string
  nameStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
}

/** The other party of an order. */
export function UserInfoBar({ avatarImg, avatarSize = '60px', tagSize = '16px', isMaster, ...props }: Props) {
  return (
    <View style={[styles.row, props.style]}>
      <Avatar imgUri={avatarImg} avatarSize={avatarSize} tagSize={tagSize} type={isMaster ? MASTER : null} />
      <View style={styles.texts}>
        <Text style={[styles.title, props.titleStyle]}>{props.title}</Text>
        <Text numberOfLines={1} style={[styles.name, props.nameStyle]}>
          {props.name}
        </Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: '20px', paddingVertical: '24px' },
  texts: { flex: 1 },
  title: { fontSize: '22px', lineHeight: '32px', color: Color.lightTextColor },
  name: { fontSize: '26px', lineHeight: '38px', fontWeight: '500', color: Color.defaultTextColor },
})
