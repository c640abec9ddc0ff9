/*
 * Turns a list of row descriptions into a block of rows. `QuickBar` settles what depends on the
 * position, the dividing line, and `Row` draws whichever parts its description asks for. No state
 * is kept here: a switch reports its new value, and the caller has to pass it back in
 * `switchValue`.
 */
import { Image } from 'expo-image'
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import defaultPicture from '@/assets/my/LcsDefault.png'
import { Color } from '@/components/Color'
import Icon, { type IconSize } from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { Switch } from '@/components/inputs/Switch'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

export interface QuickRow {
  title?: string
  titleStyle?: StyleProp<TextStyle>
  subTitle?: string
  subTitleStyle?: StyleProp<TextStyle>
  leftIcon?: IconName

  /** Gives the row a switch, and is called with its new value. */
  switch?(value: boolean): unknown
  /**
   * A missing value counts as off. It has no effect on a row without `switch`.
   */
  switchValue?: boolean
  /**
   * A filled address wins over the default picture. An empty one counts as missing, and then a
   * picture shows only with `showDefaultAvatar`.
   */
  wxAvatarUri?: string
  showDefaultAvatar?: boolean
  /** The picture is square. */
  hideRadius?: boolean
  iconName?: IconName
  iconSize?: IconSize
  rightTxt?: string
  rightTxtStyle?: StyleProp<TextStyle>

  /**
   * Makes the whole row pressable, also in a disabled block. The arrow that goes with it is left
   * out when the row has a switch.
   */
  onPress?(): unknown
  /** A gap follows the row, in place of a line. */
  margin?: boolean
  style?: StyleProp<ViewStyle>
}

interface Props {
  config: readonly QuickRow[]
  /** Greys the rows, and locks their switches in the off position. */
  disabled?: boolean
}

/** A block of rows, as the settings have them. */
export function QuickBar({ config, disabled = false }: Props) {
  // A line needs a next row and no gap. Of three rows where the second has `margin`, only the
  // first gets a line: the second ends in its gap, and the third is the last. Keys are positions,
  // so after an insertion React reuses the views by place, which suits rows without state of their
  // own.
  return (
    <View>
      {config.map((row, index) => (
        <Row key={index} row={row} disabled={disabled} hasLine={!row.margin && index < config.length - 1} />
      ))}
    </View>
  )
}

function Row({ row, disabled, hasLine }: { row: QuickRow; disabled: boolean; hasLine: boolean }) {
  // The caller's style comes last, so it can replace the fixed height as well as the gap.
  const box = [styles.box, row.margin && styles.gap, row.style]
  // The line belongs to the content and not to the box, so it starts after the left padding of
  // 30px. The column of texts takes the free width and pushes what follows to the right.
  const content = (
    <View style={[styles.content, hasLine && styles.line]}>
      <Icon name={row.leftIcon} size={styles.leftIcon} style={styles.leftIcon} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[styles.title, row.titleStyle, disabled && styles.greyed]}>
          {row.title}
        </Text>
        {Boolean(row.subTitle) && (
          <Text numberOfLines={2} style={[styles.subTitle, row.subTitleStyle, disabled && styles.greyed]}>
            {row.subTitle}
          </Text>
        )}
      </View>
      {row.switch && (
        <Switch
          aria-label={row.title}
          value={Boolean(row.switchValue) && !disabled}
          disabled={disabled}
          onValueChange={row.switch}
        />
      )}
      {Boolean(row.wxAvatarUri || row.showDefaultAvatar) && (
        <Image source={row.wxAvatarUri || defaultPicture} style={[styles.picture, !row.hideRadius && styles.round]} />
      )}
      <Icon name={row.iconName} size={row.iconSize} />
      <Text numberOfLines={1} style={[styles.rightText, row.rightTxtStyle]}>
        {row.rightTxt}
      </Text>
      {row.onPress && !row.switch && <Icon name="arrow" size={styles.arrow} style={styles.arrow} />}
    </View>
  )

  // Both branches use the same `box`, so a row looks alike with and without a handler. The handler
  // gets no press event.
  if (!row.onPress) return <View style={box}>{content}</View>
  return (
    <Touchable style={box} onPress={() => row.onPress?.()}>
      {content}
    </Touchable>
  )
}

/**
 * The radius of `round` is half the side of `picture`, 34px of 68px, which gives a circle: change
 * the two together. `box` cuts off what does not fit its height, so a taller row needs a height in
 * its `style`.
 */
const styles = StyleSheet.create({
  box: { height: '96px', paddingLeft: '30px', backgroundColor: Color.card, overflow: 'hidden' },
  gap: { marginBottom: '20px' },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingRight: '30px' },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: Color.divider },
  leftIcon: { width: '40px', height: '40px', marginRight: '20px' },
  texts: { flex: 1, marginRight: '20px' },
  title: { fontSize: '30px', color: Color.defaultTextColor },
  subTitle: { marginTop: '10px', fontSize: '24px', color: Color._999 },
  greyed: { color: Color.disabled },
  picture: { width: '68px', height: '68px', marginRight: '12px', backgroundColor: Color._eee },
  round: { borderRadius: '34px' },
  rightText: {
    maxWidth: '300px',
    // Rounding can take a pixel from the box, and the text would lose its last characters.
    paddingLeft: '1px',
    fontSize: '26px',
    textAlign: 'right',
    color: Color.descTextColor,
  },
  arrow: { width: '16px', height: '16px', marginLeft: '20px' },
})
