import { AppCommon } from '@/platform/AppCommon'
import { device, getIDFA, getMacAddress, getUserAgent, os } from '@/platform/device'
import { within } from '@/platform/timing'

/** Sent with every request of both families; empty until start-up has filled them. */
export const extraHeaders = { 'X-tesk-mac': '', 'X-tesk-imei': '', 'X-tesk-idfa': '', 'User-Agent': '' }

/** Start-up waits for these headers, so a value that the phone fails to provide stays empty. */
const readOrEmpty = async (read: () => Promise<string>) => (await within(2000, read()).catch(() => '')) ?? ''

/** An iPhone has an identifier for advertising only once the user has allowed tracking. */
export async function setAdvertisingId() {
  if (os === 'ios') extraHeaders['X-tesk-idfa'] = await readOrEmpty(getIDFA)
}

export async function setExtraHeaders() {
  extraHeaders['X-tesk-mac'] = await readOrEmpty(getMacAddress)
  // Contains the model name, which may be Chinese. A non-ASCII header value makes the whole request fail.
  const userAgent = (await readOrEmpty(getUserAgent)).replace(/[^ -~]+/g, '')
  if (os === 'android') extraHeaders['X-tesk-imei'] = await readOrEmpty(AppCommon.getIMEI)
  await setAdvertisingId()
  extraHeaders['User-Agent'] = os === 'android' ? `${userAgent} teskovan(${device.appVersion})` : userAgent
}
