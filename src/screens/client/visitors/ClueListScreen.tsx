/*
 * Lists the leads page by page. `VisitorRowList` asks `requestPage` for rows, which come straight
 * from the API and are not kept in the store. The opener's callback waits in a ref, where it can
 * be cleared without another render.
 */
import { useRef } from 'react'
import { execApi, mainApi } from '@/api/client'
import { Color } from '@/components/Color'
import { signedInOnly } from '@/components/states/signedInOnly'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { functionParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { AudienceCell } from './AudienceCell'
import { VisitorRowList } from './VisitorRowList'

/** The visitors who have left their phone number. */
export default signedInOnly(function ClueListScreen({ route }: ScreenProps<'ClueList'>) {
  // The first request marks the leads as read, so the opener then fetches its count again.
  const onFirstResponse = useRef(functionParam(route.params.onFetched))

  // Clearing the callback after the call keeps later pages from setting off the opener's refresh
  // again. Missing data is returned as it is and not as an empty page, so it stays distinct from
  // having no leads.
  async function requestPage(pageNo: number) {
    const data = await execApi(mainApi.ifa.visitors, { params: { visitorType: 'VISITOR_TYPE_CLUE', pageNo } })
    onFirstResponse.current?.()
    onFirstResponse.current = undefined
    return data && { rows: data.visitors }
  }

  return (
    <VisitorRowList
      requestPage={requestPage}
      heading={<Text style={styles.band}>新获得了以下访客的手机线索</Text>}
      renderItem={({ item }) => <AudienceCell isClue row={item} />}
    />
  )
})

const styles = StyleSheet.create({
  band: {
    marginBottom: '30px',
    paddingHorizontal: '30px',
    backgroundColor: Color._fff7d9,
    fontSize: '24px',
    lineHeight: '74px',
    fontWeight: '600',
    color: Color._000_65,
  },
})
