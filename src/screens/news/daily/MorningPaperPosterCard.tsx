/*
 * Draws a poster from a paper's release date and headlines, with a QR code at the foot. The data
 * runs straight from the props to the screen: nothing is loaded or kept in state, so the caller
 * must have the paper and the finished link ready before it renders the card.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import posterHead from '@/assets/news/posterHead.png'
import { Color } from '@/components/Color'
import { localTimeFormat, localWeekday } from '@/components/format/timeFormats'
import { QRCode } from '@/components/pictures/QRCode'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import type { PaperData } from './pageRecords'

interface Props {
  /**
   * Read for the release time and the headlines alone.
   */
  pageData: PaperData
  /** What the QR code holds. */
  link: string
}

/** The headlines of a morning paper as a poster. It fills its parent: 560px on show, the screen's width in a capture. */
export function MorningPaperPosterCard({ pageData, link }: Props) {
  // A missing record or list gives a poster with its head, strip and footer but no rows. The
  // default replaces undefined only, so a list that is present must be an array.
  const { releaseTime, overView = [] } = pageData ?? {}

  return (
    <View style={styles.card}>
      <Image source={posterHead} style={styles.head} />
      <View style={styles.block}>
        <View style={styles.strip}>
          <Text style={styles.date}>
            {localTimeFormat(releaseTime, 'MM月DD日')} {localWeekday(releaseTime)}
          </Text>
        </View>
        {overView.map((headline, index) => (
          <View key={index} style={styles.row}>
            <View style={styles.badge}>
              <Text style={styles.number}>{index + 1}</Text>
            </View>
            <Text style={styles.headline}>{headline}</Text>
          </View>
        ))}
      </View>
      <View style={styles.footer}>
        <QRCode text={link} size={94} />
        <Text style={styles.hint}>
          长按查看全部<Text style={styles.name}>「今日早报」</Text>内容
        </Text>
      </View>
    </View>
  )
}

/**
 * The card sets no width of its own, so the head scales with the parent: 375 / 150 is 2.5, which
 * makes it 224 high at 560 wide. The block hides its overflow because the coloured strip would
 * otherwise cover its rounded top corners. The badge is 34 high beside a text line of 38, so its
 * top margin of 2 centres it on the first line of a headline that wraps.
 */
const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', backgroundColor: '#1B2C54' },
  head: { width: '100%', aspectRatio: 375 / 150 },
  block: {
    marginHorizontal: '24px',
    paddingBottom: '30px',
    borderRadius: '16px',
    backgroundColor: Color.card,
    overflow: 'hidden',
  },
  strip: { height: '68px', alignItems: 'center', justifyContent: 'center', backgroundColor: Color.brand },
  date: { fontSize: '28px', fontWeight: '600', color: Color.defaultTextColor },
  row: { flexDirection: 'row', gap: '16px', marginTop: '24px', paddingHorizontal: '24px' },
  badge: {
    width: '34px',
    height: '34px',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: '2px',
    borderRadius: '17px',
    backgroundColor: Color._fff4c9,
  },
  number: { fontSize: '20px', fontWeight: '600', color: '#9A6B00' },
  headline: { flex: 1, fontSize: '25px', lineHeight: '38px', color: Color.defaultTextColor },
  footer: { flexDirection: 'row', alignItems: 'center', gap: '20px', padding: '24px' },
  hint: { flex: 1, fontSize: '22px', lineHeight: '38px', color: Color._fff_85 },
  name: { fontWeight: 'bold', color: Color.brand },
})
