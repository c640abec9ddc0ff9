import { View } from 'react-native'
import { Arrow } from '@/components/Arrow'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { useStore } from '@/store/hooks'
import { GroupTitle, ReminderPage, Switches, type SwitchRow } from './ReminderPage'

const reminders: readonly SwitchRow[] = [
  { key: 'viewShopOpen', title: '访问产品店铺', subTitle: '客户访问了我的产品店铺' },
  { key: 'transShopOpen', title: '转发产品店铺', subTitle: '客户转发了我的产品店铺' },
  { key: 'viewProductOpen', title: '浏览产品详情', subTitle: '客户浏览了我的产品店铺中的产品详情页' },
  { key: 'transProductOpen', title: '转发产品详情', subTitle: '客户转发了我的产品店铺中产品的详情页' },
  { key: 'viewContentOpen', title: '访问内容', subTitle: '客户访问了我分享的内容' },
  { key: 'transContentOpen', title: '转发内容', subTitle: '客户转发了我分享的内容' },
  { key: 'viewCardOpen', title: '访问名片', subTitle: '客户在微信内访问了我的名片' },
  { key: 'transCardOpen', title: '转发名片', subTitle: '客户在微信内转发了我的名片' },
  { key: 'copyCardOpen', title: '复制名片联系方式', subTitle: '客户在我的名片内复制了我的联系方式' },
]

export default function VisitorInfoSetting() {
  return (
    <ReminderPage>
      <WeChatCard />
      <GroupTitle title="希望收到以下提醒" />
      <Switches rows={reminders} />
      <View style={styles.notice}>
        <Text style={styles.note}>温馨提示:</Text>
        <Text style={styles.note}>为防止频繁打扰，单日内同一客户触发所有类型累计达到3次后，将不再提醒。</Text>
      </View>
    </ReminderPage>
  )
}

function WeChatCard() {
  const isOpenWxPush = useStore(({ message }) => message.cfgList.isOpenWxPush)
  return (
    <View style={styles.card}>
      <Icon name="message_weChart" size={styles.icon} />
      <View style={styles.texts}>
        <Text style={styles.title}>微信公众号提醒</Text>
        <Text style={styles.note}>{isOpenWxPush ? '为防止频繁打扰，将不再重复发送APP提醒' : '收取访客消息更便捷'}</Text>
      </View>
      {isOpenWxPush ? (
        <Text style={styles.status}>已开启</Text>
      ) : (
        <Touchable hitSlop={slop(24)} style={styles.link} onPress={() => NavigationService.navigate('WxPushBrief')}>
          <Text style={[styles.status, styles.gold]}>尚未开启</Text>
          <Arrow fillColor={Color.gold} />
        </Touchable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: '20px',
    marginTop: '20px',
    padding: '30px',
    backgroundColor: Color.card,
  },
  icon: { width: '72px', height: '72px' },
  texts: { flex: 1, gap: '6px' },
  title: { fontSize: '30px', color: Color.defaultTextColor },
  note: { fontSize: '24px', lineHeight: '36px', color: Color.lightTextColor },
  link: { flexDirection: 'row', alignItems: 'center', marginRight: '-16px' },
  status: { fontSize: '26px', color: Color.lightTextColor },
  gold: { color: Color.gold },
  notice: { padding: '30px' },
})
