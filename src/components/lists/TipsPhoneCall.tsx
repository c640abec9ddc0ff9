/*
 * Renders one centred row of three texts, the middle of which opens the assistant dialog when
 * pressed. The caller's `style` comes after the row's own, so it can override the padding or
 * alignment.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { showAssistantDialog } from '@/components/popups/assistantDialog'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

/** The line under a record's details that offers the personal assistant's help. */
export function TipsPhoneCall({ style }: { style?: StyleProp<ViewStyle> }) {
  // The slop enlarges the link's touch area only above and below: left and right are set back to 0
  // after the spread, so the plain words beside it do not react.
  return (
    <View style={[styles.line, style]}>
      <Text style={styles.text}>如有任何问题，请联系 </Text>
      <Touchable hitSlop={{ ...slop(24), right: 0, left: 0 }} onPress={showAssistantDialog}>
        <Text style={[styles.text, styles.link]}>私人助理</Text>
      </Touchable>
      <Text style={styles.text}> 咨询</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingTop: '20px' },
  text: { fontSize: '24px', color: Color.lightTextColor },
  link: { color: Color.lightBlue },
})
