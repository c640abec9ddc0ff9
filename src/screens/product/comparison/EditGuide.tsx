/*
 * Draws a dark full-screen layer with a made-up table row between two notes, using the table's own
 * cells so that the sample looks like the real thing. It can be closed for now or for good, and
 * only the second is recorded in the store.
 */
import { View } from 'react-native'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { BOTTOM_INSET, HEADER_HEIGHT } from '@/components/screenMetrics'
import { px, slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useBackPress } from '@/overlays/backPress'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import { Actions } from '@/store/actions'
import { useDispatch } from '@/store/hooks'
import { ProductCell, TitleCell } from './tableCells'

const NOTE_SIZE = { width: '480px', height: '120px' } as const

/** Explains edit mode on a sample row. */
export const EditGuide = FixedComponent(function EditGuide({ onClose }: LayerProps & { onClose(): void }) {
  const dispatch = useDispatch()

  // The back press and the main button call onClose alone, so the flag that hides the guide stays
  // unset.
  function closeForGood() {
    onClose()
    dispatch(Actions.app.setHideProductCover({ hideProductCover: true }))
  }

  useBackPress(onClose)

  // The sample ignores touches and is hidden from screen readers. Its onToggle is therefore not
  // there to be tapped; it puts the title cell in the form that the table uses in edit mode.
  return (
    <View style={styles.cover}>
      <Icon name="product_tip" size={NOTE_SIZE} style={styles.upperNote} />
      <View aria-hidden style={styles.sample}>
        <TitleCell title="预计回本时间" style={styles.white} onToggle={onClose} />
        <ProductCell text="8年" style={styles.cell} />
        <ProductCell text="10年" style={[styles.cell, styles.marked]} />
        <ProductCell text="10年" style={styles.cell} />
      </View>
      <Icon name="product_mark" size={NOTE_SIZE} style={styles.lowerNote} />
      <View style={styles.buttons}>
        <BlockButton text="知道了" btnCellStyle={styles.button} onPress={onClose} />
        <Touchable hitSlop={slop(24)} onPress={closeForGood}>
          <Text style={styles.link}>不再提示</Text>
        </Touchable>
      </View>
    </View>
  )
})

/**
 * Lengths that are added to a screen metric go through px, because a '120px' string cannot be
 * summed with a number.
 */
const styles = StyleSheet.create({
  cover: { flex: 1, paddingTop: HEADER_HEIGHT + px(120), backgroundColor: Color._000_85 },
  upperNote: { marginLeft: '90px', marginBottom: '16px' },
  lowerNote: { marginLeft: '40px', marginTop: '16px' },
  sample: { flexDirection: 'row', pointerEvents: 'none' },
  white: { backgroundColor: Color.card },
  cell: { flex: 1 },
  marked: { backgroundColor: Color._fff7d9 },
  buttons: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: '40px',
    paddingBottom: BOTTOM_INSET + px(160),
  },
  button: { width: '320px' },
  link: { fontSize: '26px', textDecorationLine: 'underline', color: Color._fff_85 },
})
