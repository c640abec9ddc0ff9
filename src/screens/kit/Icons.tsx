/*
 * Lists the registered icons in a grid of four columns, each with its name, and filters them while
 * the user types. The names are gathered once, when the module loads; the search text is the only
 * state, and each change of it filters the full list again.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { iconRegistry, isIconName, type IconName } from '@/components/icons/registry'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { TextInput } from '@/components/TextInput'

/**
 * Object.keys gives plain strings, and the isIconName filter narrows them to IconName. The sort
 * goes by character code, so capitals come before small letters.
 */
const names = Object.keys(iconRegistry).filter(isIconName).sort()

export function Icons() {
  // Holds the text trimmed and in lower case, to be compared with lower-case names: " Share "
  // becomes "share" and matches home_shareNews. The empty text is part of every name, so it shows
  // them all.
  const [search, setSearch] = useState('')

  return (
    <>
      <View style={styles.searchRow}>
        <TextInput
          placeholder={`搜索 ${names.length} 个图标`}
          placeholderTextColor={Color._000_25}
          style={styles.search}
          onChangeText={(text) => setSearch(text.trim().toLowerCase())}
        />
      </View>
      <BaseListComponent
        dataList={names.filter((name) => name.toLowerCase().includes(search))}
        numColumns={4}
        keyExtractor={(name) => name}
        renderItem={({ item }) => <Tile name={item} />}
        contentContainerStyle={styles.grid}
      />
    </>
  )
}

/**
 * The name is selectable, so that it can be copied from the screen.
 */
function Tile({ name }: { name: IconName }) {
  return (
    <View style={styles.tile}>
      <View style={styles.picture}>
        <Icon name={name} size="big" />
      </View>
      <Text selectable style={styles.name}>
        {name}
      </Text>
    </View>
  )
}

/**
 * The tile width of 25% belongs to the four columns of the list; change both together. A last row
 * with fewer icons keeps the same tile size.
 */
const styles = StyleSheet.create({
  searchRow: { flexDirection: 'row' },
  search: {
    height: '68px',
    marginHorizontal: '30px',
    marginBottom: '20px',
    paddingHorizontal: '28px',
    borderRadius: '34px',
    fontSize: '26px',
    backgroundColor: Color.card,
  },
  grid: { paddingHorizontal: '22px' },
  tile: { width: '25%', gap: '8px', paddingHorizontal: '8px', paddingBottom: '20px' },
  // Dark enough for the white icons, light enough for the grey ones.
  picture: { alignItems: 'center', paddingVertical: '24px', borderRadius: '16px', backgroundColor: '#DDE2EA' },
  name: { fontSize: '18px', textAlign: 'center', color: Color._000_65 },
})
