/*
 * Draws up to three pairs of icon and text on one line. A local helper builds each pair, and the
 * caller's fill colour and text style go to all the pairs that are drawn. The first pair appears
 * for a text or an icon alone, while the other two need a text.
 */
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import Icon, { type IconSize } from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

interface Props {
  firstTxt?: string
  firstIcon?: IconName
  firstIconSize?: IconSize
  secondTxt?: string
  secondIcon?: IconName
  secondIconSize?: IconSize
  thirdTxt?: string
  thirdIcon?: IconName
  thirdIconSize?: IconSize
  iconFill?: string
  cellStyle?: StyleProp<ViewStyle>
  txtStyle?: StyleProp<TextStyle>
}

/** The time and the counts under a card. A count without a text is left out, its icon too. */
export function IconStatRow(props: Props) {
  // A default parameter steps in only for `undefined`, so the first two pairs fall back to 22px by
  // 22px, while the third brings its own fallback of 20px by 19px.
  const item = (text?: string, icon?: IconName, size: IconSize = styles.usualIcon) => (
    <View style={styles.item}>
      <Icon name={icon} size={size} fill={props.iconFill} style={styles.icon} />
      <Text numberOfLines={1} style={[styles.text, props.txtStyle]}>
        {text}
      </Text>
    </View>
  )

  // `Boolean` keeps an empty string from landing in the `View`, where React Native accepts no bare
  // text. The string "0" is truthy, so a count of zero still shows.
  return (
    <View style={[styles.row, props.cellStyle]}>
      {Boolean(props.firstTxt || props.firstIcon) && item(props.firstTxt, props.firstIcon, props.firstIconSize)}
      {Boolean(props.secondTxt) && item(props.secondTxt, props.secondIcon, props.secondIconSize)}
      {Boolean(props.thirdTxt) && item(props.thirdTxt, props.thirdIcon, props.thirdIconSize ?? styles.thirdIcon)}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  item: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', marginRight: '12px' },
  icon: { marginRight: '8px' },
  usualIcon: { width: '22px', height: '22px' },
  thirdIcon: { width: '20px', height: '19px' },
  text: { flexShrink: 1, fontSize: '20px', lineHeight: '30px', color: Color._000_25 },
})
