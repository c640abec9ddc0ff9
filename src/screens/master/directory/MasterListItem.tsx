/*
 * Draws one row of the adviser lists from a uid alone. The record comes from masterObj and the
 * newer count of followers from followObject, so the lists hold ids and a changed record shows
 * wherever it is drawn. The identity type settles the badge, which in turn decides the page that a
 * press opens and whether the fields of expertise are shown.
 */
import { memo } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { Avatar } from '@/components/pictures/Avatar'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { useStore } from '@/store/hooks'
import { getUid } from '@/store/session'
import { entry } from '@/store/slice'

/** In place of a rate, for an adviser whom nobody has rated yet. */
const NEWCOMER = '新入驻'

interface Props {
  uid: string
  /** The row opens a new question to the adviser instead of their page, except on the user's own row. */
  asksQuestion?: boolean
}

/** An adviser or an institution as a row that opens their page. */
export const MasterListItem = memo(function MasterListItem({ uid, asksQuestion = false }: Props) {
  const record = useStore((state) => entry(state.masterObj, uid))
  const latestFansCount = useStore((state) => state.followObject[uid]?.fansCount)
  // An id without a record takes no room in the list. The return follows the hooks, whose order
  // must not change.
  if (!record) return null

  const { identityType, goodCommentRate } = record
  // Whatever is neither MASTER nor LCS, a missing type included, counts as an organization and
  // opens CompanyInfo.
  const badge = identityType === 'MASTER' ? 'master' : identityType === 'LCS' ? 'lcs' : 'organization'

  function open() {
    // Tested first, so with asksQuestion even an organization's row opens a question. The user's
    // own uid is read at the press and leads on to the page instead.
    if (asksQuestion && uid !== getUid()) NavigationService.push('QaOnline', { uid })
    else if (badge === 'organization') NavigationService.navigate('CompanyInfo', { instituteId: uid })
    else NavigationService.navigate('MasterIndex', { uid })
  }

  // Boolean() keeps an empty rate from becoming a bare child of the View, which React Native does
  // not accept outside a Text. The dot goes with the rate, so a newcomer's row ends after the
  // followers.
  return (
    <Touchable activeOpacity={0.8} style={styles.row} onPress={open}>
      <Avatar imgUri={record.avatar} identityType={badge} avatarSize="108px" tagSize="24px" />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.intro}>
          {record.briefIntro}
        </Text>
        <Text numberOfLines={1} style={styles.name}>
          {record.name}
        </Text>
        <View style={styles.facts}>
          <Text style={styles.fact}>{latestFansCount || record.fansCount || 0}人关注</Text>
          {Boolean(goodCommentRate) && goodCommentRate !== NEWCOMER && (
            <>
              <View style={styles.dot} />
              <Text style={styles.fact}>{goodCommentRate}好评度</Text>
            </>
          )}
        </View>
        {badge === 'master' && (
          <Text numberOfLines={1} style={styles.fact}>
            擅长领域：{record.bestFieldStr}
          </Text>
        )}
      </View>
    </Touchable>
  )
})

/**
 * The divider belongs to the texts, not to the row: it starts after the padding (30), the avatar
 * (108) and the gap (36), at 174 units from the left.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: '36px',
    paddingTop: '60px',
    paddingHorizontal: '30px',
    backgroundColor: Color.card,
  },
  texts: {
    flex: 1,
    gap: '10px',
    paddingRight: '72px',
    paddingBottom: '40px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  intro: { fontSize: '30px', lineHeight: '42px', fontWeight: '500', color: Color.defaultTextColor },
  name: { fontSize: '26px', lineHeight: '36px', color: Color.descTextColor },
  facts: { flexDirection: 'row', alignItems: 'center', gap: '12px' },
  fact: { fontSize: '24px', lineHeight: '34px', color: Color.lightTextColor },
  dot: { width: '4px', height: '4px', borderRadius: '2px', backgroundColor: Color.lightTextColor },
})
