/*
 * Presents one consultation service with its adviser, introduction and evaluations, and leads on
 * to the order form. useRecordLoad requests the record and supplies what to show until it is
 * there, while the content itself is read from the store by id. Pulling down requests the same
 * record again, and sharing and booking both use the record on display.
 */
import { View } from 'react-native'
import { EEventId, stats } from '@/api/analytics'
import { Color } from '@/components/Color'
import { withoutLineBreaks } from '@/components/format/lineBreaks'
import { shareButton } from '@/components/headers/headerItems'
import { useHeader } from '@/components/headers/useHeader'
import { RefreshControl } from '@/components/lists/RefreshControl'
import { SectionTitle } from '@/components/lists/SectionTitle'
import { Avatar, MASTER } from '@/components/pictures/Avatar'
import { ScrollView } from '@/components/ScrollView'
import { useRecordLoad } from '@/components/states/useRecordLoad'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { RichTextWebView } from '@/components/webViews/RichTextWebView'
import { CommentTags } from '@/features/questions/evaluations/CommentTags'
import { ShareService } from '@/features/share/ShareService'
import { NavigationService } from '@/navigation/NavigationService'
import { flagParam, numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { settings } from '@/settings'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { entry } from '@/store/slice'
import { ConsultButton } from './ConsultButton'
import { PrizeItem } from './PrizeItem'
import { ServiceSummary } from './ServiceSummary'

const { fetchConsultDetail } = Actions.consultDetail

/**
 * Handed to the web view as CSS. The image rule keeps wide pictures inside the text column: on a
 * page 375px wide, the padding of 15px on either side leaves 345px, and a picture of 1200px
 * shrinks to that.
 */
const introductionStyle = `
  * { font-family: PingFangSC-Regular, sans-serif; }
  #article-box { margin: 0; padding: 0 15px 15px; color: #333333; background: #fff; overflow-wrap: break-word; }
  #article-box, #article-box p, #article-box span { font-size: 14px; line-height: 23px; text-align: justify; }
  #article-box p, #article-box span { margin: 0; padding: 0; }
  img { display: block; max-width: 100%; margin: 15px 0; }`

const record = (label: string) => stats(EEventId.ConsultDetail, { Introduction: label })

/** A consultation service, with its evaluations and the way to book it. */
export default function ConsultationDetail({ route }: ScreenProps<'ConsultationDetail'>) {
  const id = numberParam(route.params.consultId)
  // Gives the store lookup and the request a value even without a usable id, so the hooks below
  // can run on every render.
  const consultId = id ?? ''
  const isHot = flagParam(route.params.isHot) ? 1 : 0
  const stored = useStore((state) => entry(state.consultDetail, consultId))
  const refreshing = useStore((state) => state.consultDetail.refreshing)
  const dispatch = useDispatch()
  // Gets the id as it was parsed, possibly undefined, and not the fallback. The request passes
  // onRefused on, so that the hook hears of a refusal.
  const { placeholder, isGone } = useRecordLoad({
    id,
    request: (onRefused) => fetchConsultDetail({ consultId, isHot, refresh: false, showLoading: true, onRefused }),
  })
  // A record that is gone counts as absent even if the store still holds a copy, so the
  // placeholder is shown and not the old content.
  const service = isGone ? undefined : stored

  async function share() {
    // The header is set up before the record has arrived, so its share button can be pressed when
    // there is nothing to share yet.
    if (!service?.title) return
    await ShareService.share({
      type: 'news',
      title: withoutLineBreaks(service.title),
      description: service.intro,
      webpageUrl: `${settings.h5Host}/pages/consult/index?consultId=${consultId}`,
      imageUrl: service.masterDetail?.officePic,
    })
  }

  useHeader({ background: Color.card, right: shareButton(share) })

  // Has to stay below all the hooks, since React needs the same hooks in the same order on each
  // render. A record without a title is treated as not loaded.
  if (!service?.title) return placeholder

  const { title, priceE2, serveTimeDesc, masterDetail: adviser } = service
  // Unlike the first load, this one asks for no loading display, because the refresh control
  // already shows the progress.
  const refresh = () => dispatch(fetchConsultDetail({ consultId, isHot, refresh: true, showLoading: false }))

  function showAllEvaluations() {
    record('全部评价按钮')
    NavigationService.navigate('CommentsList', { consultId, title })
  }

  function book() {
    record('开始预约按钮')
    // The order form takes this screen's place, so going back from it does not return here. The
    // title, price, time and adviser's name travel as parameters, and the form shows them without
    // loading the service again.
    NavigationService.replace('ConsultOrder', { consultId, title, priceE2, serveTimeDesc, masterName: adviser?.name })
  }

  // The conditions are turned into booleans because a bare 0 or empty string before && would be
  // rendered itself, and React Native does not accept loose text inside a View. A peopleNum of 0
  // is passed on as undefined. Pressing the adviser only records the event, and an activeOpacity
  // of 1 keeps the press from dimming anything.
  return (
    <>
      <ScrollView refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}>
        <View style={[styles.block, styles.top]}>
          <ServiceSummary title={title} peopleNum={service.peopleNum || undefined} goodPercent={service.goodPercent} />
          <Touchable activeOpacity={1} style={styles.adviser} onPress={() => record('达⼈头像')}>
            <Avatar imgUri={adviser?.officePic} avatarSize="108px" tagSize="26px" type={MASTER} />
            <Text numberOfLines={1} style={styles.name}>
              {adviser?.name}
            </Text>
          </Touchable>
        </View>
        {Boolean(service.content) && (
          <View style={styles.block}>
            <SectionTitle title="服务简介" showMore={false} />
            <RichTextWebView htmlContent={service.content} customStyle={introductionStyle} />
          </View>
        )}
        {Boolean(service.hasComment) && (
          <View style={styles.block}>
            <SectionTitle title="服务评价" moreTxt="查看所有评价" onPress={showAllEvaluations} />
            <CommentTags tags={service.tags} style={styles.tags} />
            {rowsOf(service.commentList).map((evaluation, index) => (
              <PrizeItem key={index} {...evaluation} />
            ))}
          </View>
        )}
      </ScrollView>
      <ConsultButton priceE2={priceE2} serveTimeDesc={serveTimeDesc} btnTitle="开始预约" submitFunc={book} />
    </>
  )
}

const styles = StyleSheet.create({
  block: { marginBottom: '20px', backgroundColor: Color.card },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: '36px',
    paddingLeft: '30px',
  },
  adviser: { width: '200px', alignItems: 'center', gap: '12px', paddingHorizontal: '20px' },
  name: { maxWidth: '100%', fontSize: '24px', color: Color.descTextColor },
  tags: { paddingHorizontal: '30px' },
})
