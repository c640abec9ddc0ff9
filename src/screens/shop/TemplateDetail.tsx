/*
 * Loads a template's web page as a preview and ends in one of two ways. ProductPage hands the
 * template's record to `setTemplate`, which gives the page its title and enables the button. Going
 * back shows the waiting panel again. Going on reports the use, closes the panel, leaves the
 * screen and then passes the record to the opener's callback or, without one, to the
 * AddCustomProduct screen. The callbacks come as route parameters and may be absent.
 */
import { useEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { getH5Url } from '@/components/format/addresses'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { usePageUrl } from '@/components/webViews/usePageUrl'
import { NavigationService } from '@/navigation/NavigationService'
import { functionParam, numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useNativeDriver } from '@/platform/animation'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { importDataToShopProductUIState, type ProductRecord } from './editor/customProduct'
import { ProductPage } from './ProductPage'

/** Shows a template as the finished product would look. The panel that has opened it waits out of sight. */
export default function TemplateDetail({ route }: ScreenProps<'TemplateDetail'>) {
  const templateId = numberParam(route.params.templateId) ?? ''
  const showPanel = functionParam(route.params.panelShowFromOutside)
  const closePanel = functionParam(route.params.panelClose)
  const onUse = functionParam(route.params.useTemplateCallback)

  const { nickname, avatar, isLCS, isMaster } = useStore((state) => state.user)
  const dispatch = useDispatch()
  const [template, setTemplate] = useState<ProductRecord>()
  // The initial function makes the value once, so later renders keep moving the same one.
  const [translateY] = useState(() => new Animated.Value(300))

  // The LCS flag wins when both flags are set; with neither, the level is undefined.
  const masterLevel = isLCS ? 'LCS' : isMaster ? 'MASTER' : undefined
  const uri = usePageUrl(getH5Url('/pages/shop/templateDetail', { templateId }), ['clientId', 'sid', 'udid'], {
    query: { showName: nickname, avatar, masterLevel },
  })

  // Slides the notice and the button up from 300 to 0 in 800 ms; the cleanup stops the animation
  // if the screen goes first.
  useEffect(() => {
    const sliding = Animated.timing(translateY, { toValue: 0, duration: 800, useNativeDriver })
    sliding.start()
    return () => sliding.stop()
  }, [translateY])

  function goBack() {
    showPanel?.()
    NavigationService.back(route.key)
  }

  // Does nothing until the record has arrived. The preview goes back before the callback or the
  // push, so that the next screen opens on top of what the preview leaves behind.
  function continueWithTemplate() {
    if (!template) return
    // The record's own id comes first; the id from the route stands in when the record has none.
    dispatch(Actions.shop.addTemplateHot({ templateId: template.templateId ?? templateId }))
    closePanel?.()
    NavigationService.back(route.key)
    if (onUse) onUse(importDataToShopProductUIState(template))
    // A link has opened the preview, and nobody waits for the template.
    else NavigationService.push('AddCustomProduct', { product: template, disableRecommendTemplate: true })
  }

  return (
    <View style={styles.page}>
      <ProductPage uri={uri} title={template?.templateName} onRecord={setTemplate} onBack={goBack} />
      <Animated.View style={{ transform: [{ translateY }] }}>
        <Text style={styles.notice}>产品模板效果预览中</Text>
        <BlockButton
          text="使用模板内信息，继续创建"
          disabled={!template}
          gColors={['#333333', '#494949']}
          btnCellStyle={styles.button}
          btnTextStyle={styles.buttonText}
          onPress={continueWithTemplate}
        />
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Color.card },
  notice: { fontSize: '24px', lineHeight: '56px', textAlign: 'center', color: '#E3A120', backgroundColor: '#FFF4E2' },
  button: { marginTop: '20px', marginBottom: BOTTOM_INSET || '20px', marginHorizontal: '30px', borderRadius: '44px' },
  buttonText: { color: Color.gold },
})
