import { useEffect } from 'react'
import { Color } from '@/components/Color'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { RichTextWebView } from '@/components/webViews/RichTextWebView'
import { agreementStyle } from '@/features/agreements/agreementStyle'
import { EAgreementKeys } from '@/slices/agreement'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

export default function ACNSAgreement() {
  const content = useStore((state) => state.agreement.varno_cooperation?.content)
  const dispatch = useDispatch()
  const isMissing = !content

  useEffect(() => {
    if (isMissing) dispatch(Actions.agreement.getAgreement({ agreementKeys: [EAgreementKeys.varno_cooperation] }))
  }, [dispatch, isMissing])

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
