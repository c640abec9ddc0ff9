// The blocks from which the detail screens of overseas insurance are built.
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { InsureBasic } from '@/api/answers/product'
import { Color } from '@/components/Color'
import { getH5Url } from '@/components/format/addresses'
import Icon from '@/components/icons/Icon'
import { LineHeng } from '@/components/Line'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { os } from '@/platform/device'
import { InsurerLine } from '@/screens/product/insurance/productLines'
import { rowsOf } from '@/store/merge'

/**
 * The record is undefined while it loads, so the blocks that take it must render without it.
 */
interface BasicProps {
  basic: InsureBasic | undefined
}

interface HeaderProps extends BasicProps {
  insureTypeTxt: string
  /** By default the insurable ages and the two periods. */
  list?: readonly { condition: string; value?: string }[]
}

/**
 * These labels also serve as React keys in the header, so the conditions within one list must
 * differ.
 */
const usualTerms = (basic: InsureBasic | undefined) => [
  { condition: '投保年龄', value: basic?.insureAgeRange },
  { condition: '缴费年期', value: basic?.paymentPeriod },
  { condition: '保障年期', value: basic?.guaranteedPeriod },
]

/**
 * The default list is worked out from `basic` on each render in which no `list` is passed, so its
 * values fill in once the record arrives. Before that the labels stand over empty values. The
 * terms share the width equally, whatever their number, and a divider precedes each one but the
 * first.
 */
export function InsureDetailHeader({ basic, insureTypeTxt, list = usualTerms(basic) }: HeaderProps) {
  return (
    <View style={styles.header}>
      <View style={styles.top}>
        <View style={styles.names}>
          <Text style={styles.name}>{basic?.insureName}</Text>
          <InsurerLine companyName={basic?.companyName} />
        </View>
        <View style={styles.badge}>
          <Text style={styles.badgeText}>{insureTypeTxt}</Text>
        </View>
      </View>
      <LineHeng />
      <View style={styles.terms}>
        {list.map(({ condition, value }, index) => (
          <View key={condition} style={styles.term}>
            {index > 0 && <View style={styles.termLine} />}
            <Text style={styles.condition}>{condition}</Text>
            <Text numberOfLines={1} style={styles.value}>
              {value}
            </Text>
          </View>
        ))}
      </View>
    </View>
  )
}

/**
 * Gives a block its heading and card background. The heading role lets screen readers announce the
 * title as a heading.
 */
function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Text role="heading" style={styles.sectionTitle}>
        {title}
      </Text>
      {children}
    </View>
  )
}

/**
 * Takes its rows as children, since each kind of insurance has its own selection and order of
 * them.
 */
export function InsureDetailIntro({ children }: { children: ReactNode }) {
  return <Section title="产品介绍">{children}</Section>
}

interface IntroRowProps {
  title: string
  content?: string
  /** The content stands beside the title instead of under it. */
  single?: boolean
  /** The row is left out without a content. */
  optional?: boolean
  /** Stands under the title, in place of a text. */
  children?: ReactNode
}

/**
 * Places the title and the content side by side with `single`, otherwise one under the other. A
 * required row without a content keeps its title, so a gap in the record stays visible; an
 * optional one disappears.
 */
export function IntroRow({ title, content, single, optional, children }: IntroRowProps) {
  // An empty string counts as no content, just like undefined. The check comes before `children`
  // is looked at, so an optional row that has children needs a `content` as well, or it is left
  // out.
  if (optional && !content) return null
  return (
    <View style={[styles.row, single ? styles.beside : styles.under]}>
      <Text style={styles.rowTitle}>{title}</Text>
      {children ?? <Text style={[styles.content, single && styles.singleContent]}>{content}</Text>}
    </View>
  )
}

/**
 * Both cards are drawn even when the record has no notes; their texts are then empty. The titles
 * are the keys, so they must differ.
 */
export function InsureDetailNotice({ basic }: BasicProps) {
  const cards = [
    { title: '阅读文件', text: basic?.notes?.readFile, icon: 'product_one', size: { width: '20px', height: '37px' } },
    {
      title: '签字地点',
      text: basic?.notes?.signaturePlace,
      icon: 'product_two',
      size: { width: '27px', height: '38px' },
    },
  ] as const

  return (
    <Section title="投保须知">
      {cards.map(({ title, text, icon, size }) => (
        <View key={title} style={styles.card}>
          <Icon name={icon} size={size} style={styles.cardIcon} />
          <Text style={styles.cardTitle}>{title}</Text>
          <Text style={styles.content}>{text}</Text>
        </View>
      ))}
    </Section>
  )
}

/**
 * Opens an attachment in the app's web view under its own name. On Android the link travels as the
 * viewer's `file` parameter; elsewhere it is the address itself.
 */
function openDocument({ name, link }: { name: string; link: string }) {
  // Android's web view cannot show a PDF by itself.
  const uri = os === 'android' ? getH5Url('/pdfviewer/viewer.html', { file: link }) : link
  NavigationService.push('WebView', { source: { uri }, headerProps: { title: name } })
}

export function InsureDetailDocuments({ basic }: BasicProps) {
  // The rows are keyed by their position, so two attachments may have the same name or link.
  const documents = rowsOf(basic?.attList)

  // Without attachments the whole section goes, heading included. That is also the state while the
  // record loads, so the section appears once the attachments are known.
  if (documents.length === 0) return null
  return (
    <Section title="相关资料">
      {documents.map((document, index) => (
        <Touchable key={index} style={[styles.row, styles.document]} onPress={() => openDocument(document)}>
          <Text style={styles.link}>{document.name}</Text>
          <Icon name="rightArrow" size={{ width: '13px', height: '23px' }} />
        </Touchable>
      ))}
    </Section>
  )
}

/**
 * The divider between two terms is placed by hand: in a row 152px high, a line of 24px is centred
 * at (152 - 24) / 2 = 64px from the top. Changing one of the three numbers means adjusting `top`.
 * The card's icon has a negative `top`, so it sticks out 14px above the card, within the 30px that
 * the card above leaves as its bottom margin.
 */
const styles = StyleSheet.create({
  header: { minHeight: '334px', paddingHorizontal: '30px', backgroundColor: Color.card },
  top: { flexGrow: 1, flexDirection: 'row', gap: '20px', paddingTop: '44px', paddingBottom: '30px' },
  names: { flex: 1, gap: '14px' },
  name: { fontSize: '36px', lineHeight: '50px', fontWeight: 'bold', color: Color._000_85 },
  badge: {
    width: '95px',
    height: '42px',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: '4px',
    borderRadius: '4px',
    backgroundColor: Color._ffc900_45,
  },
  badgeText: { fontSize: '24px', color: Color._000_85 },
  terms: { height: '152px', flexDirection: 'row' },
  term: { flex: 1, justifyContent: 'center', gap: '12px' },
  termLine: {
    position: 'absolute',
    top: '64px',
    width: StyleSheet.hairlineWidth,
    height: '24px',
    backgroundColor: '#D8D8D8',
  },
  condition: { fontSize: '24px', textAlign: 'center', color: Color.lightTextColor },
  value: { fontSize: '28px', fontWeight: '500', textAlign: 'center', color: Color.defaultTextColor },

  section: { paddingHorizontal: '30px', paddingBottom: '10px', backgroundColor: Color.card },
  sectionTitle: { paddingVertical: '32px', fontSize: '32px', fontWeight: 'bold', color: Color._000_85 },
  row: { paddingVertical: '26px', borderTopWidth: StyleSheet.hairlineWidth, borderColor: Color.divider },
  beside: { flexDirection: 'row', gap: '30px' },
  under: { gap: '12px' },
  rowTitle: { fontSize: '28px', lineHeight: '42px', color: Color.defaultTextColor },
  content: { fontSize: '28px', lineHeight: '42px', color: Color.lightTextColor },
  singleContent: { flex: 1, textAlign: 'right', color: Color.descTextColor },

  card: {
    minHeight: '184px',
    justifyContent: 'center',
    gap: '8px',
    marginTop: '10px',
    marginBottom: '30px',
    paddingVertical: '24px',
    paddingHorizontal: '40px',
    borderRadius: '8px',
    backgroundColor: Color._f8f8f8,
  },
  cardIcon: { position: 'absolute', top: '-14px', left: '12px' },
  cardTitle: { fontSize: '28px', fontWeight: '500', color: Color.defaultTextColor },

  document: { flexDirection: 'row', alignItems: 'center', gap: '20px' },
  link: { flex: 1, fontSize: '28px', lineHeight: '42px', color: Color._207be4 },
})
