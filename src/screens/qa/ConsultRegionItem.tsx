/*
 * Draws one adviser as a card: portrait, introduction, fields, lowest price and the titles of the
 * services offered. The whole card is one press target, and the number of services decides where a
 * press leads. ChooseServicePopup gets the same navigation function that the card uses directly,
 * so both ways end on the same detail screen.
 */
import { memo } from 'react'
import { View } from 'react-native'
import type { Consultation } from '@/api/answers/consultation'
import type { Consultant } from '@/api/answers/home'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { formatMoneyShort } from '@/components/format/money'
import Icon from '@/components/icons/Icon'
import { Avatar } from '@/components/pictures/Avatar'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { rowsOf } from '@/store/merge'
import { ChooseServicePopup } from './ChooseServicePopup'

/**
 * Needs nothing from the card, so it lives outside the component and is one and the same function
 * for all cards.
 */
const goConsultDetail = ({ consultId }: Consultation) => NavigationService.navigate('ConsultationDetail', { consultId })

/** An adviser with the consultations that they offer. */
export const ConsultRegionItem = memo(function ConsultRegionItem({ consultant }: { consultant: Consultant }) {
  // The default of 0 lets the count be compared without a check for undefined. The comparison also
  // yields a real boolean, whereas a bare 0 before && would itself be rendered.
  const { masterDetail: adviser, peopleNum = 0, minPriceE2, maxPriceE2 } = consultant
  // The result is mapped and measured below without any check, so an adviser without a list relies
  // on rowsOf to supply an array.
  const services = rowsOf(consultant.consultList)
  const fields = rowsOf(adviser?.bestFields).map(({ categoryName }) => categoryName)

  function open() {
    const [first] = services
    // Exactly one service opens at once, since there is nothing to choose. Any other number goes
    // to the popup.
    if (first && services.length === 1) goConsultDetail(first)
    else ChooseServicePopup.show({ consultList: services, goConsultDetail })
  }

  // The button has no handler of its own, because opening is the card's job. A missing minimum
  // becomes -1 and hides the price, while a minimum of 0 is shown. The suffix 起 marks a range: 100
  // and 300 get it, 100 and 100 do not.
  return (
    <Touchable activeOpacity={0.8} style={styles.card} onPress={open}>
      <View style={styles.row}>
        <Avatar imgUri={adviser?.officePic} avatarSize="90px" tagSize="24px" />
        <View style={styles.texts}>
          <View style={styles.nameLine}>
            <Text numberOfLines={1} style={styles.name}>
              {adviser?.name}
            </Text>
            {peopleNum > 0 && <Text style={styles.note}> · {peopleNum}人聊过</Text>}
          </View>
          <Text numberOfLines={1} style={styles.intro}>
            {adviser?.briefIntro}
          </Text>
          <Text numberOfLines={2} style={styles.note}>
            擅长领域：{fields.join('、')}
          </Text>
        </View>
        <View style={styles.offer}>
          <BlockButton text="咨询" btnCellStyle={styles.pill} btnTextStyle={styles.pillText} />
          {(minPriceE2 ?? -1) >= 0 && (
            <Text style={styles.unit}>
              <Text style={styles.price}>{formatMoneyShort(minPriceE2)}</Text>Varno币{minPriceE2 !== maxPriceE2 && '起'}
            </Text>
          )}
        </View>
      </View>
      {services.map(({ consultId, title }) => (
        <View key={consultId} style={styles.service}>
          <Icon name="callphone" size="tiny" />
          <Text numberOfLines={1} style={styles.serviceName}>
            {title}
          </Text>
        </View>
      ))}
    </Touchable>
  )
})

/**
 * The service rows are indented by 110px, the avatar's 90px plus the row's gap of 20px, so they
 * line up with the adviser's name.
 */
const styles = StyleSheet.create({
  card: {
    gap: '14px',
    padding: '30px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
    backgroundColor: Color.card,
  },
  row: { flexDirection: 'row', gap: '20px', marginBottom: '6px' },
  texts: { flex: 1, gap: '8px' },
  nameLine: { flexDirection: 'row', alignItems: 'baseline' },
  name: { flexShrink: 1, fontSize: '30px', fontWeight: 'bold', color: Color.defaultTextColor },
  intro: { fontSize: '24px', color: Color.descTextColor },
  note: { flexShrink: 0, fontSize: '22px', color: Color.lightTextColor },
  offer: { alignItems: 'flex-end', gap: '14px' },
  pill: { width: '120px', height: '54px', borderRadius: '27px' },
  pillText: { fontSize: '26px' },
  price: { fontSize: '30px', fontWeight: '600' },
  unit: { fontSize: '20px', color: Color.priceColor },
  service: { flexDirection: 'row', alignItems: 'center', gap: '12px', marginLeft: '110px' },
  serviceName: { flex: 1, fontSize: '26px', color: Color.defaultTextColor },
})
