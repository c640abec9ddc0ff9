/*
 * Confirms a booked consultation and tells the user how the call will come. The adviser's name
 * comes from the route, while the card for investment details follows a flag in the store. The
 * page has two ways on, finishing or filling in the details, and both log the same event with a
 * different result before they navigate.
 */
import { View } from 'react-native'
import { EEventId, stats } from '@/api/analytics'
import booked from '@/assets/pay/booked.png'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { addPadForiPhoneX } from '@/components/notchPadding'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useStore } from '@/store/hooks'
import { Result, ResultLine, ResultPage } from './ResultPage'

/**
 * The name goes straight into the first sentence, so the text relies on the route carrying it.
 */
export default function ConsultResult({ route }: ScreenProps<'ConsultResult'>) {
  const masterName = textParam(route.params.masterName)

  // It replaces this screen instead of adding one, so going back from the consultation page
  // doesn't lead to the finished booking again.
  function complete() {
    stats(EEventId.ConsultDetail, { Result: '完成' })
    NavigationService.replace('Consultation')
  }

  return (
    <ResultPage onDone={complete}>
      <Result picture={booked} title="预约已完成" />
      <ResultLine>
        {masterName}将会在24小时内通过 <Text style={styles.bold}>170号段电话</Text> 联系您
      </ResultLine>
      <ResultLine>
        请不要开启<Text style={styles.bold}>手机勿扰模式</Text>或<Text style={styles.bold}>屏蔽陌生电话</Text>
        ，以防金牌理财师无法电话呼叫接入
      </ResultLine>
      <InvestmentCard />
      <View style={styles.notes}>
        <Text style={styles.note}>若超过24小时未能成功建联将自动退款</Text>
        <Text style={styles.note}>为保证服务质量，通话将会被录音</Text>
      </View>
    </ResultPage>
  )
}

/**
 * With details on file the card is plain and offers a change. Without them it takes the theme
 * colour and asks for them.
 */
function InvestmentCard() {
  const hasKyc = useStore(({ user }) => Boolean(user.hasKyc))
  // Both colours must change together with the background: without details the card is blue, and
  // the usual dark text would be hard to read on it.
  const titleColor = hasKyc ? Color.defaultTextColor : Color._fff
  const color = hasKyc ? Color.lightTextColor : Color._fff

  // This adds a screen on top, unlike the finish button, so the user can come back here. The card
  // reads the flag from the store and changes its look once the flag does.
  function open() {
    stats(EEventId.ConsultDetail, { Result: '完善信息' })
    NavigationService.navigate('CompleteInfo')
  }

  return (
    <Touchable activeOpacity={0.8} style={[styles.card, !hasKyc && styles.blueCard]} onPress={open}>
      <View style={styles.cardTexts}>
        <Text style={[styles.cardTitle, { color: titleColor }]}>{hasKyc ? '我的投资信息' : '完善个人投资信息'}</Text>
        <Text style={[styles.cardText, { color }]}>方便金牌理财师提供更适合您的咨询建议</Text>
      </View>
      {hasKyc && <Text style={[styles.cardText, { color }]}>修改</Text>}
      <Icon name="arrow" size={styles.arrow} fill={color} />
    </Touchable>
  )
}

/**
 * The notes grow to take the free height and align to its end, which puts them at the bottom of
 * the page.
 */
const styles = StyleSheet.create({
  bold: { fontWeight: '600', color: Color.defaultTextColor },
  card: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '10px',
    marginVertical: '60px',
    padding: '36px',
    borderRadius: '16px',
    backgroundColor: Color.card,
    boxShadow: [{ offsetX: 0, offsetY: '4px', blurRadius: '24px', color: Color._000_10 }],
  },
  blueCard: { backgroundColor: Color.themeColor },
  cardTexts: { flex: 1, gap: '10px' },
  cardTitle: { fontSize: '32px', fontWeight: '600' },
  cardText: { fontSize: '24px' },
  arrow: { width: '22px', height: '22px' },
  notes: { flexGrow: 1, justifyContent: 'flex-end', paddingBottom: addPadForiPhoneX('40px') },
  note: { fontSize: '24px', lineHeight: '40px', textAlign: 'center', color: Color.lightTextColor },
})
