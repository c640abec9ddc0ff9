// What the app's lists are measured against: a `FlatList` with the same window, whose rows are one line of text.
import { registerRootComponent } from 'expo'
import { memo } from 'react'
import { FlatList, StyleSheet, Text, View } from 'react-native'

const ids = Array.from({ length: 500 }, (_, id) => id)

const Row = memo(function Row({ id }: { id: number }) {
  return (
    <View role="button" style={styles.row}>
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

// About as high as the app's rows, so that 500 of them take as long to scroll by.
const styles = StyleSheet.create({ row: { height: 120, padding: 15 } })

registerRootComponent(BareList)
