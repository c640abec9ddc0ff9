import { copyText } from '@/components/copyText'

export const copyCardSecret = (cardSecret: string) => copyText(cardSecret, '充值卡密已复制到剪贴板')
