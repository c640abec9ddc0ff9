/*
 * Supplies the header and scrolling body shared by the payment result screens, and Result as the
 * content to put inside. The frame handles leaving and reports it through `onDone`; the content
 * only displays what it is given.
 */
import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { Image } from 'expo-image'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { useBackPress } from '@/overlays/backPress'

interface Props {
  /** The only way out: the back key does nothing here. */
  onDone(): void
  /**
   * Styles the "完成" button in the header, not the page; PayResult gives it a border this way.
   */
  doneStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** The frame of the screens that end a purchase. */
export function ResultPage({ onDone, doneStyle, children }: Props) {
  // Called without a handler to hold the back key. Together with `left: false` below, it keeps the
  // user from leaving by key or header without `onDone` being run.
  useBackPress()
  useHeader({ left: false, background: Color.card, right: { title: '完成', style: doneStyle, onPress: onDone } })

  return (
    <ScrollView bounces={false} style={styles.page} contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
  )
}

export interface ResultProps {
  picture: number
  title: string
  /**
   * Each line also serves as its own React key, so the lines of one result must differ.
   */
  lines?: readonly string[]
}

/**
 * Without `lines` only the picture and the title are shown, as for a paid course.
 */
export function Result({ picture, title, lines = [] }: ResultProps) {
  return (
    <>
      <Image source={picture} style={styles.picture} />
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {lines.map((line) => (
        <ResultLine key={line}>{line}</ResultLine>
      ))}
    </>
  )
}

export const ResultLine = ({ children }: { children: ReactNode }) => <Text style={styles.line}>{children}</Text>

/**
 * `flexGrow` lets short content fill the page, while longer content can still scroll.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  content: { flexGrow: 1, alignItems: 'center', paddingHorizontal: '30px' },
  picture: { width: '280px', height: '240px', marginTop: '80px' },
  title: { marginVertical: '30px', fontSize: '42px', fontWeight: '600', color: Color.defaultTextColor },
  line: { fontSize: '26px', lineHeight: '48px', textAlign: 'center', color: Color.descTextColor },
})
