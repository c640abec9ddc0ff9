/*
 * Puts together the product home from entry cards, fund tools and recommended products. Two checks
 * come before the content: a signed-out user gets a sign-in prompt, and a user whose channels do
 * not include this one gets a full-page picture. The recommendations come from one hook, whose
 * fetch function serves both pull-to-refresh and the retry button. Its loading and failure flags,
 * together with whether there is anything to show, choose between waiting, error and footer.
 */
import { Image } from 'expo-image'
import { useState } from 'react'
import { View } from 'react-native'
import { askToSignIn } from '@/api/feedback'
import bgProduct from '@/assets/product/bgProduct.png'
import bgSMmain from '@/assets/product/bgSMmain.png'
import imgRMBanner from '@/assets/product/imgRMBanner.png'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { RefreshControl } from '@/components/lists/RefreshControl'
import { ScrollView } from '@/components/ScrollView'
import { ErrorState } from '@/components/states/ErrorState'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { LoggedInBanner } from '@/features/advisers/LoggedInBanner'
import { NavigationService } from '@/navigation/NavigationService'
import { hasEnded } from '@/screens/product/funds/privateFund'
import { ProductFooter } from '@/screens/product/ProductNotices'
import { useRole } from '@/screens/product/useRole'
import { EChannel, getInvestorChannelId } from '@/slices/channels'
import { useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { EntryCards } from './EntryCards'
import { FundTools } from './FundTools'
import { RecommendedFunds, RecommendedInsurance } from './Recommendations'
import { SMProductBlock } from './SMProductBlock'
import { useRecommendations } from './useRecommendations'

/**
 * Applied after ended funds are removed.
 */
const MAX_PRIVATE_FUNDS = 5

/** The product home. */
export function VarnoTab() {
  // Reduced to a boolean inside the selector, so a change from one uid to another does not by
  // itself cause a render. This and the other hooks must stay above the early returns below.
  const isSignedIn = useStore((state) => Boolean(state.user.uid))
  const channels = rowsOf(useStore((state) => state.user.channelList))
  const { isUser, isFUND } = useRole()
  // The cards stay as they were when the home opened.
  const [offersInsurance] = useState(!isFUND)
  const { fundList, privateList, insureList, isLoading, hasFailed, fetchData } = useRecommendations(isSignedIn)
  // Filtering comes first so that ended funds use up no places: of seven funds with three ended,
  // the remaining four are shown.
  const privateFunds = privateList.filter((fund) => !hasEnded(fund)).slice(0, MAX_PRIVATE_FUNDS)
  // Counts the filtered list, so private funds that have all ended do not pass for content.
  const hasProducts = privateFunds.length > 0 || fundList.length > 0 || insureList.length > 0

  if (!isSignedIn) return <SignInPrompt />

  const ownChannel = getInvestorChannelId(EChannel.varno)
  // An empty channel list lets the user through; the picture appears only when channels are
  // present and none of them is this one.
  if (channels.length > 0 && !channels.some(({ investorChannelId }) => investorChannelId === ownChannel)) {
    return <Image source={bgSMmain} accessibilityLabel="当前渠道暂未开放产品" style={styles.page} />
  }

  // The error needs both a failure and nothing to show, so products still at hand stay visible
  // without it. Waiting appears only while loading with no products; otherwise the footer closes
  // the page. The refresh control is held at false, so it does not reflect loading.
  return (
    <ScrollView refreshControl={<RefreshControl refreshing={false} onRefresh={fetchData} />}>
      {isUser && <LoggedInBanner imgUrl={imgRMBanner} jumpUrl={() => NavigationService.navigate('ACNScreen')} />}
      <EntryCards offersInsurance={offersInsurance} />
      <FundTools />
      {!hasProducts && hasFailed && (
        <View>
          <ErrorState onRetry={fetchData} />
        </View>
      )}
      <SMProductBlock smProductList={privateFunds} />
      <RecommendedFunds funds={fundList} />
      <RecommendedInsurance products={insureList} />
      {hasProducts || !isLoading ? <ProductFooter /> : <Waiting />}
    </ScrollView>
  )
}

/**
 * Replaces the whole home, so the cards and tools are not reachable before sign-in. The picture is
 * stretched to fill the area behind the centred text and button.
 */
function SignInPrompt() {
  return (
    <View style={styles.prompt}>
      <Image source={bgProduct} contentFit="fill" style={StyleSheet.absoluteFill} />
      <Text style={styles.promptText}>登录后可浏览以下内容</Text>
      <ThemeButton text="立即登录" buttonWrapStyle={styles.signIn} onPress={askToSignIn} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  prompt: { flex: 1, alignItems: 'center', justifyContent: 'center', marginHorizontal: '30px' },
  promptText: { fontSize: '26px', color: Color.descTextColor },
  signIn: { width: '400px', marginTop: '58px', marginBottom: 0 },
})
