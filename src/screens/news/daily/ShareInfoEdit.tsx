/*
 * Lets the user edit one text and saves it together with an icon choice that arrives in the route
 * parameters. Those parameters fill the field once, when the screen mounts; from then on the local
 * state holds the text. Saving closes the screen on success only.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { KeyboardAvoider } from '@/components/KeyboardAvoider'
import { StyleSheet } from '@/components/StyleSheet'
import { TextInput } from '@/components/TextInput'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { editionOf } from './dailyKinds'
import { saveShareConfig } from './useShareConfig'

/** The editor of the text that stands before the title of a shared card. */
export default function ShareInfoEdit({ route }: ScreenProps<'ShareInfoEdit'>) {
  // An unknown `dataSource` still gives an edition, with the name 国际早报 and the config type of
  // `china`, so the header and the save always have one to work with.
  const { name, configType } = editionOf(route.params.dataSource)
  // Not edited here, but saved along with the title, so it must come in with its stored value.
  const iconType = textParam(route.params.iconType) ?? ''
  const [startTitle, setStartTitle] = useState(textParam(route.params.startTitle) ?? '')

  useHeader({ title: `${name}分享标题设置` })

  async function save() {
    // A prefix of blanks would leave its separator standing before the title.
    const isSaved = await saveShareConfig(configType, { iconType, startTitle: startTitle.trim() })
    // After a failed save the screen stays open and keeps the typed text for another try.
    if (isSaved) NavigationService.back(route.key)
  }

  return (
    <KeyboardAvoider style={styles.page}>
      <View style={styles.field}>
        <TextInput
          value={startTitle}
          maxLength={40}
          placeholder="请输入，最多8个字"
          style={styles.input}
          onChangeText={setStartTitle}
        />
      </View>
      <ThemeButton text="保存" buttonWrapStyle={styles.button} onPress={save} />
    </KeyboardAvoider>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.page },
  field: { flexDirection: 'row', marginTop: '20px', paddingHorizontal: '30px', backgroundColor: Color.card },
  input: { height: '120px' },
  button: { marginTop: '60px' },
})
