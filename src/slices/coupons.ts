export const ECouponType = { all: 'ALL', ask: 'ASK', listen: 'LISTEN' } as const
export type CouponType = (typeof ECouponType)[keyof typeof ECouponType]

export const ECouponState = { all: 'ALL', valid: 'VALID', use: 'USE', expire: 'EXPIRE', refund: 'REFUND' } as const
export type CouponState = (typeof ECouponState)[keyof typeof ECouponState]

/** From the server's values back to the keys under which counts are filed. */
export const ECouponTypeKey = { ALL: 'all', ASK: 'ask', LISTEN: 'listen' } as const
export const ECouponStateKey = { ALL: 'all', VALID: 'valid', USE: 'use', EXPIRE: 'expire', REFUND: 'refund' } as const
