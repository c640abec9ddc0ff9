/*
 * Shows private funds as a carousel of cards on the product home, with a sales notice below. The
 * user's role is read once at the top and passed to each card, where it selects the lower half:
 * figures with a button, or a short notice saying why they are absent. Texts, badge and status
 * colour come from the shared private fund helpers, so this code only lays them out. A press hands
 * the fund and the role to openPrivateFund, which decides whether the detail page opens.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import type { PrivateFund } from '@/api/answers/product'
import bgSMProduct from '@/assets/product/bgSMProduct.png'
import imgSM from '@/assets/product/imgSM.png'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { Carousel } from '@/components/pictures/Carousel'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { figureFont } from '@/features/products/figureFont'
import {
  badgeOf,
  displayNameOf,
  formatMinimum,
  formatNetValue,
  formatYield,
  openPrivateFund,
  reservationOf,
  tagsOf,
} from '@/screens/product/funds/privateFund'
import { ProductTips } from '@/screens/product/ProductNotices'
import { Tags } from '@/screens/product/Tags'
import { useRole, type Role } from '@/screens/product/useRole'

/** The carousel of private funds. Only a user with a fund role sees their figures. */
export function SMProductBlock({ smProductList }: { smProductList: readonly PrivateFund[] }) {
  // Stays above the return for an empty list, because React needs the same hooks to run on each
  // render.
  const role = useRole()

  // An index without a fund, such as one past the end after the list has shrunk, renders nothing.
  // Without this check, Card would read fields of undefined.
  function renderCard(index: number) {
    const fund = smProductList[index]
    return fund && <Card fund={fund} role={role} />
  }

  if (smProductList.length === 0) return null
  // The height is set from outside because the cards fill it with flex: 1. The figures, button and
  // marketing line need 649, the shorter notices 488. It must follow the same isFUND flag that
  // Card uses to show the figures, or the content would be cut off or leave a gap.
  return (
    <>
      <Carousel
        count={smProductList.length}
        autoPlay={false}
        renderPage={renderCard}
        style={[styles.carousel, { height: px(role.isFUND ? 649 : 488) }]}
      />
      <ProductTips tips="*以上私募基金产品由RuvanDovin基金销售有限公司销售，客户申购跳转至RuvanDovin旗下Moxi基金平台。" />
    </>
  )
}

function Card({ fund, role }: { fund: PrivateFund; role: Role }) {
  // reservationOf gives no colour for an ended reservation, so the grey default applies there.
  const { label, color = Color._f6f6f6 } = reservationOf(fund)

  // An activeOpacity of 1 keeps the large card from dimming when touched. The handler is set
  // whatever the role: openPrivateFund itself returns early without isRoleUser and shows a toast
  // for isOnlyRM. The background picture is rendered first and fills the card, so everything else
  // is drawn on top of it.
  return (
    <Touchable activeOpacity={1} style={styles.card} onPress={() => openPrivateFund(fund, role)}>
      <Image source={bgSMProduct} contentPosition="top" style={StyleSheet.absoluteFill} />
      <Image source={imgSM} style={styles.heading} />
      <View style={[styles.status, { backgroundColor: color }]}>
        <Text style={styles.statusText}>{label}</Text>
      </View>
      <View style={styles.titleLine}>
        <Icon name={badgeOf(fund)} size={{ width: '32px', height: '32px' }} />
        <Text numberOfLines={1} style={styles.title}>
          {fund.reserveName}
        </Text>
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {displayNameOf(fund)}
      </Text>
      <Tags tags={tagsOf(fund)} color={Color._000_65} borderColor={Color._000_12} style={styles.tags} />
      <View style={styles.line} />
      {role.isFUND && <Figures fund={fund} />}
      {role.isOnlyRM && <Notice title="详询客户经理" text="成立以来收益率/起投金额/累计净值" />}
      {role.isUser && <Notice title="签约可见" text="签约后可查看产品详情" />}
    </Touchable>
  )
}

/**
 * Rendered for the fund role only. The button gets no press handler here; the one that opens the
 * fund sits on the card around it.
 */
function Figures({ fund }: { fund: PrivateFund }) {
  // This is undefined for anything that is not a number, and the unit is then left out too: '面议'
  // shows "--", while 100.4 shows "100" followed by the unit. An amount of 0 becomes the non-empty
  // text "0" and so keeps its unit.
  const minimum = formatMinimum(fund.reserveMinAmount)

  return (
    <>
      <View style={styles.figures}>
        <View style={styles.column}>
          <Text numberOfLines={1} style={[styles.figure, styles.yield, figureFont]}>
            {formatYield(fund.annualProfitEst)}
          </Text>
          <Text style={styles.label}>{fund.stageProfitType}</Text>
        </View>
        <View style={styles.column}>
          <Text style={[styles.figure, figureFont]}>
            {minimum ?? '--'}
            {minimum && <Text style={styles.unit}>万</Text>}
          </Text>
          <Text style={styles.label}>起投金额</Text>
        </View>
        <View style={styles.column}>
          <Text numberOfLines={1} style={[styles.figure, figureFont]}>
            {formatNetValue(fund.totalValue)}
          </Text>
          <Text style={styles.label}>累计净值</Text>
        </View>
      </View>
      <BlockButton text="立即查看" btnCellStyle={styles.button} btnTextStyle={styles.buttonText} />
      <Text numberOfLines={1} style={styles.copy}>
        {fund.marketingCopy}
      </Text>
    </>
  )
}

/**
 * Stands where the figures would be. The text reuses the label style, and noticeText after it only
 * adds weight.
 */
function Notice({ title, text }: { title: string; text: string }) {
  return (
    <>
      <Text style={styles.noticeTitle}>{title}</Text>
      <Text style={[styles.label, styles.noticeText]}>{text}</Text>
    </>
  )
}

/**
 * Margins and line heights here add up to the fixed carousel heights: the figures take 68 + 5 + 34
 * = 107px, and the button with its margin 117px. Changing them means adjusting 649 or 488 as well.
 * The title and the columns may shrink, so long text is shortened instead of pushing its
 * neighbours out.
 */
const styles = StyleSheet.create({
  carousel: { marginTop: '40px', marginHorizontal: '30px', borderRadius: '8px', backgroundColor: Color.card },
  card: { flex: 1, alignItems: 'center', paddingHorizontal: '30px' },
  heading: { width: '124px', height: '34px', marginTop: '40px', marginBottom: '30px' },
  status: {
    position: 'absolute',
    top: 0,
    right: '30px',
    width: '104px',
    height: '32px',
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: '8px',
    borderBottomRightRadius: '8px',
  },
  statusText: { fontSize: '20px', color: Color._000_85 },
  titleLine: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: '8px' },
  title: { flexShrink: 1, fontSize: '32px', lineHeight: '48px', fontWeight: 'bold', color: Color._000_85 },
  name: { maxWidth: '100%', marginTop: '6px', fontSize: '24px', lineHeight: '36px', color: Color._000_45 },
  tags: { justifyContent: 'center', marginTop: '20px' },
  line: {
    alignSelf: 'stretch',
    height: StyleSheet.hairlineWidth,
    marginTop: '30px',
    marginBottom: '20px',
    backgroundColor: Color._000_05,
  },
  figures: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-around' },
  column: { flexShrink: 1, alignItems: 'center' },
  figure: { height: '68px', fontSize: '48px', lineHeight: '68px', color: Color._000_85 },
  yield: { color: Color._f2610a },
  unit: { fontSize: '32px', fontWeight: 'bold' },
  label: { marginTop: '5px', fontSize: '24px', lineHeight: '34px', color: Color._000_25 },
  button: { width: '530px', height: '87px', marginTop: '30px', backgroundColor: Color._000_85 },
  buttonText: { fontSize: '28px', color: Color.brand },
  copy: { maxWidth: '100%', marginTop: '30px', fontSize: '20px', color: '#949393' },
  noticeTitle: { marginTop: '20px', fontSize: '48px', lineHeight: '68px', fontWeight: '600', color: Color._f2610a },
  noticeText: { fontWeight: '600' },
})
