/*
 * Loads a buyer's profile into the store by order id and shows what is filled in. Raw codes are
 * first turned into labels, then empty facts are dropped, and only what remains decides between
 * the profile and the empty notice. The name, the facts and the invested categories are separate
 * blocks.
 */
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { Avatar } from '@/components/pictures/Avatar'
import { ScrollView } from '@/components/ScrollView'
import { EmptyList } from '@/components/states/EmptyList'
import { useRecordLoad } from '@/components/states/useRecordLoad'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import {
  EAvailableAsset,
  EKycGender,
  incomeLabelOf,
  investedLabelsOf,
  labelOf,
} from '@/features/questions/investorProfile'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Actions } from '@/store/actions'
import { useStore } from '@/store/hooks'

/** The investment profile of an order's buyer. */
export default function Purchaser({ route }: ScreenProps<'Purchaser'>) {
  const orderId = textParam(route.params.orderId) ?? ''
  // Read straight from the store, so a profile kept there from an earlier visit can be shown while
  // the request is still running.
  const buyer = useStore((state) => state.purchaserInfo[orderId])
  const { placeholder, isGone } = useRecordLoad({
    id: orderId,
    isPersonal: true,
    request: (onRefused) => Actions.purchaserInfo.fetchInvestInfo({ orderId, onRefused }),
  })

  // The placeholder stands in until there is a record. isGone is checked as well, because a stored
  // buyer could otherwise still be shown for a record that is gone.
  if (!buyer || isGone) return placeholder

  // A buyer may have no userKyc. The empty object then makes the five fields undefined instead of
  // letting the destructuring throw.
  const { name, gender, income, availableAsset, invested } = buyer.userKyc ?? {}
  const avatar = buyer.userInternal?.avatar
  const investedTypes = investedLabelsOf(invested)
  // Labels are worked out before the filter, so a fact without a label loses its whole row. If
  // only the income has a label, rows holds one entry.
  const rows = [
    { label: '性别', value: labelOf(EKycGender, gender) },
    { label: '家庭年收入', value: incomeLabelOf(income) },
    { label: '当前可投资金额', value: labelOf(EAvailableAsset, availableAsset) },
  ].filter(({ value }) => value)

  // The avatar does not count here: a buyer with a picture but no name, facts or categories gets
  // the empty notice. The picture is also drawn only inside the name's block.
  if (!name && rows.length === 0 && !investedTypes) return <EmptyList desc="暂无资料" />
  return (
    <ScrollView>
      {Boolean(name) && (
        <View style={[styles.block, styles.row]}>
          <Text style={styles.name}>{name}</Text>
          {Boolean(avatar) && <Avatar imgUri={avatar} avatarSize="96px" />}
        </View>
      )}
      <View style={styles.block}>
        {rows.map(({ label, value }) => (
          <View key={label} style={[styles.row, styles.fact]}>
            <Text style={styles.label}>{label}</Text>
            <Text style={styles.value}>{value}</Text>
          </View>
        ))}
      </View>
      {investedTypes !== '' && (
        <View style={[styles.block, styles.invested]}>
          <Text style={styles.label}>投资过的产品类别</Text>
          <Text style={styles.value}>{investedTypes}</Text>
        </View>
      )}
    </ScrollView>
  )
}

/**
 * The name takes the free width through flex, which keeps the avatar at the right edge. Facts
 * align on the baseline, overriding the centring in row.
 */
const styles = StyleSheet.create({
  block: { marginTop: '20px', paddingHorizontal: '30px', backgroundColor: Color.card },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: '30px' },
  fact: { alignItems: 'baseline' },
  invested: { gap: '16px', paddingVertical: '30px' },
  name: { flex: 1, fontSize: '40px', fontWeight: 'bold', color: Color.defaultTextColor },
  label: { fontSize: '28px', color: Color.descTextColor },
  value: { fontSize: '28px', lineHeight: '42px', fontWeight: '500', color: Color.defaultTextColor },
})
