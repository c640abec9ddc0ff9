/*
 * Shows the cooperation agreement from the store, requesting it when the store has no content yet.
 * The load writes nothing here itself: the text arrives through the store selector, which renders
 * the screen again. Content already in the store is shown at once, with the load disabled.
 */
import { Color } from '@/components/Color'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { ErrorState } from '@/components/states/ErrorState'
import { useLoad } from '@/components/states/useLoad'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { RichTextWebView } from '@/components/webViews/RichTextWebView'
import { agreementStyle } from '@/features/agreements/agreementStyle'
import { EAgreementKeys } from '@/slices/agreement'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'

const load = () =>
  dispatchAndWait(Actions.agreement.getAgreement({ agreementKeys: [EAgreementKeys.varno_cooperation] }))

export default function ACNSAgreement() {
  const content = useStore((state) => state.agreement.varno_cooperation?.content)
  const { isLoading, retry } = useLoad([], load, { enabled: !content })

  // Content decides first, so a loaded text wins over any loading state. A load that ends without
  // content, or with an empty string, lands on the error state, whose button runs the load again.
  if (!content) return isLoading ? <Waiting /> : <ErrorState onRetry={retry} />
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <RichTextWebView htmlContent={content} customStyle={agreementStyle('0 15px')} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { marginTop: '20px', backgroundColor: Color.card },
  content: { paddingBottom: BOTTOM_INSET },
})
