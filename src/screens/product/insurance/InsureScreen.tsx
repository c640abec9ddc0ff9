/*
 * Lays out the insurance home: a row of shortcut tiles above two tabs, one for overseas and one
 * for domestic insurance. The screen holds no state of its own; each tab's page reads the store
 * and loads its own rows.
 */
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import Icon from '@/components/icons/Icon'
import { px, StyleSheet } from '@/components/StyleSheet'
import { CustomTabBar } from '@/components/tabs/CustomTabBar'
import { TabView } from '@/components/tabs/TabView'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'
import DomesticInsureList from './DomesticInsureList'
import ProductList from './ProductList'

/**
 * The order matters: renderPage picks by index, with 0 for the overseas list and any other index
 * for the domestic one. A third title would need a case of its own there.
 */
const TABS = ['境外保险', '国内保险']
/**
 * Used both as the bar's tabContainerWidth and as the strip's style width, so the two cannot drift
 * apart.
 */
const TAB_STRIP_WIDTH = px(450)

/**
 * Shared by the tiles that have no screen to open.
 */
const sayComingSoon = () => Toast.show({ message: '敬请期待' })

/**
 * The title is also the React key, so titles must differ from each other.
 */
const tiles = [
  { title: '境外保险对比', icon: 'product_contrast', onPress: () => NavigationService.navigate('Contrast') },
  { title: '保险测评', icon: 'product_assess', onPress: sayComingSoon },
  { title: '签单技巧 ', icon: 'product_technic', onPress: sayComingSoon },
] as const

/** The insurance home. Only links lead here. */
export default function InsureScreen() {
  // The header takes the same colour as the tiles, so the two read as one surface.
  useHeader({ background: Color.card })

  return (
    <>
      <View style={styles.tiles}>
        {tiles.map(({ title, icon, onPress }) => (
          <Touchable key={title} style={styles.tile} onPress={onPress}>
            <Icon name={icon} size={{ width: '60px', height: '60px' }} />
            <Text style={styles.title}>{title}</Text>
          </Touchable>
        ))}
      </View>
      <TabView
        tabs={TABS}
        lazy={false}
        renderTabBar={(bar) => (
          <View style={styles.bar}>
            <CustomTabBar {...bar} tabContainerWidth={TAB_STRIP_WIDTH} style={styles.strip} />
          </View>
        )}
        renderPage={(index) => (index === 0 ? <ProductList /> : <DomesticInsureList />)}
      />
    </>
  )
}

/**
 * Each tile has flex 1, so the three share the row's width equally.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', marginBottom: '30px', backgroundColor: Color.card },
  tile: { flex: 1, alignItems: 'center', gap: '16px', paddingVertical: '36px' },
  title: { fontSize: '26px', color: Color.defaultTextColor },
  bar: {
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
    backgroundColor: Color.card,
  },
  strip: { width: TAB_STRIP_WIDTH },
})
