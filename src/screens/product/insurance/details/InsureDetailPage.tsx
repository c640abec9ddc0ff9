/*
 * Puts the load, the failure states and the actions of an insurance product around sections that
 * the calling screen supplies. The screen reads the record from the store and passes its common
 * part in; this code asks for the record through `fetchDetail` and shows the sections as the store
 * fills. An id is required before anything loads, so the outer component settles that case and the
 * inner one can count on it. The bottom bar works from the same id and common part, also while the
 * record is still on its way.
 */
import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { Id } from '@/api/answers/common'
import type { InsureBasic } from '@/api/answers/product'
import { Color } from '@/components/Color'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { GoneState } from '@/components/states/GoneState'
import { StyleSheet } from '@/components/StyleSheet'
import { ShareActionBar, type BarTab } from '@/features/share/ShareActionBar'
import { NavigationService } from '@/navigation/NavigationService'
import type { Routes } from '@/navigation/routes'
import { MissingProduct, PRODUCT_GONE } from '@/screens/product/MissingProduct'
import { useLoadStatus } from '@/screens/product/useLoadStatus'
import type { DetailsRequest } from '@/slices/product'
import { Actions } from '@/store/actions'
import type { Action } from '@/store/catalog'
import { useDispatch } from '@/store/hooks'

interface Props {
  insureId: Id | undefined
  /** The stored record's common part, once there is one. */
  basic: InsureBasic | undefined
  fetchDetail(request: DetailsRequest): Action
  /** With it the bar offers "对比", which opens the basket with this product. */
  contrast?: Pick<Routes['Contrast'], 'insureType' | 'dividendType'>
  style?: StyleProp<ViewStyle>
  /** The sections. They also show, empty, while the record loads. */
  children: ReactNode
}

/** The frame of the five detail screens of overseas insurance: it loads the record, and has the bottom bar. */
export function InsureDetailPage({ insureId, ...page }: Props) {
  // Without an id there is nothing to request, so the page ends here, before the hook that loads.
  if (insureId === undefined) return <GoneState text={PRODUCT_GONE} />
  // The key mounts a fresh page when the id changes, so the load status of one product is not
  // carried over to the next.
  return <LoadedPage {...page} key={insureId} insureId={insureId} />
}

function LoadedPage({ insureId, basic, fetchDetail, contrast, style, children }: Props & { insureId: Id }) {
  const { status, retry } = useLoadStatus(fetchDetail({ insureIdList: [insureId], showLoading: true }))

  // A stored record outweighs a failed load: with `basic` present the sections stay, whatever the
  // status. The failure page needs both a missing record and a load that has ended.
  if (!basic && status !== 'loading') return <MissingProduct status={status} onRetry={retry} />
  return (
    <>
      <ScrollView style={style} contentContainerStyle={styles.sections}>
        {children}
      </ScrollView>
      <InsureDetailBottomBar insureId={insureId} basic={basic} contrast={contrast} />
    </>
  )
}

const tabStyle = {
  iconSize: { width: '40px', height: '40px' },
  tabTxtStyle: { color: Color.lightTextColor },
} as const

function InsureDetailBottomBar({ insureId, basic, contrast }: Pick<Props, 'basic' | 'contrast'> & { insureId: Id }) {
  const dispatch = useDispatch()

  function openAssistant(operateType: 'PLAN' | 'CONSULT') {
    // The bar can be pressed before the record is there, and the company id is then reported as 0.
    // The report is dispatched before the assistant's screen opens.
    dispatch(Actions.product.fetchIntentionReport({ operateType, companyId: basic?.companyId ?? 0, insureId }))
    NavigationService.navigate('ProductExplain', { pointId: operateType === 'PLAN' ? 'plan' : 'counsel' })
  }

  const openBasket = () =>
    NavigationService.navigate('Contrast', { ...contrast, insureId, insureName: basic?.insureName })

  const contrastTab: BarTab = { ...tabStyle, title: '对比', iconName: 'product_pk', onPress: openBasket }
  const planTab: BarTab = {
    ...tabStyle,
    title: '计划书',
    iconName: 'product_book',
    onPress: () => openAssistant('PLAN'),
  }

  return (
    <ShareActionBar
      tabList={contrast ? [contrastTab, planTab] : [planTab]}
      container={styles.bar}
      btnTxt="咨询私人助理"
      btnContainer={styles.button}
      btnTextStyle={styles.buttonText}
      btnPress={() => openAssistant('CONSULT')}
    />
  )
}

/**
 * An inset of 0 is falsy, so the bar then gets a bottom padding of 24px.
 */
const styles = StyleSheet.create({
  sections: { gap: '30px', paddingBottom: '30px' },
  bar: { paddingTop: '24px', paddingBottom: BOTTOM_INSET || '24px' },
  button: { paddingHorizontal: '30px' },
  buttonText: { fontWeight: 'bold', color: '#453519' },
})
