import { View } from 'react-native'
import type { ConsultationOrderDetail } from '@/api/answers/order'
import { Color } from '@/components/Color'
import { formatMoneyShort } from '@/components/format/money'
import Icon from '@/components/icons/Icon'
import { Avatar, MASTER } from '@/components/pictures/Avatar'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { MY_CONSULT_STATE } from '@/features/questions/states'
import { OrderHeader } from './OrderHeader'
import { OrderStep } from './OrderStep'
import { Prompt } from './Prompt'

interface Props extends ConsultationOrderDetail {
  /** The buyer looks at the order. */
  isUser?: boolean
}

/** The top of a consultation order's screen. Without `masterDetail`, the price takes the adviser's place. */
export function OrderConsultHeader({ masterDetail, title, priceE2, prompt, ...order }: Props) {
  const price = `${formatMoneyShort(priceE2, { fallback: '' })}Varno币`
  const isWarning = order.isUser && order.consultState === MY_CONSULT_STATE.FAIL && Boolean(prompt)

  const content = (
    <>
      <View style={styles.row}>
        <View style={styles.service}>
          <Text style={styles.title}>{title}</Text>
          {masterDetail && Boolean(priceE2) && <Text style={styles.price}>{price}</Text>}
        </View>
        {masterDetail ? (
          <View style={styles.adviser}>
            <Avatar imgUri={masterDetail.officePic} avatarSize="88px" tagSize="24px" type={MASTER} />
            <Text numberOfLines={1} style={styles.name}>
              {masterDetail.name}
            </Text>
          </View>
        ) : (
          <Text style={[styles.price, styles.largePrice]}>{price}</Text>
        )}
      </View>
      <OrderStep steps={order.stepMap} currentStep={order.step} />
      {isWarning ? <Text style={styles.warning}>{prompt}</Text> : <Prompt text={prompt} />}
    </>
  )

  return (
    <OrderHeader
      state={order.titleDesc}
      picture={<Icon name="my_consultOrder" size={{ width: '58px', height: '110px' }} />}
      orderContent={content}
    />
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: '30px' },
  service: { flex: 1, gap: '12px' },
  title: { fontSize: '28px', lineHeight: '42px', fontWeight: '500', color: Color.defaultTextColor },
  price: { fontSize: '26px', color: Color.priceColor },
  largePrice: { fontSize: '30px' },
  adviser: { width: '140px', alignItems: 'center', gap: '8px' },
  name: { maxWidth: '100%', fontSize: '22px', color: Color.descTextColor },
  warning: {
    padding: '20px',
    borderRadius: '8px',
    fontSize: '24px',
    lineHeight: '36px',
    color: Color.priceColor,
    backgroundColor: '#FFF3EB',
    overflow: 'hidden',
  },
})
