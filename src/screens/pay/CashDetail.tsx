/*
 * Shows a single red-packet record, found by the serial number in the route. The hook supplies
 * either the data for the card or something to show for a failure, and the phone tip stays below
 * in both cases.
 */
import { mainApi } from '@/api/client'
import { TipsPhoneCall } from '@/components/lists/TipsPhoneCall'
import { addPadForiPhoneX } from '@/components/notchPadding'
import { ScrollView } from '@/components/ScrollView'
import { useOwnRecord } from '@/components/states/useOwnRecord'
import { StyleSheet } from '@/components/StyleSheet'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { CashCard } from './CashCard'

export default function CashDetail({ route }: ScreenProps<'CashDetail'>) {
  const serialNo = textParam(route.params.bonusSerialNo)
  // The list passes on just the serial number, so the record is requested here and not taken from
  // the list.
  const { data, failure } = useOwnRecord(mainApi.bonus.bonus_record, 'bonusSerialNo', serialNo)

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
