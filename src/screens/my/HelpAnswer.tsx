/*
 * Shows the questions of one help group as an accordion. The route's `answerListKey` picks the
 * list and its `question` becomes the header title. A single index in state decides which answer
 * is unfolded, which way the row's arrow points and what is reported as expanded.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import Icon from '@/components/icons/Icon'
import { EmptyList } from '@/components/states/EmptyList'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { getAnswerList } from '@/features/help/helpAnswers'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { HelpPage } from './HelpPage'

export default function HelpAnswer({ route: { params } }: ScreenProps<'HelpAnswer'>) {
  // Going through a Map finds only the object's own entries, so a key such as 'constructor' yields
  // nothing instead of an inherited member. An absent or unknown key ends as an empty array, which
  // renders `EmptyList`.
  const answers = new Map(Object.entries(getAnswerList())).get(textParam(params.answerListKey) ?? '') ?? []
  // The first answer starts open. A press stores the index of the pressed row, so opening row 2
  // closes row 0, and pressing the open row again leaves it open.
  const [openIndex, setOpenIndex] = useState(0)

  useHeader({ title: textParam(params.question) })

  return (
    <HelpPage bounces={false}>
      {answers.map(({ q, a }, index) => (
        <View key={q}>
          <Touchable aria-expanded={index === openIndex} style={styles.row} onPress={() => setOpenIndex(index)}>
            <View style={styles.point} />
            <Text style={styles.question}>{q}</Text>
            <Icon name={index === openIndex ? 'arrowDown' : 'arrow'} size={styles.arrow} fill={Color.lightTextColor} />
          </Touchable>
          {index === openIndex && <Text style={styles.answer}>{a}</Text>}
        </View>
      ))}
      {answers.length === 0 && <EmptyList />}
    </HelpPage>
  )
}

const styles = StyleSheet.create({
  row: {
    height: '120px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '20px',
    paddingHorizontal: '30px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
    backgroundColor: Color.card,
  },
  point: { width: '10px', height: '10px', borderRadius: '5px', backgroundColor: Color.gold },
  question: { flex: 1, fontSize: '30px', color: Color.defaultTextColor },
  arrow: { width: '22px', height: '22px' },
  answer: {
    paddingHorizontal: '60px',
    paddingVertical: '30px',
    fontSize: '26px',
    lineHeight: '48px',
    color: Color.descTextColor,
    backgroundColor: Color._f8f8f8,
  },
})
