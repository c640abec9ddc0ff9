/*
 * Lays out the buttons of the app in their variants, grouped into titled sections, so that each
 * look and state can be seen and pressed. Plain samples answer a press with a short message. The
 * busy samples return a promise from onPress instead, which lets the button stay blocked until the
 * work ends. The like and countdown samples show controls that carry their own state.
 */
import { BlockButton } from '@/components/buttons/BlockButton'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { CountDown } from '@/components/CountDown'
import { HeaderButton } from '@/components/headers/HeaderButton'
import { StyleSheet } from '@/components/StyleSheet'
import { ILike } from '@/features/comments/ILike'
import { confirm } from '@/overlays/confirm'
import { timeout } from '@/platform/timing'
import { ELikeType } from '@/slices/commentKinds'
import { Sample, say, Section, Sections } from './Section'

/**
 * The two colours are passed as gColors; as const keeps them a readonly pair instead of a plain
 * array of strings.
 */
const gold = ['#F3DDB0', '#D9B877'] as const

/**
 * The promise settles only after the two seconds, which leaves time to see the busy state and to
 * try a second press.
 */
async function post() {
  await timeout(2000)
  say('已提交')
}

/**
 * The returned promise spans the dialog as well as the post, so the button stays busy while the
 * question is open. A refusal ends it at once, with no message.
 */
async function confirmAndPost() {
  if (await confirm({ title: '确认提交吗？' })) await post()
}

export function Buttons() {
  // Both objects carry the same width, but the two components take it under different prop names.
  // They are spread first in each sample, so a prop written after them wins: onPress={post}
  // replaces the message.
  const half = { buttonWrapStyle: styles.half, onPress: () => say('ThemeButton') }
  const block = { btnCellStyle: styles.half, onPress: () => say('BlockButton') }

  return (
    <Sections>
      <Section title="ThemeButton">
        <Sample row note="每秒最多响应一次">
          <ThemeButton {...half} text="立即支付" />
          <ThemeButton {...half} text="微信充值" buttonTheme="green" icon="pay_wx" iconFill={Color._fff} />
          <ThemeButton {...half} text="退出当前账号" buttonTheme="gray" />
          <ThemeButton {...half} text="稍后再说" buttonTheme="lightGray" />
          <ThemeButton {...half} text="开通会员" subText="首月 9.9 元" buttonTheme="black" />
          <ThemeButton {...half} text="暂不可用" disabled />
        </Sample>
        <Sample wide note="cross">
          <ThemeButton text="再抽一次" buttonType="cross" buttonWrapStyle={styles.bar} />
        </Sample>
      </Section>
      <Section title="BlockButton">
        <Sample row>
          <BlockButton {...block} text="继续" />
          <BlockButton {...block} text="分享" gColors={gold} iconName="share" />
          <BlockButton {...block} text="分享" gColors={gold} iconName="share" disabled />
          <BlockButton {...block} text="一个长得放不下的按钮名称" />
        </Sample>
      </Section>
      <Section title="Busy buttons">
        <Sample row note="onPress 返回 Promise 时，按钮在结束前不再响应">
          <ThemeButton {...half} text="提交" onPress={post} />
          <BlockButton {...block} text="保存" gColors={gold} onPress={post} />
          <BlockButton {...block} text="确认后提交" onPress={confirmAndPost} />
          <HeaderButton title="发布" onPress={post} />
        </Sample>
      </Section>
      <Section title="ILike">
        <Sample row note="登录后可点赞" style={styles.likes}>
          <ILike likeType={ELikeType.community} commentType="COMMUNITY" outerId={1} />
          <ILike likeType={ELikeType.communityComment} commentType="COMMUNITY" outerId={1} likeStyle="right" />
        </Sample>
      </Section>
      <Section title="CountDown">
        <Sample>
          <CountDown endState={<BlockButton {...block} text="重新发送" />}>
            {(seconds) => <BlockButton {...block} text={`${seconds} 秒后重发`} disabled />}
          </CountDown>
        </Sample>
      </Section>
    </Sections>
  )
}

/**
 * The two like samples get a wide gap of 80px, and the other styles set the margins to zero, so
 * that the buttons add no spacing of their own.
 */
const styles = StyleSheet.create({
  half: { width: '334px', marginHorizontal: 0, marginVertical: 0 },
  likes: { gap: '80px' },
  bar: { marginVertical: 0 },
})
