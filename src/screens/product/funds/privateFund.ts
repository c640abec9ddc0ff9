// What the carousel and the list of private funds have in common.
import dayjs from 'dayjs'
import type { PrivateFund } from '@/api/answers/product'
import { deviceId } from '@/api/http'
import { Color } from '@/components/Color'
import { addQuery, getMoxiFundH5Host } from '@/components/format/addresses'
import { isRealNum } from '@/components/format/numberLabels'
import { orderTimeFormat } from '@/components/format/timeFormats'
import { isIconName } from '@/components/icons/registry'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'
import { os } from '@/platform/device'
import type { Role } from '@/screens/product/useRole'
import { getSkey } from '@/store/session'

type Figure = number | string | undefined

const OPEN = '1'
const OPENING_SOON = '2'
const ENDED = '3'
const ASSET_MANAGEMENT_PLAN = 'mjfs_4'

export const hasEnded = ({ reserveStatus }: PrivateFund) => reserveStatus === ENDED

/** The server sends milliseconds, or a date and time as a text. */
function formatTime(time: Figure) {
  if (isRealNum(time)) return orderTimeFormat(time) || '--'
  const date = dayjs(time ?? '')
  return date.isValid() ? date.format('YYYY-MM-DD HH:mm') : '--'
}

/** The state of the reservation in words, and the line about its next or last date. */
export function reservationOf({ reserveStatus, reserveStartTime, reserveEndTime }: PrivateFund) {
  if (reserveStatus === OPEN) {
    return { label: '开放预约', color: Color._ffc900, dateLine: `${formatTime(reserveEndTime)}  结束预约` }
  }
  if (reserveStatus === OPENING_SOON) {
    return { label: '即将开放', color: Color._fe7849, dateLine: `${formatTime(reserveStartTime)} 开始预约` }
  }
  return { label: '已结束', dateLine: `${formatTime(reserveEndTime)} 结束预约` }
}

export function badgeOf(fund: PrivateFund) {
  const name = `product_sm_tag_${fund.marketingLabel}`
  return !hasEnded(fund) && isIconName(name) ? name : undefined
}

/** The product's name without its issuer's prefix. */
export const displayNameOf = ({ productName }: PrivateFund) =>
  (productName ?? '').replace('Lirra-', '').replace('Mebb-', '').replace('Nolt-', '')

export function tagsOf({ productRiskLevel, legalStructure, productSecondTagName, productThirdTagName }: PrivateFund) {
  const structure = legalStructure && (legalStructure === ASSET_MANAGEMENT_PLAN ? '资管' : '私募')
  return [productRiskLevel, structure, productSecondTagName, productThirdTagName]
}

const asSent = (value: Figure) => String(value ?? '') || '--'

/** Halves round up, by the decimal digits: `toFixed` alone turns 8.075 into 8.07, because the float is a little less. */
function withDecimals(value: Figure, decimals: number) {
  const scale = 10 ** decimals
  const size = Math.round(Number((Math.abs(Number(value)) * scale).toPrecision(15))) / scale
  return (Math.sign(Number(value)) * size).toFixed(decimals)
}

export const formatYield = (value: Figure) => (isRealNum(value) ? `${withDecimals(value, 2)}%` : asSent(value))

export const formatNetValue = (value: Figure) => (isRealNum(value) ? withDecimals(value, 4) : asSent(value))

/** Without its unit "万", which is set in another size. */
export const formatMinimum = (value: Figure) => (isRealNum(value) ? withDecimals(value, 0) : undefined)

/** Opens the fund's page for those who may see it. */
export async function openPrivateFund({ productId, reserveId, productName }: PrivateFund, role: Role) {
  if (!role.isRoleUser) return
  if (role.isOnlyRM) return void Toast.show({ message: '详询客户经理' })

  const host = getMoxiFundH5Host()
  const query = { productId, reserveId, sid: getSkey(), clientId: os === 'ios' ? 1 : 2, udid: await deviceId }
  const uri = addQuery(`${host}/pages/toA/smProduct`, query, host)
  NavigationService.navigate('smProductDetail', { source: { uri }, productId, reserveId, productName })
}
