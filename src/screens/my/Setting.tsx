/*
 * Shows the settings rows and, below them, a button to sign out or in. Whether `uid` is set
 * decides both the button and whether the account rows come before the general ones. Signing out
 * asks for confirmation, dispatches the action and closes the screen from the action's callback.
 */
import { askToSignIn } from '@/api/feedback'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { QuickBar, type QuickRow } from '@/components/lists/QuickBar'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { NavigationService } from '@/navigation/NavigationService'
import type { ScreenProps } from '@/navigation/routes'
import { confirm } from '@/overlays/confirm'
import { device } from '@/platform/device'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
// eslint-disable-next-line @typescript-eslint/no-restricted-imports -- The manifest lies outside `src`.
import manifest from '../../../package.json'

export default function Setting({ route }: ScreenProps<'Setting'>) {
  const { uid, maskMobile } = useStore((state) => state.user)

  // Returns a promise to the button, which covers both the question and the sign-out. A refused
  // confirmation ends it with nothing dispatched.
  async function signOut() {
    if (!(await confirm({ title: '确定退出登录？', confirmText: '确定' }))) return
    await dispatchAndWait(Actions.user.signOut({ callback: () => NavigationService.back(route.key) }))
  }

  // A row without `onPress` only displays its value, as the account row does with the masked
  // number.
  const accountRows: QuickRow[] = [
    { title: '账号', rightTxt: maskMobile },
    { title: '消息提醒与推送', margin: true, onPress: () => NavigationService.navigate('MessageSetting') },
  ]
  const appRows: QuickRow[] = [
    // A hot update changes only the version in the brackets.
    { title: '当前版本', rightTxt: `V${device.appVersion}(${manifest.version})` },
    { title: '用户协议', onPress: () => NavigationService.navigate('Register') },
    { title: '隐私政策', onPress: () => NavigationService.navigate('Privacy') },
    { title: 'Varnolo其他服务协议', onPress: () => NavigationService.navigate('ServicePrivacy') },
  ]

  // The two buttons share a type and a position, so without their different keys React would reuse
  // one instance for both and carry its inner state across a sign-out. `void` drops the promise of
  // `askToSignIn`, so the sign-in button is not handed one to wait for.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <QuickBar config={uid ? [...accountRows, ...appRows] : appRows} />
      {uid ? (
        <ThemeButton key="signOut" text="退出当前账号" buttonTheme="gray" onPress={signOut} />
      ) : (
        <ThemeButton key="signIn" text="登录" onPress={() => void askToSignIn()} />
      )}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.page },
  content: { paddingTop: '20px' },
})
