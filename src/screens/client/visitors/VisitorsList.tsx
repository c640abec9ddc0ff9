import { execApi, mainApi } from '@/api/client'
import { signedInOnly } from '@/components/states/signedInOnly'
import type { ScreenProps } from '@/navigation/routes'
import { ESort } from '@/screens/client/visitorOrders'
import { AudienceCell } from './AudienceCell'
import { SortedVisitorList } from './VisitorRowList'

async function requestPage(params: object) {
  const data = await execApi(mainApi.ifa.visitors, { params })
  return data && { rows: data.visitors, total: data.total }
}

/** Everybody who has viewed something that the adviser shared. */
export default signedInOnly(function VisitorsList({ route }: ScreenProps<'VisitorsList'>) {
  return (
    <SortedVisitorList
      title="访客数"
      knownTotal={route.params.visitorTotal}
      orders={ESort}
      requestPage={requestPage}
      renderItem={({ item }) => <AudienceCell row={item} />}
    />
  )
})
