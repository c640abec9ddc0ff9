/*
 * Shows a signed-in user two tabs, each with its own paged list from the store. The tab titles
 * carry counts, which come from the list once it knows its total and from the user's profile
 * before that. The lists outlive a tab change because they are kept in the store, and they are
 * emptied when the screen unmounts. The header and the system's back press leave by the same
 * function.
 */
import { useEffect } from 'react'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { BaseListComponent, type PageLoad } from '@/components/lists/BaseListComponent'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { SignInFirst } from '@/components/states/SignInFirst'
import { StyleSheet } from '@/components/StyleSheet'
import { CustomTabBar } from '@/components/tabs/CustomTabBar'
import { TabView } from '@/components/tabs/TabView'
import { CardGap, OrderList } from '@/features/questions/orders/OrderList'
import { StoredQaItem } from '@/features/questions/QaItem'
import { NavigationService } from '@/navigation/NavigationService'
import { functionParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useVisit } from '@/navigation/useVisit'
import { useBackPress } from '@/overlays/backPress'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { QuestionItemForUser } from './QuestionItemForUser'

/** The user's answered questions, and the answers that they have paid to hear. */
export default function MyQuestionsList({ route }: ScreenProps<'MyQuestionsList'>) {
  // Used as the key of the tabs: a new visit mounts them afresh, so that the initial page takes
  // effect again.
  const visit = useVisit(route.params)
  const completeTo = functionParam(route.params.completeTo)
  // A missing or unknown tab name opens the answered questions.
  const initialPage = route.params.tabName === 'eavesdrop' ? 1 : 0
  const uid = useStore((state) => state.user.uid)
  // A total of 0 is kept, since only null or undefined falls through to the profile's count.
  const answered = useStore(({ myQuestions, user }) => myQuestions.answered.total ?? user.userMy?.questionSolvedCount)
  const eavesdropped = useStore(({ myEavesdrop, user }) => myEavesdrop.total ?? user.userMy?.eavesdropCount)
  const dispatch = useDispatch()

  // Loads the profile that holds the fallback counts. It runs again when the user id changes, so a
  // visitor who signs in here gets them too.
  useEffect(() => {
    if (uid) dispatch(Actions.user.my({ showLoading: false }))
  }, [dispatch, uid])

  // Only once the screen is gone: it can still be seen while it slides out.
  useEffect(
    () => () => {
      dispatch(Actions.myQuestions.clearData())
      dispatch(Actions.my.clearMyEavesdrop())
    },
    [dispatch],
  )

  // The opener may supply its own way out, which then replaces the plain step back.
  const leave = completeTo ?? (() => NavigationService.back(route.key))
  useBackPress(leave)
  useHeader({ background: Color.card, onBack: leave })

  // Stands after the hooks, so that signing in can swap this for the tabs without changing their
  // order.
  if (!uid) return <SignInFirst />
  return (
    <TabView
      key={visit}
      tabs={[withCount('已解答', answered), withCount('已偷听', eavesdropped)]}
      initialPage={initialPage}
      renderTabBar={(bar) => (
        <CustomTabBar {...bar} tabTextBold backgroundColor={Color.card} style={styles.bar} line={styles.line} />
      )}
      renderPage={(index) => (index === 0 ? <Answered /> : <MyEavesdrop />)}
    />
  )
}

/** The count is missing until a request has succeeded, and must not read 0 then. */
const withCount = (title: string, count?: number) => (typeof count === 'number' ? `${title}(${count})` : title)

/**
 * The query type is written after the spread request, so the request cannot override it.
 */
function Answered() {
  const list = useStore((state) => state.myQuestions.answered)
  const dispatch = useDispatch()

  return (
    <OrderList
      list={list}
      fetchPage={(request) => dispatch(Actions.myQuestions.fetchMyQuestions({ ...request, queryType: 'answered' }))}
      renderItem={({ item }) => <QuestionItemForUser itemData={item} />}
      emptyText="暂无问题"
    />
  )
}

function MyEavesdrop() {
  const list = useStore((state) => state.myEavesdrop)
  const dispatch = useDispatch()

  // The list's wish to show loading becomes a soft refresh: a load with showLoading true is sent
  // with showLoading false and softRefresh true.
  function fetchData(load: PageLoad) {
    dispatch(
      Actions.my.fetchMyEavesdrop({ ...load, pageSize: PAGE_SIZE, showLoading: false, softRefresh: load.showLoading }),
    )
  }

  // The rows are question ids, not questions. Each id is also the row's key as a string, so the
  // list must not hold one twice.
  return (
    <BaseListComponent
      dataList={list.getFrontList}
      paging={list}
      fetchData={fetchData}
      waitsForScroll
      keyExtractor={String}
      renderItem={({ item }) => <StoredQaItem quotaId={item} hasMastIcon />}
      ItemSeparatorComponent={CardGap}
      emptyText="暂无偷听"
      contentContainerStyle={styles.list}
    />
  )
}

const styles = StyleSheet.create({
  bar: { height: '96px' },
  line: { width: '30px', height: '8px', backgroundColor: Color.gold },
  list: { paddingTop: '20px', paddingBottom: BOTTOM_INSET },
})
