/*
 * Draws one booked consultation as a card: a stamp or a greyed title for two of the states, the
 * adviser, the price and the steps, above a footer that changes with the state. Everything shown
 * comes from the one order in the props. A press on the card opens the detail screen with the
 * order's id. The footer's buttons hand the same id to the callbacks, so the card changes no data
 * itself and the owner of the list has to do so.
 */
import { Image } from 'expo-image'
import { memo } from 'react'
import { View } from 'react-native'
import type { ConsultationOrder } from '@/api/answers/order'
import finishTag from '@/assets/qa/orderFinishTag.png'
import { Color } from '@/components/Color'
import { formatMoneyShort } from '@/components/format/money'
import { Avatar, MASTER } from '@/components/pictures/Avatar'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { ActionBar, OrderCard } from '@/features/questions/orders/OrderCard'
import { OrderStep } from '@/features/questions/orders/OrderStep'
import { PillButton } from '@/features/questions/orders/PillButton'
import { Prompt } from '@/features/questions/orders/Prompt'
import { canDeleteConsultation, MY_CONSULT_STATE } from '@/features/questions/states'
import { NavigationService } from '@/navigation/NavigationService'

interface Props {
  item: ConsultationOrder
  onEvaluate(orderId: string): void
  /**
   * The result is passed on to the button's press handler, so a promise may be returned here.
   */
  onDelete(orderId: string): unknown
}

/** A consultation that the user has booked. */
export const MyConsultationCard = memo(function MyConsultationCard(props: Props) {
  // The adviser may be missing, in which case the name stays blank and the avatar gets no picture.
  const { orderId, title, consultState, masterDetail: adviser, priceE2, stepMap, step } = props.item

  return (
    <OrderCard
      footer={<OrderBottomBar {...props} />}
      onPress={() => NavigationService.navigate('MyConsultationDetail', { orderId: orderId ?? '' })}
    >
      {consultState === MY_CONSULT_STATE.FINISH && <Image source={finishTag} alt="已完成" style={styles.stamp} />}
      <Text numberOfLines={1} style={[styles.title, consultState === MY_CONSULT_STATE.FAIL && styles.cancelled]}>
        {title}
      </Text>
      <View style={styles.row}>
        <Avatar imgUri={adviser?.officePic} avatarSize="42px" tagSize="16px" type={MASTER} />
        <Text numberOfLines={1} style={styles.name}>
          {adviser?.name}
        </Text>
        <Text style={styles.price}>{formatMoneyShort(priceE2, { fallback: '' })}Varno币</Text>
      </View>
      <OrderStep steps={stepMap} currentStep={step} style={styles.steps} />
    </OrderCard>
  )
})

function OrderBottomBar({ item: order, onEvaluate, onDelete }: Props) {
  // The state alone picks the footer.
  switch (order.consultState) {
    // Both states give the user nothing to do yet, so the bar holds text and no button.
    case MY_CONSULT_STATE.TODO:
    case MY_CONSULT_STATE.MASTER_PROCESS:
      return (
        <ActionBar>
          <Prompt text={order.prompt} />
        </ActionBar>
      )
    case MY_CONSULT_STATE.MASTER_FINISH:
      return (
        <ActionBar>
          <PillButton text="确认并评价" onPress={() => onEvaluate(order.orderId)} />
        </ActionBar>
      )
    // The note stands even when the order cannot be deleted; only the button depends on that
    // check.
    case MY_CONSULT_STATE.FAIL:
      return (
        <ActionBar note={order.prompt}>
          {canDeleteConsultation(order) && (
            <PillButton outlined text="删除订单" onPress={() => onDelete(order.orderId)} />
          )}
        </ActionBar>
      )
    // A finished order lands here too, as does a state that is not listed above. The strip keeps
    // 30px below the steps.
    default:
      return <View style={styles.emptyBar} />
  }
}

/**
 * The stamp is 120px wide and hangs 20px over the right edge, so it reaches 100px inwards. The
 * title's right margin is the same 100px, which keeps a long title from running under it.
 */
const styles = StyleSheet.create({
  stamp: { position: 'absolute', top: 0, right: '-20px', width: '120px', height: '120px' },
  title: {
    marginTop: '36px',
    marginRight: '100px',
    fontSize: '32px',
    fontWeight: '500',
    color: Color.defaultTextColor,
  },
  cancelled: { color: Color.disabled },
  row: { flexDirection: 'row', alignItems: 'center', gap: '14px', marginTop: '36px', marginBottom: '28px' },
  name: { flex: 1, fontSize: '24px', color: Color.descTextColor },
  price: { fontSize: '28px', color: Color.priceColor },
  steps: {
    paddingVertical: '28px',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  emptyBar: { height: '30px' },
})
