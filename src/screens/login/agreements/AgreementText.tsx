/*
 * Renders a long plain text with light markup as headings, paragraphs and bold runs in a scrolling
 * page. The text is split into lines, empty ones are dropped, and Block decides for each remaining
 * line what it is. Since lines are handled separately, no markup can reach across a line break.
 */
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

export const OPERATOR = 'Varnolo信息科技有限公司'
export const WEBSITE = 'www.varnolo.com'

interface Props {
  /** One block a line. "# " begins a chapter's heading, "## " an article's number; `**` wraps bold text. */
  text: string
}

/** A legal text that ships with the app. */
export function AgreementText({ text }: Props) {
  return (
    <ScrollView style={agreementTextStyles.page} contentContainerStyle={agreementTextStyles.wrap}>
      {text
        .split('\n')
        .filter(Boolean)
        .map((line, index) => (
          <Block key={index} line={line} />
        ))}
      <View style={agreementTextStyles.blank} />
    </ScrollView>
  )
}

function Block({ line }: { line: string }) {
  // The space after the marks is required: '## 第一条' gives the level '##' and the heading '第一条',
  // while '#第一条' or three marks do not match and become a paragraph. Without a match both names
  // are undefined.
  const [, level, heading] = /^(##?) (.+)/.exec(line) ?? []
  if (heading) {
    // Headings are shown as they stand, so ** inside one would appear literally.
    return (
      <Text role="heading" style={level === '#' ? agreementTextStyles.h1 : agreementTextStyles.title}>
        {heading}
      </Text>
    )
  }
  // Splitting at ** puts bold runs at odd positions: 'a **b** c' gives 'a ', 'b' and ' c'. A line
  // that begins with bold text yields an empty first run, which keeps the count right. An unclosed
  // ** makes the rest of the line bold.
  return (
    <Text style={agreementTextStyles.text}>
      {line.split('**').map((run, index) =>
        index % 2 === 0 ? (
          run
        ) : (
          <Text key={index} style={agreementTextStyles.bold}>
            {run}
          </Text>
        ),
      )}
    </Text>
  )
}

const agreementTextStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  wrap: { padding: '50px' },
  h1: { marginVertical: '20px', fontSize: '36px', fontWeight: 'bold', color: Color._000, textAlign: 'center' },
  title: { marginVertical: '10px', fontSize: '32px', fontWeight: 'bold', color: '#222' },
  text: { marginBottom: '20px', fontSize: '28px', lineHeight: '42px', color: Color.defaultTextColor },
  bold: { fontWeight: 'bold' },
  blank: { height: '100px' },
})
