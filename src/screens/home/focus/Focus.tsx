/*
 * Shows the feed of a signed-in person, or a prompt to sign in. Pages are fetched into the store
 * and read back from there. The screen starts its own first load and loads again when a sign-in
 * leaves a uid without a feed. The recommendation hook gets the same reload function, so an
 * answered offer refreshes the list.
 */
import { Image } from 'expo-image'
import { useCallback, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { View } from 'react-native'
import { askToSignIn } from '@/api/feedback'
import loginBg from '@/assets/focus/loginBg.png'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { BaseListComponent, FIRST_LOAD, type PageLoad } from '@/components/lists/BaseListComponent'
import { StyleSheet } from '@/components/StyleSheet'
import { NavigationService } from '@/navigation/NavigationService'
import { momentIdOf } from '@/slices/home'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { useFirstRecommend } from './FirstRecommend'
import { MomentItem } from './MomentItem'
import { Recommends } from './Recommends'

/**
 * Translates the list's page request into the action's parameters. A load that shows its spinner
 * is also a soft refresh.
 */
const fetchPage = ({ pageNo, ...flags }: PageLoad) =>
  Actions.home.fetchSpace({ ...flags, page: pageNo, softRefresh: flags.showLoading })

/** What the advisers whom a person follows have done. */
export default function Focus() {
  const uid = useStore((state) => state.user.uid)
  const space = useStore((state) => state.home.space)
  const hasAnsweredOffer = useStore((state) => state.global.isFirstRecommendShowed[uid])
  const dispatch = useDispatch()
  const hasOpened = useRef(false)

  const reload = useCallback(() => void dispatch(fetchPage(FIRST_LOAD)), [dispatch])

  // Every sign-in and sign-out takes the feed out of the store.
  const isNewPerson = uid !== '' && !space
  // An effect event sees the current uid and answer without making them dependencies, so a change
  // in either does not load by itself.
  const load = useEffectEvent(() => {
    // The first run loads whoever is there, even without a uid. Later runs act only for a new
    // person.
    if (!hasOpened.current) {
      hasOpened.current = true
      reload()
      if (uid && !hasAnsweredOffer) dispatch(Actions.home.fetchFirstRecommend())
    } else if (isNewPerson) {
      // Loads without spinner or toast. The offer is fetched without a look at the stored answer,
      // because useFirstRecommend tests that before it shows anything.
      dispatch(Actions.home.fetchSpace({ page: 1, softRefresh: true, showLoading: false, showToast: false }))
      dispatch(Actions.home.fetchFirstRecommend())
    }
  })
  // Runs again when the feed arrives and isNewPerson turns false, and then does nothing. A failed
  // load leaves it true, so there is no loop of requests.
  useLayoutEffect(() => load(), [isNewPerson])
  useFirstRecommend(reload)
  useHeader({
    right: { title: '关注设置', titleStyle: styles.settings, onPress: () => NavigationService.navigate('MyFocus') },
  })

  if (!uid) return <SignInPrompt />

  // The list must not load by itself, since load has already asked for the first page. Keys join
  // type and id because two kinds may share a number. The recommendations wait until no further
  // page is expected.
  return (
    <BaseListComponent
      dataList={space?.moments}
      paging={space}
      fetchData={(pageLoad) => dispatch(fetchPage(pageLoad))}
      autoLoad={false}
      waitsForScroll
      onEndReachedThreshold={0.2}
      keyExtractor={(moment) => `${moment.type}/${momentIdOf(moment)}`}
      renderItem={({ item }) => <MomentItem itemData={item} />}
      ListFooterComponent={space?.hasMore ? undefined : <Recommends advisers={rowsOf(space?.recommends)} />}
      style={styles.list}
      contentContainerStyle={styles.moments}
    />
  )
}

/**
 * Needs no navigation after a sign-in: the new uid in the store makes Focus render the list in its
 * place.
 */
function SignInPrompt() {
  return (
    <View style={styles.prompt}>
      <View style={styles.picture}>
        <Image source={loginBg} style={StyleSheet.absoluteFill} />
        <ThemeButton text="登录" buttonWrapStyle={styles.signIn} onPress={askToSignIn} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  list: { backgroundColor: Color._f8f8f8 },
  moments: { paddingTop: '20px' },
  settings: { fontSize: '30px', color: Color.defaultTextColor },
  prompt: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Color.card },
  picture: { width: '728px', height: '1000px', alignItems: 'center', justifyContent: 'flex-end' },
  signIn: { width: '254px', marginBottom: '139px', borderRadius: '48px' },
})
