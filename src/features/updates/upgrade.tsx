// A new version of the app itself: from the store on iOS, as a package on Android.
import { Image } from 'expo-image'
import { View } from 'react-native'
import type { Upgrade } from '@/api/answers/app'
import banner from '@/assets/upgrade/banner.png'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { waitAppStateActive } from '@/features/pay/appStateActive'
import { Dialog, showAlert } from '@/overlays/Dialog'
import { whenClosed } from '@/overlays/FixedComponent'
import { CUpdate } from '@/platform/CUpdate'
import { os } from '@/platform/device'
import { isAppVersionAtLeast } from '@/platform/deviceTraits'
import { openURL } from '@/platform/linking'
import { rowsOf } from '@/store/merge'
import { DownloadingView } from './DownloadingView'

export const EAppUpgradeState = { newed: 0, canUpgrade: 1, mustUpgrade: 2 } as const

let remembered: Upgrade | undefined

/** A response without upgrade fields means that there is no upgrade. */
export const isUpgradeOffered = ({ appUpdateState }: Upgrade) =>
  typeof appUpdateState === 'number' && appUpdateState !== EAppUpgradeState.newed

/** Shows the given upgrade, or the last one. Resolves when the dialog closes, which a required upgrade never does. */
export async function showAppUpgradeDialog(upgrade = remembered) {
  remembered = upgrade
  if (!upgrade) return
  const dialog = Dialog.show({
    cancelable: false,
    style: styles.box,
    content: (close) => <UpgradeOffer upgrade={upgrade} onLater={close} />,
  })
  await whenClosed(dialog)
}

/** True when this version can play courses; otherwise it offers the upgrade. */
export const showCourseUpgradeDialog = async () => isAppVersionAtLeast('1.1.0') || showAppUpgradeDialog()

function UpgradeOffer({ upgrade, onLater }: { upgrade: Upgrade; onLater(): void }) {
  const { appUpdateState, appUpdateContentList, updateUrl = '' } = upgrade
  return (
    <>
      <Image source={banner} style={styles.banner} />
      <ScrollView style={styles.changes} contentContainerStyle={styles.changeList}>
        {rowsOf(appUpdateContentList).map((change, index) => (
          <Text key={index} style={styles.change}>
            {String(change)}
          </Text>
        ))}
      </ScrollView>
      <View style={styles.buttons}>
        {appUpdateState === EAppUpgradeState.canUpgrade && (
          <ThemeButton text="稍后再说" buttonTheme="lightGray" buttonWrapStyle={styles.button} onPress={onLater} />
        )}
        <ThemeButton text="立即更新" buttonWrapStyle={styles.button} onPress={() => upgradeNow(updateUrl)} />
      </View>
    </>
  )
}

/** Tries until the step succeeds, with an alert after each failure. */
async function untilDone<Result>(step: () => Promise<Result | undefined>, errorText: string): Promise<Result> {
  const result = await step().catch(() => undefined)
  if (result) return result
  await showAlert(errorText, '重试')
  return untilDone(step, errorText)
}

async function upgradeNow(updateUrl: string) {
  if (os === 'ios' || !CUpdate.downloadApk) return openURL(updateUrl)

  // It never closes: the system's installer takes over from it.
  DownloadingView.show()
  const download = async () => (await CUpdate.downloadApk?.(updateUrl))?.filePath
  const filePath = await untilDone(download, '下载失败，请检查网络再重试')
  await untilDone(async () => {
    await CUpdate.installApk?.(filePath)
    // A finished installation ends this app. Whoever comes back has cancelled, or had to allow it in the settings first.
    await waitAppStateActive()
  }, '安装失败，请检查权限后重试')
}

const styles = StyleSheet.create({
  box: { width: '580px', height: '632px' },
  banner: { height: '280px' },
  changes: { flex: 1 },
  changeList: { gap: '8px', paddingHorizontal: '40px', paddingVertical: '24px' },
  change: { fontSize: '26px', lineHeight: '40px', color: Color.descTextColor },
  buttons: { flexDirection: 'row', gap: '20px', paddingHorizontal: '40px', paddingTop: '12px', paddingBottom: '36px' },
  button: { flex: 1, marginHorizontal: 0, marginVertical: 0 },
})
