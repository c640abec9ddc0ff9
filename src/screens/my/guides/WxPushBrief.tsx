/*
 * Shows how to get reminders through the WeChat service account: two condition cards laid over the
 * banner, then four illustrated steps. The bound WeChat account and isOpenWxPush, both from the
 * store, each decide whether a card offers a button or shows a status. The page keeps no state, so
 * it follows the store when a binding or the setting changes.
 */
import { View } from 'react-native'
import banner from '@/assets/wxPushBrief/banner.png'
import stepFollow from '@/assets/wxPushBrief/stepFollow.png'
import stepOpen from '@/assets/wxPushBrief/stepOpen.png'
import stepSearch from '@/assets/wxPushBrief/stepSearch.png'
import stepType from '@/assets/wxPushBrief/stepType.png'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { WeChatAvatar } from '@/features/signIn/WeChatAvatar'
import { settings } from '@/settings'
import { useStore } from '@/store/hooks'
import { ConditionCard, Step, StepsTitle } from './guideBlocks'
import { GuidePage } from './GuidePage'
import { bindWeChat, copyAccountId } from './serviceAccount'

/** How to get visitor reminders through the WeChat service account. */
export default function WxPushBrief() {
  const weChat = useStore(({ user }) => user.weChat)
  // Taken here as the sign that the account is followed. It swaps the copy button in the second
  // card for a status and also removes the floating one, so the two go together. It is independent
  // of weChat: one card can be done while the other is not.
  const isOpenWxPush = useStore(({ message }) => message.cfgList.isOpenWxPush)

  // The status bar is light over the banner and turns dark at an offset of 500, when 105 of the
  // banner's 605 design pixels are left.
  return (
    <GuidePage
      title="微信公众号提醒操作指南"
      banner={banner}
      bannerHeight={605}
      threshold={500}
      bannerBarStyle="light-content"
      hasCopyButton={!isOpenWxPush}
    >
      <View style={styles.cards}>
        <ConditionCard
          title="绑定微信号"
          tag={weChat && <Text style={styles.tag}>已绑定</Text>}
          subTitle="跳转微信后进行授权"
        >
          {weChat ? (
            <View style={styles.account}>
              <WeChatAvatar uri={weChat.avatar} size="72px" />
              <Text numberOfLines={1} style={styles.status}>
                {weChat.nickname}
              </Text>
            </View>
          ) : (
            <GradientButton text="去绑定" onPress={bindWeChat} />
          )}
        </ConditionCard>
        <ConditionCard title="关注Varnolo公众号" subTitle={`微信搜索: ${settings.officialAccountId}`}>
          {isOpenWxPush ? (
            <Text style={styles.status}>已关注</Text>
          ) : (
            <GradientButton text="复制前往" onPress={copyAccountId} />
          )}
        </ConditionCard>
      </View>
      <StepsTitle title="如何关注公众号" />
      <Step text="打开微信，点击顶部搜索栏" picture={stepSearch} />
      <Step text={`输入微信号：${settings.officialAccountId}`} picture={stepType} />
      <Step text="进入“Varnolo”公众号" picture={stepOpen} />
      <Step text="点击关注公众号" picture={stepFollow} />
    </GuidePage>
  )
}

/**
 * The props are spread first, so the gradient and styles below them stay fixed. The handler is
 * required, because a finished condition is shown as plain text here and not as a disabled button.
 */
function GradientButton(props: { text: string; onPress(): unknown }) {
  return (
    <BlockButton
      {...props}
      gColors={['#FFE066', Color.brand]}
      btnCellStyle={styles.button}
      btnTextStyle={styles.buttonText}
    />
  )
}

/**
 * The cards start at 605 - 125 = 480 design pixels, over the lower part of the banner. The account
 * has a maximum width and its nickname may shrink, so a long name is cut to one line and does not
 * squeeze the card's texts. The tag needs overflow hidden for its rounded corners to show on iOS.
 */
const styles = StyleSheet.create({
  cards: { marginTop: '-125px' },
  tag: {
    paddingHorizontal: '10px',
    borderRadius: '6px',
    fontSize: '20px',
    lineHeight: '32px',
    color: Color.green,
    backgroundColor: '#EAF7E1',
    overflow: 'hidden',
  },
  account: { maxWidth: '280px', flexDirection: 'row', alignItems: 'center', gap: '12px' },
  status: { flexShrink: 1, fontSize: '26px', color: Color.descTextColor },
  button: { width: '168px', height: '64px', borderRadius: '32px' },
  buttonText: { fontSize: '26px' },
})
