/*
 * Provides the common frame of the help screens: the caller's children scroll, while a button that
 * calls `CopyGoWx` stays fixed near the bottom edge. Callers supply just the content and, if they
 * wish, the bounce setting.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { CopyGoWx } from '@/api/weChatJump'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

/** A scrolling help page, with the private assistant's button over its bottom. */
export function HelpPage({ bounces, children }: { bounces?: boolean; children: ReactNode }) {
  // The bar is a sibling after the scroll view, not a child of it, so it keeps its place during
  // scrolling and is drawn on top of the content.
  return (
    <>
      <ScrollView bounces={bounces} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
      <View style={styles.bottomBar}>
        <Touchable activeOpacity={0.8} style={styles.button} onPress={() => CopyGoWx()}>
          <Icon name="helpWechat" size={styles.icon} />
          <Text style={styles.label}>私人助理</Text>
        </Touchable>
      </View>
    </>
  )
}

/**
 * The content's bottom padding of 200 exceeds the bar's height of 146, and both add
 * `BOTTOM_INSET`, so the last row can be scrolled clear of the button. With `box-none` the bar
 * itself takes no touches: those beside the button reach the list underneath.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: px(200) + BOTTOM_INSET },
  bottomBar: {
    position: 'absolute',
    right: 0,
    bottom: BOTTOM_INSET,
    left: 0,
    height: '146px',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  button: {
    width: '310px',
    height: '96px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: '14px',
    borderRadius: '48px',
    backgroundColor: Color.card,
    boxShadow: [{ offsetX: 0, offsetY: '4px', blurRadius: '24px', color: Color._000_10 }],
  },
  icon: { width: '44px', height: '44px' },
  label: { fontSize: '30px', fontWeight: '500', color: Color.defaultTextColor },
})
