/*
 * Shows the user's coin balance with links to the records and the help page. The balance is
 * fetched into the store's asset slice, and Balance gets both the amount and that slice as the
 * state of the request. Without a signed-in user, the screen only asks for a sign-in. Visits and
 * taps are reported to the statistics under one event with different labels.
 */
import { useCallback, useEffect } from 'react'
import { View } from 'react-native'
import { Image } from 'expo-image'
import { Click, EEventId, stats } from '@/api/analytics'
import coinCardBg from '@/assets/pay/coinCardBg.png'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { QuickBar } from '@/components/lists/QuickBar'
import { ScrollView } from '@/components/ScrollView'
import { SignInFirst } from '@/components/states/SignInFirst'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { openHelpAnswer, qsEnum } from '@/features/help/helpAnswers'
import { NavigationService } from '@/navigation/NavigationService'
import { os } from '@/platform/device'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { Balance } from './Balance'

/**
 * The label is the only thing that tells these events apart, so a changed text is counted as a
 * different action.
 */
const track = (label: string) => stats(EEventId.LumoAccount, { [Click]: label })

function openHelp() {
  openHelpAnswer(qsEnum.chongzhi)
  track('查看帮助')
}

function openRecords() {
  NavigationService.navigate('AssetRecord')
  track('交易记录')
}

export default function Asset() {
  const uid = useStore(({ user }) => user.uid)
  const asset = useStore((state) => state.asset)
  const dispatch = useDispatch()

  useHeader({ right: { title: '查看帮助', onPress: openHelp } })

  // Shared by the effect below and the retry in Balance. useCallback keeps it the same function,
  // so the effect doesn't run again on each render.
  const loadBalance = useCallback(() => dispatch(Actions.asset.fetchUserCoin()), [dispatch])
  useEffect(() => {
    // No user, no request. As uid is a dependency, signing in while this screen is open loads the
    // balance, and a change of user loads it again.
    if (uid) loadBalance()
  }, [loadBalance, uid])

  // The empty dependency list reports one entry when the screen mounts and one exit when it
  // unmounts. Covering it with the records screen is no exit as long as it stays mounted.
  useEffect(() => {
    track('进入')
    return () => track('退出')
  }, [])

  // This return must stay below the hooks, because React needs the same hooks to run in each
  // render, signed in or not.
  if (!uid) return <SignInFirst />
  return (
    <ScrollView>
      <View style={styles.card}>
        <Image source={coinCardBg} style={StyleSheet.absoluteFill} />
        <Text style={styles.cardTitle}>Varno币余额</Text>
        <Balance amountE2={asset.coinAmtE2} request={asset} onRetry={loadBalance} color={Color._000_85} fontSize={80} />
        <Text style={styles.notice}>
          *当前仅可查看{os === 'ios' ? '苹果iOS' : '安卓'}系统充值的Varno币余额与交易记录
        </Text>
      </View>
      <QuickBar config={[{ title: '交易记录', onPress: openRecords }]} />
      <View style={styles.tips}>
        <Text style={[styles.tip, styles.tipsTitle]}>贴心提示：</Text>
        <Text style={styles.tip}>1. 您充值的Varno币余额不支持跨平台使用。</Text>
        <Text style={styles.tip}>2. Varno币为虚拟货币，充值后不会过期，且无法提现、退款或转赠他人。</Text>
        {os === 'android' && <Text style={styles.tip}>3. Varno币只能用于本平台的问答和偷听。</Text>}
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  card: { height: '320px', justifyContent: 'center', marginBottom: '20px', paddingHorizontal: '40px' },
  cardTitle: { fontSize: '28px', color: Color._000_65 },
  notice: { marginTop: '28px', fontSize: '22px', color: Color._000_60 },
  tips: { gap: '8px', padding: '30px' },
  tipsTitle: { color: Color.descTextColor },
  tip: { fontSize: '24px', lineHeight: '38px', color: Color.lightTextColor },
})
