/*
 * Holds what the adviser edits, the hidden rows and marked cells, and hands it to two views of the
 * same comparison. `ComparisonTable` gets the whole comparison plus these lists and reports
 * changes through the `editing` callbacks; `TablePicture` gets the groups with the hidden rows
 * already taken out. Saving captures that second view and is disabled during editing.
 */
import { useRef, useState } from 'react'
import { View, type ViewInstance } from 'react-native'
import { BlockButton } from '@/components/buttons/BlockButton'
import { BottomBar } from '@/components/buttons/BottomBar'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { onSaveToCameraRoll } from '@/features/share/viewShots'
import { MissingProduct } from '@/screens/product/MissingProduct'
import { useStore } from '@/store/hooks'
import { ComparisonTable } from './ComparisonTable'
import { EditGuide } from './EditGuide'
import { TablePicture } from './TablePicture'
import { withoutRows } from './tableRows'
import type { Comparison } from './useComparison'

/**
 * Returns a new array, since React skips an update that hands back the same one. Toggling `a` in
 * [a, b] gives [b], and toggling it again gives [b, a]: the order changes, so these lists serve as
 * sets.
 */
const toggled = (keys: readonly string[], key: string) =>
  keys.includes(key) ? keys.filter((other) => other !== key) : [...keys, key]

/** The detailed table. In edit mode the adviser hides rows and marks cells, for the picture that a client gets. */
export function ProductContrastDetail({ comparison }: { comparison: Comparison }) {
  const { products, groups, status, isIncomplete, retry } = comparison
  const hidesGuide = useStore((state) => state.global.hideProductCover)
  const [isEditing, setEditing] = useState(false)
  const [showsGuide, setShowsGuide] = useState(false)
  const [hiddenRows, setHiddenRows] = useState<readonly string[]>([])
  // Holds the keys that `cellKey` makes from a product and a row, because `TablePicture` looks its
  // cells up by them.
  const [markedCells, setMarkedCells] = useState<readonly string[]>([])
  const picture = useRef<ViewInstance>(null)

  // The guide comes up each time editing is switched on, unless the store says to hide it.
  // Switching off closes it too.
  function switchEditing(isOn: boolean) {
    setEditing(isOn)
    setShowsGuide(isOn && !hidesGuide)
  }

  if (products.length === 0) return <MissingProduct status={status} onRetry={retry} />
  return (
    <View style={styles.page}>
      <TablePicture
        ref={picture}
        products={products}
        groups={withoutRows(groups, hiddenRows)}
        markedCells={markedCells}
      />
      {isIncomplete && status !== 'loading' && (
        <Touchable style={styles.warning} onPress={retry}>
          <Text style={styles.warningText}>部分产品加载失败，点击重试</Text>
        </Touchable>
      )}
      <ComparisonTable
        comparison={comparison}
        editing={{
          isOn: isEditing,
          hiddenRows,
          markedCells,
          onSwitch: switchEditing,
          // The updater form works on the latest list, so two toggles before the next render both
          // count.
          toggleRow: (key) => setHiddenRows((keys) => toggled(keys, key)),
          toggleCell: (key) => setMarkedCells((keys) => toggled(keys, key)),
        }}
      />
      <BottomBar>
        <BlockButton
          text="保存图片到相册"
          disabled={isEditing}
          btnCellStyle={styles.save}
          onPress={() => onSaveToCameraRoll(picture)}
        />
      </BottomBar>
      {showsGuide && <EditGuide onClose={() => setShowsGuide(false)} />}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  warning: { paddingVertical: '18px', backgroundColor: Color._fe7849_10 },
  warningText: { fontSize: '24px', textAlign: 'center', color: Color._f2610a },
  save: { flex: 1 },
})
