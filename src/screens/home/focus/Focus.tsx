import { Image } from 'expo-image'
import { useCallback, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { View, type ListRenderItem } from 'react-native'
import type { Moment } from '@/api/answers/home'
import loginBg from '@/assets/focus/loginBg.png'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { RightButton } from '@/components/headers/HeaderButton'
import { PagedList } from '@/components/lists/PagedList'
import { StyleSheet } from '@/components/StyleSheet'
import { NavigationService } from '@/navigation/NavigationService'
import type { ScreenProps } from '@/navigation/routes'
import type { SpaceRequest } from '@/slices/home'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { useFirstRecommend } from './FirstRecommend'
import { MomentItem } from './MomentItem'
import { Recommends } from './Recommends'

const fetchPage = (request: SpaceRequest) => Actions.home.fetchSpace({ showLoading: false, refresh: false, ...request })

/** What the advisers whom a person follows have done. */
export default function Focus({ navigation }: ScreenProps<'Focus'>) {
  const uid = useStore((state) => state.user.uid)
  const space = useStore((state) => state.home.space)
  const hasAnsweredOffer = useStore((state) => state.global.isFirstRecommendShowed[uid])
  const dispatch = useDispatch()
  const hasOpened = useRef(false)

  const reload = useCallback(
    () => void dispatch(fetchPage({ page: 1, softRefresh: true, showLoading: true })),
    [dispatch],
  )

  // Every sign-in and sign-out takes the feed out of the store.
  const isNewPerson = uid !== '' && !space
  const load = useEffectEvent(() => {
    if (!hasOpened.current) {
      hasOpened.current = true
      reload()
      if (uid && !hasAnsweredOffer) dispatch(Actions.home.fetchFirstRecommend())
    } else if (isNewPerson) {
      dispatch(fetchPage({ page: 1, softRefresh: true, showToast: false }))
      dispatch(Actions.home.fetchFirstRecommend())
    }
  })
  useLayoutEffect(() => load(), [isNewPerson])
  useLayoutEffect(() => navigation.setOptions({ headerRight }), [navigation])
  useFirstRecommend(reload)

  if (!uid) return <SignInPrompt />

  const { moments, hasNext, recommends, lastPageNo = 1, ...flags } = space ?? {}
  const hasEnded = Boolean(moments?.length) && !hasNext
  return (
    <PagedList
      waitsForScroll
      onEndReachedThreshold={0.2}
      style={styles.list}
      contentContainerStyle={styles.moments}
      data={moments}
      keyExtractor={({ momentId }) => String(momentId)}
      renderItem={renderMoment}
      {...(hasEnded && { ListFooterComponent: <Recommends advisers={rowsOf(recommends)} /> })}
      hasMore={hasNext}
      refreshing={flags.refreshing}
      isFetching={flags.isLoadMore}
      isFetched={Boolean(moments)}
      isError={flags.isError}
      onRetry={reload}
      onRefresh={() => dispatch(fetchPage({ page: 1, refresh: true }))}
      onLoadMore={() => dispatch(fetchPage({ page: lastPageNo + 1, isLoadMore: true }))}
    />
  )
}

const renderMoment: ListRenderItem<Moment> = ({ item }) => <MomentItem itemData={item} />

const headerRight = () => (
  <RightButton
    title="关注设置"
    tintColor={Color.defaultTextColor}
    style={styles.settings}
    onPress={() => NavigationService.navigate('MyFocus')}
  />
)

function SignInPrompt() {
  return (
    <View style={styles.prompt}>
      <View style={styles.picture}>
        <Image source={loginBg} style={StyleSheet.absoluteFill} />
        <ThemeButton
          text="登录"
          buttonWrapStyle={styles.signIn}
          onPress={() => NavigationService.toSignIn({ showDialog: true })}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  list: { backgroundColor: Color._f8f8f8 },
  moments: { paddingTop: '20px' },
  settings: { marginRight: '30px' },
  prompt: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Color.card },
  picture: { width: '728px', height: '1000px', alignItems: 'center', justifyContent: 'flex-end' },
  signIn: { width: '254px', marginBottom: '139px', borderRadius: '48px' },
})
