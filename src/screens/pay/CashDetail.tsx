import { mainApi } from '@/api/client'
import { TipsPhoneCall } from '@/components/lists/TipsPhoneCall'
import { addPadForiPhoneX } from '@/components/notchPadding'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { CashCard } from './CashCard'
import { useRecord } from './useRecord'

export default function CashDetail({ route }: ScreenProps<'CashDetail'>) {
  const serialNo = textParam(route.params.bonusSerialNo)
  const { data, failure } = useRecord(mainApi.bonus.bonus_record, 'bonusSerialNo', serialNo)

  return (
    <ScrollView contentContainerStyle={styles.page}>
      {data?.bonusRecord && <CashCard record={data.bonusRecord} />}
      {failure}
      <TipsPhoneCall />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { gap: '20px', paddingBottom: addPadForiPhoneX('40px') },
})
