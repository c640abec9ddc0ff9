// The words that a search can start from with one press.
import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { openResults, record } from './searching'
import type { SearchTabKey } from './searchTabs'

interface Words {
  /**
   * Null, undefined and an empty list are treated alike: the block then vanishes whole, title and
   * action included.
   */
  words?: readonly string[] | null
  onChoose(word: string): void
}

/**
 * Keeps onClean for the bin button and hands the remaining props to WordBlock, so the caller
 * decides what a press on a word does.
 */
export function HistoryBlock({ onClean, ...words }: Words & { onClean(): void }) {
  const bin = (
    <Touchable aria-label="删除搜索记录" hitSlop={slop(30)} onPress={onClean}>
      <Icon name="searchHistoryClean" size="small" />
    </Touchable>
  )
  // The fixed height cuts the history after two rows: 24px of padding, two chips of 56px and one
  // gap of 20px take 156px of the 160px, and a third row would start at 176px.
  return <WordBlock {...words} title="最近搜索" action={bin} areaStyle={styles.twoRows} />
}

export function HotSearchBlock({ currentPageKey }: { currentPageKey?: SearchTabKey }) {
  const words = useStore((state) => state.search.hotKeywords)
  const dispatch = useDispatch()

  // The word goes into the search history before openResults makes it the keyword and navigates.
  // The tab key travels along in the scope.
  function choose(word: string) {
    record({ HotClick: word })
    dispatch(Actions.search.saveSearchHistory(word))
    openResults(dispatch, word, { currentPageKey })
  }
  return <WordBlock title="热门搜索" words={words} chipStyle={styles.pill} onChoose={choose} />
}

interface Props extends Words {
  title: string
  action?: ReactNode
  areaStyle?: StyleProp<ViewStyle>
  chipStyle?: StyleProp<ViewStyle>
}

/**
 * Each word is its own React key, so a list must not hold the same word twice.
 */
function WordBlock({ title, action, words, areaStyle, chipStyle, onChoose }: Props) {
  if (!words?.length) return null
  return (
    <View style={styles.block}>
      <View style={styles.header}>
        <Text style={styles.title}>{title}</Text>
        {action}
      </View>
      <View style={[styles.chips, areaStyle]}>
        {words.map((word) => (
          <Touchable key={word} style={[styles.chip, chipStyle]} onPress={() => onChoose(word)}>
            <Text numberOfLines={1} style={styles.word}>
              {word}
            </Text>
          </Touchable>
        ))}
      </View>
    </View>
  )
}

/**
 * The pill style follows chip in the style array, so its 60px height replaces 56px, and its radius
 * of half that height rounds the ends fully.
 */
const styles = StyleSheet.create({
  block: { padding: '30px' },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: '30px', lineHeight: '42px', fontWeight: '500', color: Color.defaultTextColor },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: '20px', paddingTop: '24px' },
  twoRows: { height: '160px', overflow: 'hidden' },
  chip: {
    height: '56px',
    minWidth: '100px',
    maxWidth: '100%',
    paddingHorizontal: '24px',
    justifyContent: 'center',
    borderRadius: '4px',
    backgroundColor: Color.card,
  },
  pill: { height: '60px', borderRadius: '30px' },
  word: { fontSize: '24px', textAlign: 'center', color: Color.descTextColor },
})
