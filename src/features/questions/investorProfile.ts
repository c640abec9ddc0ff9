// The codes of an investment profile, each table in the order in which it is shown. An unset code has no label.
import { rowsOf } from '@/store/merge'

export const EKycGender = { MALE: '男', FEMALE: '女' } as const

export const EYearlyIncome = {
  YEARLY_INCOME_50K: '5万以下',
  YEARLY_INCOME_100K: '5~10万',
  YEARLY_INCOME_300K: '10~30万',
  YEARLY_INCOME_800K: '30~80万',
  YEARLY_INCOME_1200K: '80~120万',
  YEARLY_INCOME_OTHER: '其他',
} as const

export const EAvailableAsset = {
  AVAILABLE_ASSET_100K: '10万以下',
  AVAILABLE_ASSET_1000K: '10~100万',
  AVAILABLE_ASSET_OVER1000K: '100万以上',
} as const

export const EInvestedType = {
  INVESTED_TYPE_DEPOSIT: '银行储蓄',
  INVESTED_TYPE_BOND: '债券',
  INVESTED_TYPE_PUBLIC_FUND: '公募基金',
  INVESTED_TYPE_TRUST: '信托',
  INVESTED_TYPE_FIXED_INCOME: '固定收益',
  INVESTED_TYPE_STOCK: '股票',
  INVESTED_TYPE_PRIVATE_FUND: '阳光私募',
  INVESTED_TYPE_PE: '私募股权',
  INVESTED_TYPE_OTHER: '其他',
} as const

export const INVESTED_TYPE_UNSET = 'INVESTED_TYPE_UNSET'

export type Labels = Readonly<Record<string, string>>

/** Empty for an unset code. */
export const labelOf = (labels: Labels, code: string | undefined) => labels[code ?? ''] ?? ''

/** An income as the adviser reads it, which differs from the form in one label. */
export const incomeLabelOf = (code: string | undefined) =>
  labelOf({ ...EYearlyIncome, YEARLY_INCOME_100K: '5~10万以下' }, code)

/** "股票、银行储蓄", in the order of picking. */
export const investedLabelsOf = (codes: readonly string[] | undefined) =>
  rowsOf(codes)
    .map((code) => labelOf(EInvestedType, code))
    .filter(Boolean)
    .join('、')
