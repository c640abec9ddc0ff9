// The adviser's business card beneath a poster, and the buttons that belong to it.
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { nameFormat } from '@/components/format/textCutting'
import Icon from '@/components/icons/Icon'
import { Avatar } from '@/components/pictures/Avatar'
import { QRCode } from '@/components/pictures/QRCode'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import type { AdviserCard } from './useAdviserCard'

/**
 * Places avatar, texts and QR code in a row, in a small size for the screen or a larger one for
 * the captured picture. The texts take the width left between the two images, which pushes the
 * code to the right edge. A long introduction is cut after two lines, and an empty one becomes two
 * dashes so that the line does not vanish.
 */
export function CardStrip({ card, isCaptured = false }: { card: AdviserCard; isCaptured?: boolean }) {
  // The chosen sheet is layered over the shared one. Avatar and QRCode take their size as a prop,
  // not from a sheet, so a change of scale has to be made in both places.
  const sized = isCaptured ? captured : onScreen
  return (
    <View style={[styles.strip, sized.strip]}>
      <Avatar imgUri={card.avatar} avatarSize={isCaptured ? '100px' : '74px'} />
      <View style={[styles.texts, sized.texts]}>
        <Text style={[styles.name, sized.name]}>{nameFormat(card.name)}</Text>
        <Text numberOfLines={2} style={[styles.intro, sized.intro]}>
          {card.briefIntro || '--'}
        </Text>
      </View>
      <QRCode text={card.link} size={isCaptured ? '118px' : '88px'} />
    </View>
  )
}

/**
 * Keeps no state: the caller owns isShown and flips it in onToggle. The label and eye tell the
 * present state, not what a press will do, and the button is dimmed while the card is hidden.
 */
export function CardButtons({ card, isShown, onToggle }: { card: AdviserCard; isShown: boolean; onToggle(): void }) {
  // A masterType of 'MASTER' opens the editor with initialPage 1, any other value with 0.
  const edit = () => NavigationService.navigate('CardEdit', { initialPage: card.masterType === 'MASTER' ? 1 : 0 })
  return (
    <View style={styles.buttons}>
      <Touchable style={styles.button} onPress={onToggle}>
        <View style={[styles.toggle, !isShown && styles.off]}>
          <Icon
            name={isShown ? 'poster_show' : 'poster_hide'}
            size={isShown ? styles.openEye : styles.closedEye}
            fill={Color.brand}
          />
          <Text style={styles.label}>{isShown ? '已展示名片' : '已隐藏名片'}</Text>
        </View>
      </Touchable>
      <Touchable style={styles.button} onPress={edit}>
        <Text style={styles.label}>编辑名片</Text>
      </Touchable>
    </View>
  )
}

/**
 * The 88px code in a strip of 148px leaves 30px above and below, the same as the strip's side
 * padding.
 */
const onScreen = StyleSheet.create({
  strip: { height: '148px' },
  texts: { gap: '3px', marginHorizontal: '12px' },
  name: { fontSize: '24px' },
  intro: { fontSize: '20px' },
})

/**
 * Must have the same keys as onScreen, since CardStrip reads them from whichever sheet it picks.
 * Images and strip grow by about a third (74 to 100, 148 to 199), the type by less (24 to 30).
 */
const captured = StyleSheet.create({
  strip: { height: '199px' },
  texts: { gap: '8px', marginHorizontal: '15px' },
  name: { fontSize: '30px' },
  intro: { fontSize: '24px' },
})

/**
 * The eye entries are passed to Icon as sizes and differ because the two drawings have different
 * proportions. A radius of 36px is half the button's height and rounds its ends fully.
 */
const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: '30px', backgroundColor: Color.card },
  texts: { flex: 1 },
  name: { fontWeight: 'bold', color: Color.defaultTextColor },
  intro: { color: Color.lightTextColor },

  buttons: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginHorizontal: '100px',
    marginTop: '20px',
    marginBottom: '48px',
  },
  button: {
    width: '240px',
    height: '72px',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: '36px',
    backgroundColor: Color._000_25,
  },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: '8px' },
  off: { opacity: 0.6 },
  openEye: { width: '37px', height: '24px' },
  closedEye: { width: '28px', height: '15px' },
  label: { fontSize: '26px', color: Color.brand },
})
