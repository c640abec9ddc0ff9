/*
 * Shows the user's red-packet money above a tip or the record tabs, depending on the platform. The
 * balance is requested when a uid is present and goes into the cash part of the store, from which
 * both the large figure and the withdraw button read. The button works through its conditions one
 * by one and opens the withdrawal screen once they are met. A failed request can be repeated from
 * the figure itself, through the same callback that made the first one.
 */
import { useCallback, useEffect } from 'react'
import { View } from 'react-native'
import { Image } from 'expo-image'
import cashBg from '@/assets/pay/cashBg.png'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import Icon from '@/components/icons/Icon'
import { TipsPhoneCall } from '@/components/lists/TipsPhoneCall'
import { SignInFirst } from '@/components/states/SignInFirst'
import { StyleSheet } from '@/components/StyleSheet'
import { CustomTabBar } from '@/components/tabs/CustomTabBar'
import { TabView } from '@/components/tabs/TabView'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { openHelpAnswer, qsEnum } from '@/features/help/helpAnswers'
import { WeChatBindPopup } from '@/features/signIn/WeChatBindPopup'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'
import { os } from '@/platform/device'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useDispatch, useStore } from '@/store/hooks'
import { Balance } from './Balance'
import { CASH_RED, CashRecords } from './CashRecords'

/** An iPhone shows only what was received in all: withdrawing and the records are for Android. */
const canWithdraw = os === 'android'

/**
 * The hooks stand before the return for a signed-out user because React needs them called in the
 * same order on every render.
 */
export default function Cash() {
  const uid = useStore(({ user }) => user.uid)
  const cash = useStore((state) => state.cash)
  // A missing amount counts as 0 so that its length can be taken below. That 0 is not shown as a
  // balance before the request is done, since Balance waits for isFetched.
  const amountE2 = (canWithdraw ? cash.cashAmtE2 : cash.totalAmtE2) ?? 0
  const dispatch = useDispatch()

  // Off Android the value of right is false, which leaves the header without the help entry.
  useHeader({ right: canWithdraw && { title: '查看帮助', onPress: () => openHelpAnswer(qsEnum.hongbao) } })

  // The callback stays the same while dispatch does. The effect below depends on it, so a new
  // function on each render would send a new request each time.
  const loadBalance = useCallback(() => dispatch(Actions.cash.fetchUserCash()), [dispatch])
  useEffect(() => {
    if (uid) loadBalance()
  }, [loadBalance, uid])

  if (!uid) return <SignInFirst />
  // The figure shrinks by 2 design pixels per character of the raw amount: 0 gives 92 - 2 = 90,
  // and 123456, shown as 1,234.56, gives 92 - 12 = 80.
  return (
    <>
      <View style={styles.amountBlock}>
        <Image source={cashBg} style={StyleSheet.absoluteFill} />
        <View style={styles.figures}>
          <Text style={styles.caption}>{canWithdraw ? '可提现红包(元)' : '累计红包(元)'}</Text>
          <Balance
            amountE2={amountE2}
            request={cash}
            onRetry={loadBalance}
            color={Color._fff}
            fontSize={92 - 2 * String(amountE2).length}
          />
        </View>
        {canWithdraw && <WithdrawButton />}
      </View>
      {canWithdraw ? <RecordTabs key={uid} /> : <TipsPhoneCall />}
    </>
  )
}

function WithdrawButton() {
  const hasWeChat = useStore(({ user }) => Boolean(user.weChat))
  const { cashAmtE2, isFetched } = useStore(({ cash }) => cash)

  // The order of the checks matters. The WeChat binding comes first, and the balance is judged
  // only once it is fetched, as otherwise a user whose balance is still unknown could be told
  // there is nothing to withdraw.
  function goWithdraw() {
    if (!hasWeChat) return WeChatBindPopup.show()
    // The user sees the balance arrive, and presses again.
    if (!isFetched) return dispatchAndWait(Actions.cash.fetchUserCash({ showLogin: true }))
    // An amount of 0 ends in the message; 1, the smallest whole amount, is enough to go on.
    if (cashAmtE2 > 0) NavigationService.navigate('Withdraw')
    else Toast.show({ message: '没有红包可提现' })
  }

  return (
    <Touchable style={styles.button} onPress={goWithdraw}>
      <Icon name="cashBag" fill={Color._fff} size={styles.buttonIcon} />
      <Text style={styles.buttonText}>提现到微信</Text>
    </Touchable>
  )
}

/**
 * The parent gives this a key of uid, so another account starts again on the first tab. Index 0
 * lists what was received, the other index the withdrawals.
 */
function RecordTabs() {
  return (
    <>
      <View style={styles.notice}>
        <Text style={styles.noticeText}>因用户支付时使用的支付渠道手续费不同，同一来源的红包可能金额不同</Text>
      </View>
      <TabView
        tabs={['红包获得记录', '红包提现记录']}
        renderTabBar={(bar) => (
          <CustomTabBar {...bar} backgroundColor={Color.card} style={styles.tabBar} line={styles.tabLine} />
        )}
        renderPage={(index) => <CashRecords queryType={index === 0 ? 'Q_GET' : 'Q_WITHDRAW'} />}
      />
    </>
  )
}

const styles = StyleSheet.create({
  amountBlock: {
    height: '270px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '20px',
    paddingHorizontal: '30px',
    backgroundColor: CASH_RED,
  },
  figures: { flex: 1 },
  caption: { fontSize: '26px', color: Color._fff_85 },
  button: {
    width: '248px',
    height: '96px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: '10px',
    borderWidth: 1,
    borderRadius: '48px',
    borderColor: Color._fff,
  },
  buttonIcon: { width: '37px', height: '37px' },
  buttonText: { fontSize: '28px', fontWeight: '500', color: Color._fff },
  notice: { height: '76px', alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFF0F0' },
  noticeText: { fontSize: '22px', color: CASH_RED },
  tabBar: { height: '96px', borderBottomWidth: StyleSheet.hairlineWidth, borderColor: Color.divider },
  tabLine: { borderRadius: '4px', backgroundColor: CASH_RED },
})
