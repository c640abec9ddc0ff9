/*
 * Shows the fixed rules of the daily lottery under a heading, in the styles shared with the
 * invitation rules.
 */
import { ScrollView } from '@/components/ScrollView'
import { Text } from '@/components/Text'
import { ruleStyles } from '@/screens/activity/ruleStyles'
import { settings } from '@/settings'

/**
 * Built once when the module loads, so the WeChat id is the one in the settings at that moment.
 * Each text also serves as its React key, so no two paragraphs may be equal.
 */
const paragraphs = [
  '1.活动期间，登录VarnoloAPP，每天均可点击首页【每日抽奖】，进入活动页面参与抽奖，单人每日有一次抽奖机会。',
  '2.每位参与者均有机会获得不同面额的免费提问券、免费偷听券，1元及100元现金红包，以及智能手机一部。',
  '3.用户获得优惠券后，须在即日起至代金券有效期内，使用优惠券，逾期未使用的用户视作自动放弃优惠资格。',
  `4. 抽中手机的用户，需在5个工作日内，联系Varnolo客服（微信号：${settings.serviceWeChatId}），发送联系方式及有效地址。将在20个工作日之内发出。`,
  '5. 如遇以上活动规则受自然灾害、政策变动等不可抗力因素影响活动参与或者传播受到影响，请您谅解。',
  '*抽奖成功后可能会出现优惠券未及时发放的情况，请耐心等候，优惠券将于24小时内发放。',
  '*本活动及所有奖品与苹果公司Apple Inc.无关。',
]

/** The rules of the daily lottery. */
export default function Rule() {
  return (
    <ScrollView style={ruleStyles.page} contentContainerStyle={ruleStyles.content}>
      <Text style={ruleStyles.heading}>抽奖规则：</Text>
      {paragraphs.map((paragraph) => (
        <Text key={paragraph} style={ruleStyles.paragraph}>
          {paragraph}
        </Text>
      ))}
    </ScrollView>
  )
}
