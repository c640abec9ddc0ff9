import { formatMoneyWhole } from '@/components/format/money'

/** "1,500元起". */
export const startingPrice = (priceE2: number | undefined) => `${formatMoneyWhole(priceE2, { grouped: true })}元起`
