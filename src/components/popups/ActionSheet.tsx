/*
 * Turns a bottom sheet into a promise. showActionSheet mounts Sheet as a layer; a tap on a row or
 * beside the sheet goes through answer, which resolves the promise and empties the popup. The
 * popup then reports through onHidden that it is hidden, and only this removes the layer. The
 * promise is therefore settled before the layer has gone.
 */
import { useState } from 'react'
import { Pressable, View } from 'react-native'
import { Color } from '@/components/Color'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { FixedComponent, whenClosed, type LayerProps } from '@/overlays/FixedComponent'
import { dismissKeyboard } from '@/platform/keyboard'
import { Popup } from './Popup'

/**
 * The options serve as row keys and as the answer itself, so they have to differ from each other.
 */
interface Question<Option> {
  title?: string
  /** Without "取消", which every sheet has at its end. */
  options: readonly Option[]
  tintColor?: string
}

interface Props extends Question<string>, LayerProps {
  onAnswer(option?: string): void
}

function Sheet({ title, options, tintColor: color = Color._000_85, onAnswer, removeComponent }: Props) {
  const [isOpen, setIsOpen] = useState(true)

  // Called without an option for "取消" and for a press on the overlay. A second tap while the sheet
  // closes changes nothing, as the promise keeps its first result.
  function answer(option?: string) {
    setIsOpen(false)
    onAnswer(option)
  }

  return (
    <Popup modal aria-label={title} style={styles.sheet} onOverlayPress={() => answer()} onHidden={removeComponent}>
      {isOpen && (
        <>
          {Boolean(title) && <Text style={styles.title}>{title}</Text>}
          <ScrollView bounces={false}>
            {options.map((option) => (
              <Row key={option} text={option} color={color} onPress={() => answer(option)} />
            ))}
          </ScrollView>
          <View style={styles.cancel}>
            <Row text="取消" color={color} onPress={() => answer()} />
          </View>
        </>
      )}
    </Popup>
  )
}

function Row({ text, color, onPress }: { text: string; color: string; onPress(): void }) {
  return (
    <Pressable role="button" style={({ pressed }) => [styles.row, pressed && styles.pressed]} onPress={onPress}>
      <Text numberOfLines={2} style={[styles.option, { color }]}>
        {text}
      </Text>
    </Pressable>
  )
}

const ActionSheet = FixedComponent(Sheet)

/** Returns the chosen option; undefined when the sheet closes in any other way. */
export function showActionSheet<const Option extends string>(question: Question<Option>) {
  dismissKeyboard()
  return new Promise<Option | undefined>((resolve) => {
    // Finding the text among the options gives it back its narrow type; undefined matches none and
    // stays undefined.
    const onAnswer = (text?: string) => resolve(question.options.find((option) => option === text))
    // An answer counts at once, before the sheet has slid out.
    whenClosed(ActionSheet.show({ ...question, onAnswer })).then(() => resolve(undefined))
  })
}

const styles = StyleSheet.create({
  sheet: {
    paddingBottom: BOTTOM_INSET,
    borderTopLeftRadius: '24px',
    borderTopRightRadius: '24px',
    backgroundColor: Color.card,
    overflow: 'hidden',
  },
  title: { padding: '30px', fontSize: '26px', lineHeight: '38px', color: Color.lightTextColor, textAlign: 'center' },
  row: {
    minHeight: '108px',
    justifyContent: 'center',
    paddingHorizontal: '30px',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color._f0f0f0,
  },
  pressed: { backgroundColor: Color._f4f4f4 },
  option: { fontSize: '32px', textAlign: 'center' },
  cancel: { borderTopWidth: '14px', borderColor: Color._f4f4f4 },
})
