/*
 * Shows the insurer's web page for one domestic product, with a header for stepping back and, for
 * users who may share, a bar of adviser actions. The route's id starts a fetch into the store, and
 * the page is drawn from the stored record once that fetch has answered. The record sits in a
 * single slot shared by every product, so it is read only after this screen's own answer and
 * cleared when the screen goes away. Scripts injected into the page hide its purchase controls and
 * are restarted on each load and each step back.
 */
import { useEffect } from 'react'
import { View } from 'react-native'
import type { Id } from '@/api/answers/common'
import type { DomesticDetail as Detail } from '@/api/answers/product'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { getInsureShareUrl, withInsureExcessUrl } from '@/components/format/addresses'
import { shareButton } from '@/components/headers/headerItems'
import { useHeader } from '@/components/headers/useHeader'
import Icon from '@/components/icons/Icon'
import { ClearOfToast } from '@/components/states/ClearOfToast'
import { GoneState } from '@/components/states/GoneState'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { ShareActionBar, type BarTab } from '@/features/share/ShareActionBar'
import { EContentType, ESubContentType, getShareParams } from '@/features/share/shareConfig'
import { ShareService } from '@/features/share/ShareService'
import { NavigationService } from '@/navigation/NavigationService'
import { idParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { appUserAgent } from '@/platform/webPage'
import { BackAndClose } from '@/screens/product/BackAndClose'
import { MissingProduct, PRODUCT_GONE } from '@/screens/product/MissingProduct'
import { ProductPage, usePageHistory } from '@/screens/product/ProductPage'
import { useLoadStatus } from '@/screens/product/useLoadStatus'
import { useRole } from '@/screens/product/useRole'
import { isSameId } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { getStore } from '@/store/store'
import { hidePurchaseScript, restartHidingScript } from './hidePurchase.page'

/** A domestic insurance product, as its insurer's own page. */
export default function DomesticDetail({ route }: ScreenProps<'DomesticDetail'>) {
  const insureId = idParam(route.params.insureId)
  if (insureId === undefined) return <GoneState text={PRODUCT_GONE} />
  // The key makes a new product id mount a fresh page, so load status and page history are not
  // carried over from the previous product.
  return <InsurerPage key={insureId} insureId={insureId} />
}

/**
 * Clears the stored record if it belongs to this product. A record without an id is cleared too,
 * because the missing id falls back to insureId and so matches itself. For example, when 11 is
 * left while 12 is stored, the record stays.
 */
function forgetProduct(insureId: Id) {
  const store = getStore()
  const storedId = store?.getState().product.domesticDetail?.basic?.insureId
  // A screen that is still sliding out must not take the next product's record with it.
  if (isSameId(storedId ?? insureId, insureId))
    store?.dispatch(Actions.product.setDomesticDetail({ domesticDetail: null }))
}

function InsurerPage({ insureId }: { insureId: Id }) {
  const storedDetail = useStore((state) => state.product.domesticDetail)
  const invite = useStore((state) => state.user.invite)
  const { isRoleUser: canShare } = useRole()
  const { status, retry } = useLoadStatus(Actions.product.fetchDomesticDetail({ insureId }))
  const { frame, onNavigationStateChange, goBack } = usePageHistory()
  // Until this screen's own answer is there, the stored record may be another product's.
  const detail = status === 'answered' ? storedDetail : undefined

  // The effect does nothing on mount; its cleanup runs when the page unmounts.
  useEffect(() => () => forgetProduct(insureId), [insureId])

  // The frame is absent while MissingProduct is shown, hence the optional call.
  const restartHiding = () => frame.current?.injectJavaScript(restartHidingScript)

  // The script goes in before the step back, because a move inside the page's history need not be
  // a full load that would inject it again.
  function stepBack() {
    restartHiding()
    goBack()
  }

  // Builds the share link from the plain detailUrl, not from the address altered for the web view.
  // The header button is there before the record is, so a press without a detailUrl ends here.
  async function share() {
    if (!detail?.detailUrl) return
    // Taken before the wait, so that an answer arriving after the user has moved on does not open
    // a share sheet over another screen.
    const isStillHere = NavigationService.rememberScreen()
    const ids = await getShareParams({
      contentId: detail.basic?.insureId,
      contentType: EContentType.product,
      subContentType: ESubContentType.subInsure,
    })
    if (!isStillHere()) return
    // Without an answer from getShareParams the link is still built, with an empty share id.
    const webpageUrl = getInsureShareUrl(detail.detailUrl, invite?.inviter, invite?.sign, ids?.shareId ?? '')
    const { shareTitle: title, shareSubTitle: description, shareImageUrl: imageUrl } = detail
    await ShareService.share({ type: 'news', title, description, imageUrl, webpageUrl }, { needLogin: true })
  }

  useHeader({ left: <BackAndClose onBack={stepBack} />, right: canShare && shareButton(share) })

  // This return has to stay below the hooks, which must run in the same order on each render. It
  // covers loading and failure, and also an answer that has no detailUrl.
  if (!detail?.detailUrl) return <MissingProduct status={status} onRetry={retry} />
  return (
    <>
      <ProductPage
        ref={frame}
        hasBottomInset={!canShare}
        uri={withInsureExcessUrl(detail.detailUrl)}
        userAgentSuffix={appUserAgent()}
        injectedJavaScript={hidePurchaseScript}
        onLoadStart={restartHiding}
        onNavigationStateChange={onNavigationStateChange}
        renderError={(reload) => <PageError onRetry={reload} />}
      />
      {canShare && <AdviserBar detail={detail} onShare={share} />}
    </>
  )
}

/**
 * The bottom bar for users who may share: assistant, plan and share. The page above drops its own
 * bottom inset when this bar is present.
 */
function AdviserBar({ detail, onShare }: { detail: Detail; onShare(): unknown }) {
  const dispatch = useDispatch()

  // Reports which action the user took on this product. If basic or one of its ids is undefined,
  // an empty string is sent in its place.
  function report(operateType: 'CONSULT' | 'PLAN') {
    const { companyId = '', insureId = '' } = detail.basic ?? {}
    dispatch(Actions.product.fetchIntentionReport({ operateType, companyId, insureId, agencyCompany: 'SK' }))
  }

  function openAssistant() {
    report('CONSULT')
    NavigationService.navigate('ProductExplain', { pointId: 'domestic' })
  }

  // Passes the plan's address and share texts as route params, so the proposal screen does not
  // depend on the stored record, which is cleared when this page unmounts.
  function openPlan() {
    report('PLAN')
    const { generatePlanUrl, planShareTitle, planShareSubTitle, planShareImageUrl } = detail
    NavigationService.navigate('ProductProposal', {
      generatePlanUrl,
      planShareTitle,
      planShareSubTitle,
      planShareImageUrl,
    })
  }

  const tabs: BarTab[] = [{ title: '私人助理', iconName: 'product_wx', onPress: openAssistant }]
  // The plan tab needs exactly this state; a missing or different value leaves the assistant as
  // the one tab.
  if (detail.openPlanState === 'OPEN_STATE_ON')
    tabs.push({ title: '计划书', iconName: 'product_book', onPress: openPlan })

  return <ShareActionBar tabList={tabs} btnTxt="分享" btnPress={onShare} />
}

/**
 * Drawn in place of a web page that failed to load. onRetry is the web view's own reload, so the
 * product record is not fetched again.
 */
function PageError({ onRetry }: { onRetry(): void }) {
  return (
    <ClearOfToast>
      <View style={styles.badge}>
        <Icon name="product_error" size={{ width: '120px', height: '74px' }} />
      </View>
      <Text style={styles.errorText}>Lumo正在升级数据</Text>
      <Text style={styles.errorText}>请稍后访问</Text>
      <ThemeButton text="重试" buttonWrapStyle={styles.retry} onPress={onRetry} />
    </ClearOfToast>
  )
}

/**
 * The badge's radius is half its side, 90px of 180px, which makes it a circle.
 */
const styles = StyleSheet.create({
  badge: {
    width: '180px',
    height: '180px',
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: '30px',
    borderRadius: '90px',
    backgroundColor: '#F8F0E6',
  },
  errorText: { fontSize: '24px', lineHeight: '40px', color: Color.lightTextColor },
  retry: { width: '220px', height: '76px', marginVertical: '40px' },
})
