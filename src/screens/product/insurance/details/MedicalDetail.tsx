/*
 * Shows a medical product by joining the record's `basic` and `medical` parts inside the shared
 * detail frame, which requests the record, and by giving the header its own terms.
 */
import { idParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Actions } from '@/store/actions'
import { useStore } from '@/store/hooks'
import { InsureDetailPage } from './InsureDetailPage'
import { InsureDetailDocuments, InsureDetailHeader, InsureDetailIntro, InsureDetailNotice, IntroRow } from './sections'

export default function MedicalDetail({ route }: ScreenProps<'MedicalDetail'>) {
  const insureId = idParam(route.params.insureId)
  // Both parts are undefined until the record arrives, so each read below goes through `?.`.
  const { basic, medical } = useStore((state) => state.product.hkDetailObj?.[insureId ?? '']) ?? {}
  // Replaces the header's three usual terms with two, so each takes half of the width. The
  // guaranteed period stands under a label that covers the payment period too, and `paymentPeriod`
  // is not shown.
  const terms = [
    { condition: '投保年龄', value: basic?.insureAgeRange },
    { condition: '保障和缴费期', value: basic?.guaranteedPeriod },
  ]

  return (
    <InsureDetailPage insureId={insureId} basic={basic} fetchDetail={Actions.product.fetchHkDetail}>
      <InsureDetailHeader basic={basic} insureTypeTxt="医疗险" list={terms} />
      <InsureDetailIntro>
        <IntroRow single title="可续保性" content={medical?.continuity} />
        <IntroRow single title="保单货币" content={basic?.policyCurrency} />
        <IntroRow title="保障计划" content={medical?.guaranteedPlan} />
        <IntroRow title="最高限额" content={medical?.maxLimit} />
        <IntroRow optional title="每年自付额选项" content={medical?.paymentsAnnualOption} />
        <IntroRow title="保障范围" content={medical?.guaranteedRange} />
      </InsureDetailIntro>
      <InsureDetailNotice basic={basic} />
      <InsureDetailDocuments basic={basic} />
    </InsureDetailPage>
  )
}
