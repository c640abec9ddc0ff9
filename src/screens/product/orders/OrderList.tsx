/*
 * Shows a signed-in adviser's orders as cards, and asks anyone else to sign in. The calling screen
 * owns the data: it passes the orders, their paging and a way to fetch them, and draws the rows of
 * one card through `renderOrder`. The bar for contacting the service stands below in both cases,
 * so help can be reached without an account or an order.
 */
import type { ReactNode } from 'react'
import { View, type StyleProp, type TextStyle } from 'react-native'
import { CopyGoWx } from '@/api/weChatJump'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { SignInFirst } from '@/components/states/SignInFirst'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { ShareActionBar, type BarTab } from '@/features/share/ShareActionBar'
import { showAlert } from '@/overlays/Dialog'
import { dial } from '@/platform/linking'
import { settings } from '@/settings'
import type { Paging } from '@/slices/paging'
import { useStore } from '@/store/hooks'

interface Props<Order> {
  orders: readonly Order[]
  paging?: Paging
  fetchOrders(): void
  /** The rows of an order's card. */
  renderOrder(order: Order): ReactNode
}

/** An adviser's orders of one kind, above the ways to reach the customer service. */
export function OrderList<Order>({ orders, paging, fetchOrders, renderOrder }: Props<Order>) {
  // An empty or missing uid means signed out. The same value is the list's `reloadKey`, which ties
  // what is loaded to the user, so a change of account gives the list a new key.
  const uid = useStore((state) => state.user.uid)

  return (
    <>
      {uid ? (
        <BaseListComponent
          dataList={orders}
          paging={paging}
          fetchData={fetchOrders}
          reloadKey={uid}
          pullToRefresh={false}
          keyExtractor={(_, index) => String(index)}
          renderItem={({ item }) => <View style={styles.card}>{renderOrder(item)}</View>}
          contentContainerStyle={styles.list}
          ListEmptyComponent={<NoOrders />}
          ListFooterComponent={null}
        />
      ) : (
        <SignInFirst />
      )}
      <ContactBar />
    </>
  )
}

/**
 * The title keeps its natural width and the value fills the rest, aligned to the right.
 * `valueStyle` comes last in the style array, so it wins over the usual look. A missing value
 * leaves the title in place.
 */
export function OrderInfoRow({
  title,
  value,
  valueStyle,
}: {
  title: string
  value?: string
  valueStyle?: StyleProp<TextStyle>
}) {
  return (
    <View style={styles.row}>
      <Text style={styles.title}>{title}</Text>
      <Text style={[styles.value, valueStyle]}>{value}</Text>
    </View>
  )
}

function NoOrders() {
  return (
    <View style={styles.empty}>
      <Icon name="product_circleBook" size={{ width: '154px', height: '154px' }} />
      <Text style={styles.emptyText}>暂无</Text>
    </View>
  )
}

/**
 * The message is built inside the handler, so the WeChat id is read from the settings at the
 * moment of the press.
 */
const assistantTab: BarTab = {
  title: '私人助理',
  iconName: 'product_wx',
  iconSize: { width: '47px', height: '44px' },
  tabTxtStyle: { color: Color.lightTextColor },
  onPress: () => CopyGoWx('', `复制微信号“${settings.serviceWeChatId}”，前往“微信-添加朋友-微信号”页面粘贴搜索`),
}

/**
 * A dial that resolves to a falsy result ends in an alert that spells out the number, so the user
 * can still call by other means.
 */
async function callService() {
  if (!(await dial(settings.servicePhone))) showAlert(`无法拨打电话 ${settings.servicePhone}`, '确定')
}

function ContactBar() {
  return (
    <ShareActionBar
      tabList={[assistantTab]}
      btnTxt="电话咨询"
      gColors={['#F0D0A3', '#E2BF97']}
      btnContainer={styles.call}
      btnTextStyle={styles.callText}
      btnPress={callService}
    />
  )
}

/**
 * The card's `paddingBottom` of 36px takes precedence over its `padding` of 42px, which leaves
 * 42px on the other three sides.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: '30px', paddingBottom: '30px' },
  card: {
    marginTop: '30px',
    padding: '42px',
    paddingBottom: '36px',
    borderRadius: '12px',
    backgroundColor: Color.card,
  },
  row: { flexDirection: 'row', gap: '20px' },
  title: { fontSize: '28px', lineHeight: '48px', color: Color.lightTextColor },
  value: { flex: 1, fontSize: '28px', lineHeight: '48px', textAlign: 'right', color: Color.defaultTextColor },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: '30px' },
  emptyText: { fontSize: '24px', color: Color.disabled },
  call: { paddingHorizontal: '26px' },
  callText: { color: '#453519' },
})
