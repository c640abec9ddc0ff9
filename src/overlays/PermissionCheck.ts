import { device, os } from '@/platform/device'
import { hideLaunchScreen } from '@/platform/lifecycle'
import { openAppSettings } from '@/platform/linking'
import { checkPermission, requestPermission, type Permission, type PermissionStatus } from '@/platform/permissions'
import { confirm } from './confirm'
import { showAlert } from './Dialog'

const names: Partial<Record<Permission, string>> = {
  CAMERA: '手机相机',
  PHOTO_LIBRARY: '手机相册',
  WRITE_EXTERNAL_STORAGE: '写入存储',
  MICROPHONE: '麦克风',
  RECORD_AUDIO: '麦克风',
}

const isAllowed = (status: PermissionStatus) => status === 'granted' || status === 'limited'

async function offerSettings(permission: Permission) {
  const message = `抱歉，你未开启${names[permission] ?? '手机相册'}访问权限，请进入APP设置中开启对应权限。`
  if (await confirm({ message, confirmText: '去设置' })) openAppSettings()
}

/** Whether the permission may be used, asking the user where that is still possible. */
async function check(permission: Permission, onRefused: () => void = () => offerSettings(permission)) {
  try {
    const status = await checkPermission(permission)
    if (status === 'unavailable') return false
    const allowed = isAllowed(status === 'denied' ? await requestPermission(permission) : status)
    if (!allowed) onRefused()
    return allowed
  } catch {
    return false
  }
}

/** From Android 13 on, an app needs no permission to save its own pictures or to pick others. */
const checkAndroidWriteStorage = async (onRefused?: () => void) =>
  os === 'ios' || device.apiLevel >= 33 || check('WRITE_EXTERNAL_STORAGE', onRefused)

/** `onRefused` replaces the dialog that offers to open the settings. */
export const PermissionCheck = {
  checkPhoto: (onRefused?: () => void) =>
    os === 'ios' ? check('PHOTO_LIBRARY', onRefused) : checkAndroidWriteStorage(onRefused),
  checkCamera: (onRefused?: () => void) => check('CAMERA', onRefused),
  checkAndroidWriteStorage,
  checkMicrophone: () => check(os === 'ios' ? 'MICROPHONE' : 'RECORD_AUDIO'),
  checkIosTrack: async () => os !== 'ios' || check('APP_TRACKING_TRANSPARENCY', () => {}),
}

const whyPhoneState = [
  '为带给您更好的账户安全和服务体验，Varnolo需使用“电话”权限来制定您的专属安全和服务策略。',
  '为了您的权益，请在弹出的提示框中【允许】打开权限，确认后新用户可获得2张优惠券。',
].join('\n')

/** Android's first launch: asks, explains a refusal, asks once more, and goes on whatever the answer. */
export async function askForPhoneState() {
  if (os !== 'android') return
  const isGranted = (ask: typeof checkPermission) => ask('READ_PHONE_STATE').then(isAllowed, () => false)
  if ((await isGranted(checkPermission)) || (await isGranted(requestPermission))) return
  hideLaunchScreen()
  await showAlert(whyPhoneState, '去设置', '')
  await isGranted(requestPermission)
}
