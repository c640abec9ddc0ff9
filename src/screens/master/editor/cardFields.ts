// The single text fields of a card: how each is typed, checked and saved.
import type { KeyboardTypeOptions } from 'react-native'
import { isBlank } from '@/components/format/blank'
import { isIntNum, isRealNum } from '@/components/format/numberLabels'
import { cutPhoneNumber, cutToLength } from '@/components/format/textCutting'
import type { CardEdit } from '@/slices/adviserCard'
import { Actions } from '@/store/actions'

export const NOT_SET = '未设置'

export const PageStyles = { singleLine: 'singleLine', multiLine: 'multiLine' } as const
export type PageStyle = keyof typeof PageStyles

interface Field {
  /** 15 when left out. */
  maxLength?: number
  cut?: typeof cutToLength
  keyboardType?: KeyboardTypeOptions
  note?: string
  /** Only a field that has one may be saved empty. */
  deleteType?: CardEdit['deleteType']
  /** What is sent for no text, where that is not the empty text. */
  emptyValue?: number
  /** The toast for a text that is not valid. */
  check?(text: string): string | undefined
}

const HIDDEN_WHEN_EMPTY = '设置为空则不在名片中展示该项'
const numeric = { maxLength: 7, keyboardType: 'number-pad' } as const

const fields = new Map<string, Field>(
  Object.entries({
    businessMobile: { maxLength: 11, cut: cutPhoneNumber, keyboardType: 'phone-pad' },
    weChatId: { maxLength: 20 },
    company: { note: HIDDEN_WHEN_EMPTY, deleteType: 'COMPANY_DELETE' },
    job: { note: HIDDEN_WHEN_EMPTY, deleteType: 'JOB_DELETE' },
    city: { note: HIDDEN_WHEN_EMPTY, deleteType: 'CITY_DELETE' },
    serveClients: {
      ...numeric,
      note: `单位: 人 (${HIDDEN_WHEN_EMPTY})`,
      deleteType: 'SERVE_CLIENT_DELETE',
      emptyValue: 0,
      check: (text: string) => (isIntNum(text) ? undefined : '服务客户数必须是大于0的整数'),
    },
    manageWealth: {
      ...numeric,
      note: `单位: 万元 (${HIDDEN_WHEN_EMPTY})`,
      deleteType: 'MANAGE_WEALTH_DELETE',
      check: (text: string) => (isRealNum(text) && Number(text) >= 1 ? undefined : '资产管理数必须大于0'),
    },
    briefIntro: { note: '描述会显示在名片中的头像下方位置' },
  }),
)

export const fieldOf = (type: string) => ({ maxLength: 15, cut: cutToLength, ...fields.get(type) })

/** Why the text cannot be saved; nothing when it can. */
export function refusalOf(type: string, text: string) {
  const { deleteType, check } = fieldOf(type)
  if (!isBlank(text)) return check?.(text)
  if (deleteType) return undefined
  return type === 'username' || type === 'nickname' ? '姓名不能为空' : '内容不能为空'
}

/** The action that saves the text: to the account, to the adviser's profile, or to the card. */
export function saveActionOf(uid: string, type: string, text: string) {
  if (type === 'nickname') return Actions.user.setProfile({ nickname: text })
  if (['briefIntro', 'resume', 'username'].includes(type)) {
    return Actions.masterObj.masterBaseEdit({ uid, baseInfo: { uid, [type]: text } })
  }
  if (!isBlank(text)) return Actions.masterCard.updateCard({ uid, cardInfo: { [type]: text } })

  const { deleteType, emptyValue = '' } = fieldOf(type)
  return Actions.masterCard.updateCard({ uid, cardInfo: { [type]: emptyValue }, deleteType })
}
