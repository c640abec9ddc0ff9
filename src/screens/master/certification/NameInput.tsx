import { View } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { TextInput, type TextInputProps } from '@/components/TextInput'
import { useUnsavedInput } from '@/navigation/leaveGuard'

/** The white cell at the top of an audit form. It takes the focus when the screen opens. */
export function NameInput(props: TextInputProps) {
  useUnsavedInput(Boolean(props.value))
  return (
    <View style={styles.cell}>
      <TextInput autoFocus placeholderTextColor={Color.lightTextColor} style={styles.input} {...props} />
    </View>
  )
}

const styles = StyleSheet.create({
  cell: { flexDirection: 'row' },
  input: { height: '120px', paddingHorizontal: '30px', color: Color.lightTextColor },
})
