import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'

const labels = { back: '返回', share: '分享' }

/** A header's button over a picture or a video: a white icon on a dark disc. */
export function DiscButton({ icon, onPress }: { icon: keyof typeof labels; onPress(): unknown }) {
  return (
    <Touchable aria-label={labels[icon]} hitSlop={slop(24)} style={styles.disc} onPress={() => onPress()}>
      <Icon name={icon} size={styles.icon} fill={Color._fff} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  disc: {
    width: '60px',
    height: '60px',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: '30px',
    backgroundColor: Color._000_20,
  },
  icon: { width: '34px', height: '34px' },
})
