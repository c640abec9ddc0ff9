/** Amounts are signed and in hundredths, times are in seconds. */
export interface CoinRecord {
  readonly coinSerialNo: string
  readonly coinAmtE2: number
  readonly createTime: number
  /** Where coins came from, or what they were spent on. */
  readonly recordTypeDesc?: string
  readonly title?: string
  readonly serviceTypeName?: string
}

/** A red packet, or a withdrawal. */
export interface BonusRecord {
  readonly bonusSerialNo: string
  readonly amtE2: number
  readonly createTime: number
  readonly title?: string
  readonly serviceTypeName?: string
  /** How a withdrawal stands. */
  readonly stateDesc?: string
}

export interface WalletAnswers {
  'coin/get_user_coin': { coinAmtE2: number }
  'coin/coin_records': { coinRecords?: readonly CoinRecord[] }
  'bonus/get_user_bonus': { amtE2: number; totalAmtE2?: number }
  'bonus/bonus_records': { bonusRecords?: readonly BonusRecord[] }
}
