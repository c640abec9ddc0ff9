/*
 * Turns the server's refusal of an article into a dialog. The message is split into a word for the
 * heading and a passage for a scrolling box of fixed height, and the single button is the way out,
 * since the dialog is not cancelable.
 */
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Dialog } from '@/overlays/Dialog'

/** Shows why the server has refused an article. A message of an unknown form is shown whole. */
export function showForbiddenWords(message?: string) {
  // '内容含A违禁词:B' gives keyWord 'A' and passage 'B'. When the pattern does not match, exec returns
  // null and the empty array lets both defaults apply: the heading ends without a word and the box
  // holds the message as it came.
  const [, keyWord = '', passage = message] = /^内容含(.*)违禁词:(.*)$/.exec(message ?? '') ?? []

  Dialog.show({
    cancelable: false,
    style: styles.dialog,
    content: (
      <View style={styles.texts}>
        <Text role="heading" numberOfLines={2} style={styles.title}>
          敏感词涉及{keyWord}
        </Text>
        <Text style={styles.lead}>内容范围如下：</Text>
        <ScrollView showsVerticalScrollIndicator style={styles.scroller}>
          <Text style={styles.passage}>{passage}</Text>
        </ScrollView>
      </View>
    ),
    buttons: [{ text: '知道了', color: Color.red }],
  })
}

const styles = StyleSheet.create({
  dialog: { width: '540px', height: '540px' },
  texts: { flex: 1, justifyContent: 'center', paddingHorizontal: '44px' },
  title: { fontSize: '34px', fontWeight: '500', color: Color.defaultTextColor, textAlign: 'center' },
  lead: { marginTop: '32px', marginBottom: '16px', fontSize: '24px', color: Color.defaultTextColor },
  scroller: { flexGrow: 0, height: '200px' },
  passage: { fontSize: '22px', lineHeight: '36px', color: Color.lightTextColor },
})
