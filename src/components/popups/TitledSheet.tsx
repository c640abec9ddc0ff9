/*
 * Renders a popup with a header row above whatever the caller's render function returns. The open
 * state lives here: the header's icon, the overlay and the `close` handed to `children` all clear
 * it. That takes the content out of `Popup` while `Popup` itself stays rendered, and the caller's
 * `onHidden` reaches it among the remaining props.
 */
import { useState, type ReactNode } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { Popup, type PopupProps } from './Popup'

interface Props extends Pick<PopupProps, 'style' | 'enableKeyboardAvoid'> {
  title: string
  /** Stands before the title. */
  picture?: ReactNode
  headerStyle?: PopupProps['style']
  onHidden(): void
  children(close: () => void): ReactNode
}

/** A bottom sheet that its close icon, the overlay and the back key close. */
export function TitledSheet({ title, picture, style, headerStyle, children, ...popup }: Props) {
  // Nothing sets this back to true, so a closed sheet opens again only as a newly mounted one.
  const [isOpen, setIsOpen] = useState(true)
  const close = () => setIsOpen(false)

  return (
    <Popup {...popup} modal aria-label={title} style={[styles.sheet, style]} onOverlayPress={close}>
      {isOpen && (
        <>
          <View style={[styles.header, headerStyle]}>
            {picture}
            <Text role="heading" numberOfLines={1} style={styles.title}>
              {title}
            </Text>
            <Touchable aria-label="关闭" style={styles.close} onPress={close}>
              <Icon name="master_close" size="small" fill={Color.lightTextColor} />
            </Touchable>
          </View>
          {children(close)}
        </>
      )}
    </Popup>
  )
}

/**
 * The close icon is taken out of the row's flow, so the title is centred on the sheet and not on
 * the space beside the icon. The header's side padding reserves the room for it.
 */
const styles = StyleSheet.create({
  sheet: { paddingBottom: BOTTOM_INSET, backgroundColor: Color.card },
  header: {
    height: '96px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: '14px',
    paddingHorizontal: '100px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  title: { flexShrink: 1, fontSize: '30px', fontWeight: '500', color: Color.defaultTextColor },
  close: { position: 'absolute', left: 0, padding: '33px' },
})
