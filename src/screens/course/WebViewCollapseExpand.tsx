/*
 * Draws rich text at its full height and, once the web view reports a height above the limit, adds
 * a line that folds and unfolds it. The measured height decides whether that line exists; the
 * user's presses decide whether the text is folded.
 */
import { useState } from 'react'
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet, toUnits, type Px } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { RichTextWebView } from '@/components/webViews/RichTextWebView'

interface Props {
  htmlContent: string
  targetHeight: Px
  /** Of the line that folds and unfolds. */
  textContainerStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** Rich text that takes no taps. One that is taller than `targetHeight` can be folded to that. */
export function WebViewCollapseExpand({ htmlContent, targetHeight, textContainerStyle, textStyle }: Props) {
  // Set once and not taken back. Folding limits the box around the web view, and the line has to
  // remain so that the text can be unfolded.
  const [canCollapse, setCanCollapse] = useState(false)
  const [isCollapsed, setCollapsed] = useState(false)
  // Turned into the same units as the reported height. With a limit of 300, a text 301 high gets
  // the line and one of exactly 300 does not.
  const collapsedHeight = toUnits(targetHeight)

  // The empty View laid over the web view is what takes the taps in its place.
  return (
    <View>
      <View style={[styles.content, isCollapsed && { height: collapsedHeight }]}>
        <RichTextWebView
          htmlContent={htmlContent}
          onSizeUpdated={({ height }) => height > collapsedHeight && setCanCollapse(true)}
        />
        <View style={StyleSheet.absoluteFill} />
      </View>
      {canCollapse && (
        <Touchable style={[styles.toggle, textContainerStyle]} onPress={() => setCollapsed(!isCollapsed)}>
          <Text style={[styles.toggleText, textStyle]}>{isCollapsed ? '展开全部' : '收起'}</Text>
        </Touchable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  content: { overflow: 'hidden' },
  toggle: { height: '88px', alignItems: 'center', justifyContent: 'center' },
  toggleText: { fontSize: '26px', color: Color.themeColor },
})
