/*
 * Shows what a user needs before income can be seen in the WeChat service account, as three
 * condition cards followed by illustrated steps. The identity and WeChat cards read the store and
 * change with it, while the card about following keeps the same button throughout. GuidePage adds
 * the banner, the fading header and a floating button, which copies the account's id just as the
 * card and the second step do.
 */
import { View } from 'react-native'
import banner from '@/assets/redBag/banner.png'
import stepMenu from '@/assets/redBag/stepMenu.png'
import stepFollow from '@/assets/wxPushBrief/stepFollow.png'
import stepOpen from '@/assets/wxPushBrief/stepOpen.png'
import stepSearch from '@/assets/wxPushBrief/stepSearch.png'
import stepType from '@/assets/wxPushBrief/stepType.png'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { Avatar } from '@/components/pictures/Avatar'
import { useLoad } from '@/components/states/useLoad'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { NavigationService } from '@/navigation/NavigationService'
import { settings } from '@/settings'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import { ConditionCard, Step, StepsTitle } from './guideBlocks'
import { GuidePage } from './GuidePage'
import { bindWeChat, copyAccountId } from './serviceAccount'

/** How to see one's income in the WeChat service account. */
export default function RedBag() {
  // The threshold of 400 is less than the banner's height of 590, so the header is solid and the
  // floating button shows while the last 190 design pixels of the banner have yet to scroll off.
  return (
    <GuidePage hasCopyButton title="如何查看收入详情" banner={banner} bannerHeight={590} threshold={400}>
      <View style={styles.conditions}>
        <View style={styles.mark} />
        <Text style={styles.conditionsText}>满足以下条件，可查看收入详情</Text>
      </View>
      <IdentityCard />
      <WeChatCard />
      <ConditionCard title="关注Varnolo微信号" subTitle={`公众号名称：${settings.officialAccountId}`}>
        <CardButton text="复制前往" onPress={copyAccountId} />
      </ConditionCard>

      <StepsTitle title="通过微信公众号菜单，查看收入详情" />
      <BlockButton text="第一步 关注公众号" btnCellStyle={styles.stage} btnTextStyle={styles.stageText} />
      <Step text="01. 打开微信，点击顶部搜索框" picture={stepSearch} />
      <Step text={`02. 输入微信号：${settings.officialAccountId}`} picture={stepType}>
        <BlockButton text="复制" btnCellStyle={styles.copy} btnTextStyle={styles.copyText} onPress={copyAccountId} />
      </Step>
      <Step text="03. 进入“Varnolo”公众号" picture={stepOpen} />
      <Step text="04. 点击“关注公众号”，关注成功后进入" picture={stepFollow} />
      <BlockButton text="第二步 查看收入" btnCellStyle={styles.stage} btnTextStyle={styles.stageText} />
      <Step text="01. 点击底部导航菜单，查看收入详情" picture={stepMenu} />
    </GuidePage>
  )
}

function IdentityCard() {
  const uid = useStore(({ user }) => user.uid)
  const authStatus = useStore(({ masterUser }) => masterUser.authStatus)
  const load = () => dispatchAndWait(Actions.masterUser.fetchMasterResult())
  // The result serves only as a sign that the load succeeded; the status itself is read from the
  // store. With an empty uid the load is disabled, as there is no user to ask about.
  const { isLoading, result: isLoaded, retry } = useLoad([uid], load, { enabled: uid !== '' })

  // This must come before the other cases: a status not yet known would otherwise fall through to
  // the last card and tell the user that no identity is certified. A status already in the store
  // skips this card, even during a load. The retry button appears once loading has ended without a
  // result.
  if (uid && !authStatus && !isLoaded) {
    return (
      <ConditionCard title="申请身份认证" subTitle={isLoading ? '正在查询认证状态' : '未能查询到认证状态'}>
        {!isLoading && <CardButton text="重试" onPress={retry} />}
      </ConditionCard>
    )
  }
  // Neither status leaves the user anything to do, so the button gets no handler and merely names
  // the state.
  if (authStatus === 'PASS' || authStatus === 'UNCHECK') {
    const isCertified = authStatus === 'PASS'
    return (
      <ConditionCard title="申请身份认证" subTitle={isCertified ? '您的身份认证已完成' : '身份认证审核中'}>
        <CardButton text={isCertified ? '已认证' : '审核中'} />
      </ConditionCard>
    )
  }
  // Reached by a visitor with an empty uid, by a status other than the two above, and by a load
  // that succeeded but left the status empty.
  return (
    <ConditionCard title="申请身份认证" subTitle="未认证身份，请先认证">
      <CardButton text="去绑定" onPress={() => NavigationService.navigate('Authentication')} />
    </ConditionCard>
  )
}

/**
 * One value decides the whole card: when weChat is set, its avatar and nickname show and the
 * button is a mere status; when it is unset, the button starts the binding.
 */
function WeChatCard() {
  const weChat = useStore(({ user }) => user.weChat)
  return (
    <ConditionCard
      title="绑定您的微信号"
      picture={weChat && <Avatar imgUri={weChat.avatar} avatarSize="42px" />}
      subTitle={weChat ? weChat.nickname : '未绑定微信，请先绑定'}
    >
      {weChat ? <CardButton text="已绑定" /> : <CardButton text="去绑定" onPress={bindWeChat} />}
    </ConditionCard>
  )
}

/** Without a handler it is grey, and only tells a status. */
function CardButton({ text, onPress }: { text: string; onPress?(): unknown }) {
  // The disabled state is derived from the handler, so a button that does nothing cannot look as
  // if it could be pressed.
  return (
    <BlockButton
      text={text}
      disabled={!onPress}
      btnCellStyle={styles.button}
      btnTextStyle={styles.buttonText}
      onPress={onPress}
    />
  )
}

/**
 * The negative margin draws the conditions up over the banner: 590 - 130 = 460, where the heading
 * starts. It is 90 high, so the first card begins at 550 and overlaps the banner's last 40 design
 * pixels.
 */
const styles = StyleSheet.create({
  conditions: {
    height: '90px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '14px',
    marginTop: '-130px',
    marginHorizontal: '30px',
  },
  mark: { width: '8px', height: '28px', borderRadius: '4px', backgroundColor: Color.defaultTextColor },
  conditionsText: { fontSize: '30px', fontWeight: '600', color: Color.defaultTextColor },
  button: { width: '160px', height: '76px' },
  buttonText: { fontSize: '28px' },
  stage: {
    height: '56px',
    alignSelf: 'center',
    marginTop: '10px',
    marginBottom: '30px',
    paddingHorizontal: '30px',
    borderRadius: '28px',
    backgroundColor: Color.defaultTextColor,
  },
  stageText: { fontSize: '26px', color: Color.lightYellowColor },
  copy: { width: '88px', height: '48px' },
  copyText: { fontSize: '24px' },
})
