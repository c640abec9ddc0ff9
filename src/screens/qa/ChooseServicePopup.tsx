import { useState } from 'react'
import type { Consultation } from '@/api/answers/consultation'
import { Color } from '@/components/Color'
import { formatMoneyShort } from '@/components/format/money'
import Icon from '@/components/icons/Icon'
import { LineShu } from '@/components/Line'
import { TitledSheet } from '@/components/popups/TitledSheet'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'

interface Props extends LayerProps {
  consultList: readonly Consultation[]
  goConsultDetail(service: Consultation): void
}

function ServiceSheet({ consultList, goConsultDetail, removeComponent }: Props) {
  function choose(service: Consultation, close: () => void) {
    close()
    goConsultDetail(service)
  }

  return (
    <TitledSheet title="咨询服务选择" onHidden={removeComponent}>
      {(close) => (
        <ScrollView contentContainerStyle={styles.list}>
          {consultList.map((service) => (
            <ServiceBox key={service.consultId} service={service} onChoose={() => choose(service, close)} />
          ))}
        </ScrollView>
      )}
    </TitledSheet>
  )
}

function ServiceBox({ service: { title, priceE2 }, onChoose }: { service: Consultation; onChoose(): void }) {
  // Seen while the sheet slides out.
  const [isChosen, setChosen] = useState(false)
  const textStyle = [styles.text, isChosen && styles.chosenText]

  function choose() {
    setChosen(true)
    onChoose()
  }

  return (
    <Touchable activeOpacity={0.8} style={[styles.box, isChosen && styles.chosenBox]} onPress={choose}>
      <Icon name="callphone" size="small" fill={isChosen ? Color.priceColor : undefined} />
      {(priceE2 ?? -1) >= 0 && <Text style={textStyle}>{formatMoneyShort(priceE2)}Varno币</Text>}
      <LineShu length="28px" style={styles.divider} />
      <Text numberOfLines={2} style={[textStyle, styles.title]}>
        {title}
      </Text>
    </Touchable>
  )
}

/** Asks which of an adviser's services is meant. */
export const ChooseServicePopup = FixedComponent(ServiceSheet)

const styles = StyleSheet.create({
  list: { minHeight: '300px', gap: '20px', padding: '30px' },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: '16px',
    padding: '30px',
    borderRadius: '12px',
    backgroundColor: Color._f8f8f8,
  },
  chosenBox: { backgroundColor: '#FFEFE5' },
  text: { fontSize: '28px', color: Color.defaultTextColor },
  chosenText: { color: Color.priceColor },
  divider: { backgroundColor: Color.disabled },
  title: { flex: 1 },
})
