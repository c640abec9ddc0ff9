// What the app's lists are measured against: a `FlatList` with the same window, whose rows are one line of text.
import { registerRootComponent } from 'expo'
import { memo } from 'react'
import { FlatList, StyleSheet, Text, View } from 'react-native'

const query = new URLSearchParams(location.search)
const ids = Array.from({ length: Number(query.get('rows')) }, (_, id) => id)

const Row = memo(function Row({ id }: { id: number }) {
  return (
    <View style={styles.row}>
      <Text>家庭资产配置 {id}</Text>
    </View>
  )
})

const BareList = () => (
  <FlatList
    data={ids}
    keyExtractor={String}
    renderItem={({ item }) => <Row id={item} />}
    windowSize={7}
    scrollEventThrottle={16}
  />
)

const styles = StyleSheet.create({ row: { height: Number(query.get('rowHeight')), padding: 15 } })

registerRootComponent(BareList)
