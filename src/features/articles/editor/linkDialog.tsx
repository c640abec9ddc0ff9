/*
 * Asks for a link's text and address in a dialog and passes them to the caller, which does the
 * inserting.
 */
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { TextInput } from '@/components/TextInput'
import { Dialog } from '@/overlays/Dialog'
import { isWebAddress } from '@/platform/webPage'
import type { EditorLink } from './channel'

export function showLinkDialog(selectedText: string, onInsert: (link: EditorLink) => void) {
  // Plain variables are enough, as the fields hold their own text and nothing is drawn from these
  // again. An untouched text field yields the selected text.
  let title = selectedText
  let url = ''

  Dialog.show({
    title: '插入链接',
    content: (
      <View style={styles.fields}>
        <TextInput
          placeholder="链接文字"
          defaultValue={title}
          style={styles.field}
          onChangeText={(text) => (title = text)}
        />
        <TextInput
          placeholder="链接地址"
          inputMode="url"
          autoFocus
          style={styles.field}
          onChangeText={(text) => (url = text.trim())}
        />
      </View>
    ),
    buttons: [
      { text: '取消' },
      { text: '插入', onPress: () => url && onInsert({ title, url: isWebAddress(url) ? url : `https://${url}` }) },
    ],
  })
}

const styles = StyleSheet.create({
  fields: { height: '220px', gap: '20px', paddingHorizontal: '44px', paddingBottom: '40px' },
  field: { paddingHorizontal: '20px', borderRadius: '12px', backgroundColor: Color._f4f4f4 },
})
