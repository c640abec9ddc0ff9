/*
 * Shows an icon, a message and a single button, placed clear of a toast by `ClearOfToast`. There
 * is no retry, as asking again would not bring the record back.
 */
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { NavigationService } from '@/navigation/NavigationService'
import { ClearOfToast } from './ClearOfToast'

interface Props {
  text?: string
  buttonText?: string
  /**
   * The default goes back one screen, as the default `buttonText` says. Replace both together.
   */
  onPress?(): void
}

/** Shown in place of a record that was deleted or that the server refuses. `ErrorState` is for a failed request. */
export function GoneState({ text, buttonText = '返回上一页', onPress = () => NavigationService.back() }: Props) {
  // `||` and not a default parameter, so that an empty refusal message from the server also falls
  // back to the standard text.
  return (
    <ClearOfToast style={styles.content}>
      <Icon name="empty" size={{ width: '200px', height: '200px' }} />
      <Text style={styles.text}>{text || '内容不存在或已删除'}</Text>
      <ThemeButton text={buttonText} buttonWrapStyle={styles.button} onPress={onPress} />
    </ClearOfToast>
  )
}

const styles = StyleSheet.create({
  content: { gap: '32px', paddingHorizontal: '80px' },
  text: { fontSize: '28px', textAlign: 'center', color: Color.lightTextColor },
  button: { width: '260px', height: '76px', marginHorizontal: 0, marginVertical: '12px' },
})
