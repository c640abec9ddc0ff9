/*
 * Loads one flash by the id in the route and shows it on a card, with a share button once it is
 * there. The store keeps the flash and any failure, and the screen picks out what belongs to its
 * own id. From these it shows one of four states: no id, failed, waiting or loaded. The header's
 * back button and the system's back press share one handler.
 */
import { Image } from 'expo-image'
import { useCallback, useLayoutEffect } from 'react'
import { View } from 'react-native'
import type { NewsFlash } from '@/api/answers/news'
import newsLogo from '@/assets/newsLogo.png'
import { Color } from '@/components/Color'
import { commentTimeFormat } from '@/components/format/timeFormats'
import { shareButton } from '@/components/headers/headerItems'
import { useHeader } from '@/components/headers/useHeader'
import Icon from '@/components/icons/Icon'
import { ScrollView } from '@/components/ScrollView'
import { GoneState } from '@/components/states/GoneState'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { getLcsShareInfo, useOwnProfile } from '@/features/share/lcsShareInfo'
import { apologise, shareFlash } from '@/features/share/shareFlash'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useBackPress } from '@/overlays/backPress'
import { isSameId } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { entry } from '@/store/slice'
import { NoNetworkView } from './NoNetworkView'

/**
 * The card details are passed as a function, so they are asked for only when shareFlash calls it.
 * A failed share ends in apologise and doesn't reject.
 */
function share(data: NewsFlash) {
  const flash = { data, needLogin: true, getLcsShareInfo: () => getLcsShareInfo(data.newsId) }
  return shareFlash(flash, 'NEWS_STATISTIC_TYPE_DETAIL').catch(apologise)
}

/** One news flash in full. Going back leads to the timeline, wherever the user came from. */
export default function NewsDetailScreen({ route, navigation }: ScreenProps<'NewsDetail'>) {
  // textParam only tests the parameter here, and the id goes on in its original form. A missing
  // one becomes '', which load and the render below both check for.
  const newsId = textParam(route.params.newsId) ? route.params.newsId : ''
  // The slice holds the flash that was loaded last, which may be another.
  const flash = useStore(({ newsDetail: { news } }) => (news && isSameId(news.newsId, newsId) ? news : undefined))
  const hasFailed = useStore((state) => entry(state.newsDetail, newsId)?.isError)
  const dispatch = useDispatch()

  const load = useCallback(() => {
    if (newsId) dispatch(Actions.news.fetchNewsDetail({ newsId }))
  }, [dispatch, newsId])
  useLayoutEffect(load, [load])
  useOwnProfile()

  function goToTimeline() {
    // The entry at -2 is the screen just beneath this one. With NewsList there, the user goes back
    // to it, which avoids a second timeline. Otherwise the detail is replaced, so Help, NewsDetail
    // becomes Help, NewsList.
    if (navigation.getState().routes.at(-2)?.name === 'NewsList') NavigationService.back(route.key)
    else NavigationService.replace('NewsList')
  }

  useBackPress(goToTimeline)
  useHeader({
    title: <Icon name="newsTitle" size={styles.title} />,
    background: hasFailed ? Color.card : 'transparent',
    right: flash && shareButton(() => share(flash)),
    onBack: goToTimeline,
  })

  // The order matters. Without an id nothing is ever requested, so the waiting state would never
  // end. A failure comes before the flash, so a failed load shows the retry view even if the store
  // still holds this flash.
  if (!newsId) return <GoneState />
  if (hasFailed) return <NoNetworkView onPress={load} />
  if (!flash) return <Waiting />
  return (
    <ScrollView>
      <View style={styles.card}>
        <Text style={styles.time}>{commentTimeFormat(flash.time)}</Text>
        <Text selectable style={styles.content}>
          {flash.content}
        </Text>
        <Image source={newsLogo} style={styles.logo} />
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  title: { width: '230px', height: '50px' },
  card: { gap: '24px', margin: '30px', padding: '40px', borderRadius: '20px', backgroundColor: Color.card },
  time: { fontSize: '26px', color: Color.lightTextColor },
  content: { fontSize: '32px', lineHeight: '56px', color: Color.defaultTextColor },
  logo: { width: '150px', height: '42px', alignSelf: 'flex-end', marginTop: '16px' },
})
