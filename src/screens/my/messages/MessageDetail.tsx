import { mainApi } from '@/api/client'
import { Color } from '@/components/Color'
import { processImgUrls } from '@/components/format/imageLinks'
import { dayTimeFormat } from '@/components/format/timeFormats'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { GoneState } from '@/components/states/GoneState'
import { useOwnRecord } from '@/components/states/useOwnRecord'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { FitContentWebView } from '@/components/webViews/FitContentWebView'
import { numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'

const bodyStyle = `
  * { font-family: PingFangSC-Regular, sans-serif; }
  #content-box {
    margin: 0; padding: 20px 0;
    color: #333333; font-size: 17px; line-height: 27px; text-align: justify; overflow-wrap: break-word;
  }
  #content-box p, #content-box span { margin: 0; padding: 0; font-size: 17px; line-height: 27px; text-align: justify; }
  #content-box img { display: block; max-width: 100%; margin: 15px 0; }`

const documentOf = (content: string) => `<!DOCTYPE html>
<html>
<head><meta name="viewport" content="width=device-width, initial-scale=1.0, minimum-scale=1.0, maximum-scale=1.0, user-scalable=no"></head>
<body><div id="content-box">${processImgUrls(content)}</div></body>
</html>`

export default function MessageDetail({ route }: ScreenProps<'MessageDetail'>) {
  const { data, failure } = useOwnRecord(mainApi.message.detail, 'msgId', numberParam(route.params.msgId))

  if (!data) return failure
  const { detail } = data
  if (!detail?.title && !detail?.content) return <GoneState />

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Text style={styles.title}>{detail.title}</Text>
      <Text style={styles.time}>{detail.time ? dayTimeFormat(detail.time) : ''}</Text>
      <FitContentWebView
        scrollEnabled={false}
        source={{ html: documentOf(detail.content ?? '') }}
        customStyle={bodyStyle}
      />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  content: { padding: '30px', paddingBottom: BOTTOM_INSET + px(30) },
  title: { fontSize: '42px', lineHeight: '60px', fontWeight: '600', color: Color.defaultTextColor },
  time: { marginTop: '16px', fontSize: '24px', color: Color.lightTextColor },
})
