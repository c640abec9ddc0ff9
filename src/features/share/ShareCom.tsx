import { EEventId, stats } from '@/api/analytics'
import { ButtonContent } from '@/components/buttons/ButtonContent'
import { Color } from '@/components/Color'
import { truncateText } from '@/components/format/textCutting'
import { localTimeFormat, type Time } from '@/components/format/timeFormats'
import Icon, { type IconSize } from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { generateShareImg } from '@/features/posters/generateShareImg'
import { Toast } from '@/overlays/Toast'
import { settings } from '@/settings'
import { getUid } from '@/store/session'
import { SHARE_CHANNEL_TIMELINE, SHARE_CHANNEL_WX, type ShareChannel } from './channels'
import type { LcsShareInfo } from './lcsShareInfo'
import { reportNewsShare } from './shareConfig'
import type { ShareItem } from './ShareItem'
import { ShareService } from './ShareService'

interface Flash {
  data: { newsId: number; content: string; time: Time }
  /** With it the poster carries the sharer's avatar, and leads to their business card. */
  getLcsShareInfo?(): Promise<LcsShareInfo | null>
  needLogin?: boolean
}

interface Props extends Flash {
  shareIcon?: IconName
  shareIconSize?: IconSize
}

/** The button under a news flash: it goes to WeChat as a poster, and without WeChat as a link to copy. */
export function ShareCom({ shareIcon = 'share', shareIconSize, ...flash }: Props) {
  const share = () => openShare(flash).catch(apologise)
  return (
    <Touchable hitSlop={slop(20)} style={styles.button} onPress={share}>
      <ButtonContent spinnerColor={Color.lightTextColor} style={styles.content}>
        <Icon name={shareIcon} size={shareIconSize} />
        <Text style={styles.text}>分享</Text>
      </ButtonContent>
    </Touchable>
  )
}

async function openShare(flash: Flash) {
  const { newsId, content } = flash.data
  stats(EEventId.newsflashes, { newsTitle: content })
  const channels = await ShareService.getAvailableChannels({ needLogin: flash.needLogin })
  if (!channels) return
  const imageUrl = channels.includes(SHARE_CHANNEL_WX) ? await drawPoster(flash) : undefined

  const itemOf = (channel: ShareChannel): ShareItem =>
    channel === SHARE_CHANNEL_WX || channel === SHARE_CHANNEL_TIMELINE
      ? {
          channel,
          type: 'image',
          imageUrl,
          title: '图片标题',
          description: '图片描述',
          onClick: () => reportNewsShare(newsId, 'NEWS_STATISTIC_TYPE_LIST'),
        }
      : {
          channel,
          type: 'news',
          title: 'Varnolo，让投资变简单',
          description: `【${truncateText(content, 35)}】分享自Varnolo`,
          webpageUrl: `${settings.mobileSiteUrl} 。`,
        }
  await ShareService.showShareOverlay(channels.map(itemOf))
}

async function drawPoster({ data, getLcsShareInfo }: Flash) {
  const texts = { tag: '快讯', title: data.content, time: localTimeFormat(data.time) }
  if (!getLcsShareInfo)
    return generateShareImg({ template: 'NORMAL', ...texts, qrCodeParams: { s: 'news', s2: data.newsId } })

  const info = await getLcsShareInfo()
  if (!info) throw new Error('no card share info')
  const { url, ...sharer } = info
  return generateShareImg({ template: 'NEWSCRAD', ...texts, ...sharer, qrCodeParams: { s: 'news', s2: getUid(), url } })
}

function apologise(error: unknown) {
  stats(EEventId.newsflashes, { error: error instanceof Error ? error.name + error.message : String(error) })
  Toast.show({ message: 'Lumo开小差了，稍后回来' })
}

const styles = StyleSheet.create({
  button: { width: '136px', alignItems: 'flex-end' },
  content: { gap: '8px' },
  text: { fontSize: '24px', color: Color.lightTextColor },
})
