/*
 * Shows the buyer of a consultation with a link to their investment profile and, when there is
 * one, their brief. Pressing the link runs showProfile, which first rules out by the order's state
 * the cases that need no request, then fetches the profile and hands it to ConsultInfoPop. The
 * rest is drawn straight from the order passed in, and the block keeps no state of its own.
 */
import { View } from 'react-native'
import type { ConsultationOrderDetail } from '@/api/answers/order'
import { execApi, mainApi } from '@/api/client'
import { Arrow } from '@/components/Arrow'
import { Color } from '@/components/Color'
import { withoutLineBreaks } from '@/components/format/lineBreaks'
import Icon from '@/components/icons/Icon'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { UserInfoBar } from '@/features/questions/UserInfoBar'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'
import { SERVE_STATUS } from '@/slices/orders'
import { ConsultInfoPop } from './ConsultInfoPop'

interface Props {
  orderId: string
  order: ConsultationOrderDetail
}

/** Who has booked a consultation, and what for. Their investment profile is open only while they are being served. */
export function BuyerBlock({ orderId, order: { userDetail: buyer, consultState, consultDesc } }: Props) {
  // Both the waiting and the running state count as being served; every other state closes the
  // profile.
  const isServing = consultState === SERVE_STATUS.TODO || consultState === SERVE_STATUS.MASTER_PROCESS

  async function showProfile() {
    // Cancelled is tested before the general check, because it also fails isServing and would
    // otherwise get the message that the service has ended.
    if (consultState === SERVE_STATUS.CANCEL) return Toast.show({ message: '服务已取消，无法查看' })
    if (!isServing) return Toast.show({ message: '服务已结束，无法查看' })
    // The order already tells whether a profile exists, so a buyer without one costs no request.
    if (!buyer?.isProfile) return Toast.show({ message: '买家尚未填写投资信息' })

    // The screen is noted before the request starts. If the adviser has moved elsewhere by the
    // time the answer comes, neither the sheet nor a message appears over the other screen.
    const isStillHere = NavigationService.rememberScreen()
    const data = await execApi(mainApi.order.get_user_profile, { params: { orderId }, showLogin: true })
    if (!isStillHere()) return
    // An answer without userKyc gets a message, while no answer at all ends here in silence.
    if (data?.userKyc) ConsultInfoPop.show({ userDetail: buyer, investInfoData: data.userKyc })
    else if (data) Toast.show({ message: '买家尚未填写' })
  }

  // The buyer's bar can be pressed only when the buyer is an adviser too, and it navigates only
  // with a uid. The profile link is merely faded when the profile is closed: it stays pressable so
  // that showProfile can say why.
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Touchable
          disabled={!buyer?.isMaster}
          style={styles.buyer}
          onPress={() => buyer?.uid && NavigationService.navigate('MasterIndex', { uid: buyer.uid })}
        >
          <UserInfoBar
            avatarImg={buyer?.pic}
            avatarSize="72px"
            tagSize="24px"
            isMaster={buyer?.isMaster}
            title="买家"
            name={buyer?.name}
          />
        </Touchable>
        <Touchable
          hitSlop={slop(20)}
          activeOpacity={1}
          style={[styles.row, styles.link, !(isServing && buyer?.isProfile) && styles.faint]}
          onPress={showProfile}
        >
          <Icon name="master_serveProfile" />
          <Text style={styles.linkText}>投资信息</Text>
          <Arrow />
        </Touchable>
      </View>
      {Boolean(consultDesc) && (
        <Text selectable style={styles.brief}>
          简述：{withoutLineBreaks(consultDesc)}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    marginTop: '24px',
    marginHorizontal: '30px',
    paddingHorizontal: '30px',
    borderRadius: '12px',
    backgroundColor: Color.card,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  buyer: { flex: 1 },
  link: { marginLeft: '30px', marginRight: '-18px' },
  faint: { opacity: 0.3 },
  linkText: { marginLeft: '10px', fontSize: '26px', color: Color.defaultTextColor },
  brief: {
    paddingVertical: '24px',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
    fontSize: '26px',
    lineHeight: '40px',
    color: Color.descTextColor,
  },
})
