/*
 * Shows an overseas accident product by laying its stored record out in the shared detail
 * sections. InsureDetailPage is given the id and the fetch action, and the record is read from the
 * store under the same id.
 */
import { idParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Actions } from '@/store/actions'
import { useStore } from '@/store/hooks'
import { InsureDetailPage } from './InsureDetailPage'
import { InsureDetailDocuments, InsureDetailHeader, InsureDetailIntro, InsureDetailNotice, IntroRow } from './sections'

export default function AccidentDetail({ route }: ScreenProps<'AccidentDetail'>) {
  const insureId = idParam(route.params.insureId)
  // The empty object lets the destructuring succeed while there is no record; basic and accident
  // are then undefined, and the optional reads below pass that on.
  const { basic, accident } = useStore((state) => state.product.hkDetailObj?.[insureId ?? '']) ?? {}
  // Age and payment terms go into the header here instead of into intro rows.
  const terms = [
    { condition: '投保年龄', value: basic?.insureAgeRange },
    { condition: '缴费年期', value: basic?.paymentPeriod },
  ]

  // Unlike the critical illness and dividend pages, this one passes no contrast.
  return (
    <InsureDetailPage insureId={insureId} basic={basic} fetchDetail={Actions.product.fetchHkDetail}>
      <InsureDetailHeader basic={basic} insureTypeTxt="意外险" list={terms} />
      <InsureDetailIntro>
        <IntroRow single title="保单货币" content={basic?.policyCurrency} />
        <IntroRow title="保障年期" content={basic?.guaranteedPeriod} />
        <IntroRow title="最低投保额" content={accident?.minInsureAmount} />
        <IntroRow title="最高投保额" content={accident?.maxInsureAmount} />
        <IntroRow title="其他保障" content={accident?.otherGuaranteed} />
      </InsureDetailIntro>
      <InsureDetailNotice basic={basic} />
      <InsureDetailDocuments basic={basic} />
    </InsureDetailPage>
  )
}
