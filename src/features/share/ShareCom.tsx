/*
 * Draws a share button that passes its news flash to shareFlash when pressed. Each press is first
 * reported to stats with the flash's content. A failure is reported too and ends in an apology to
 * the user, so a failed share does not reject the press.
 */
import { EEventId, stats } from '@/api/analytics'
import { ButtonContent } from '@/components/buttons/ButtonContent'
import { Color } from '@/components/Color'
import Icon, { type IconSize } from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { apologise, shareFlash, type Flash } from './shareFlash'

interface Props extends Flash {
  shareIcon?: IconName
  shareIconSize?: IconSize
}

/** The share button under a news flash. */
export function ShareCom({ shareIcon = 'share', shareIconSize, ...flash }: Props) {
  // Touchable gets the promise of openShare back. Everything but the two icon props travels on as
  // the flash.
  return (
    <Touchable hitSlop={slop(20)} style={styles.button} onPress={() => openShare(flash)}>
      <ButtonContent spinnerColor={Color.lightTextColor} style={styles.content}>
        <Icon name={shareIcon} size={shareIconSize} />
        <Text style={styles.text}>分享</Text>
      </ButtonContent>
    </Touchable>
  )
}

async function openShare(flash: Flash) {
  stats(EEventId.newsflashes, { newsTitle: flash.data.content })
  try {
    await shareFlash(flash, 'NEWS_STATISTIC_TYPE_LIST')
  } catch (error) {
    // Name and message are joined without a separator; a thrown value that is no Error is turned
    // into a string.
    stats(EEventId.newsflashes, { error: error instanceof Error ? error.name + error.message : String(error) })
    apologise()
  }
}

const styles = StyleSheet.create({
  button: { width: '136px', alignItems: 'flex-end' },
  content: { gap: '8px' },
  text: { fontSize: '24px', color: Color.lightTextColor },
})
