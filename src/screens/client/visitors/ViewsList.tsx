import { memo } from 'react'
import type { ViewRow } from '@/api/answers/ifa'
import { execApi, mainApi } from '@/api/client'
import { Color } from '@/components/Color'
import { commentTimeFormat, formatSeconds } from '@/components/format/timeFormats'
import { signedInOnly } from '@/components/states/signedInOnly'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import type { ScreenProps } from '@/navigation/routes'
import { hasViewsOnly, kindByType, taggedTitle } from '@/screens/client/contentTypes'
import { Figure, FigureLine } from './Figures'
import { VisitorIdentity } from './VisitorIdentity'
import { SortedVisitorList } from './VisitorRowList'

const orders = [
  { title: '最近访问', key: 'VIEW_TIME' },
  { title: '浏览时⻓', key: 'VIEW_DURATION' },
]

async function requestPage(params: object) {
  const data = await execApi(mainApi.ifa.view_list, { params })
  return data && { rows: data.viewList, total: data.total }
}

/** A row for each visitor and content that they viewed. */
export default signedInOnly(function ViewsList({ route }: ScreenProps<'ViewsList'>) {
  return (
    <SortedVisitorList
      title="浏览数"
      knownTotal={route.params.viewTotal}
      orders={orders}
      requestPage={requestPage}
      renderItem={({ item }) => <ViewCell row={item} />}
    />
  )
})

const ViewCell = memo(function ViewCell({ row }: { row: ViewRow }) {
  const params = { ...row.visitor, contentTypeFrom: row.contentType, ...row }
  return (
    <Touchable style={styles.block} onPress={() => NavigationService.navigate('VisitorDetail', params)}>
      <VisitorIdentity visitor={row.visitor} time={commentTimeFormat(row.lastViewTime)}>
        <Text numberOfLines={1} style={styles.title}>
          {taggedTitle(kindByType(row), row.title)}
        </Text>
        <FigureLine>
          <Figure isColumn label="浏览" value={row.viewTimes} unit="次" />
          {!hasViewsOnly(row.contentType) && <Figure label="总时长" value={formatSeconds(row.viewDuration)} />}
        </FigureLine>
      </VisitorIdentity>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  block: { marginBottom: '20px', padding: '30px', backgroundColor: Color.card },
  title: { marginTop: '18px', fontSize: '26px', color: Color._000_65 },
})
