/*
 * Opens the customer service page of a WeChat mini program, either from the outlined button here
 * or through the exported function.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { EMiniAccountOriginId, openMiniProgram } from '@/api/weChatJump'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'

/**
 * `void` drops the result, so callers cannot wait for the jump or learn whether it succeeded.
 */
export const openCustomerService = () => void openMiniProgram(EMiniAccountOriginId.varno, '/pages/onlineService/index')

/**
 * The given style comes after the outline in the array, so its values win where both set the same
 * property.
 */
export function CustomerServiceButton({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <BlockButton
      text="联系客服"
      iconName="rmSign_wx"
      tintColor={Color._000_65}
      btnCellStyle={[styles.outline, style]}
      btnTextStyle={styles.text}
      onPress={openCustomerService}
    />
  )
}

const styles = StyleSheet.create({
  outline: { borderWidth: '1px', borderColor: '#D2D2D2', backgroundColor: 'transparent' },
  text: { color: Color._000_65 },
})
