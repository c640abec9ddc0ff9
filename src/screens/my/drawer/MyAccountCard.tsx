/*
 * Shows the account card with the user's red packet income and, for role users, a coin item that
 * is not yet available. The amount is passed in by the parent; the card loads nothing itself. Each
 * item opens an explanatory dialog, and the income dialog leads on to a fuller guide. Steps along
 * the income path are recorded as clicks.
 */
import { ImageBackground } from 'expo-image'
import { View } from 'react-native'
import accountBg from '@/assets/my/accountBg.png'
import { Color } from '@/components/Color'
import { formatMoney } from '@/components/format/money'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { Dialog } from '@/overlays/Dialog'
import { recordClick } from './mineEvents'

function explainCoins() {
  Dialog.show({ title: 'Varno说明', subTitle: '每1颗Varno等值于1元人民币', buttons: [{ text: '知道了' }] })
}

/**
 * Reached only from the income dialog's first button. The click is recorded before the navigation.
 */
function openIncomeGuide() {
  recordClick('总收入-更多说明')
  NavigationService.navigate('RedBag')
}

/**
 * Opening the dialog, asking for more and acknowledging are recorded under three different names,
 * so the outcomes can be told apart.
 */
function explainIncome() {
  recordClick('总收入')
  Dialog.show({
    title: '收入说明',
    subTitle: '总收入包含抽奖收益和分销收益等',
    buttons: [
      { text: '更多说明', onPress: openIncomeGuide },
      { text: '知道了', onPress: () => recordClick('总收入-知道了') },
    ],
  })
}

/**
 * `totalAmtE2` is in hundredths, so 123456 is shown as 1,234.56. It is undefined until the user's
 * data has been loaded.
 */
export function MyAccountCard({ totalAmtE2, isRoleUser }: { totalAmtE2?: number; isRoleUser: boolean }) {
  return (
    <ImageBackground source={accountBg} style={styles.card}>
      <Text style={styles.label}>我的账户</Text>
      <View style={styles.items}>
        {isRoleUser && <Item title="Varno(颗)" value="即将上线" isDimmed onPress={explainCoins} />}
        <Item title="红包(元)" value={formatMoney(totalAmtE2, { grouped: true })} onPress={explainIncome} />
      </View>
    </ImageBackground>
  )
}

/**
 * `isDimmed` changes only the look of the value; a dimmed item can still be pressed.
 */
interface ItemProps {
  title: string
  value: string
  isDimmed?: boolean
  onPress(): void
}

/**
 * The whole item is the touch target, and the question mark is just a hint. The value is cut to
 * one line, so a long amount cannot make the card taller.
 */
function Item({ title, value, isDimmed, onPress }: ItemProps) {
  return (
    <Touchable style={styles.item} onPress={onPress}>
      <View style={styles.titleRow}>
        <Text style={styles.title}>{title}</Text>
        <Icon name="quesCircle" size={styles.question} fill={Color._fff_45} />
      </View>
      <Text numberOfLines={1} style={[styles.value, isDimmed && styles.dimmed]}>
        {value}
      </Text>
    </Touchable>
  )
}

/**
 * `item` has `flex: 1`: two items share the width equally, and a lone income item takes all of it.
 * `dimmed` shrinks the font but inherits the line height of 56 from `value`, which keeps both
 * items equally tall.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: '30px',
    marginHorizontal: '30px',
    padding: '30px',
    borderRadius: '12px',
    backgroundColor: '#38383F',
    overflow: 'hidden',
  },
  label: { fontSize: '28px', fontWeight: '600', color: Color.lightYellowColor },
  items: { flexDirection: 'row', marginTop: '24px' },
  item: { flex: 1, gap: '6px' },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: '8px' },
  title: { fontSize: '24px', color: Color._fff_85 },
  question: { width: '26px', height: '26px' },
  value: { fontSize: '40px', lineHeight: '56px', fontWeight: '600', color: Color.lightYellowColor },
  dimmed: { fontSize: '30px', fontWeight: '400', color: Color._fff_45 },
})
