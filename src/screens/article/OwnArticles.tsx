// What the adviser's published articles and the drafts have in common.
import { useNavigation } from '@react-navigation/native'
import { useEffectEvent, useLayoutEffect } from 'react'
import type { Article } from '@/api/answers/article'
import { Color } from '@/components/Color'
import { PageHeader } from '@/components/headers/PageHeader'
import { PagedList, type PagedListProps } from '@/components/lists/PagedList'
import { SignInFirst } from '@/components/states/SignInFirst'
import { StyleSheet } from '@/components/StyleSheet'
import { Dialog } from '@/overlays/Dialog'
import { branchOf, type Kind, type ListRequest } from '@/slices/ownArticles'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { PillButton } from './PillButton'

type Props = Kind & Omit<PagedListProps<Article>, 'data' | 'keyExtractor'>

/** The signed-in person's articles of one kind. It loads itself. */
export function OwnArticles({ articleType, ...props }: Props) {
  const uid = useStore((state) => state.user.uid)
  const held = useStore((state) => state.articleMasterList[branchOf(articleType)])
  const dispatch = useDispatch()
  const { list, total = 0, lastPageNo = 1 } = held

  function load(request: Omit<ListRequest, 'uid' | 'articleType'>) {
    const plain = { pageSize: PAGE_SIZE, refresh: false, isLoadMore: false, showLoading: false }
    dispatch(Actions.article.fetchArticleMasterList({ uid, articleType, ...plain, ...request }))
  }
  const loadFirst = () => load({ pageNo: 1, showLoading: true, softRefresh: true })

  const open = useEffectEvent(loadFirst)
  useLayoutEffect(() => (uid === '' ? undefined : open()), [uid])

  // When every loaded row has been deleted, no scroll can ask for those that the server still has.
  const isDrained = list?.length === 0 && total > 0
  useLayoutEffect(() => (isDrained ? open() : undefined), [isDrained])

  if (uid === '') return <SignInFirst />
  return (
    <PagedList
      {...props}
      waitsForScroll
      style={styles.list}
      data={list}
      keyExtractor={({ articleId }) => String(articleId)}
      hasMore={(list?.length ?? 0) < total}
      refreshing={held.refreshing}
      isFetching={held.isLoadMore}
      isFetched={Boolean(list) && !isDrained}
      isError={held.isError}
      onRetry={loadFirst}
      onRefresh={() => load({ pageNo: 1, refresh: true })}
      onLoadMore={() => load({ pageNo: lastPageNo + 1, isLoadMore: true })}
    />
  )
}

interface HeaderProps {
  title: string
  /** The text of the outlined button at the right; none without it. */
  button?: string
  disabled?: boolean
  onPress(): void
}

/** Gives the screen's header its button. `onPress` must keep its reference. */
export function useHeaderPill({ title, button, disabled, onPress }: HeaderProps) {
  const navigation = useNavigation()

  useLayoutEffect(() => {
    const pill = button && <PillButton text={button} disabled={disabled} onPress={onPress} />
    navigation.setOptions({ header: () => <PageHeader title={title} showRight={Boolean(button)} rightView={pill} /> })
  }, [navigation, title, button, disabled, onPress])
}

/** `onClosed` runs whatever the answer is. */
export function askFirst(title: string, onConfirm: () => void, onClosed?: () => void) {
  function confirm() {
    onClosed?.()
    onConfirm()
  }
  const buttons = [
    { text: '取消', onPress: onClosed },
    { text: '确认', onPress: confirm },
  ]
  Dialog.show({ title, buttons, onCancel: onClosed })
}

const styles = StyleSheet.create({
  list: { backgroundColor: Color._f8f8f8 },
})
