import { memo } from 'react'
import { View } from 'react-native'
import type { ForwardDay, ForwardRow } from '@/api/answers/ifa'
import { Color } from '@/components/Color'
import { commentTimeFormat, hourFormat } from '@/components/format/timeFormats'
import { useHeader } from '@/components/headers/useHeader'
import Icon from '@/components/icons/Icon'
import { LineHeng, LineShu } from '@/components/Line'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { Avatar } from '@/components/pictures/Avatar'
import { GoneState } from '@/components/states/GoneState'
import { signedInOnly } from '@/components/states/signedInOnly'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import type { ScreenProps } from '@/navigation/routes'
import { visitKey } from '@/slices/ifaDetail'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { entry } from '@/store/slice'
import { Figure, Total } from './Figures'
import { VisitorIdentity } from './VisitorIdentity'
import { visitOf } from './visitParams'

/** Who saw a share through one visitor's forwards, day by day. */
export default signedInOnly(function ForwardDetail({ route }: ScreenProps<'ForwardDetail'>) {
  const { uid, visitorInfo } = route.params
  const visit = visitOf(route.params)
  const details = useStore((state) => visit && entry(state.ifaDetail, visitKey(visit)))
  const dispatch = useDispatch()
  const days = rowsOf(details?.forwardDetail?.records)

  useHeader({ background: Color.card })

  if (!visit) return <GoneState />
  return (
    <BaseListComponent
      dataList={days}
      paging={details?.forwardDetailPaging}
      fetchData={({ refresh }) => dispatch(Actions.ifaDetail.fetchForwardDetail({ ...visit, refresh }))}
      reloadKey={visitKey(visit)}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item, index }) => <Day day={item} isFirst={index === 0} isLast={index === days.length - 1} />}
      ListHeaderComponent={
        <Forwarder row={visitorInfo} onPress={() => NavigationService.navigate('VisitorDetail', { uid, ...visit })} />
      }
      emptyText="暂无记录"
      ListFooterComponent={<View style={styles.footer} />}
    />
  )
})

function Forwarder({ row, onPress }: { row?: Partial<ForwardRow>; onPress(): void }) {
  return (
    <View style={styles.head}>
      <Touchable style={styles.row} onPress={onPress}>
        <VisitorIdentity visitor={row?.visitor}>
          <Figure label="最近转发" value={commentTimeFormat(row?.lastForwardTime)} />
        </VisitorIdentity>
        <Icon name="rightArrow" size={styles.arrow} />
      </Touchable>
      <LineHeng />
      <View style={styles.row}>
        <Total label="转发次数" value={row?.forwardTimes} />
        <LineShu length="44px" />
        <Total label="被浏览次数" value={row?.viewTimes} />
      </View>
    </View>
  )
}

const Day = memo(function Day({ day, isFirst, isLast }: { day: ForwardDay; isFirst: boolean; isLast: boolean }) {
  return (
    <View style={[styles.day, isFirst && styles.firstDay, isLast && styles.lastDay]}>
      <Text style={styles.date}>{commentTimeFormat(day.viewDate)}</Text>
      {rowsOf(day.records).map(({ viewer, viewTime }, index) => (
        <View key={index} style={styles.view}>
          <Avatar imgUri={viewer?.avatar} avatarSize="72px" />
          <View style={styles.texts}>
            <Text numberOfLines={1} style={styles.name}>
              {viewer?.nickname}
            </Text>
            <Text style={styles.time}>{hourFormat(viewTime)}</Text>
          </View>
        </View>
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  head: { gap: '30px', marginBottom: '30px', padding: '30px', backgroundColor: Color.card },
  row: { flexDirection: 'row', alignItems: 'center' },
  arrow: { width: '9px', height: '17px' },
  day: { marginHorizontal: '30px', paddingTop: '12px', paddingHorizontal: '30px', backgroundColor: Color.card },
  firstDay: { paddingTop: '48px', borderTopLeftRadius: '12px', borderTopRightRadius: '12px' },
  lastDay: { paddingBottom: '12px', borderBottomLeftRadius: '12px', borderBottomRightRadius: '12px' },
  date: { marginBottom: '30px', fontSize: '28px', fontWeight: '600', color: Color._000_85 },
  view: { flexDirection: 'row', alignItems: 'center', gap: '20px', marginBottom: '36px' },
  texts: { flex: 1, gap: '4px' },
  name: { fontSize: '28px', color: Color._000_85 },
  time: { fontSize: '22px', color: Color._000_45 },
  footer: { height: 50 },
})
