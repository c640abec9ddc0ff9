/*
 * Searches clients by the typed text and lists the matches page by page. The text is local state,
 * while the matches live in the store's `searchObj`. Each change of the text clears that object
 * and requests page 1 from an effect; the list asks only for what follows, through `fetchPage`.
 */
import { memo, useLayoutEffect, useState } from 'react'
import { View } from 'react-native'
import type { Client } from '@/api/answers/client'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import Icon from '@/components/icons/Icon'
import { KeyboardAvoider } from '@/components/KeyboardAvoider'
import { BaseListComponent, type PageLoad } from '@/components/lists/BaseListComponent'
import { Avatar } from '@/components/pictures/Avatar'
import { EmptyList } from '@/components/states/EmptyList'
import { signedInOnly } from '@/components/states/signedInOnly'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { TextInput } from '@/components/TextInput'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

/** Finds the promoter's clients while they type. */
export default signedInOnly(function ClientSearch() {
  // This object is in the store and can outlast the screen. The effect also runs on mount, with an
  // empty text, and so removes what an earlier visit left.
  const found = useStore((state) => state.client.searchObj)
  const dispatch = useDispatch()
  const [name, setName] = useState('')
  // Spaces alone start no search. The trimming serves this test only: the request carries the text
  // as typed.
  const hasKeyword = name.trim() !== ''

  // The rows of the last text go at once, so that they never stand under another.
  useLayoutEffect(() => {
    // The clearing has to come first, or it would wipe the state of the request just begun. Typing
    // `ab` clears and requests for `a`, then again for `ab`; deleting everything only clears.
    // Being a layout effect, it runs before the new text is painted.
    dispatch(Actions.client.clearUserByIfaAndName())
    if (hasKeyword) dispatch(Actions.client.fetchUserByIfaAndName({ name, curPage: 1 }))
  }, [dispatch, hasKeyword, name])

  // Uses the text of the current render, so later pages belong to the same search as the rows
  // above them.
  const fetchPage = ({ pageNo, refresh }: PageLoad) =>
    dispatch(Actions.client.fetchUserByIfaAndName({ name, curPage: pageNo, refresh }))
  // True only while a request runs and no row is there. While page 2 loads the rows keep the list
  // in place, and an empty answer ends the fetching, so the list can then show its empty text.
  const awaitsFirstPage = Boolean(found?.isFetching) && !found?.userIfaList?.length

  // `autoLoad` is off because the effect has already requested page 1, and loading here would
  // request it twice. `refreshing: false` follows the spread so that it overrides the stored flag.
  // Rows without a `uid` fall back to their index as key.
  return (
    <KeyboardAvoider style={styles.page}>
      <SearchRow text={name} onChange={setName} />
      <View style={styles.results}>
        {!hasKeyword || awaitsFirstPage ? (
          <EmptyList iconName="varnoLogo" desc="" />
        ) : (
          <BaseListComponent
            dataList={found?.userIfaList}
            paging={{ ...found, refreshing: false }}
            fetchData={fetchPage}
            autoLoad={false}
            keyExtractor={({ uid }, index) => uid ?? String(index)}
            renderItem={({ item }) => <FoundClient client={item} />}
            emptyText="暂无数据"
          />
        )}
      </View>
    </KeyboardAvoider>
  )
})

/**
 * The input is controlled by the screen's text. Clearing passes an empty string through the same
 * `onChange` as typing, so the results go with it. The native iOS clear button is off, as it would
 * stand beside this one.
 */
function SearchRow({ text, onChange }: { text: string; onChange(text: string): void }) {
  return (
    <View style={styles.searchRow}>
      <View style={styles.box}>
        <Icon name="searchGray" size={styles.searchIcon} />
        <TextInput
          autoFocus
          value={text}
          placeholder="客户姓名/微信昵称"
          placeholderTextColor={Color.lightTextColor}
          returnKeyType="search"
          enablesReturnKeyAutomatically
          clearButtonMode="never"
          style={styles.input}
          onChangeText={onChange}
        />
        {text !== '' && (
          <Touchable aria-label="清除" hitSlop={slop(20)} onPress={() => onChange('')}>
            <Icon name="inputClear" size="small" />
          </Touchable>
        )}
      </View>
      <Touchable style={styles.cancel} onPress={() => NavigationService.back()}>
        <Text style={styles.cancelText}>取消</Text>
      </Touchable>
    </View>
  )
}

/**
 * Each keystroke renders the screen again; the memo spares rows whose client object is unchanged.
 * The channel label is left out when its text is missing or empty.
 */
const FoundClient = memo(function FoundClient({ client }: { client: Client }) {
  const channel = client.investorChannelIdAbbreviation
  return (
    <Touchable style={styles.row} onPress={() => NavigationService.navigate('VisitorDetail', client)}>
      <Avatar imgUri={resizeImgUrl(client.avatar, 88)} avatarSize="88px" />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {client.name}
        </Text>
        {Boolean(channel) && <Text style={styles.channel}>{channel}</Text>}
      </View>
      <View style={styles.line} />
    </Touchable>
  )
})

/**
 * The divider starts where the texts do: 34px padding + 88px avatar + 20px gap = 142px. A change
 * to one of these needs the same change in `line`.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  searchRow: { flexDirection: 'row', marginVertical: '20px', marginLeft: '20px' },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: '16px',
    paddingHorizontal: '24px',
    borderRadius: '8px',
    backgroundColor: Color.card,
  },
  searchIcon: { width: '32px', height: '32px' },
  input: { height: '82px', fontSize: '28px' },
  cancel: { justifyContent: 'center', paddingHorizontal: '30px' },
  cancelText: { fontSize: '28px', fontWeight: 'bold', color: Color._000_85 },

  results: { flex: 1, backgroundColor: Color.card },
  row: { flexDirection: 'row', alignItems: 'center', gap: '20px', padding: '34px' },
  texts: { flex: 1, gap: '10px' },
  name: { fontSize: '28px', color: Color._000_85 },
  channel: {
    alignSelf: 'flex-start',
    paddingHorizontal: '8px',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Color._000_25,
    borderRadius: '4px',
    fontSize: '20px',
    lineHeight: '30px',
    color: Color._000_45,
  },
  line: { position: 'absolute', right: 0, bottom: 0, left: '142px', borderTopWidth: '1px', borderColor: Color.divider },
})
