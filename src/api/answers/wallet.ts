// Amounts are signed and in hundredths, times are in seconds.

export interface CoinRecord {
  readonly coinSerialNo: string
  readonly coinAmtE2: number
  readonly createTime: number
  /** "CONSUME", "RECHARGE" or another kind. */
  readonly recordType?: string
  /** Where coins came from, or what they were spent on. */
  readonly recordTypeDesc?: string
  readonly title?: string
  readonly serviceTypeName?: string

  /** How a recharge was paid. */
  readonly paymentDesc?: string

  /** Of coins that were spent. `orderType` is a `BusinessType`; `masterName` is who got a reward. */
  readonly orderSerialNo?: string
  readonly orderType?: number
  readonly orderTypeDesc?: string
  readonly serviceName?: string
  readonly masterName?: string
}

/** A red packet, a fine or a withdrawal. */
export interface BonusRecord {
  readonly bonusSerialNo: string
  readonly amtE2: number
  readonly createTime: number
  /** "WITHDRAW", "ACTIVITY", "REFUND" (a fine), "MASTER_DIVISION" (an adviser's share of a sale) or another kind. */
  readonly type?: string
  readonly typeDesc?: string
  readonly title?: string
  /** A `BusinessType`. */
  readonly serviceType?: number
  readonly serviceTypeName?: string

  /** Of a withdrawal, whose `state` is "FAILED" when it was refused. */
  readonly state?: string
  readonly stateDesc?: string
  readonly failReason?: string
  readonly withdrawSerialNo?: string
  readonly wechatAvatar?: string
  readonly wechatNickName?: string
  readonly applyTime?: number | string
  readonly grantTime?: number | string

  /** Of a sale: what the buyer paid, and what was deducted. `userName` is who gave a reward. */
  readonly orderSerialNo?: string
  readonly userName?: string
  readonly payAmtE2?: number
  readonly channelFeeAmtE2?: number
  readonly userDivisionAmtE2?: number
  readonly platformDivisionAmtE2?: number
}

export interface WalletAnswers {
  'coin/get_user_coin': { coinAmtE2: number }
  'coin/coin_records': { coinRecords?: readonly CoinRecord[] }
  'coin/coin_record': CoinRecord
  'bonus/get_user_bonus': { amtE2: number; totalAmtE2?: number }
  'bonus/bonus_records': { bonusRecords?: readonly BonusRecord[] }
  'bonus/bonus_record': { bonusRecord?: BonusRecord }
  'bonus/apply_withdraw': { amtE2: number; createTime: number }
}
