/*
 * Lists activities page by page from the store and starts the share of one. The list asks for
 * pages through `fetchActivityList` and reads rows and paging from `receiveVisitors`. A card leads
 * to the detail screen, while its button runs `share`, which prepares the activity first and then
 * lets `ShareService` ask for the content that suits the channel. `offScreenPoster` comes from the
 * same hook as `prepareShare` and has to stay rendered for it.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import type { Activity } from '@/api/answers/receive'
import activityTip from '@/assets/client/activityTip.png'
import activityTipTitle from '@/assets/client/activityTipTitle.png'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { useHeader } from '@/components/headers/useHeader'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { EmptyList } from '@/components/states/EmptyList'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { ShareService } from '@/features/share/ShareService'
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { contentFor } from './activityShare'
import { useActivityShare } from './useActivityShare'

/**
 * Also the number of cards drawn at first, so a full first page is drawn in one go.
 */
const PAGE_SIZE = 5

const openExplanation = () => NavigationService.navigate('ReceiveVisitorsExplain')

/** The ready-made campaigns that an adviser shares to win clients. */
export default function ReceiveVisitors() {
  const activities = useStore((state) => state.receiveVisitors)
  const dispatch = useDispatch()
  // One call serves all the cards, so the screen has one off-screen poster and not one for each
  // card.
  const { prepareShare, offScreenPoster } = useActivityShare()

  async function share(activity: Activity) {
    const prepared = await prepareShare(activity)
    // Without a prepared share there is nothing to send, so `ShareService` is not called. A failed
    // capture alone does not lead here: it is carried on as a null `posterFile`.
    if (!prepared) return
    const options = { showPoster: true, showWxMini: true, needLogin: true }
    // The content is built for a channel when it is asked for: a mini-program card needs the path,
    // a WeChat image the captured file. Awaiting the share keeps the promise that the card's
    // button receives pending until it has ended.
    await ShareService.share((channel) => contentFor(channel, prepared), options)
  }

  useHeader({ tint: Color.defaultTextColor, right: { title: '使用说明', onPress: openExplanation } })

  // The same slice gives the rows and the paging state. The poster is a sibling of the list, not
  // part of a card, so it is not unmounted when a card scrolls out of view.
  return (
    <>
      <BaseListComponent
        dataList={activities.list}
        paging={activities}
        fetchData={({ pageNo, refresh, showLoading }) =>
          dispatch(Actions.receive.fetchActivityList({ pageNo, pageSize: PAGE_SIZE, refreshing: refresh, showLoading }))
        }
        initialNumToRender={PAGE_SIZE}
        keyExtractor={({ activityId }) => String(activityId)}
        renderItem={({ item }) => <ActivityCard activity={item} onShare={() => share(item)} />}
        ListHeaderComponent={<TipBar />}
        ListEmptyComponent={<EmptyList desc="暂无活动" descTxtStyle={styles.emptyText} />}
        contentContainerStyle={styles.list}
      />
      {offScreenPoster}
    </>
  )
}

/**
 * Scrolls with the list as its header and opens the same page as the button in the title bar. The
 * picture has an empty alt because it is decoration; the title is an image too, so its alt carries
 * the words.
 */
function TipBar() {
  return (
    <Touchable activeOpacity={0.8} style={styles.tip} onPress={openExplanation}>
      <View style={styles.tipTexts}>
        <Image source={activityTipTitle} alt="获客秘籍" style={styles.tipTitle} />
        <Text style={styles.tipText}>分享活动获得参与人和TA微信好友的手机号</Text>
      </View>
      <Image source={activityTip} alt="" style={styles.tipPicture} />
    </Touchable>
  )
}

/**
 * The share button stands outside the card's touchable area, so a press on it does not open the
 * detail as well. It is laid over the body by absolute position.
 */
function ActivityCard({ activity, onShare }: { activity: Activity; onShare(): Promise<void> }) {
  const { activityId, title, activityDesc, frontImg } = activity
  // A missing count reads as 0. The short form begins above 100,000: 100000 is shown in full,
  // 100001 as '10万+'.
  const takeNum = activity.takeNum ?? 0

  return (
    <View style={styles.card}>
      <Touchable
        activeOpacity={0.8}
        onPress={() => NavigationService.navigate('ReceiveVisitorsDetail', { activityId })}
      >
        <View>
          <Image source={resizeImgUrl(frontImg, 690)} alt="" transition={150} style={styles.banner} />
          <Text style={styles.participants}>{takeNum > 100_000 ? '10万+' : takeNum}人已参与</Text>
        </View>
        <View style={styles.body}>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <Text numberOfLines={2} style={styles.description}>
            {activityDesc}
          </Text>
        </View>
      </Touchable>
      <ThemeButton text="分享" buttonWrapStyle={styles.share} onPress={onShare} />
    </View>
  )
}

/**
 * The description's right margin keeps it clear of the share button. With the body's padding it
 * ends 30 + 240 = 270px from the card's right edge, and the button reaches in only 30 + 160 =
 * 190px. The body's fixed height keeps the cards equally tall whether the description fills one
 * line or two.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: BOTTOM_INSET },
  emptyText: { color: Color.disabled },
  tip: {
    height: '144px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '30px',
    paddingHorizontal: '30px',
    backgroundColor: '#FDF5EA',
  },
  tipTexts: { flex: 1, gap: '14px' },
  tipTitle: { width: '131px', height: '30px' },
  tipText: { fontSize: '26px', color: Color.gold },
  tipPicture: { width: '112px', height: '92px' },

  card: {
    marginTop: '32px',
    marginHorizontal: '30px',
    borderRadius: '25px',
    backgroundColor: Color.card,
    overflow: 'hidden',
  },
  banner: { height: '300px', backgroundColor: Color._ededed },
  participants: {
    position: 'absolute',
    bottom: '20px',
    left: '30px',
    paddingHorizontal: '12px',
    borderRadius: '6px',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
    fontSize: '20px',
    lineHeight: '32px',
    fontWeight: '600',
    color: Color._fff,
    overflow: 'hidden',
  },
  body: { height: '214px', gap: '30px', padding: '30px' },
  title: { fontSize: '30px', lineHeight: '44px', fontWeight: 'bold', color: Color.defaultTextColor },
  description: { marginRight: '240px', fontSize: '24px', lineHeight: '36px', color: Color.descTextColor },
  share: {
    position: 'absolute',
    right: '30px',
    bottom: '38px',
    width: '160px',
    height: '72px',
    marginVertical: 0,
    marginHorizontal: 0,
  },
})
