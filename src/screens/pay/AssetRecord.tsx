/*
 * Lists a signed-in user's coin records in two tabs, one for coins gained and one for coins spent.
 * The tab index picks a query type, which decides both the part of the store a list reads and the
 * records it asks for. Pages are requested by dispatching an action, and the rows come back
 * through the store, not through the call. Pressing a row passes just its serial number on to the
 * detail screen.
 */
import { memo } from 'react'
import type { CoinRecord } from '@/api/answers/wallet'
import { Color } from '@/components/Color'
import { formatMoney } from '@/components/format/money'
import { truncateText } from '@/components/format/textCutting'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { HasMore } from '@/components/lists/ListFooters'
import { SignInFirst } from '@/components/states/SignInFirst'
import { StyleSheet } from '@/components/StyleSheet'
import { CustomTabBar } from '@/components/tabs/CustomTabBar'
import { TabView } from '@/components/tabs/TabView'
import { NavigationService } from '@/navigation/NavigationService'
import type { CoinQuery } from '@/slices/wallet'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { RecordRow } from './RecordRow'

export default function AssetRecord() {
  // The uid also serves as the key of the tabs, so a change of account mounts them afresh and
  // nothing of the former user's tab state is kept.
  const uid = useStore(({ user }) => user.uid)

  if (!uid) return <SignInFirst />
  return (
    <TabView
      key={uid}
      tabs={['获得', '消耗']}
      renderTabBar={(bar) => <CustomTabBar {...bar} backgroundColor={Color.card} style={styles.tabBar} />}
      renderPage={(index) => <CoinRecords queryType={index === 0 ? 'Q_GET' : 'Q_PAY'} />}
    />
  )
}

/**
 * The order of the tab titles matters: index 0 arrives here as Q_GET, any other index as Q_PAY.
 */
function CoinRecords({ queryType }: { queryType: CoinQuery }) {
  const isIncome = queryType === 'Q_GET'
  // Each direction has its own list and paging state, so loading one tab leaves the other's pages
  // alone.
  const records = useStore(({ asset }) => (isIncome ? asset.income : asset.pay))
  const dispatch = useDispatch()

  return (
    <BaseListComponent
      dataList={records.dataList}
      paging={records}
      fetchData={({ pageNo, refresh, showLoading }) =>
        dispatch(Actions.asset.fetchCoinRecords(pageNo, queryType, refresh, showLoading))
      }
      onEndReachedThreshold={isIncome ? 0.2 : 0.1}
      keyExtractor={({ coinSerialNo }) => coinSerialNo}
      renderItem={({ item }) => <CoinRow record={item} isIncome={isIncome} />}
      ListFooterComponent={<HasMore hasData hasNext={records.hasNext} />}
      emptyText="暂无记录"
    />
  )
}

/**
 * A gain is titled by its record type. A spending is titled by its own title, cut by truncateText
 * with a limit of 10, and has the service name as well.
 */
const CoinRow = memo(function CoinRow({ record, isIncome }: { record: CoinRecord; isIncome: boolean }) {
  return (
    <RecordRow
      title={isIncome ? record.recordTypeDesc : truncateText(record.title, 10)}
      serviceName={isIncome ? undefined : record.serviceTypeName}
      createTime={record.createTime}
      amount={formatMoney(record.coinAmtE2, { grouped: true, signed: true })}
      onPress={() => NavigationService.navigate('AssetDetail', { coinSerialNo: record.coinSerialNo })}
    />
  )
})

const styles = StyleSheet.create({
  tabBar: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: Color.divider },
})
