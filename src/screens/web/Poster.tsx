/*
 * Shows a gallery of posters in tabs, one for each kind, and opens the sharing screen for the
 * poster that is pressed. Each tab reads its own list from the store by poster type and dispatches
 * the fetch that fills it, so the tabs share no paging state. A pressed cell passes the whole
 * poster along as a route parameter, and the next screen need not look it up.
 */
import { Image } from 'expo-image'
import { memo } from 'react'
import { View } from 'react-native'
import type { Poster as PosterItem, PosterType } from '@/api/answers/ifa'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { useHeader } from '@/components/headers/useHeader'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { BOTTOM_INSET, deviceWidth } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { CustomTabBar } from '@/components/tabs/CustomTabBar'
import { TabView } from '@/components/tabs/TabView'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

/**
 * The tab bar and the pages both go by the index in this array, so reordering it moves a label
 * together with its list. `as const` keeps each `posterType` a literal, as PosterType requires.
 */
const kinds = [
  { label: '投资金句', posterType: 'POSTER_TYPE_INVESTMENT' },
  { label: '节日祝词', posterType: 'POSTER_TYPE_CONGRATULATIONS' },
  { label: '正能量', posterType: 'POSTER_TYPE_POSITIVE_ENERGY' },
] as const

export default function Poster() {
  useHeader({ background: Color.card })

  return (
    <View style={styles.page}>
      <TabView
        tabs={kinds.map(({ label }) => label)}
        renderTabBar={(bar) => <CustomTabBar {...bar} backgroundColor={Color._fff} />}
        renderPage={(index) => kinds[index] && <PosterSub posterType={kinds[index].posterType} />}
      />
    </View>
  )
}

function PosterSub({ posterType }: { posterType: PosterType }) {
  // There may be no entry for this type yet, hence the optional `list` below.
  const posters = useStore((state) => state.ifa.posterObj[posterType])
  const dispatch = useDispatch()

  return (
    <BaseListComponent
      dataList={posters?.list}
      paging={posters}
      numColumns={2}
      contentContainerStyle={styles.list}
      keyExtractor={({ posterId }) => String(posterId)}
      renderItem={({ item }) => <PosterCell poster={item} />}
      fetchData={(load) => dispatch(Actions.ifa.fetchPosterList({ ...load, posterType }))}
    />
  )
}

/**
 * Thanks to `memo`, a cell renders again only when its poster object is replaced, not whenever the
 * list grows.
 */
const PosterCell = memo(function PosterCell({ poster }: { poster: PosterItem }) {
  return (
    <Touchable
      aria-label="海报"
      activeOpacity={0.8}
      style={styles.cell}
      onPress={() => NavigationService.navigate('PosterShare', { posterItem: poster, needLogin: true })}
    >
      <Image source={resizeImgUrl(poster.pic, 335)} alt="" transition={150} style={StyleSheet.absoluteFill} />
    </Touchable>
  )
})

/**
 * The 80 units are the list's padding of 2 * 16 and the margins of two cells, 4 * 12. On a width
 * of 750 units a cell gets (750 - 80) / 2 = 335, the width PosterCell asks of the picture. Change
 * these numbers together, or two cells no longer fit a row exactly.
 */
const CELL_WIDTH = (deviceWidth - px(80)) / 2

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  list: { paddingHorizontal: '16px', paddingBottom: BOTTOM_INSET },
  cell: {
    width: CELL_WIDTH,
    height: CELL_WIDTH * 1.17,
    marginTop: '30px',
    marginHorizontal: '12px',
    borderRadius: '12px',
    backgroundColor: Color.page,
    overflow: 'hidden',
  },
})
