import { useContext, type ReactNode } from 'react'
import { ActivityIndicator, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { BusyContext } from '@/components/Touchable'
import { BackRank, useModalRank } from '@/overlays/backPress'

interface Props {
  spinnerColor?: ColorValue
  /** The default is a centred row. */
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** The icon and label of a `Touchable`. While that is busy, a spinner takes their place and the size stays the same. */
export function ButtonContent({ spinnerColor = Color.defaultTextColor, style, children }: Props) {
  const isBusy = useContext(BusyContext)
  // Under a dialog or a sheet the button waits for the user, and the loading overlay has a spinner of its own.
  const isCovered = useModalRank() > useContext(BackRank)
  const showsSpinner = isBusy && !isCovered

  return (
    <>
      <View style={[styles.row, style, showsSpinner && styles.hidden]}>{children}</View>
      {showsSpinner && (
        <ActivityIndicator aria-hidden testID="button-spinner" color={spinnerColor} style={StyleSheet.absoluteFill} />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  row: { maxWidth: '100%', flexShrink: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  hidden: { opacity: 0 },
})
