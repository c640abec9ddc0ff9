/*
 * Lists red packets received or withdrawals made, according to the query type it is given. That
 * type picks the list in the store, is sent along with each page request, and decides what a row
 * shows. Rows lead to the detail screen by serial number, and an empty list offers a button to a
 * web page instead.
 */
import { memo } from 'react'
import { View } from 'react-native'
import { Image } from 'expo-image'
import type { BonusRecord } from '@/api/answers/wallet'
import noCash from '@/assets/pay/noCash.png'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { getCampaignUrl } from '@/components/format/addresses'
import { formatMoney } from '@/components/format/money'
import { truncateText } from '@/components/format/textCutting'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { HasMore } from '@/components/lists/ListFooters'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { NavigationService } from '@/navigation/NavigationService'
import { settings } from '@/settings'
import type { CashQuery } from '@/slices/wallet'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { RecordRow } from './RecordRow'

/**
 * Exported because the cash screen uses the same red for its amount block, notice and tab line.
 */
export const CASH_RED = '#FB5F5F'

/** The red packets that were received, or the withdrawals. */
export function CashRecords({ queryType }: { queryType: CashQuery }) {
  const isIncome = queryType === 'Q_GET'
  // The list, its paging state and the footer read the same object, so they always describe the
  // same query. Anything but Q_GET gets the withdrawals.
  const records = useStore(({ cash }) => (isIncome ? cash.income : cash.withdraw))
  const dispatch = useDispatch()

  // The list's showLoading is handed to the action under the name reload; pageNo and refresh keep
  // their names.
  return (
    <BaseListComponent
      dataList={records.dataList}
      paging={records}
      fetchData={({ pageNo, refresh, showLoading: reload }) =>
        dispatch(Actions.cash.fetchCashRecords({ pageNo, queryType, refresh, reload }))
      }
      onEndReachedThreshold={0.2}
      keyExtractor={({ bonusSerialNo }) => bonusSerialNo}
      renderItem={({ item }) => <CashRow record={item} isIncome={isIncome} />}
      ListFooterComponent={<HasMore hasData hasNext={records.hasNext} />}
      ListEmptyComponent={<CashEmptyHint />}
    />
  )
}

/**
 * renderItem makes a new element each time, but memo skips the row while record and isIncome are
 * the same. A changed record must therefore be a new object, or the row keeps its old text.
 */
const CashRow = memo(function CashRow({ record, isIncome }: { record: BonusRecord; isIncome: boolean }) {
  // Income has a title cut with a limit of 16 and a service name. A withdrawal keeps its full
  // title and shows its state instead. The amount keeps its sign here, unlike on the card.
  return (
    <RecordRow
      title={isIncome ? truncateText(record.title, 16) : record.title}
      serviceName={isIncome ? record.serviceTypeName : undefined}
      dotColor={CASH_RED}
      createTime={record.createTime}
      amount={formatMoney(record.amtE2, { signed: true })}
      status={isIncome ? undefined : record.stateDesc}
      style={styles.row}
      onPress={() => NavigationService.navigate('CashDetail', { bonusSerialNo: record.bonusSerialNo })}
    />
  )
})

/**
 * The growing style lets the hint fill the height left in the list, so that its background covers
 * the page.
 */
function CashEmptyHint() {
  // The address is built from the page id in the settings on each render, so it follows whatever
  // id is set at that time.
  const uri = getCampaignUrl(settings.earnCashPageId)
  return (
    <View style={styles.empty}>
      <Image source={noCash} style={styles.picture} />
      <Text style={styles.emptyText}>暂无记录</Text>
      <ThemeButton
        text="如何赚取红包"
        buttonTheme="gray"
        buttonWrapStyle={styles.button}
        buttonTxtStyle={styles.buttonText}
        onPress={() => NavigationService.navigate('WebView', { source: { uri } })}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { height: '184px' },
  empty: { flexGrow: 1, alignItems: 'center', backgroundColor: Color.card },
  picture: { width: '210px', height: '210px', marginTop: '120px' },
  emptyText: { marginTop: '20px', fontSize: '26px', color: Color.lightTextColor },
  button: { width: '262px', height: '76px', marginVertical: '40px', borderWidth: 1, borderColor: CASH_RED },
  buttonText: { fontSize: '28px', fontWeight: '400', color: CASH_RED },
})
