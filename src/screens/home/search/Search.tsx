/*
 * Takes a search text, offers past searches or suggestions for it, and hands the chosen word to
 * `openResults`. What is typed stays in local state; after a pause it goes to the action that
 * fetches suggestions, which the list under the field reads from the store. The keyboard's search
 * key, a suggestion and a history entry all end in `search`, which saves the word before it opens
 * the results. The `currentPageKey` parameter chooses between the general history and the shop's
 * own, and a shop search shows its history in place of suggestions.
 */
import { useEffect, useState } from 'react'
import { Animated, StatusBar, View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { KeyboardAvoider } from '@/components/KeyboardAvoider'
import { STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { TextInput } from '@/components/TextInput'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { flagParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { keepsFocus } from '@/platform/keyboard'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { HighlightText, withoutMarks } from './HighlightText'
import { openResults, record } from './searching'
import { SearchTabKey } from './searchTabs'
import { HistoryBlock } from './WordBlocks'

/**
 * Milliseconds that the typed text must stay unchanged before suggestions are requested.
 */
const TYPING_PAUSE = 200

/**
 * One entry is picked for the whole screen, so that reading, saving, cleaning and the analytics
 * label cannot get mixed between the two histories. `as const` keeps `list` a literal type, which
 * lets it index `state.global` with the right type.
 */
const histories = {
  general: {
    list: 'searchHistory',
    save: Actions.search.saveSearchHistory,
    clean: Actions.search.cleanSearchHistory,
    cleanLabel: '删除搜索记录',
  },
  shop: {
    list: 'shopSearchHistory',
    save: Actions.search.saveShopSearchHistory,
    clean: Actions.search.cleanShopSearchHistory,
    cleanLabel: '删除店铺产品搜索记录',
  },
} as const

export default function Search({ route }: ScreenProps<'Search'>) {
  const { currentPageKey, shop, hideValue } = route.params
  const isShop = currentPageKey === SearchTabKey.Shop
  const history = isShop ? histories.shop : histories.general

  const keyword = useStore((state) => state.search.searchInputValue)
  const recent = useStore((state) => state.global[history.list])
  const dispatch = useDispatch()

  // `undefined` means that the field has not been touched, which is not the same as emptied. With
  // "基金" as the stored keyword the field opens with "基金"; clearing it sets `typed` to '', which
  // `??` keeps, so the keyword does not come back. With `hideValue` set the field starts empty
  // although the store still has the keyword.
  const [typed, setTyped] = useState<string>()
  const text = typed ?? (flagParam(hideValue) ? '' : keyword)

  // Each change of `typed` cancels the timer before it, so "a", "ab" and "abc" typed less than 200
  // ms apart lead to one request, for "abc". A text taken over from the store leaves `typed`
  // undefined and requests nothing until it is edited.
  useEffect(() => {
    if (!typed?.trim()) return
    const timer = setTimeout(() => dispatch(Actions.search.fetchSuggestions(typed)), TYPING_PAUSE)
    return () => clearTimeout(timer)
  }, [dispatch, typed])

  // The next search page would otherwise show them for another text.
  useEffect(() => () => void dispatch(Actions.search.cleanSuggestions()), [dispatch])

  // A blank word is dropped before it can be recorded, saved or searched. `source` is the
  // analytics label; the keyboard's search key passes none, so nothing is recorded here for it.
  // The word is saved and searched as it was typed, since trimming serves the check alone.
  function search(word: string, source?: string) {
    if (!word.trim()) return
    if (source) record({ Click: source })
    dispatch(history.save(word))
    openResults(dispatch, word, { currentPageKey, shop })
  }

  function cleanHistory() {
    record({ Click: history.cleanLabel })
    dispatch(history.clean())
  }

  return (
    <KeyboardAvoider style={styles.page}>
      <StatusBar hidden={false} barStyle="dark-content" />
      <View style={styles.header}>
        <InputBox text={text} onChange={setTyped} onSubmit={() => search(text)} />
        <Touchable style={styles.cancel} onPress={() => NavigationService.dismiss('SearchStack')}>
          <Text style={styles.cancelText}>取消</Text>
        </Touchable>
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag">
        {isShop || text === '' ? (
          <HistoryBlock words={recent} onChoose={(word) => search(word, '最近搜索')} onClean={cleanHistory} />
        ) : (
          <Suggestions text={text} onChoose={search} />
        )}
      </ScrollView>
    </KeyboardAvoider>
  )
}

interface InputBoxProps {
  text: string
  onChange(text: string): void
  onSubmit(): void
}

function InputBox({ text, onChange, onSubmit }: InputBoxProps) {
  // Kept in state and created by a function, so that the renders caused by typing reuse the same
  // animated value and the box does not start again from its narrow width.
  const [width] = useState(() => new Animated.Value(px(520)))

  useEffect(() => {
    // Width is a layout property, which the native driver cannot animate, so this has to run in
    // JavaScript.
    const widening = Animated.timing(width, { toValue: px(600), duration: 200, useNativeDriver: false })
    widening.start()
    return widening.stop
  }, [width])

  return (
    <Animated.View style={[styles.box, { width }]}>
      <Icon name="searchIcon" size="small" />
      {/* The text goes back into the field at once and unchanged: anything else would break off a pinyin syllable. */}
      <TextInput
        autoFocus
        value={text}
        placeholder="输入你感兴趣的内容"
        placeholderTextColor={Color.lightTextColor}
        returnKeyType="search"
        enablesReturnKeyAutomatically
        blurOnSubmit={false}
        clearButtonMode="never"
        style={styles.input}
        onChangeText={onChange}
        onSubmitEditing={onSubmit}
      />
      {text !== '' && (
        <View {...keepsFocus}>
          <Touchable aria-label="清空" style={styles.clear} onPress={() => onChange('')}>
            <Icon name="inputClear" size="small" />
          </Touchable>
        </View>
      )}
    </Animated.View>
  )
}

function Suggestions({ text, onChoose }: { text: string; onChoose(word: string, source: string): void }) {
  const suggestions = useStore((state) => state.search.suggestions)

  if (!text.trim()) return null
  // The list is empty when there are no suggestions and also while the first answer is still on
  // its way. In both cases this row lets the user search for the typed text itself.
  if (suggestions.length === 0) return <Row label={`查找"${text}"`} onPress={() => onChoose(text, '无联想词搜索')} />
  // A suggestion carries its match marks. "|||基金|||定投" is shown with 基金 in colour, but is searched
  // for as "基金定投", because marks left in the word would end up in the history and in the search.
  return suggestions.map((suggestion, index) => (
    <Row key={index} label={suggestion} onPress={() => onChoose(withoutMarks(suggestion), '联想词搜索')} />
  ))
}

function Row({ label, onPress }: { label: string; onPress(): void }) {
  return (
    <Touchable style={styles.row} onPress={onPress}>
      <Icon name="searchIcon" size="small" />
      <HighlightText string={label} numberOfLines={1} style={styles.label} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: STATUSBAR_HEIGHT, backgroundColor: Color._f8f8f8 },
  header: { height: '90px', flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  box: {
    height: '60px',
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: '20px',
    borderRadius: '8px',
    backgroundColor: Color.card,
  },
  input: { height: '60px', marginLeft: '14px', padding: 0, fontSize: '28px', backgroundColor: 'transparent' },
  clear: { width: '60px', height: '60px', alignItems: 'center', justifyContent: 'center' },
  cancel: { width: '120px', height: '90px', alignItems: 'center', justifyContent: 'center' },
  cancelText: { fontSize: '30px', color: Color.defaultTextColor },
  row: {
    height: '80px',
    marginHorizontal: '30px',
    paddingLeft: '20px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '14px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  label: { flex: 1 },
})
