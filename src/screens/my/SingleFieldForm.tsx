import { View } from 'react-native'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { TextInput, type TextInputProps } from '@/components/TextInput'

interface Props extends TextInputProps {
  buttonText: string
  /** Return a promise to keep the button busy. */
  onSubmit(): unknown
}

/** A page with one field, and a button that is disabled while the field is empty. */
export function SingleFieldForm({ buttonText, onSubmit, ...input }: Props) {
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.page}>
      <View style={styles.field}>
        <TextInput {...input} style={styles.input} />
      </View>
      <ThemeButton text={buttonText} disabled={!input.value} onPress={onSubmit} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.page },
  field: { flexDirection: 'row', marginTop: '20px', paddingHorizontal: '30px', backgroundColor: Color.card },
  input: { height: '104px' },
})
