/*
 * Runs the answering of one question as an overlay with two pages in a row: recording, then
 * category. One AnswerRecorder holds the take and reports its state through setState; the pages
 * show that state and call back. Submitting uploads the take first and sends what the upload
 * returned with the answer. Only a successful send calls onSuccess and closes the popup, while a
 * failure leaves it open with the take still there.
 */
import { useEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import type { Category } from '@/api/answers/question'
import { mainApi, submitApi } from '@/api/client'
import { explainFailure } from '@/api/endedSession'
import { whileLoading } from '@/api/feedback'
import { EResourceType, upload } from '@/api/upload'
import { Easings } from '@/components/Easings'
import { deviceWidth } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { useUnsavedInput } from '@/navigation/leaveGuard'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import { blockTaps } from '@/overlays/TapShield'
import { Toast } from '@/overlays/Toast'
import { useNativeDriver } from '@/platform/animation'
import { os } from '@/platform/device'
import { rowsOf } from '@/store/merge'
import { AnswerRecorder, EAudioStatus, NO_TAKE } from './AnswerRecorder'
import { CategoryPage } from './CategoryPage'
import { Popup } from './Popup'
import { RecordingPage } from './RecordingPage'

const OTHER_CATEGORY: Category = { categoryId: 0, categoryName: '其他分类' }

interface Props extends LayerProps {
  quotaId: number
  /** The question's text. */
  quotaDetail?: string
  /** The adviser's own fields, which are offered as categories. */
  bestFields?: readonly Category[]
  currentCategoryId?: number
  onSuccess(): void
}

function AudioPopup({ quotaId, quotaDetail, bestFields, currentCategoryId, onSuccess, removeComponent }: Props) {
  const categories = [...rowsOf(bestFields), OTHER_CATEGORY]
  const [state, setState] = useState(NO_TAKE)
  // The recorder is made on the first render and keeps that render's quotaId, even if the prop
  // changes later.
  const [recorder] = useState(() => new AnswerRecorder(quotaId, setState))
  // The || turns 0 into undefined, so 其他分类, whose id is 0, is never preselected and has to be
  // tapped.
  const [categoryId, setCategoryId] = useState(currentCategoryId || undefined)
  const [isOpen, setIsOpen] = useState(true)
  const [showsCategories, setShowsCategories] = useState(false)
  const [position] = useState(() => new Animated.Value(0))
  // Relies on the order of the enum's values. It also decides what onDismiss does: before a
  // recording starts, another screen closes the popup; from then on the popup stays.
  const hasRecording = state.audioStatus >= EAudioStatus.RECORDING
  // A take that turns out to be bad leads back to the recording page.
  if (showsCategories && state.uri === undefined) setShowsCategories(false)

  useUnsavedInput(hasRecording)
  useEffect(() => () => recorder.close(), [recorder])

  useEffect(() => {
    // The row is two screens wide, so a shift by one width brings the category page into view:
    // -390 on a screen 390 wide.
    const toValue = showsCategories ? -deviceWidth : 0
    blockTaps()
    const turn = Animated.timing(position, { toValue, duration: 250, easing: Easings.easeOutCubic, useNativeDriver })
    turn.start()
    return () => turn.stop()
  }, [position, showsCategories])

  function close() {
    recorder.close()
    // Android drops the layer at once. Elsewhere isOpen turns false, Popup plays its closing
    // slide, and its onHidden then calls removeComponent.
    if (os === 'android') removeComponent()
    else setIsOpen(false)
  }

  async function sendAnswer() {
    const recording = { name: 'test.aac', uri: state.uri ?? '' }
    // An upload that gives nothing and one that gives an empty list both leave radio undefined,
    // and no answer is sent.
    const radio = (await upload(EResourceType.video, [recording], { showLoading: false, showToast: false }))?.[0]
    if (!radio) return explainFailure('上传音频失败，请重试')
    const params = { quotaId, radio, radioTime: state.recordTime, categoryId }
    return submitApi(mainApi.quota.quota_update, { params, showLoading: false })
  }

  async function submit() {
    recorder.stopPlaying()
    // A falsy result ends here with take and category still in state, so pressing submit again
    // repeats the upload and the send.
    if (!(await whileLoading(true, sendAnswer))) return
    Toast.show({ message: '解答成功' })
    onSuccess()
    close()
  }

  return (
    <Popup
      quotaTitle={quotaDetail}
      isOpen={isOpen}
      onClose={close}
      onDismiss={() => hasRecording || close()}
      onShown={() => recorder.requestAuth()}
      onHidden={removeComponent}
    >
      <Animated.View style={[styles.pages, { transform: [{ translateX: position }] }]}>
        <View aria-hidden={showsCategories} style={styles.page}>
          <RecordingPage
            state={state}
            onRecordOrPlay={() => recorder.recordOrPlay()}
            onRerecord={() => recorder.startCountDown()}
            onNext={() => setShowsCategories(true)}
          />
        </View>
        <View aria-hidden={!showsCategories} style={styles.page}>
          {state.uri !== undefined && (
            <CategoryPage
              categories={categories}
              selectedId={categoryId}
              onSelect={setCategoryId}
              onBack={() => setShowsCategories(false)}
              onSubmit={submit}
            />
          )}
        </View>
      </Animated.View>
    </Popup>
  )
}

/** The adviser records the answer to a question, chooses its category and sends it. */
export const MasterAudioPopup = FixedComponent(AudioPopup)

const styles = StyleSheet.create({
  pages: { width: 2 * deviceWidth, flex: 1, flexDirection: 'row' },
  page: { width: deviceWidth },
})
