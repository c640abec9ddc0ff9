/*
 * Builds a popup panel with a grid of cards, one of which can be selected, and a button that
 * confirms the choice. The tags and both callbacks travel as route parameters, which the page and
 * its header read from the panel's navigation object. The page itself keeps only the selection.
 * The outcome goes back through the callbacks, while the opener gets whatever PopupPanel.show
 * returns, to control the panel with.
 */
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { View } from 'react-native'
import type { IndustryTag } from '@/api/answers/community'
import labelTitle from '@/assets/community/labelTitle.png'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { PopupPanel } from '@/components/popups/PopupPanel'
import type { PanelNav, PanelPageProps } from '@/components/popups/SwitchPanel'
import { ScrollView } from '@/components/ScrollView'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { isIPhoneX } from '@/platform/deviceTraits'
import { GOLD_GRADIENT, ON_GOLD } from './GoldButton'

/**
 * Looked up by the tag's name exactly as it arrives. A name that is not listed still gets a card,
 * but its Icon receives undefined as the name.
 */
const icons = new Map<string, IconName>([
  ['银行', 'community_labelBank'],
  ['保险', 'community_labelInsurance'],
  ['券商', 'community_labelBroker'],
  ['基金', 'community_labelFund'],
  ['资管', 'community_labelAsset'],
  ['投行', 'community_labelInvestment'],
  ['信托', 'community_labelTrust'],
  ['贷款', 'community_labelLoan'],
  ['地产', 'community_labelEstate'],
  ['其他', 'community_labelOther'],
])

export const SELECT_LABEL_TITLE = '请选择一个你的行业标签'

interface Params {
  /**
   * The cards appear in this order, and tagId must be unique, as it is their key.
   */
  selectLabel: readonly IndustryTag[]
  /** The close button was pressed. */
  goBack(): void
  /**
   * Confirming does not close the panel, so whoever handles the choice has to hide it afterwards.
   */
  onSelectLabel(tag: IndustryTag): Promise<unknown>
}

/** Opens the panel in which an adviser chooses their industry, once and for good. */
export const showSelectLabel = (params: Params) =>
  PopupPanel.show({
    routes: { SelectLabel },
    initRouteParams: params,
    style: styles.panel,
    headerStyle: styles.header,
    enableKeyboardAvoid: true,
  })

function SelectLabel({ nav }: PanelPageProps<Params>) {
  const { selectLabel, onSelectLabel } = nav.params
  // Keeps the tag object itself, and a card counts as selected only if it holds the very same
  // object. The parameters must therefore not be swapped for equal copies while the panel is open.
  const [selected, setSelected] = useState<IndustryTag>()
  // Follows the background of the button: dark text on the gold gradient once a tag is selected,
  // white on the plain disabled colour before.
  const textColor = { color: selected ? ON_GOLD : Color._fff }

  // The button stays disabled until a card is selected. The check inside its onPress is still
  // needed for the types, since selected may be undefined there.
  return (
    <>
      <ScrollView style={styles.scroller}>
        <Image source={labelTitle} style={styles.title} />
        <View role="radiogroup" style={styles.grid}>
          {selectLabel.map((tag) => (
            <TagCard
              key={tag.tagId}
              name={tag.tagName}
              isSelected={tag === selected}
              onPress={() => setSelected(tag)}
            />
          ))}
        </View>
      </ScrollView>
      <Touchable
        activeOpacity={0.8}
        disabled={!selected}
        style={styles.button}
        onPress={() => selected && onSelectLabel(selected)}
      >
        {selected && (
          <LinearGradient colors={GOLD_GRADIENT} start={[0, 0.5]} end={[1, 0.5]} style={StyleSheet.absoluteFill} />
        )}
        <Text style={[styles.confirm, textColor]}>确认</Text>
        <Text style={[styles.warning, textColor]}>选择后不可更改</Text>
      </Touchable>
    </>
  )
}

// Receives the same parameters as the page, which is how the header button reaches the caller's
// goBack.
SelectLabel.navOptions = ({ params, close }: PanelNav<Params>) => ({
  title: SELECT_LABEL_TITLE,
  // Closes the panel itself, unlike the confirm button, after the caller has been told.
  leftBtn() {
    params.goBack()
    close()
  },
})

/**
 * Holds no state: isSelected comes from the one selection in SelectLabel, so choosing a card
 * releases the previous one.
 */
function TagCard({ name, isSelected, onPress }: { name: string; isSelected: boolean; onPress(): void }) {
  // Every card has a border, in the card's own colour until it is selected, so selecting changes
  // colours and never shifts the layout.
  return (
    <Touchable
      role="radio"
      aria-checked={isSelected}
      activeOpacity={0.8}
      style={[styles.card, isSelected && styles.selectedCard]}
      onPress={onPress}
    >
      {isSelected && (
        <LinearGradient
          colors={['#FFF3D0', '#F9F9F9']}
          start={[0, 0.5]}
          end={[1, 0.5]}
          style={StyleSheet.absoluteFill}
        />
      )}
      <Text style={[styles.name, isSelected && styles.selectedName]}>{name}</Text>
      <Icon name={icons.get(name)} size={styles.icon} />
    </Touchable>
  )
}

/**
 * Added to the button's height and to its bottom padding alike: with 50 the button is 162 high,
 * and its text stays centred in the upper 112.
 */
const buttonInset = isIPhoneX() ? 50 : 0

/**
 * The panel's height allows for five rows of 186, a card's 160 plus its margin of 26. Two cards of
 * 332 fit beside each other, so that is ten tags; further ones are reached by scrolling.
 */
const styles = StyleSheet.create({
  panel: { height: px(370 + 5 * 186), backgroundColor: '#F9F9F9' },
  header: { borderBottomWidth: 0, backgroundColor: '#F9F9F9' },
  scroller: { flex: 1 },
  title: { width: '750px', height: '150px' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', paddingHorizontal: '30px' },
  card: {
    width: '332px',
    height: '160px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: '26px',
    paddingHorizontal: '40px',
    borderWidth: '2px',
    borderRadius: '12px',
    borderColor: Color.card,
    backgroundColor: Color.card,
    overflow: 'hidden',
  },
  selectedCard: { borderColor: '#F4E6BF' },
  name: { flexShrink: 1, fontSize: '30px', fontWeight: 'bold', color: Color.black },
  selectedName: { color: '#8D6100' },
  icon: { width: '75px', height: '75px' },
  button: {
    height: px(112 + buttonInset),
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: px(buttonInset),
    backgroundColor: Color.disabled,
  },
  confirm: { fontSize: '32px', fontWeight: '500' },
  warning: { fontSize: '20px' },
})
