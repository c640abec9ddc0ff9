/*
 * Shows a life product by joining the record's `basic` and `life` parts into the rows of the
 * shared detail frame, which requests the record under the same id that is used here to read it.
 */
import { idParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Actions } from '@/store/actions'
import { useStore } from '@/store/hooks'
import { InsureDetailPage } from './InsureDetailPage'
import { InsureDetailDocuments, InsureDetailHeader, InsureDetailIntro, InsureDetailNotice, IntroRow } from './sections'

export default function LifeDetail({ route }: ScreenProps<'LifeDetail'>) {
  const insureId = idParam(route.params.insureId)
  // Until the record is stored, the empty object leaves both parts undefined. The required rows
  // then show their titles without a text, and the optional ones are absent.
  const { basic, life } = useStore((state) => state.product.hkDetailObj?.[insureId ?? '']) ?? {}

  return (
    <InsureDetailPage insureId={insureId} basic={basic} fetchDetail={Actions.product.fetchHkDetail}>
      <InsureDetailHeader basic={basic} insureTypeTxt="人寿险" />
      <InsureDetailIntro>
        <IntroRow single title="保单货币" content={basic?.policyCurrency} />
        <IntroRow single title="保费结构" content={life?.premiumStructure} />
        <IntroRow single optional title="最低投保额" content={life?.minInsureAmount} />
        <IntroRow title="缴费年期" content={basic?.paymentPeriod} />
        <IntroRow optional title="其他保障" content={life?.otherGuaranteed} />
      </InsureDetailIntro>
      <InsureDetailNotice basic={basic} />
      <InsureDetailDocuments basic={basic} />
    </InsureDetailPage>
  )
}
