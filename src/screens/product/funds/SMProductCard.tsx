/*
 * Draws one private fund as a card that opens the fund when pressed. The role of the user decides
 * which figures are filled in, and the state of the fund decides the colours. Both are worked out
 * before the markup, which then only places ready texts and styles. Names, tags, reservation and
 * formats come from the helpers in `privateFund`, and the role is handed on to the one that opens
 * the fund.
 */
import { memo } from 'react'
import { View } from 'react-native'
import type { PrivateFund } from '@/api/answers/product'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { figureFont } from '@/features/products/figureFont'
import { Tags } from '@/screens/product/Tags'
import { useRole, type Role } from '@/screens/product/useRole'
import {
  badgeOf,
  displayNameOf,
  formatMinimum,
  formatNetValue,
  formatYield,
  hasEnded,
  openPrivateFund,
  reservationOf,
  tagsOf,
} from './privateFund'

/** Only a user with a fund role sees the figures. */
function figuresOf(fund: PrivateFund, { isFUND, isOnlyRM }: Role) {
  // Without the fund role a hint takes the place of the yield, and users with `isOnlyRM` get a
  // different one. `minimum` is missing from this result, so the card shows `--` for it.
  if (!isFUND) return { summary: isOnlyRM ? '详询客户经理' : '签约可见', netValue: '--' }
  return {
    summary: formatYield(fund.annualProfitEst),
    netValue: formatNetValue(fund.accumulateNetValue),
    minimum: formatMinimum(fund.reserveMinAmount),
  }
}

/**
 * `memo` spares a card whose `fund` is still the same object when the list renders again. A change
 * reported by `useRole` still gets through.
 */
export const SMProductCard = memo(function SMProductCard({ fund }: { fund: PrivateFund }) {
  const role = useRole()
  // The yellow is used only when the reservation brings no colour of its own.
  const { label, color = Color._ffc900, dateLine } = reservationOf(fund)
  // `minimum` is a bare number as text, and the card adds the unit: `100` becomes `100万`. The
  // hints in `summary` are coloured like a yield, since only `--` is left grey.
  const { summary, netValue, minimum } = figuresOf(fund, role)
  const isEnded = hasEnded(fund)
  // For a running fund this is `false`, which React Native skips in a style list. For an ended one
  // it has to come last in each list, so that its grey wins over the colours before it, including
  // the one set inline on the status.
  const endedText = isEnded && styles.endedText
  const endedBox = isEnded && styles.endedBox
  // Passed as a plain colour and not as a style, because `Tags` takes it for text and border
  // separately.
  const tagColor = isEnded ? Color._000_25 : Color._fe7849

  return (
    <Touchable activeOpacity={0.8} style={styles.card} onPress={() => openPrivateFund(fund, role)}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={[styles.title, endedText]}>
          {fund.reserveName}
        </Text>
        <View style={[styles.status, { backgroundColor: color }, endedBox]}>
          <Text style={[styles.statusText, endedText]}>{label}</Text>
        </View>
      </View>
      <Text style={[styles.name, endedText]}>{displayNameOf(fund)}</Text>

      <View style={[styles.line, styles.tags]}>
        <Icon name={badgeOf(fund)} size={{ width: fund.marketingLabel === '16' ? '50px' : '30px', height: '30px' }} />
        <Tags tags={tagsOf(fund)} color={tagColor} borderColor={tagColor} style={styles.tagRow} />
      </View>

      <View style={styles.figures}>
        <View style={styles.left}>
          <Text style={[styles.figure, figureFont, summary !== '--' && styles.yield, endedText]}>{summary}</Text>
          <Text style={[styles.note, endedText]}>{fund.stageProfitType}</Text>
        </View>
        <View style={styles.centre}>
          <Text style={[styles.figure, figureFont, endedText]}>{netValue}</Text>
          <Text style={[styles.note, endedText]}>累计净值</Text>
        </View>
        <View style={styles.right}>
          <Text style={[styles.figure, figureFont, endedText]}>{minimum ? `${minimum}万` : '--'}</Text>
          <Text style={[styles.note, endedText]}>起投金额</Text>
        </View>
      </View>

      <View style={[styles.date, endedBox]}>
        <Text style={[styles.note, endedText]}>{dateLine}</Text>
      </View>
    </Touchable>
  )
})

/**
 * The three figures share the width equally. The outer ones are aligned to the edges and the
 * middle one is centred, so long values grow away from the borders of the card.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: '30px',
    marginHorizontal: '30px',
    padding: '30px',
    borderRadius: '8px',
    backgroundColor: Color.card,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: '10px' },
  title: { flex: 1, fontSize: '32px', lineHeight: '48px', fontWeight: 'bold', color: Color._000_85 },
  status: { paddingHorizontal: '10px', borderRadius: '8px' },
  statusText: { fontSize: '24px', lineHeight: '36px', color: Color._000_65 },
  name: { fontSize: '24px', lineHeight: '36px', color: Color._000_45 },
  tags: { marginVertical: '20px' },
  tagRow: { flex: 1 },
  figures: { flexDirection: 'row' },
  left: { flex: 1 },
  centre: { flex: 1, alignItems: 'center' },
  right: { flex: 1, alignItems: 'flex-end' },
  figure: { fontSize: '34px', lineHeight: '58px', color: Color._000_65 },
  yield: { color: Color._f2610a },
  note: { fontSize: '20px', lineHeight: '30px', color: Color._000_45 },
  date: {
    marginTop: '20px',
    paddingVertical: '10px',
    paddingLeft: '20px',
    borderRadius: '4px',
    backgroundColor: Color._ffc900_10,
  },
  endedText: { color: Color._000_25 },
  endedBox: { backgroundColor: Color._f6f6f6 },
})
