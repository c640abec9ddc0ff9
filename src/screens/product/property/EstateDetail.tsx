import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import type { Id } from '@/api/answers/common'
import { Color } from '@/components/Color'
import { getH5Url, isH5Origin } from '@/components/format/addresses'
import { backButton, shareButton } from '@/components/headers/headerItems'
import { PageHeader } from '@/components/headers/PageHeader'
import { GoneState } from '@/components/states/GoneState'
import { StyleSheet } from '@/components/StyleSheet'
import { usePageUrl } from '@/components/webViews/usePageUrl'
import { useClosePage } from '@/features/campaign/CampaignPage'
import type { Linkable } from '@/features/products/goProductDetail'
import { darkButton, ShareActionBar, type BarButton, type BarTab } from '@/features/share/ShareActionBar'
import { NavigationService } from '@/navigation/NavigationService'
import { functionParam, idParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { appUserAgent, textOf, type Message } from '@/platform/webPage'
import { PRODUCT_GONE } from '@/screens/product/MissingProduct'
import { ProductPage, usePageHistory } from '@/screens/product/ProductPage'
import { Actions } from '@/store/actions'
import { useDispatch } from '@/store/hooks'
import { isRecord } from '@/store/merge'
import { ESTATE_PAGE_PATH, useEstateShare } from './useEstateShare'

/** Further down, the header no longer lies over the page's picture. */
const WHITE_HEADER_OFFSET = 100

const optionOf = ({ option }: Message): Message => (isRecord(option) ? option : {})

function openPdf({ name, fixAndroidURL }: Message) {
  const uri = textOf(fixAndroidURL)
  if (uri) NavigationService.push('WebView', { source: { uri }, headerProps: { title: textOf(name) } })
}

/** An overseas property, as a page of our own host. */
export default function EstateDetail({ route: { params } }: ScreenProps<'EstateDetail'>) {
  const estateId = idParam(params.estateId)

  if (estateId === undefined) {
    return (
      <>
        <PageHeader />
        <GoneState text={PRODUCT_GONE} />
      </>
    )
  }
  return <EstatePage key={estateId} estateId={estateId} onLinkProduct={functionParam(params.onLinkProduct)} />
}

function EstatePage({ estateId, onLinkProduct }: Linkable & { estateId: Id }) {
  const uri = usePageUrl(getH5Url(ESTATE_PAGE_PATH, { estateId }), ['clientId', 'sid', 'udid'])
  const dispatch = useDispatch()
  const [isScrolled, setScrolled] = useState(false)
  const [showsBars, setShowsBars] = useState(true)
  const [hasFailed, setFailed] = useState(false)
  const { estateName, hasShareIds, setShare, share } = useEstateShare(estateId)
  const { frame, onNavigationStateChange, goBack } = usePageHistory()
  const close = useClosePage()

  function openAssistant() {
    dispatch(Actions.estate.fetchEstateReport({ operateType: 'ASSISTANT', estateId }))
    NavigationService.navigate('ProductExplain', { pointId: 'domestic' })
  }

  async function link() {
    if (await onLinkProduct?.()) close()
  }

  function fail() {
    setFailed(true)
    // A page that has failed cannot bring the bars back.
    setShowsBars(true)
  }

  const assistantTab: BarTab = {
    title: '咨询了解',
    iconName: 'product_consult2',
    iconSize: { width: '40px', height: '40px' },
    onPress: openAssistant,
  }
  const mainButton: BarButton = onLinkProduct
    ? { ...darkButton, btnTxt: '关联该产品', iconName: 'shop_link', btnPress: link }
    : { btnTxt: '分享', btnTextStyle: styles.bold, btnPress: share }

  return (
    <>
      {showsBars && (
        <Header
          title={estateName}
          isWhite={isScrolled || hasFailed}
          onBack={goBack}
          onShare={hasShareIds ? share : undefined}
        />
      )}
      <ProductPage
        ref={frame}
        uri={uri}
        userAgentSuffix={appUserAgent()}
        reports={{
          setShare: (message) => setShare(optionOf(message)),
          scroll: (message) => setScrolled(Number(optionOf(message).scrollY) > WHITE_HEADER_OFFSET),
          hideView: () => setShowsBars((shown) => !shown),
        }}
        requests={{ openPdf: (message) => openPdf(optionOf(message)) }}
        isOwnOrigin={isH5Origin}
        onNavigationStateChange={onNavigationStateChange}
        onLoadStart={() => setFailed(false)}
        onError={fail}
      />
      {showsBars && <ShareActionBar tabList={[assistantTab]} {...mainButton} />}
    </>
  )
}

interface HeaderProps {
  title?: string
  /** Otherwise it is transparent, with its buttons on dark discs. */
  isWhite: boolean
  onBack(): void
  onShare?(): unknown
}

const DISC_ICON_SIZE = { width: '34px', height: '34px' } as const

function Header({ title, isWhite, onBack, onShare }: HeaderProps) {
  const isFocused = useIsFocused()
  const button = isWhite ? { style: styles.button } : { style: [styles.button, styles.disc], iconSize: DISC_ICON_SIZE }

  return (
    <PageHeader
      title={isWhite ? title : undefined}
      left={{ ...backButton(onBack), ...button }}
      right={onShare ? { ...shareButton(onShare), ...button } : null}
      background={isWhite ? Color.card : 'transparent'}
      tint={isWhite ? undefined : Color._fff}
      barStyle={isWhite || !isFocused ? 'dark-content' : 'light-content'}
      style={styles.header}
    />
  )
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, right: 0, left: 0 },
  button: { width: '60px', height: '60px' },
  disc: { borderRadius: '30px', backgroundColor: Color._000_20 },
  bold: { fontWeight: 'bold' },
})
