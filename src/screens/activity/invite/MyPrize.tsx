/*
 * Lists the recharge cards the user has won, and lets each secret code be copied with one press.
 * requestPrizes fetches all cards in a single request, so the paging hook never gets a second page
 * to ask for. The user's id serves as the reload key, which makes the list load anew when the
 * account changes.
 */
import { Image } from 'expo-image'
import { useEffect } from 'react'
import { View } from 'react-native'
import type { RechargeCard } from '@/api/answers/welfare'
import rechargeCard from '@/assets/activity/rechargeCard.png'
import { Color } from '@/components/Color'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { HasMore } from '@/components/lists/ListFooters'
import { usePagedRows } from '@/components/lists/usePagedRows'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { copyCardSecret } from '@/screens/activity/copyCardSecret'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { requestPrizes } from './requests'

/** The recharge cards that the user has won, each with its secret code. */
export default function MyPrize() {
  const uid = useStore((state) => state.user.uid)
  const dispatch = useDispatch()
  const prizes = usePagedRows(requestPrizes)

  // Refreshes the user's own data in the store when the screen opens. The card list does not wait
  // for it, and the effect would run again only if dispatch itself changed.
  useEffect(() => {
    dispatch(Actions.user.refresh())
  }, [dispatch])

  // The secret code doubles as the row key, so two cards with the same code would clash. The
  // footer gets no hasNext, as requestPrizes always reports that there are no more pages.
  return (
    <BaseListComponent
      {...prizes}
      reloadKey={uid}
      pullToRefresh={false}
      keyExtractor={({ cardSecret }) => cardSecret}
      renderItem={({ item }) => <PrizeRow {...item} />}
      ItemSeparatorComponent={Separator}
      ListFooterComponent={<HasMore hasData />}
      emptyText="暂无数据"
      style={styles.list}
    />
  )
}

/**
 * The name is optional: without it the row keeps its fixed height and shows only the secret. The
 * copy button passes on the bare code, without the label that precedes it on screen.
 */
function PrizeRow({ name, cardSecret }: RechargeCard) {
  return (
    <View style={styles.row}>
      <Image source={rechargeCard} style={styles.picture} />
      <View style={styles.texts}>
        {Boolean(name) && (
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        )}
        <Text style={styles.secret}>充值卡密：{cardSecret}</Text>
      </View>
      <Touchable hitSlop={slop(20)} style={styles.button} onPress={() => copyCardSecret(cardSecret)}>
        <Text style={styles.buttonText}>复制</Text>
      </Touchable>
    </View>
  )
}

/**
 * Drawn between rows only, so unlike a border on the row it leaves no line under the last card.
 */
const Separator = () => <View style={styles.separator} />

const styles = StyleSheet.create({
  list: { backgroundColor: Color.card },
  row: { height: '160px', flexDirection: 'row', alignItems: 'center', gap: '20px', paddingHorizontal: '30px' },
  separator: { height: StyleSheet.hairlineWidth, marginHorizontal: '30px', backgroundColor: Color.divider },
  picture: { width: '120px', height: '80px' },
  texts: { flex: 1, gap: '8px' },
  name: { fontSize: '30px', color: Color.defaultTextColor },
  secret: { fontSize: '24px', color: Color.lightTextColor },
  button: {
    width: '108px',
    height: '52px',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: '26px',
    borderColor: Color.themeColor,
  },
  buttonText: { fontSize: '24px', color: Color.themeColor },
})
