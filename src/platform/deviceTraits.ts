import { AppCommon } from './AppCommon'
import { device, getManufacturer, hasDisplayCutout, os } from './device'
import { within } from './timing'

const iPhonesWithoutNotch = ['5c', '5s', '6', '6 Plus', '6s', '6s Plus', 'SE', '7', '7 Plus', '8', '8 Plus'].map(
  (model) => `iPhone ${model}`,
)

export const isIPhoneX = () => os === 'ios' && !iPhonesWithoutNotch.includes(device.model)

/** A question that fails, or is never answered, counts as "no notch": start-up waits for it. */
const yesOrNo = (question: () => Promise<boolean>) => within(2000, question()).then(Boolean, () => false)

let androidNotch = false

export const isAndroidXReady = Promise.all([yesOrNo(AppCommon.hasNotch), yesOrNo(hasDisplayCutout)]).then(
  (answers) => (androidNotch = os === 'android' && answers.includes(true)),
)

/** False until `isAndroidXReady` has settled, which it has for every screen after start-up. */
export const isAndroidX = () => androidNotch

export const isLowVersionAndroid = () => os === 'android' && device.apiLevel <= 22

export async function getDeviceDesc() {
  const manufacturer = await getManufacturer().catch(() => '')
  return `MODEL:${device.model},VERSION.RELEASE:${device.systemVersion},BRAND:${device.brand},MANUFACTURER:${manufacturer}`
}

/** Whether the installed app is `version` or newer, compared number by number. */
export function isAppVersionAtLeast(version: string) {
  const installed = device.appVersion.split('.').map((part) => parseInt(part))
  const gaps = version.split('.').map((part, index) => (installed[index] || 0) - Number(part))
  return (gaps.find((gap) => gap !== 0) ?? 0) >= 0
}
