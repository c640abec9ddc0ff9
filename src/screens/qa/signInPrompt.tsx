import { Image } from 'expo-image'
import picture from '@/assets/qa/signInPrompt.png'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { Dialog } from '@/overlays/Dialog'

/** Invites a visitor who wants to ask a question to sign in. */
export function showSignInPrompt() {
  Dialog.show({ title: '新人福利', style: styles.dialog, content: (close) => <Prompt close={close} /> })
}

function Prompt({ close }: { close(): void }) {
  function signIn() {
    close()
    NavigationService.toSignIn({})
  }

  return (
    <>
      <Image source={picture} alt="" style={styles.picture} />
      <Text style={styles.text}>登录后，继续“提问”</Text>
      <ThemeButton text="立即登录" buttonWrapStyle={styles.button} onPress={signIn} />
      <Touchable onPress={close}>
        <Text style={styles.cancel}>取消</Text>
      </Touchable>
    </>
  )
}

const styles = StyleSheet.create({
  dialog: { width: '590px' },
  picture: { width: '590px', height: '336px', marginTop: '-30px' },
  text: { marginVertical: '36px', fontSize: '30px', textAlign: 'center', color: Color.defaultTextColor },
  button: { marginVertical: 0, marginHorizontal: '50px' },
  cancel: { paddingVertical: '32px', fontSize: '28px', textAlign: 'center', color: Color.lightTextColor },
})
