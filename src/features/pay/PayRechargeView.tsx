import { Image } from 'expo-image'
import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import type { RechargeOffers, RechargeOption } from '@/api/answers/pay'
import { Color } from '@/components/Color'
import { formatMoney, formatMoneyShort } from '@/components/format/money'
import Icon from '@/components/icons/Icon'
import type { PanelNav, PanelPageProps } from '@/components/popups/SwitchPanel'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { os } from '@/platform/device'
import { quietly } from '@/platform/quietly'
import { rowsOf } from '@/store/merge'
import { PayButton } from './PayButton'
import { getRechargeList } from './payRequests'
import { rechargeInAppStore, rechargeWithWeChat, trackRecharge } from './recharge'
import { Selected } from './Selected'

export interface RechargeParams {
  /** The price that the balance has to cover. */
  priceE2: number
  coinAmtE2: number
  offers: RechargeOffers
  /** Also shows the balance on the pay page. Rejects after a toast. */
  loadBalance(): Promise<number>
  /** Runs a payment, unless the sheet has one under way. */
  payOnce(payment: () => Promise<void>): unknown
}

/** The page of the pay sheet that tops up the coins. It returns by itself once they cover the price. */
export function PayRechargeView({ nav }: PanelPageProps<RechargeParams>) {
  const { priceE2, loadBalance, payOnce } = nav.params
  const [coinAmtE2, setCoinAmtE2] = useState(nav.params.coinAmtE2)
  const [offers, setOffers] = useState(nav.params.offers)
  const [productId, setProductId] = useState('')
  const isOpen = useRef(false)

  useEffect(() => {
    isOpen.current = true
    return () => void (isOpen.current = false)
  }, [])

  const options = rowsOf(offers.rechargeAmtList)
  const hasSelection = options.some((option) => option.productId === productId)

  function select(option: RechargeOption) {
    if (option.productId === productId) return
    setProductId(option.productId)
    trackRecharge('点击金额', { rechargeAmount: formatMoneyShort(option.CNYAmtE2) })
  }

  async function showBalance(balanceE2: number) {
    // The user may have left while WeChat was open, and going back from the first page would close the sheet.
    if (!isOpen.current) return
    setCoinAmtE2(balanceE2)
    if (balanceE2 < priceE2) setOffers(await getRechargeList())
    else nav.goBack()
  }

  const recharge = os === 'ios' ? rechargeInAppStore : rechargeWithWeChat
  const reload = () => quietly(async () => showBalance(await loadBalance()))

  async function pay() {
    const balanceE2 = await loadBalance().catch(() => null)
    if (balanceE2 === null || !isOpen.current) return
    // The coins of the last recharge can come late, and may be enough.
    if (balanceE2 !== coinAmtE2) await quietly(() => showBalance(balanceE2))
    else await recharge(productId, reload)
  }

  return (
    <>
      <ScrollView style={styles.page}>
        {Boolean(offers.bannerUrl) && <Image source={offers.bannerUrl} style={styles.banner} />}
        <View style={styles.balanceRow}>
          <Icon name="pay_coinLogo" />
          <Text style={styles.balance}>Varno币余额: {formatMoney(coinAmtE2 ?? 0, { grouped: true })}</Text>
        </View>
        <View role="radiogroup" style={styles.grid}>
          {options.map((option) => (
            <Selected
              key={option.productId}
              selected={option.productId === productId}
              style={[styles.option, option.productId === productId && styles.selectedOption]}
              onSelect={() => select(option)}
            >
              <Text style={styles.coins}>{formatMoneyShort(option.coinAmtE2, { grouped: true })}Varno币</Text>
              <Text style={styles.price}>{formatMoneyShort(option.CNYAmtE2, { grouped: true })}元</Text>
            </Selected>
          ))}
        </View>
        <View style={styles.tips}>
          {rowsOf(offers.tipContentList).map(({ iconText, content }, index) => (
            <View key={index} style={styles.tipRow}>
              {Boolean(iconText) && <Text style={styles.tag}>{iconText}</Text>}
              <Text style={styles.tip}>{content}</Text>
            </View>
          ))}
        </View>
      </ScrollView>
      {os === 'ios' ? (
        <PayButton text="确认充值" disabled={!hasSelection} onPress={() => payOnce(pay)} />
      ) : (
        <PayButton
          text="微信充值"
          buttonTheme={hasSelection ? 'green' : 'default'}
          icon="pay_wx"
          iconFill={Color._fff}
          iconSize={styles.weChatIcon}
          disabled={!hasSelection}
          onPress={() => payOnce(pay)}
        />
      )}
    </>
  )
}

PayRechargeView.navOptions = (nav: PanelNav<RechargeParams>) => ({
  title: 'Varno币充值',
  leftBtn() {
    nav.goBack()
    trackRecharge('后退按钮')
  },
})

const styles = StyleSheet.create({
  page: { flex: 1 },
  banner: { width: '750px', height: '72px' },
  balanceRow: { flexDirection: 'row', alignItems: 'center', gap: '12px', padding: '30px' },
  balance: { fontSize: '28px', color: Color.defaultTextColor },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: '21px', paddingLeft: '30px' },
  option: {
    width: '216px',
    height: '128px',
    alignItems: 'center',
    justifyContent: 'center',
    gap: '6px',
    borderWidth: 1,
    borderColor: Color._ddd,
    borderRadius: '12px',
  },
  selectedOption: { borderColor: Color.themeColor, backgroundColor: '#F2FBFF' },
  coins: { fontSize: '28px', fontWeight: '600', color: Color.defaultTextColor },
  price: { fontSize: '24px', color: Color.lightTextColor },
  tips: { gap: '12px', padding: '30px' },
  tipRow: { flexDirection: 'row', alignItems: 'flex-start', gap: '12px' },
  tag: {
    marginTop: '2px',
    paddingHorizontal: '8px',
    borderWidth: 1,
    borderColor: Color.priceColor,
    borderRadius: '6px',
    fontSize: '20px',
    lineHeight: '28px',
    color: Color.priceColor,
  },
  tip: { flex: 1, fontSize: '24px', lineHeight: '36px', color: Color.lightTextColor },
  weChatIcon: { width: '40px', height: '40px' },
})
