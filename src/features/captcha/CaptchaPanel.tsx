/*
 * Draws the frame of a captcha: a dimmed veil, and on it a box with a title, a close button and
 * whatever content it is given. It keeps no state and does not take itself off the screen; a press
 * on the button is only reported through `onClose`, and the owner decides what follows.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { KeyboardAvoider } from '@/components/KeyboardAvoider'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useBackPress } from '@/overlays/backPress'

interface Props {
  title: string
  onClose(): void
  children: ReactNode
}

/** The box of both captchas. Only its own button closes it, or a link to another screen. */
export function CaptchaPanel({ title, onClose, children }: Props) {
  // `onClose` goes here as well as to the close button, so it has to serve both.
  useBackPress(undefined, true, onClose)
  // The veil claims a touch that nothing inside it takes, and does nothing with it, so a tap
  // beside the box closes nothing.
  return (
    <KeyboardAvoider style={styles.veil} onStartShouldSetResponder={() => true}>
      <View role="dialog" aria-modal aria-label={title} style={styles.box}>
        <View style={styles.header}>
          <Text style={styles.title}>{title}</Text>
          <Touchable aria-label="关闭" hitSlop={slop(18)} style={styles.close} onPress={onClose}>
            <Icon name="close" size={styles.cross} fill="#CCCCCC" />
          </Touchable>
        </View>
        {children}
      </View>
    </KeyboardAvoider>
  )
}

/**
 * The close button lies outside the header's flow, so the title stays centred over the full width.
 * `overflow` cuts the header's colour to the round corners of the box.
 */
const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  box: { width: '648px', height: '560px', borderRadius: '4px', backgroundColor: Color.card, overflow: 'hidden' },
  header: { height: '96px', alignItems: 'center', justifyContent: 'center', backgroundColor: Color._f8f8f8 },
  title: { fontSize: '32px', fontWeight: '500', color: Color.defaultTextColor },
  close: {
    position: 'absolute',
    right: 0,
    width: '96px',
    height: '96px',
    alignItems: 'center',
    justifyContent: 'center',
  },
  cross: { width: '26px', height: '26px' },
})
