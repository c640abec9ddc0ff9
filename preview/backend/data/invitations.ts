/*
 * Derives a person's invitees and the phone cards earned by them, without storing either. Both
 * lists come out empty for newcomers and for people who are not advisers.
 */
import type { Invitee, RechargeCard } from '@/api/answers/welfare'
import { isNewcomer } from '../memory'
import { daysAgo, pick, scatter, times } from '../samples'
import { newPerson, type Person } from './people'

/** Only the sample advisers have invited anybody. */
export const inviteesOf = (person: Person) =>
  times(person.isLCS && !isNewcomer(person) ? 23 : 0, (index): Invitee => {
    // Every adviser sees the same people, made from the numbers 40001 to 40023. Those at index 3,
    // 8, 13 and 18 have an empty nickname.
    const { uid, avatar, nickname } = newPerson(40001 + index)
    return {
      inviteeUid: uid,
      avatar,
      nickname: index % 5 === 3 ? '' : nickname,
      mobile: `${pick([138, 186, 159, 177], index)}****${scatter(index, 1000, 9999)}`,
      inviteeTime: daysAgo(0.4 + index * 3.3),
      isBoughtCourse: index % 3 === 0,
    }
  })

/** One card for every five invitees. */
export const rechargeCardsOf = (person: Person) =>
  times(Math.floor(inviteesOf(person).length / 5), (index): RechargeCard => ({
    name: `${pick([10, 20, 30, 50], index)}元话费充值卡`,
    cardSecret: times(4, (group) => scatter(Number(person.uid) + index * 4 + group, 1000, 9999)).join(''),
  }))

/**
 * The third rule promises a card for every five friends, which has to match the divisor in
 * `rechargeCardsOf`: 23 invitees give four cards.
 */
export const inviteRules = [
  '1. 点击“立即推荐”，把邀请链接分享给微信好友或朋友圈。',
  '2. 好友通过你的链接首次注册 Varnolo，即为邀请成功；同一手机号或设备只计一次。',
  '3. 每成功邀请 5 位好友，可获得一张话费充值卡，卡密可在“我的奖品”中查看和复制。',
  '4. 奖品在达成条件后三个工作日内发放，请在有效期内使用。',
  '5. 以不正当方式获取奖励的，平台有权取消其活动资格。',
]
