import { memo } from 'react'
import type { ForwardRow } from '@/api/answers/ifa'
import { execApi, mainApi } from '@/api/client'
import { Color } from '@/components/Color'
import { commentTimeFormat } from '@/components/format/timeFormats'
import { signedInOnly } from '@/components/states/signedInOnly'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import type { ScreenProps } from '@/navigation/routes'
import { kindByType } from '@/screens/client/contentTypes'
import { Figure, FigureLine } from './Figures'
import { VisitorIdentity } from './VisitorIdentity'
import { SortedVisitorList } from './VisitorRowList'

const orders = [
  { title: '转发次数', key: 'FORWARD_TIMES' },
  { title: '浏览次数', key: 'VIEW_TIMES' },
  { title: '最近转发', key: 'FORWARD_TIME' },
]

async function requestPage(params: object) {
  const data = await execApi(mainApi.ifa.forward_list, { params })
  return data && { rows: data.forwardList, total: data.total }
}

/** A row for each visitor and content that they forwarded. */
export default signedInOnly(function ForwardList({ route }: ScreenProps<'ForwardList'>) {
  return (
    <SortedVisitorList
      title="转发数"
      knownTotal={route.params.forwardTotal}
      orders={orders}
      requestPage={requestPage}
      renderItem={({ item }) => <ForwardCell row={item} />}
    />
  )
})

const ForwardCell = memo(function ForwardCell({ row }: { row: ForwardRow }) {
  const params = { unionId: row.visitor?.unionId, openId: row.visitor?.openId, ...row, visitorInfo: row }
  const kind = kindByType(row)

  return (
    <Touchable style={styles.block} onPress={() => NavigationService.navigate('ForwardDetail', params)}>
      <VisitorIdentity visitor={row.visitor} badgeSize="32px" time={commentTimeFormat(row.lastForwardTime)}>
        <Text numberOfLines={1} style={styles.title}>
          {kind && <Text style={styles.tag}>#{kind.txt} </Text>}
          {row.title}
        </Text>
        <FigureLine>
          <Figure isColumn label="TA转发" value={row.forwardTimes} unit="次" />
          <Figure label="被浏览" value={row.viewTimes} unit="次" />
        </FigureLine>
      </VisitorIdentity>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  block: { marginBottom: '20px', padding: '30px', backgroundColor: Color.card },
  title: { marginTop: '18px', fontSize: '26px', color: Color._000_65 },
  tag: { fontWeight: '600', color: Color._000_85 },
})
