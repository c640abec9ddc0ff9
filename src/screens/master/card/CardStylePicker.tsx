/*
 * Offers the two header styles of the business card in a popup panel and saves the chosen one.
 * `show` opens the panel with the user's id and the stored type, which StylePage receives as its
 * route params. cardStyleOf turns a stored type into one of the two options, and the page uses it
 * to mark the current one.
 */
import { Image } from 'expo-image'
import { useState } from 'react'
import { View } from 'react-native'
import type { CardInfo } from '@/api/answers/adviser'
import { explainFailure } from '@/api/endedSession'
import photoSelected from '@/assets/master/cardStylePhotoSelected.png'
import photoUnselected from '@/assets/master/cardStylePhotoUnselect.png'
import avatarSelected from '@/assets/master/cardStyleSelected.png'
import avatarUnselected from '@/assets/master/cardStyleUnselect.png'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { PopupPanel } from '@/components/popups/PopupPanel'
import type { PanelPageProps } from '@/components/popups/SwitchPanel'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'

export const ECardShareType = { avatarLayout: 'AVATAR_LAYOUT', pictureLayout: 'PICTURE_LAYOUT' } as const

type CardType = CardInfo['cardShareType']

/**
 * Each option joins the value to store with its label and its pictures for chosen and not chosen.
 */
const avatarStyle = { value: ECardShareType.avatarLayout, label: '头像样式', on: avatarSelected, off: avatarUnselected }
const photoStyle = { value: ECardShareType.pictureLayout, label: '照片样式', on: photoSelected, off: photoUnselected }

/** The field also holds the share layouts. These, and none at all, are drawn in the avatar style. */
export const cardStyleOf = (cardType: CardType) => (cardType === photoStyle.value ? photoStyle : avatarStyle)

function StylePage({ nav }: PanelPageProps<{ uid: string; cardType: CardType }>) {
  // Holds the type as stored, not the style it is drawn in. If the panel opens with FIRST_LAYOUT,
  // the avatar style looks chosen, yet saving without a tap sends FIRST_LAYOUT back and the share
  // layout survives. A tap on the avatar style replaces it with AVATAR_LAYOUT.
  const [cardType, setCardType] = useState(nav.params.cardType)

  // Closes the panel once the edit has succeeded. After a failure the panel stays open with the
  // choice kept, and a message asks for another try.
  async function save() {
    const edit = Actions.masterCard.updateCard({ uid: nav.params.uid, cardInfo: { cardShareType: cardType } })
    if (await dispatchAndWait(edit)) nav.close()
    else explainFailure('保存失败，请重试')
  }

  return (
    <View style={styles.page}>
      <View role="radiogroup" style={styles.options}>
        {[avatarStyle, photoStyle].map((option) => {
          // cardStyleOf returns one of the same two objects that are mapped here, so exactly one
          // option is chosen whatever the type.
          const isChosen = option === cardStyleOf(cardType)
          return (
            <Touchable
              key={option.value}
              role="radio"
              aria-checked={isChosen}
              activeOpacity={0.9}
              onPress={() => setCardType(option.value)}
            >
              <Image source={isChosen ? option.on : option.off} style={styles.picture} />
              <Text style={[styles.label, isChosen && styles.chosenLabel]}>{option.label}</Text>
            </Touchable>
          )
        })}
      </View>
      <ThemeButton text="保存" buttonWrapStyle={styles.save} onPress={save} />
    </View>
  )
}
// Set on the function itself, since the component is all that `show` hands over as a route.
StylePage.navOptions = { title: '选择名片样式' }

/** The panel that chooses and saves the style of the card's header. */
export const CardStylePicker = {
  // The names in initRouteParams must match those that StylePage reads from nav.params. The sheet
  // below is read when the panel opens, long after the module has loaded.
  show: (uid: string, cardType: CardType) =>
    PopupPanel.show({ routes: { StylePage }, initRouteParams: { uid, cardType }, style: styles.panel }),
}

const styles = StyleSheet.create({
  panel: { height: '742px' },
  page: { paddingTop: '64px' },
  options: { flexDirection: 'row', justifyContent: 'space-evenly' },
  picture: { width: '300px', height: '300px' },
  label: { marginTop: '24px', fontSize: '28px', lineHeight: '40px', textAlign: 'center', color: Color.lightTextColor },
  chosenLabel: { fontWeight: 'bold', color: Color.brand },
  save: { marginTop: '84px', marginBottom: 0, marginHorizontal: '50px' },
})
