/*
 * Draws the picture cards that lead from the product home to the full lists of private funds,
 * public funds and domestic insurance. Each card is described by a constant entry that holds its
 * texts, colours, picture and press action, so the same card component renders all of them. The
 * caller's flag decides whether insurance joins, and with it which of the two layouts is used.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import productI from '@/assets/product/productI.png'
import productMu from '@/assets/product/productMu.png'
import productSM1 from '@/assets/product/productSM1.png'
import { Color } from '@/components/Color'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { fundRankingUrl } from '@/screens/product/funds/fundLinks'

/**
 * The title is also the React key, so it must be unique among the entries shown together.
 */
interface Entry {
  title: string
  subtitle: string
  picture: typeof productI
  /** Until the picture has loaded. */
  background: string
  /**
   * Set per entry because the text lies on that entry's own picture and background: white tones on
   * the dark card, black tones on the yellow one.
   */
  titleColor: string
  subtitleColor: string
  open(): void
}

const fundEntries: readonly Entry[] = [
  {
    title: '私募基金',
    subtitle: '高端理财专区',
    picture: productSM1,
    background: '#44464C',
    titleColor: Color._fff_85,
    subtitleColor: Color._fff_45,
    open: () => NavigationService.navigate('FerroTab'),
  },
  {
    title: '公募基金',
    subtitle: '精选基金投资平台',
    picture: productMu,
    background: '#FFD436',
    titleColor: Color._000_85,
    subtitleColor: Color._000_45,
    // The address is built inside the handler, so it is worked out at each press and not once when
    // the module loads.
    open: () => NavigationService.navigate('ProductWebView', { title: '公募基金', source: { uri: fundRankingUrl() } }),
  },
]

const insuranceEntry: Entry = {
  title: '国内保险',
  subtitle: '专属您的保险专家',
  picture: productI,
  background: '#619CEF',
  titleColor: Color._fff,
  subtitleColor: Color._fff,
  open: () => NavigationService.navigate('DomesticInsureList'),
}

/** The ways to the full lists. Two cards share the width; three are smaller, and scroll sideways. */
export function EntryCards({ offersInsurance }: { offersInsurance: boolean }) {
  // Large cards have flex: 1 and split the row's width equally, which works here because a plain
  // row has a bounded width.
  if (!offersInsurance) {
    return (
      <View style={styles.row}>
        {fundEntries.map((entry) => (
          <EntryCard key={entry.title} entry={entry} />
        ))}
      </View>
    )
  }
  // Content that scrolls sideways has no bounded width to split, so these cards need a fixed one.
  // Three of 264px, two gaps of 24px and two side paddings of 30px come to 900px. The spread makes
  // a new array, with insurance last, and leaves fundEntries as it is.
  return (
    <ScrollView horizontal directionalLockEnabled contentContainerStyle={styles.strip}>
      {[...fundEntries, insuranceEntry].map((entry) => (
        <EntryCard key={entry.title} entry={entry} isSmall />
      ))}
    </ScrollView>
  )
}

function EntryCard({ entry, isSmall }: { entry: Entry; isSmall?: boolean }) {
  // The picture fills the card and comes before the texts, so they are drawn over it. In the style
  // arrays later items win, which lets the small variants override font size and line height while
  // keeping the rest.
  return (
    <Touchable
      activeOpacity={0.8}
      style={[styles.card, isSmall ? styles.small : styles.large, { backgroundColor: entry.background }]}
      onPress={entry.open}
    >
      <Image source={entry.picture} style={StyleSheet.absoluteFill} />
      <Text style={[styles.title, isSmall && styles.smallTitle, { color: entry.titleColor }]}>{entry.title}</Text>
      <Text style={[styles.subtitle, isSmall && styles.smallSubtitle, { color: entry.subtitleColor }]}>
        {entry.subtitle}
      </Text>
    </Touchable>
  )
}

/**
 * The card's hidden overflow clips the absolutely placed picture to the rounded corners.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: '30px', marginTop: '30px', paddingHorizontal: '30px' },
  strip: { gap: '24px', paddingTop: '30px', paddingHorizontal: '30px' },
  card: { paddingLeft: '32px', borderRadius: '8px', overflow: 'hidden' },
  large: { flex: 1, gap: '16px', paddingVertical: '32px' },
  small: { width: '264px', height: '124px', gap: '10px', paddingTop: '24px' },
  title: { fontSize: '32px', lineHeight: '44px', fontWeight: 'bold' },
  subtitle: { fontSize: '24px', lineHeight: '32px' },
  smallTitle: { fontSize: '28px', lineHeight: '38px' },
  smallSubtitle: { fontSize: '20px', lineHeight: '28px' },
})
