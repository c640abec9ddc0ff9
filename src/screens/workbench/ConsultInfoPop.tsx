/*
 * Shows a sheet with what a buyer has stated about their income, assets and past investments. The
 * caller passes both the buyer of the order, for the title and picture, and the fetched profile,
 * for the content. Codes in the profile are turned into labels first, and most parts without a
 * label are left out. Hiding the sheet removes it from the overlay layer.
 */
import { View } from 'react-native'
import type { Buyer } from '@/api/answers/consultation'
import type { Kyc } from '@/api/answers/user'
import { Color } from '@/components/Color'
import { nameFormat } from '@/components/format/textCutting'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { Avatar, MASTER } from '@/components/pictures/Avatar'
import { TitledSheet } from '@/components/popups/TitledSheet'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { EAvailableAsset, incomeLabelOf, investedLabelsOf, labelOf } from '@/features/questions/investorProfile'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'

/**
 * The keys are the gender codes of the profile. 'FEMALE' gives 女士 and, through a separate test in
 * the sheet, the pink badge.
 */
const salutations = { MALE: '先生', FEMALE: '女士' }

interface Props extends LayerProps {
  /**
   * May be missing, so every read of the buyer in the sheet is optional.
   */
  userDetail?: Buyer
  investInfoData: Kyc
}

function InfoSheet({ userDetail: buyer, investInfoData: profile, removeComponent }: Props) {
  // An empty label means that there is no salutation to show, and the badge is then not drawn.
  const salutation = labelOf(salutations, profile.gender)

  // The title uses the name from the order, cut by nameFormat, while the body prefers the name in
  // the profile and falls back to the order's when that is empty. The list of invested products is
  // the one part that stays when empty, with 暂无 in its place.
  return (
    <TitledSheet
      title={`${nameFormat(buyer?.name, 20)} 的投资信息`}
      picture={<Avatar imgUri={buyer?.pic} avatarSize="42px" tagSize="16px" type={buyer?.isMaster ? MASTER : null} />}
      onHidden={removeComponent}
    >
      {() => (
        <View style={styles.body}>
          <View style={styles.nameLine}>
            <Text numberOfLines={1} style={styles.name}>
              {profile.name || buyer?.name}
            </Text>
            {salutation !== '' && (
              <Text style={[styles.badge, profile.gender === 'FEMALE' && styles.pink]}>{salutation}</Text>
            )}
          </View>
          <Figure icon="income" title="家庭年收入" value={incomeLabelOf(profile.income)} />
          <Figure icon="availAmt" title="当前可投资金额" value={labelOf(EAvailableAsset, profile.availableAsset)} />
          <View style={styles.card}>
            <Text style={styles.title}>
              投资过的产品类别：<Text style={styles.types}>{investedLabelsOf(profile.invested) || '暂无'}</Text>
            </Text>
          </View>
        </View>
      )}
    </TitledSheet>
  )
}

function Figure({ icon, title, value }: { icon: IconName; title: string; value: string }) {
  // An unanswered question takes its whole card away, icon and title included, instead of leaving
  // a blank figure.
  if (value === '') return null
  return (
    <View style={styles.card}>
      <Icon name={icon} size="medium" />
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  )
}

/** The buyer's investment profile, for the adviser who serves them. */
export const ConsultInfoPop = FixedComponent(InfoSheet)

/**
 * In the name line the name may shrink and the badge may not, so a long name is cut to its one
 * line while the salutation stays whole. The badge hides its overflow because iOS does not
 * otherwise clip a Text's background to its rounded corners.
 */
const styles = StyleSheet.create({
  body: { gap: '20px', padding: '30px', paddingBottom: '50px' },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: '16px', marginBottom: '10px' },
  name: { flexShrink: 1, fontSize: '40px', fontWeight: 'bold', color: Color.defaultTextColor },
  badge: {
    flexShrink: 0,
    paddingHorizontal: '14px',
    borderRadius: '18px',
    fontSize: '22px',
    lineHeight: '36px',
    color: Color._fff,
    backgroundColor: '#42A6FC',
    overflow: 'hidden',
  },
  pink: { backgroundColor: '#FF7FA5' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: '20px',
    padding: '30px',
    borderRadius: '12px',
    backgroundColor: Color._f8f8f8,
  },
  title: { flex: 1, fontSize: '26px', lineHeight: '42px', color: Color.descTextColor },
  value: { fontSize: '32px', fontWeight: '600', color: Color.defaultTextColor },
  types: { fontWeight: '600', color: Color.defaultTextColor },
})
