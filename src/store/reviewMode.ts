// While an app store reviews the app, the server has it hide prices in coins, rewards, banners and some tabs.
import { os } from '@/platform/device'

const APP_IN_REVIEW = 10086
const USER_IS_REVIEWER = 10010

let appLevel: number | undefined = 0
let userLevel: number | undefined = 0
let offersOneKeyLogin = false

export const setHappyVal = (level?: number) => void (appLevel = level)
export const isAudit = () => appLevel === APP_IN_REVIEW && os === 'ios'
export const isAndroidAudit = () => appLevel === APP_IN_REVIEW && os === 'android'

export const setUserHappyVal = (level?: number) => void (userLevel = level)
export const isUserAudit = () => userLevel === USER_IS_REVIEWER && os === 'ios'

export const setNeed1KeyLogin = (offered = false) => void (offersOneKeyLogin = offered)
export const isNeed1KeyLogin = () => offersOneKeyLogin
