// An adviser who comes back from WeChat with an article's link copied is offered to import it.
import { Image } from 'expo-image'
import { View } from 'react-native'
import { Click, EEventId, stats } from '@/api/analytics'
import { callApiBase, mainApi } from '@/api/client'
import { mustSignInAgain } from '@/api/endedSession'
import { isKickedOut, SIGN_IN_NEEDED } from '@/api/refusal'
import importArticleBg from '@/assets/homeV2/ImportArticleBgImg.png'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { useBackPress } from '@/overlays/backPress'
import { Dialog } from '@/overlays/Dialog'
import { FixedComponent, whenClosed, type LayerHandle, type LayerProps } from '@/overlays/FixedComponent'
import { readClipboard, writeClipboard } from '@/platform/clipboard'
import { dismissKeyboard } from '@/platform/keyboard'
import { createSignal, timeout } from '@/platform/timing'
import { settings } from '@/settings'
import { addLoginSuccess, addSignInClosed, getUid, isLogin } from '@/store/session'
import { emitImportArticleEvent, type ImportArticleEvent } from './importArticleEvent'

/** Ends a copied text that has been answered, or that the app has copied itself. */
const MARK = ' '

/**
 * The layers that the last check has opened. The next check hides both before it opens another, so
 * returning repeatedly does not stack them.
 */
let offer: LayerHandle | undefined
let signInQuestion: LayerHandle | undefined

export async function checkClipboardArticle() {
  await timeout(10)
  const url = await readClipboard()
  // The link may stand anywhere in the text, as shared texts often have words before it. The mark
  // counts only at the very end: "link" is offered, "link " is not.
  if (!url.includes(settings.weChatArticlePrefix) || url.endsWith(MARK)) return

  // What the last return to the app has opened may still be there.
  ImportArticle.hide(offer)
  // Closing the question also ends its subscription to the sign-in. Otherwise one sign-in would
  // open an offer for each earlier return.
  Dialog.hide(signInQuestion)
  if (isLogin()) offerImport(url)
  else askToSignIn(url)
}

function offerImport(url: string) {
  offer = ImportArticle.show({ url })
  dismissKeyboard()
}

/**
 * Leaves the clipboard unmarked, so the same link is taken up again at the next return.
 */
function askToSignIn(url: string) {
  const question = Dialog.show({
    title: '尚未登录',
    subTitle: '使用文章转发功能前请先登录Varnolo账号',
    buttons: [
      { text: '知道了' },
      { text: '立即登录', onPress: () => NavigationService.toSignIn({ showDialog: true }) },
    ],
  })
  // The callbacks below use their own constant, because this variable may hold a later question by
  // the time they run.
  signInQuestion = question
  // After a sign-in with WeChat, the app is back in front before the server has answered.
  const signIn = addLoginSuccess(() => {
    Dialog.hide(question)
    offerImport(url)
  })
  // The subscription lives just as long as the question, however that closes. A sign-in long after
  // it was dismissed does not bring up this link.
  whenClosed(question).then(signIn.remove)
}

/** Waits for the sign-in to close, and tells whether the user whose session has ended is back. */
async function hasSignedInAgain() {
  // Noted before the wait, to compare with afterwards. If user 7 was signed out and user 8 signs
  // in, the answer is false and the import is not repeated under the other account. It is also
  // false if the sign-in was closed without success.
  const uid = getUid()
  const closed = createSignal()
  const subscription = addSignInClosed(closed.emit)
  await closed.promise
  subscription.remove()
  return getUid() === uid && !mustSignInAgain()
}

/**
 * Turns the answer into the event for the view. A refusal brings the server's message along; no
 * answer at all, or an ended session, gives a failure without one.
 */
async function requestImport(url: string): Promise<ImportArticleEvent> {
  const call = { params: { url }, options: { timeout: 30_000 }, showLogin: true }
  const { data: body } = await callApiBase(mainApi.article.article_import, call)
  // The session has ended during the request. The import waits for the sign-in and is then sent
  // once more from the start, so the view's event is merely delayed.
  if (body?.code === SIGN_IN_NEEDED && mustSignInAgain()) {
    return (await hasSignedInAgain()) ? requestImport(url) : { type: 'fail' }
  }
  // The end of the session has been told.
  if (isKickedOut(body?.code)) return { type: 'fail' }
  if (body?.code !== 0) return { type: 'fail', message: body?.message }
  // A success needs an article to show: code 0 with null as its data leaves articleId undefined
  // and counts as a failure.
  const { articleId, isDeleteRichMedia } = body.data ?? {}
  return articleId ? { type: 'success', articleId, isDeleteRichMedia } : { type: 'fail' }
}

function Offer({ url, removeComponent }: LayerProps & { url: string }) {
  // The cross, the back key and the import all end here, so the link is marked whichever way the
  // offer is answered. The marked text makes checkClipboardArticle skip it until the user copies
  // the link afresh.
  function close() {
    removeComponent()
    writeClipboard(url + MARK)
  }

  // The link is marked before the request starts, so a failed import is not offered again by
  // itself.
  function importArticle() {
    stats(EEventId.Articalshare, { [Click]: '文章导入-点击剪贴板监听弹层按钮' })
    close()
    // A view that is still open from the last import would go on showing that article.
    NavigationService.navigateByName('OnlyShareArticleDetail', { articleId: undefined })
    // Hands over the promise and not its result, so the view opens at once and can wait for the
    // article while the request is running.
    emitImportArticleEvent(requestImport(url))
  }

  useBackPress(close)

  // The veil claims the touches that no button in the panel takes, which keeps them from the
  // screen beneath. A tap beside the panel does not close the offer.
  return (
    <View style={styles.veil} onStartShouldSetResponder={() => true}>
      <View role="dialog" aria-modal aria-label="检测到微信文章链接" style={styles.panel}>
        <Image source={importArticleBg} style={styles.picture} />
        <Touchable aria-label="关闭" hitSlop={slop(15)} style={styles.close} onPress={close}>
          <Icon name="close" fill={Color._fff} size={{ width: '20px', height: '20px' }} />
        </Touchable>
        <Text style={styles.title}>检测到微信文章链接</Text>
        <View style={styles.box}>
          <Text numberOfLines={1} style={styles.url}>
            {url}
          </Text>
        </View>
        <ThemeButton text="导入文章" buttonTheme="black" buttonWrapStyle={styles.button} onPress={importArticle} />
      </View>
    </View>
  )
}

const ImportArticle = FixedComponent(Offer)

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.8)' },
  panel: { width: '580px', height: '700px', borderRadius: '12px', backgroundColor: Color.card, overflow: 'hidden' },
  picture: { height: '300px' },
  close: {
    position: 'absolute',
    top: '15px',
    right: '15px',
    width: '50px',
    height: '50px',
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: {
    marginVertical: '35px',
    fontSize: '28px',
    lineHeight: '40px',
    color: Color.defaultTextColor,
    textAlign: 'center',
  },
  box: {
    height: '88px',
    justifyContent: 'center',
    marginHorizontal: '30px',
    paddingHorizontal: '24px',
    borderRadius: '8px',
    backgroundColor: Color._eee,
  },
  url: { fontSize: '26px', color: Color.descTextColor },
  button: { marginHorizontal: '48px', marginVertical: '56px' },
})
