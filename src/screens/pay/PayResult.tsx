/*
 * Looks up the picture, title and lines for a finished purchase by two numbers from the route, and
 * shows them in the frame of ResultPage. Leaving hands the pay result to the caller's function, if
 * the route carries one, and otherwise goes back.
 */
import processing from '@/assets/pay/processing.png'
import success from '@/assets/pay/success.png'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { BusinessType, PayResultType } from '@/features/pay/payTypes'
import { NavigationService } from '@/navigation/NavigationService'
import { functionParam, numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { processingLines } from './processingLines'
import { Result, ResultPage, type ResultProps } from './ResultPage'

/** By business type, then by pay result. */
const results: Record<number, Record<number, ResultProps>> = {
  [BusinessType.question]: {
    [PayResultType.success]: {
      picture: success,
      title: '成功提问',
      lines: ['已通知金牌理财师，稍后TA将为你解答', '若超过48小时未能成功解答，将自动退款'],
    },
    [PayResultType.processing]: { picture: processing, title: '支付确认中', lines: processingLines('quota') },
  },
  [BusinessType.course]: {
    [PayResultType.success]: { picture: success, title: '支付成功' },
    [PayResultType.processing]: { picture: processing, title: '支付确认中', lines: processingLines('course') },
  },
}

export default function PayResult({ route: { params } }: ScreenProps<'PayResult'>) {
  // A pay result that cannot be read counts as a failure. The table has no entry under `failure`,
  // so such a page has a header but no content.
  const payResult = numberParam(params.payResult) ?? PayResultType.failure
  // The `?.` keeps a business type without an entry from throwing.
  const result = results[numberParam(params.type) ?? 0]?.[payResult]
  const completeTo = functionParam(params.completeTo)

  return (
    <ResultPage doneStyle={styles.pill} onDone={() => (completeTo ? completeTo(payResult) : NavigationService.back())}>
      {result && <Result {...result} />}
    </ResultPage>
  )
}

const styles = StyleSheet.create({
  pill: { height: '56px', paddingHorizontal: '28px', borderWidth: 1, borderRadius: '28px', borderColor: Color._ddd },
})
