import { useEffect } from 'react'
import { Color } from '@/components/Color'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { RichTextWebView } from '@/components/webViews/RichTextWebView'
import { EAgreementKeys } from '@/slices/agreement'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

const agreementStyle = `
  .agreementWrap { margin: 0 15px; }
  .agreementWrap .text {
    display: block; margin-bottom: 15px; color: rgba(0, 0, 0, 0.65); font-size: 14px; line-height: 24px; word-break: break-all;
  }
  .agreementWrap .title { display: block; margin: 20px 0 5px; color: #222222; font-size: 16px; font-weight: bold; }
  .agreementWrap table { margin-left: 5px; margin-bottom: 10px; border: none; border-collapse: collapse; }
  .agreementWrap td, .agreementWrap th { padding: 5px; border: 1px solid #333; font-size: 14px; line-height: 1.5; }
  .agreementWrap th, .huge { font-weight: bold; }
  .indent { padding-left: 5px; margin-bottom: 5px !important; }`

export default function ACNSAgreement() {
  const content = useStore((state) => state.agreement.varno_cooperation?.content)
  const dispatch = useDispatch()
  const isMissing = !content

  useEffect(() => {
    if (isMissing) dispatch(Actions.agreement.getAgreement({ agreementKeys: [EAgreementKeys.varno_cooperation] }))
  }, [dispatch, isMissing])

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <RichTextWebView htmlContent={content} customStyle={agreementStyle} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { marginTop: '20px', backgroundColor: Color.card },
  content: { paddingBottom: BOTTOM_INSET },
})
