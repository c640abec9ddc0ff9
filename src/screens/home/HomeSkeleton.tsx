/*
 * Draws grey placeholders in the rough arrangement of the loaded page, with no data or state of
 * its own.
 */
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { Placeholder } from '@/components/states/Placeholder'
import { StyleSheet } from '@/components/StyleSheet'

/** The home tab's skeleton, shown until the feed's first response. */
export function HomeSkeleton() {
  // The five icons stand for HomeMenu's five entries, so a change in their number belongs here
  // too.
  return (
    <View style={styles.page}>
      <Placeholder style={styles.picture} />
      <View style={styles.menu}>
        {Array.from({ length: 5 }, (_, index) => (
          <Placeholder key={index} style={styles.icon} />
        ))}
      </View>
      <Placeholder style={styles.card} />
      <Placeholder style={styles.news} />
      <Placeholder style={styles.card} />
    </View>
  )
}

/**
 * The picture is as high as HomeHeader's key visual, which keeps the menu from jumping when the
 * feed replaces it. On short screens the overflow is cut off.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: '40px', backgroundColor: Color.card, overflow: 'hidden' },
  picture: { height: '558px' },
  menu: {
    flexDirection: 'row',
    justifyContent: 'space-around',
    marginHorizontal: '30px',
    marginTop: '20px',
    marginBottom: '64px',
  },
  icon: { width: '72px', height: '72px', borderRadius: '24px' },
  card: { height: '172px', marginHorizontal: '30px', borderRadius: '12px' },
  news: { height: '72px', marginHorizontal: '30px', borderRadius: '12px' },
})
