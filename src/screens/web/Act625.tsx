/*
 * Shows a campaign page and answers the messages it sends, which report clicks, share an
 * invitation, sign the user out or open other screens. The keys of `messages` are the names the
 * page uses, so renaming one breaks the page. Values from the page pass through `textOf` before
 * they reach a report or a share.
 */
import { EEventId, stats } from '@/api/analytics'
import { Color } from '@/components/Color'
import { addQuery, getCampaignUrl } from '@/components/format/addresses'
import { StyleSheet } from '@/components/StyleSheet'
import { usePageUrl } from '@/components/webViews/usePageUrl'
import { CampaignPage, CampaignStatusBar, useClosePage } from '@/features/campaign/CampaignPage'
import { ShareService } from '@/features/share/ShareService'
import { NavigationService } from '@/navigation/NavigationService'
import { textOf, type MessageHandlers } from '@/platform/webPage'
import { settings } from '@/settings'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

/** The invitation campaign, whose levels lead into the app. */
export default function Act625() {
  const invite = useStore((state) => state.user.invite)
  // `||` lets an empty WeChat nickname give way to the user's own, and `??` covers the case that
  // neither exists.
  const name = useStore(({ user }) => user.weChat?.nickname || user.nickname) ?? ''
  const dispatch = useDispatch()
  const uri = usePageUrl(getCampaignUrl(settings.act625PageId), ['clientId', 'sid', 'udid'])
  const back = useClosePage()

  function openShare(level: string, shareUrl: string | undefined) {
    // Without an inviter nothing is shared, although the press has already been reported by then.
    if (!invite?.inviter) return
    const { inviter, sign } = invite
    const page = shareUrl || getCampaignUrl(settings.act625LandingPageId)
    ShareService.share({
      type: 'news',
      title: `${name}邀请你一起抢百万`,
      description: 'Varnolo——一个让你变“有钱”的理财规划APP',
      webpageUrl: addQuery(page, { inviter, sign, s: 'act625', s2: level }),
      imageUrl: settings.act625ShareImageUrl,
    })
  }

  const messages: MessageHandlers = {
    reportClick({ clickName, clickData }) {
      const key = textOf(clickName)
      if (key) report(key, textOf(clickData) ?? '')
    },
    back,
    share(message) {
      const level = textOf(message.level) ?? ''
      report('ShareBtn', `shareBtn-${level}`)
      openShare(level, textOf(message.shareUrl))
    },
    logout() {
      back()
      dispatch(Actions.user.signOut())
    },
    moreExplain: () => NavigationService.navigate('RedBag'),
    goAppPage({ level }) {
      // A level other than the three below is still reported, but opens nothing.
      report('goAppPage', `goAppPage-${textOf(level) ?? ''}`)
      if (level === 'LEVEL_TWO') NavigationService.navigateByName('Home', { isScrollToQa: true })
      if (level === 'LEVEL_THREE') NavigationService.navigate('Course')
      // Unlike the two levels above, this one closes the campaign before it opens the next screen.
      if (level === 'LEVEL_FOUR') {
        back()
        NavigationService.navigate('QuickQuestion')
      }
    },
  }

  return (
    <>
      <CampaignStatusBar barStyle="light-content" stripColor={Color.black} />
      <CampaignPage uri={uri} messages={messages} mixedContentMode="always" style={styles.page} />
    </>
  )
}

/**
 * The key becomes the field name: ('ShareBtn', 'shareBtn-LEVEL_TWO') sends { ShareBtn:
 * 'shareBtn-LEVEL_TWO' }.
 */
const report = (key: string, label: string) => stats(EEventId.act625, { [key]: label })

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#09199d' },
})
