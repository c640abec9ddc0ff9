/** The types of overseas insurance in the order of their tabs, each with the route of its detail screen. */
export const EInsureType = {
  DIVIDEND: { code: 'DIVIDEND', name: '分红险', pageName: 'DividendDetailInsureDetail' },
  CRITICAL_ILLNESS: { code: 'CRITICAL_ILLNESS', name: '重疾险', pageName: 'CriticalIllnessInsureDetail' },
  MEDICAL: { code: 'MEDICAL', name: '医疗险', pageName: 'MedicalDetail' },
  LIFE: { code: 'LIFE', name: '人寿险', pageName: 'LifeDetail' },
  ACCIDENT: { code: 'ACCIDENT', name: '意外险', pageName: 'AccidentDetail' },
} as const
export type InsureType = keyof typeof EInsureType

/** Stands for every type at once. */
export const INSURE_TYPE_DEFAULT = 'INSURE_TYPE_DEFAULT'
export type InsureFilter = InsureType | typeof INSURE_TYPE_DEFAULT

export interface InsureTypeMember {
  readonly code: InsureFilter
  readonly value: { readonly title: string; readonly pageName?: (typeof EInsureType)[InsureType]['pageName'] }
}

const memberOf = ({ code, name, pageName }: (typeof EInsureType)[InsureType]): InsureTypeMember => ({
  code,
  value: { title: name, pageName },
})

const members = {
  default: { code: INSURE_TYPE_DEFAULT, value: { title: '默认保险类型' } } satisfies InsureTypeMember,
  criticalIllness: memberOf(EInsureType.CRITICAL_ILLNESS),
  dividend: memberOf(EInsureType.DIVIDEND),
  medical: memberOf(EInsureType.MEDICAL),
  accident: memberOf(EInsureType.ACCIDENT),
  life: memberOf(EInsureType.LIFE),
} as const

export const InsureTypeEnum = {
  ...members,
  /** The member of that code, or the default one. */
  valueOf: (code?: string): InsureTypeMember =>
    Object.values(members).find((member) => member.code === code) ?? members.default,
}

export const isInsureType = (code: unknown): code is InsureType =>
  typeof code === 'string' && Object.hasOwn(EInsureType, code)

const currencies = {
  default: { code: 'DEFAULT', value: '' },
  dollar: { code: 'DOLLAR', value: '美元' },
  hkDollar: { code: 'HK_DOLLAR', value: '港币' },
} as const

export const ECurrencyType = {
  ...currencies,
  /** The member of that code, or the default one. */
  valueOf: (code?: string) => Object.values(currencies).find((member) => member.code === code) ?? currencies.default,
}
