/*
 * Collects products for a comparison and starts it, or lists earlier comparisons while the basket
 * is empty. useBasket holds the entries; the chooser screen hands a picked product back through
 * the add callback. Starting a comparison first requests the report and opens the result screen
 * from its callback, whereas a past record opens at once. The history lives in the store:
 * useHistoryRequests asks for it, and History reads and shows it.
 */
import { useFocusEffect } from '@react-navigation/native'
import { Image } from 'expo-image'
import { useCallback, useEffect, useState } from 'react'
import { View } from 'react-native'
import type { CompareRecord } from '@/api/answers/product'
import vsBg from '@/assets/product/vsBg.png'
import { BlockButton } from '@/components/buttons/BlockButton'
import { BottomBar } from '@/components/buttons/BottomBar'
import { Color } from '@/components/Color'
import { PageHeader } from '@/components/headers/PageHeader'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { EmptyList } from '@/components/states/EmptyList'
import { SignInFirst } from '@/components/states/SignInFirst'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { NavigationService } from '@/navigation/NavigationService'
import type { ScreenProps } from '@/navigation/routes'
import { useBackPress } from '@/overlays/backPress'
import { throttle } from '@/platform/timing'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { BasketCard, HistoryCard } from './basketCards'
import { addContrastChange } from './contrastChange'
import { MAX_PRODUCTS, MIN_PRODUCTS } from './limits'
import { useBasket } from './useBasket'

const HISTORY_THROTTLE_MS = 1000

/** The basket of products to compare. While it is empty, the screen shows the earlier comparisons. */
export default function Contrast({ route }: ScreenProps<'Contrast'>) {
  const { entries, insureType, dividendType, add, remove, clear } = useBasket(route.params)
  // Kept from the first render, so the meaning of the back button does not change if the route's
  // params do.
  const [isForOneProduct] = useState(Boolean(route.params.insureId))
  const isEmpty = entries.length === 0
  const insureIdList = entries.map(({ insureId }) => insureId)
  const reloadHistory = useHistoryRequests(isEmpty)

  // With a filled basket, back empties it and the history appears on the same screen. A second
  // press then leaves. A screen opened for one product has no such middle step and closes at once.
  function goBack() {
    if (isForOneProduct || isEmpty) NavigationService.back(route.key)
    else clear()
  }

  // The present ids go along so that the chooser can leave them out, and the type and dividend
  // type narrow its offer to products that match the basket.
  function openChooser() {
    NavigationService.navigate('AddProductList', {
      addedList: insureIdList,
      insureType,
      dividendType,
      addCallback: add,
    })
  }

  function compare() {
    // Taken before the request starts, because the user may leave while the report is loading. The
    // callback then navigates nowhere instead of opening a result over another screen.
    const isStillHere = NavigationService.rememberScreen()
    const openResult = (recordId?: number) =>
      isStillHere() && NavigationService.navigate('ContrastResult', { insureIdList, insureType, recordId })
    return dispatchAndWait(Actions.product.compareReport({ showLoading: true, insureIdList, callback: openResult }))
  }

  // The system's back press takes the same path as the header's arrow.
  useBackPress(goBack)

  return (
    <View style={styles.page}>
      <Image source={vsBg} style={styles.background} />
      <PageHeader background="transparent" onBack={goBack} />
      <Text role="heading" style={styles.heading}>
        {isEmpty ? '历史对比' : '已添加产品'}
      </Text>
      {isEmpty ? (
        <History onRetry={reloadHistory} />
      ) : (
        <BaseListComponent
          dataList={entries}
          keyExtractor={({ insureId }) => String(insureId)}
          renderItem={({ item }) => <BasketCard entry={item} onRemove={() => remove(item.insureId)} />}
        />
      )}
      <BottomBar>
        <BlockButton
          text="添加产品"
          iconName="product_add"
          iconSize="small"
          tintColor={Color._000_85}
          disabled={entries.length >= MAX_PRODUCTS}
          btnCellStyle={styles.button}
          onPress={openChooser}
        />
        {entries.length >= MIN_PRODUCTS && (
          <BlockButton
            text="开始对比"
            btnCellStyle={[styles.button, styles.start]}
            btnTextStyle={styles.startText}
            onPress={compare}
          />
        )}
      </BottomBar>
    </View>
  )
}

/** Requests the history on opening, whenever it comes into view, and after a change in the table. Returns a retry. */
function useHistoryRequests(isShown: boolean) {
  // Without a signed-in user nothing is requested by the effects. As uid is a dependency of both,
  // signing in while the screen is open triggers the load.
  const uid = useStore((state) => state.user.uid)
  const dispatch = useDispatch()
  const load = useCallback(
    (showLoading: boolean) => dispatch(Actions.product.fetchCompareRecordList({ showLoading })),
    [dispatch],
  )
  // Built once in the state initializer. A throttle made on each render would start with a fresh
  // interval and hold nothing back.
  const [throttledLoad] = useState(() => throttle(load, HISTORY_THROTTLE_MS))

  // Runs whether or not the history is on view, so that it is requested even behind a filled
  // basket. The cleanup removes the listener for changes; without it, a closed screen would go on
  // requesting.
  useEffect(() => {
    if (!uid) return
    throttledLoad(true)
    return addContrastChange(() => throttledLoad(false)).remove
  }, [throttledLoad, uid])

  // On opening, this fires as well as the effect above, which is why both share one throttle. The
  // callback also changes with isShown, so emptying the basket refreshes the history without the
  // screen losing focus.
  useFocusEffect(
    useCallback(() => {
      if (uid && isShown) throttledLoad(false)
    }, [isShown, throttledLoad, uid]),
  )

  // Bypasses the throttle, so that a tap on retry is answered even within a second of the last
  // request.
  return () => load(true)
}

function History({ onRetry }: { onRetry(): void }) {
  const isSignedIn = useStore((state) => Boolean(state.user.uid))
  const records = useStore((state) => state.product.recordList)
  const paging = useStore((state) => state.product.recordListPaging)
  const dispatch = useDispatch()

  // Opens the result before asking for the report, so no loading indicator is requested here. The
  // recordId goes to both the screen and the request, which ties them to the existing record.
  function reopen({ recordId, insureType, insureList }: CompareRecord) {
    const insureIdList = rowsOf(insureList).map(({ insureId }) => insureId)
    NavigationService.navigate('ContrastResult', { insureIdList, insureType, recordId })
    dispatch(Actions.product.compareReport({ showLoading: false, insureIdList, recordId }))
  }

  if (!isSignedIn) return <SignInFirst />
  // autoLoad is off because useHistoryRequests already does the loading; the list calls fetchData
  // only for what the user asks of it.
  return (
    <BaseListComponent
      dataList={records}
      paging={paging}
      autoLoad={false}
      pullToRefresh={false}
      fetchData={onRetry}
      keyExtractor={({ recordId }) => String(recordId)}
      renderItem={({ item }) => <HistoryCard record={item} onPress={() => reopen(item)} />}
      ListEmptyComponent={<EmptyList desc="没有对比过的产品哟" emptyViewStyle={styles.empty} />}
      ListFooterComponent={null}
    />
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  background: { position: 'absolute', top: 0, width: '750px', height: '480px' },
  heading: { margin: '30px', marginBottom: '40px', fontSize: '48px', fontWeight: 'bold', color: Color._000_85 },
  empty: {
    marginHorizontal: '30px',
    paddingTop: '140px',
    paddingBottom: '110px',
    borderRadius: '12px',
    backgroundColor: Color.card,
  },
  button: { flex: 1 },
  start: { backgroundColor: Color._ffc900_25 },
  startText: { color: '#453519' },
})
