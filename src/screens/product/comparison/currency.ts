export const CurrencyType: Readonly<Record<string, string>> = {
  CurrencyTypeDefault: '',
  HK_DOLLAR: '港币',
  DOLLAR: '美元',
}

/** Empty for a code that we do not know. */
export const currencyLabel = (code = '') => (Object.hasOwn(CurrencyType, code) ? (CurrencyType[code] ?? '') : '')

/**
 * Where the currency's label goes. When all products have the same currency, it stands once, in the titles. Otherwise
 * a title would be wrong for some of them, so the label follows each amount.
 */
export function placeCurrency(codes: readonly (string | undefined)[]) {
  const labels = codes.map((code) => currencyLabel(code))
  const isMixed = new Set(labels).size > 1
  return {
    isMixed,
    inTitle: isMixed ? '' : (labels[0] ?? ''),
    afterAmount: (code: string | undefined) => (isMixed ? currencyLabel(code) : ''),
  }
}
