import type { openPicker } from './imagePicker'
import type { Phone } from './phone.web'
import type { PurchaseRequest } from './Purchase'
import type { AuthView } from './RiskControl'
import type { WeChatPayRequest } from './WeChatAPI'

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

/** What the stand-in phone answers unless `phone.answers` says otherwise: enough for the happy path to work. */
export const defaultAnswers = (phone: Phone): Record<string, unknown> => ({
  'AppCommon.getIMEI': '860000000000001',
  'AppCommon.hasNotch': false,
  'AppCommon.notificationEnabled': true,

  'AppleSignIn.request': {
    user: 'preview-apple-user',
    email: 'preview@privaterelay.example.com',
    fullName: { familyName: '沈', givenName: '知夏' },
    identityToken: 'preview-identity-token',
    authorizationCode: 'preview-authorization-code',
  },
  'AppleSignIn.getCredentialState': 'authorized',

  'CUpdate.checkUpdate': { code: 1 },
  'CUpdate.update': { code: 1 },
  'CUpdate.getResult': { code: 1 },
  'CUpdate.downloadApk': async () => {
    for (let progress = 20; progress <= 100; progress += 20) {
      await pause(200)
      phone.emit('PROGRESS', { progress })
    }
    return { filePath: '/downloads/varnolo.apk' }
  },

  'Clipboard.getString': '',
  'Clipboard.setString': (text: string) => void (phone.answers['Clipboard.getString'] = text),

  'Device.getManufacturer': phone.os === 'ios' ? 'Apple' : 'Preview',
  'Device.getMacAddress': '02:00:00:00:00:00',
  'Device.getUserAgent': `Mozilla/5.0 (${phone.model}; ${phone.os} ${phone.systemVersion}) Mobile`,
  'Device.getIDFA': '6D92078A-8246-4BA4-AE5B-76104861E7DC',
  'Device.hasNotch': false,
  'Device.isEmulator': false,

  'Linking.canOpenURL': true,
  'Linking.openURL': (url: string) => void (url.startsWith('tesk://') && phone.openLink(url)),

  'Network.getState': { type: 'wifi', isConnected: true },

  'Permissions.check': 'granted',
  'Permissions.request': 'granted',

  // A browser's album is its downloads folder.
  'Photos.save': (href: string, download: string) =>
    globalThis.document && Object.assign(document.createElement('a'), { href, download }).click(),

  'Push.allowsAlerts': true,
  'Photos.pick': async (...request: Parameters<typeof openPicker>) =>
    (await import('./fileChooser.web')).chooseFiles(...request),

  'Purchase.startPay': async (request: PurchaseRequest) => (await import('./cashier.web')).buyInAppStore(request),

  'Push.register': () => phone.emit('pushToken', 'preview-push-token'),

  'Recorder.getSample': async (seconds: number) => (await import('./sampleSound.web')).sampleSound(seconds),

  'RNQVRiskControl.getDeviceToken': 'preview-device-token',
  'RNQVRiskControl.showAuthView': async (view: AuthView) =>
    (await import('./oneKeyView.web')).showOneKeyView(phone, view),

  'RNQVRPVerify.start': async () => (await import('./faceCheckView.web')).showFaceCheckView(phone),

  'WeChatAPI.isWXAppInstalled': true,
  'WeChatAPI.pay': async (request: WeChatPayRequest) => (await import('./cashier.web')).payInWeChat(request),
  'WeChatAPI.sendAuthRequest': { code: 'preview-wechat-user' },
})
