import { useEffect, useState } from 'react'
import { PickerPanel, type PickerEntry } from '@/components/inputs/PickerPanel'
import { StyleSheet } from '@/components/StyleSheet'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import { dismissKeyboard } from '@/platform/keyboard'
import { Popup } from './Popup'

interface Props<Entry> {
  list: readonly Entry[]
  onComplete?(entry: Entry, index: number): unknown
  /** "完成" leaves the picker open, for the caller to hide. */
  isBlockHidden?: boolean
}

function Picker({ list, onComplete, isBlockHidden = false, removeComponent }: Props<PickerEntry> & LayerProps) {
  const [isOpen, setIsOpen] = useState(true)

  useEffect(() => dismissKeyboard(), [])

  function complete(entry: PickerEntry, index: number) {
    onComplete?.(entry, index)
    if (!isBlockHidden) removeComponent()
  }

  return (
    <Popup modal onOverlayPress={() => setIsOpen(false)} onBackPress={removeComponent} onHidden={removeComponent}>
      {isOpen && <PickerPanel items={list} containerStyle={styles.panel} onComplete={complete} />}
    </Popup>
  )
}

const layer = FixedComponent(Picker)

/** Asks for one entry of a list, on a wheel at the bottom of the screen. */
export const PickerPopup = {
  show: <Entry extends PickerEntry>(props: Props<Entry>) => layer.show(props),
  hide: layer.hide,
}

const styles = StyleSheet.create({
  panel: { position: 'relative' },
})
