import type { AnnualFigures } from '@/api/answers/welfare'
import certifyBadge from '@/assets/activity/report/certifyBadge.png'
import focus from '@/assets/activity/report/focus.png'
import keepLogin from '@/assets/activity/report/keepLogin.png'
import regBadge from '@/assets/activity/report/regBadge.png'
import saleKing from '@/assets/activity/report/saleKing.png'
import shareBadge from '@/assets/activity/report/shareBadge.png'

export interface Badge {
  /** As it is written on the picture. */
  readonly name: string
  readonly picture: number
  isEarned(figures: AnnualFigures): boolean
}

/** A missing time comes as 0, "0" or an empty text. */
const isSet = (time: number | string | undefined) => Boolean(parseInt(String(time), 10))

const allBadges: readonly Badge[] = [
  { name: '初心启程', picture: regBadge, isEarned: ({ regTime }) => isSet(regTime) },
  { name: '专业认证', picture: certifyBadge, isEarned: ({ certifiedTime }) => isSet(certifiedTime) },
  { name: '分享达人', picture: shareBadge, isEarned: ({ talShareCnt = 0 }) => talShareCnt >= 10 },
  { name: '带货能手', picture: saleKing, isEarned: ({ addProducts = 0 }) => addProducts >= 1 },
  { name: '持之以恒', picture: keepLogin, isEarned: ({ loginDays = 0 }) => loginDays >= 7 },
  { name: '人气焦点', picture: focus, isEarned: ({ talViewCnt = 0 }) => talViewCnt >= 50 },
]

export const earnedBadges = (figures: AnnualFigures) => allBadges.filter(({ isEarned }) => isEarned(figures))
