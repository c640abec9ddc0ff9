/*
 * Lists the questions an adviser has answered and, below them, may offer a button to ask that
 * adviser. The rows and their paging state come from the adviser's record in the store. fetchData
 * only dispatches a request, so new rows appear through the selector and not through a return
 * value.
 */
import { BlockButton } from '@/components/buttons/BlockButton'
import { BaseListComponent, type PageLoad } from '@/components/lists/BaseListComponent'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { fetchListenCouponCount } from '@/features/questions/listening'
import { CardGap } from '@/features/questions/orders/OrderList'
import { StoredQaItem } from '@/features/questions/QaItem'
import { qaStatusOf } from '@/features/questions/states'
import { NavigationService } from '@/navigation/NavigationService'
import { flagParam, textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { entry } from '@/store/slice'

/** One adviser's answered questions, and the way to ask them another. */
export default function QaOnlineList({ route: { params } }: ScreenProps<'QaOnlineList'>) {
  const uid = textParam(params.uid) ?? ''
  const isFreeMasterId = flagParam(params.isFreeMasterId)
  // Both parameters must match. A page opened without qaStatus shows the list without the button.
  const takesQuestions = params.qaStatus === 'OPEN_QA' && params.subQaStatus === qaStatusOf(true)
  const userUid = useStore((state) => state.user.uid)
  const list = useStore((state) => entry(state.masterObj, uid)?.quotaList)
  const dispatch = useDispatch()

  function fetchData(load: PageLoad) {
    dispatch(Actions.masterObj.fetchMasterQaList({ ...load, uid, pageSize: PAGE_SIZE }))
    // Asked for with the first page or a reload, but not again as the user scrolls on.
    if (!load.isLoadMore) dispatch(fetchListenCouponCount())
  }

  // The reload key changes with the adviser and with the signed-in user. The button also stays
  // away while the list is empty, and on the user's own page.
  return (
    <>
      <BaseListComponent
        dataList={list?.getFrontList}
        paging={list}
        fetchData={fetchData}
        reloadKey={`${uid}/${userUid}`}
        // A new answer shifts the pages, so a question may come twice.
        keyExtractor={(quotaId, index) => `${quotaId}/${index}`}
        renderItem={({ item }) => <StoredQaItem quotaId={item} />}
        ItemSeparatorComponent={CardGap}
        emptyText="暂无问答"
      />
      {takesQuestions && userUid !== uid && Boolean(list?.getFrontList?.length) && (
        <BlockButton
          text={isFreeMasterId ? '免费提问' : '9.9Varno币提问'}
          btnCellStyle={styles.ask}
          // Always a new form: one that is open further down may be for another adviser or a category.
          onPress={() => NavigationService.push('QaOnline', { uid, isFreeMasterId })}
        />
      )}
    </>
  )
}

/**
 * Half the inset goes into both height and padding, so px(128) is left for the label: with an
 * inset of 34, 17 is added and 17 is padded away.
 */
const styles = StyleSheet.create({
  ask: { height: px(128) + BOTTOM_INSET / 2, paddingBottom: BOTTOM_INSET / 2, borderRadius: 0 },
})
