/*
 * A static page of headings, paragraphs and one picture that explains whose client a visitor
 * becomes. It reads no parameters and no store; the texts stand in the order in which they are
 * shown.
 */
import { Image } from 'expo-image'
import clientAttribution from '@/assets/client/clientAttribution.png'
import { Color } from '@/components/Color'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

/** The rules by which a shared activity wins clients. */
export default function ReceiveVisitorsExplain() {
  // The example applies the two bullets above it, so they have to change together. E alone is
  // marked as verified: b, c and d therefore count for A, while f, brought in when E forwarded the
  // activity, counts for E.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Heading isFirst text="分享获客" />
      <Paragraph text="分享活动给微信好友，好友打开后即可成为你的潜客。" />
      <Paragraph text="若潜客在活动页授权手机号码，你即可获得潜客的手机号线索。" />

      <Heading text="二次转发" />
      <Paragraph text="若参与活动的用户：" />
      <Paragraph text="· 为非Varnolo已认证用户，转发你分享的活动，带来的用户依旧属于你。" />
      <Paragraph text="· 为Varnolo已认证用户，转发你分享的活动，则获得的客户归属为他。" />
      <Image source={clientAttribution} alt="客户归属示意图" contentFit="contain" style={styles.picture} />
      <Paragraph text="例如：" />
      <Paragraph text="已认证用户A分享了获客活动，bc参与并转发活动，带来了dE，" />
      <Paragraph text="E（为Varnolo已认证用户身份）再次转发带来了f。" />
      <Paragraph text="则bcd归属于A， f归属于E。" />

      <Heading text="保密信息" />
      <Paragraph text="您名下的客户资料仅自己可见，Varnolo仅作为活动提供方，通过微信小程序获得潜客手机号码，并和您的信息一起加密储存，仅通过您的手机号码登陆后可见，请妥善保管您的登录手机号码验证码。" />
    </ScrollView>
  )
}

/**
 * `isFirst` leaves out the 50px that set a heading off from the section before it, as the page's
 * padding already gives the first one its space.
 */
const Heading = ({ text, isFirst }: { text: string; isFirst?: boolean }) => (
  <Text role="heading" style={[styles.heading, !isFirst && styles.laterHeading]}>
    {text}
  </Text>
)

const Paragraph = ({ text }: { text: string }) => <Text style={styles.paragraph}>{text}</Text>

const styles = StyleSheet.create({
  page: { backgroundColor: Color.card },
  content: { padding: '45px', paddingBottom: '145px' },
  heading: {
    marginBottom: '12px',
    fontSize: '30px',
    lineHeight: '44px',
    fontWeight: 'bold',
    color: Color.defaultTextColor,
  },
  laterHeading: { marginTop: '50px' },
  paragraph: { fontSize: '26px', lineHeight: '44px', color: Color.descTextColor },
  picture: { width: '587px', height: '220px', alignSelf: 'center', marginTop: '50px', marginBottom: '30px' },
})
