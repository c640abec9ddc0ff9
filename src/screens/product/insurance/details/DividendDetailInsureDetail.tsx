/*
 * Shows an overseas dividend product from its stored record, laid out in the shared detail
 * sections. The route's id is both the key of the record and the id handed to InsureDetailPage
 * along with the fetch action.
 */
import { idParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Actions } from '@/store/actions'
import { useStore } from '@/store/hooks'
import { InsureDetailPage } from './InsureDetailPage'
import { InsureDetailHeader, InsureDetailIntro, InsureDetailNotice, IntroRow } from './sections'

export default function DividendDetailInsureDetail({ route }: ScreenProps<'DividendDetailInsureDetail'>) {
  const insureId = idParam(route.params.insureId)
  // There is no record under this id before the first fetch, so detail and basic may be undefined
  // and the rows then get undefined content.
  const detail = useStore((state) => state.product.dividendDetailObj?.[insureId ?? ''])
  const basic = detail?.basic

  // The comparison takes the dividend type as well as the insurance type. It comes from the
  // record, so it is undefined until that is stored.
  return (
    <InsureDetailPage
      insureId={insureId}
      basic={basic}
      fetchDetail={Actions.product.fetchDividendDetail}
      contrast={{ insureType: 'DIVIDEND', dividendType: detail?.dividendType }}
    >
      <InsureDetailHeader basic={basic} insureTypeTxt="分红险" />
      <InsureDetailIntro>
        <IntroRow single title="分红类别" content={detail?.dividendType} />
        <IntroRow single title="保单货币" content={basic?.policyCurrency} />
        <IntroRow single title="最低年缴保费" content={detail?.minAnnualContributions} />
        <IntroRow title="新受保人年龄" content={detail?.newInsuredAge} />
        <IntroRow title="更换受保人选项" content={detail?.replaceInsuredOptions} />
        <IntroRow title="更换受保人程序" content={detail?.replaceInsuredProgram} />
        <IntroRow title="后续受保人/投保人选项" content={detail?.subsequentInsuredOptions} />
      </InsureDetailIntro>
      <InsureDetailNotice basic={basic} />
    </InsureDetailPage>
  )
}
