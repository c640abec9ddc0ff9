import type { TextProps } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

type Marked = string | null | undefined

/** The search service puts "|||" on both sides of each match, so every second piece is one. */
const piecesOf = (text: Marked) => String(text ?? '').split('|||')

export const withoutMarks = (text: Marked) => piecesOf(text).join('')

/** A text of the search service, with its matches in colour. */
export function HighlightText({ string, style, ...props }: TextProps & { string: Marked }) {
  return (
    <Text {...props} style={[styles.text, style]}>
      {piecesOf(string).map((piece, index) =>
        piece && index % 2 === 1 ? (
          <Text key={index} style={styles.match}>
            {piece}
          </Text>
        ) : (
          piece
        ),
      )}
    </Text>
  )
}

const styles = StyleSheet.create({
  text: { fontSize: '28px', color: Color.defaultTextColor },
  match: { color: Color._fe7849 },
})
