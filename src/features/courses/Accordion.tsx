/*
 * Folds content away under a header that can be tapped. The fold state lives in the component,
 * starts from a prop and changes only by a tap. Folded content is not rendered at all, so whatever
 * state it holds is lost on folding.
 */
import { useState, type ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'

interface Props {
  /**
   * Without a header there is nothing to tap, so a section that starts folded stays folded.
   */
  header?: ReactNode
  content?: ReactNode
  /** How it starts. Later changes are ignored. */
  isCollapsed?: boolean
  withArrow?: boolean
  style?: StyleProp<ViewStyle>
  accordionHdStyle?: StyleProp<ViewStyle>
}

/** A section that a tap on its header folds and unfolds. */
export function Accordion({ header, content, withArrow, style, accordionHdStyle, ...props }: Props) {
  // Folded unless the caller passes `false`; `props` keeps the prop's name apart from the state's.
  const [isCollapsed, setCollapsed] = useState(props.isCollapsed ?? true)

  return (
    <View style={style}>
      {Boolean(header) && (
        <Touchable
          aria-expanded={!isCollapsed}
          style={[styles.header, accordionHdStyle]}
          onPress={() => setCollapsed(!isCollapsed)}
        >
          <View style={styles.title}>{header}</View>
          {withArrow && <Icon name={isCollapsed ? 'course_downArrow' : 'course_upArrow'} size="tiny" />}
        </Touchable>
      )}
      {!isCollapsed && content}
    </View>
  )
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: '20px' },
  title: { flex: 1 },
})
