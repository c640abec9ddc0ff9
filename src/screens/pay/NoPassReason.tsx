/*
 * Shows why an application did not pass, as a heading with the reason beneath it in a scrolling
 * page. The reason comes from the route's parameters alone; nothing is loaded or kept here.
 */
import { Color } from '@/components/Color'
import { addPadForiPhoneX } from '@/components/notchPadding'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'

export default function NoPassReason({ route }: ScreenProps<'NoPassReason'>) {
  const reason = textParam(route.params.reason)

  // With no usable reason, whether absent or empty, the screen draws nothing, so the heading does
  // not stand over a blank space.
  if (!reason) return null
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Text role="heading" style={styles.heading}>
        审核未通过原因
      </Text>
      <Text style={styles.reason}>{reason}</Text>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: Color.card },
  content: { gap: '30px', paddingHorizontal: '30px', paddingTop: '50px', paddingBottom: addPadForiPhoneX('50px') },
  heading: { fontSize: '42px', fontWeight: '700', color: Color.defaultTextColor },
  reason: { fontSize: '30px', lineHeight: '50px', color: Color.descTextColor },
})
