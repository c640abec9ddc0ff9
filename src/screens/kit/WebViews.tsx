/*
 * Shows web content in three ways: rich text, HTML whose frame follows its content, and a page
 * loaded by address. The last two also demonstrate messages between the page and the app, with the
 * latest one printed in the note. WebViews holds the state for the inline HTML, while
 * PageByAddress has its own and steers its frame through a ref.
 */
import { useRef, useState } from 'react'
import { BlockButton } from '@/components/buttons/BlockButton'
import { getH5Url } from '@/components/format/addresses'
import { StyleSheet } from '@/components/StyleSheet'
import { FitContentWebView } from '@/components/webViews/FitContentWebView'
import { RichTextWebView } from '@/components/webViews/RichTextWebView'
import { WebFrame } from '@/platform/WebFrame'
import type { PageState, WebFrameHandle } from '@/platform/webPage'
import { Sample, Section, Sections } from './Section'

const article = `
  <h3>家庭资产配置的三个原则</h3>
  <p>先保障，后投资。留足六个月的生活开支，再为家庭的经济支柱配好保障，余下的钱才谈得上增值。</p>
  <p>期限要匹配。三年内要用的钱不承担波动，十年后才用的钱不必追求随取随用。</p>`

/**
 * Opening the details block changes the content's height, which exercises onSizeUpdated. The
 * button sends JSON with type 'greeting', and the handler below shows that word.
 */
const folded = `
  <details><summary>展开常见问题</summary><p>多久再平衡一次？通常每年一次，或在比例偏离一成以上时。</p></details>
  <p><button onclick="postMessage(JSON.stringify({ type: 'greeting' }))">向 App 发消息</button></p>`

export function WebViews() {
  const [height, setHeight] = useState(0)
  // Updated only when the message's type is a string, so JSON of another shape leaves the last
  // text standing.
  const [lastMessage, setLastMessage] = useState('—')

  return (
    <Sections>
      <Section title="RichTextWebView">
        <RichTextWebView htmlContent={article} />
      </Section>
      <Section title="FitContentWebView">
        <Sample note={`height: ${height}, message: ${lastMessage}`}>
          <FitContentWebView
            source={{ html: folded }}
            customStyle="body { font: 15px/24px sans-serif; color: #333 }"
            scrollEnabled={false}
            onSizeUpdated={(size) => setHeight(size.height)}
            onMessage={({ json: { type } }) => typeof type === 'string' && setLastMessage(type)}
          />
        </Sample>
      </Section>
      <PageByAddress />
    </Sections>
  )
}

/**
 * Runs inside the loaded page and answers each message with its text plus ' pong', so the 'ping'
 * button should make the note read "heard: ping pong".
 */
const echo = `document.addEventListener('message', function (event) { postMessage(event.data + ' pong'); });`

/**
 * The buttons act on the frame through its ref and do nothing while it is unset. What they cause
 * returns through the frame's callbacks: navigation fills page, and replies fill lastMessage.
 */
function PageByAddress() {
  const frame = useRef<WebFrameHandle>(null)
  // Undefined until the frame first reports its navigation, so the note prints "undefined" for the
  // title and canGoBack until then.
  const [page, setPage] = useState<PageState>()
  const [lastMessage, setLastMessage] = useState('—')
  // The address is relative to the page on show: from a path ending in /agreement/privacy it leads
  // to /agreement/register. That gives the back button somewhere to return from.
  const goOn = () => frame.current?.injectJavaScript('location.href = "register"')

  return (
    <Section title="WebFrame">
      <Sample row note={`${page?.title}, canGoBack: ${page?.canGoBack}, heard: ${lastMessage}`}>
        <BlockButton text="下一页" btnCellStyle={styles.command} onPress={goOn} />
        <BlockButton text="后退" btnCellStyle={styles.command} onPress={() => frame.current?.goBack()} />
        <BlockButton text="发消息" btnCellStyle={styles.command} onPress={() => frame.current?.postMessage('ping')} />
      </Sample>
      <WebFrame
        ref={frame}
        source={{ uri: getH5Url('/pages/agreement/privacy') }}
        injectedJavaScript={echo}
        style={styles.frame}
        onNavigationStateChange={setPage}
        onMessage={({ data }) => setLastMessage(data)}
      />
    </Section>
  )
}

/**
 * This frame has a set height, unlike the one above that reports its content's size.
 */
const styles = StyleSheet.create({
  command: { flex: 1 },
  frame: { height: '480px' },
})
