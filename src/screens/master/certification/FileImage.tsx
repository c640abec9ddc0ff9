/*
 * Takes one photo of a credential, uploads it as a private image and sends the result with an
 * application for certification. What is drawn depends on the uid first, then on the stored
 * authStatus, and last on the local photo: the prompt without one, the preview with one.
 * Submitting asks the server for the status again, uploads, posts, and then sets the status in the
 * store. That change alone replaces the preview, as the component selects authStatus from there.
 */
import { Image } from 'expo-image'
import { useState } from 'react'
import { View } from 'react-native'
import { callApiBase, mainApi } from '@/api/client'
import { mustSignInAgain } from '@/api/endedSession'
import { generateImgFileName, getImgFileType, IMGTYPAVATAR } from '@/api/richTextImages'
import { EResourceType, upload } from '@/api/upload'
import illustration from '@/assets/master/authentication/3img_unFile1.png'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { choosePictures } from '@/components/pictures/pickPictures'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { EmptyList } from '@/components/states/EmptyList'
import { SignInFirst } from '@/components/states/SignInFirst'
import { useRecordLoad } from '@/components/states/useRecordLoad'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Toast } from '@/overlays/Toast'
import type { LocalFile } from '@/platform/files'
import { selectIsAdviser } from '@/slices/roles'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useDispatch, useStore } from '@/store/hooks'
import { getStore } from '@/store/store'
import { SubmittedBlock } from './SubmittedBlock'

/** Asks the server whether it has an application of the user's already. */
async function hasApplied() {
  await dispatchAndWait(Actions.masterUser.fetchMasterResult({ showLogin: true }))
  // Read from the store after the wait, because the authStatus in the component's closure still
  // belongs to an earlier render.
  const authStatus = getStore()?.getState().masterUser.authStatus
  // Other values, also undefined, count as not applied, and submit goes on.
  return authStatus === 'UNCHECK' || authStatus === 'PASS'
}

/** Applies for certification with the photo of a credential, and shows where the review stands. */
export default function FileImage() {
  const uid = useStore(({ user }) => user.uid)
  const isAdviser = useStore(selectIsAdviser)
  const authStatus = useStore(({ masterUser }) => masterUser.authStatus)
  const [photo, setPhoto] = useState<LocalFile>()
  const dispatch = useDispatch()
  const isUnderReview = authStatus === 'UNCHECK'

  const { placeholder } = useRecordLoad({
    id: uid,
    isPersonal: true,
    request: () => Actions.masterUser.fetchMasterResult(),
  })
  // The submitted block starts with a card-coloured panel, so the header takes that colour while
  // the block shows.
  useHeader({ tint: Color.black, background: isUnderReview ? Color.card : Color.page })

  async function choosePhoto() {
    // For an adviser the press ends here, before the picker opens.
    if (isAdviser) return
    const [picture] = await choosePictures({ maxSide: 4000, quality: 0.3, tintColor: Color.gold })
    // An empty choice keeps the earlier photo, so the preview stays as it was.
    if (!picture) return
    // A picture whose type cannot be told from its uri is named with an empty type.
    setPhoto({ uri: picture.uri, name: generateImgFileName(IMGTYPAVATAR, getImgFileType(picture.uri) ?? '') })
  }

  async function submit(file: LocalFile) {
    // Asking first keeps a second application from being sent. On a yes the store already holds
    // the status, so nothing more is to be done here. The session is tested after the wait, as it
    // may have ended meanwhile.
    if ((await hasApplied()) || mustSignInAgain()) return
    const picture = (await upload(EResourceType.privateImage, [file]))?.[0]
    // Tested before the missing picture, so that an ended session is not reported as a failed
    // upload.
    if (mustSignInAgain()) return
    if (!picture) {
      Toast.show({ message: '上传失败，请重新上传' })
      // Without a photo the screen falls back to the prompt, and the next try begins with a new
      // choice.
      return setPhoto(undefined)
    }

    const call = { params: { picture }, showLoading: true, showToast: true, showLogin: true }
    const result = await callApiBase(mainApi.master.user_submit_auth, call)
    if (result.ok) {
      // The answer arrived with a code other than 0: the photo stays, and the preview can be
      // submitted again.
      if (result.data.code !== 0) return
      dispatch(Actions.masterUser.setMasterResult({ authStatus: 'UNCHECK' }))
    } else {
      // The application may have arrived although its answer did not.
      await hasApplied()
    }
    // Reached after an accepted application and after a failed call. If the failed call left no
    // application behind, the user sees the prompt again.
    setPhoto(undefined)
  }

  // The order matters: uid comes before any status, and a missing status shows the load's
  // placeholder. A status that is neither UNCHECK nor PASS falls through to the photo steps.
  if (!uid) return <SignInFirst />
  if (isUnderReview) return <SubmittedBlock />
  if (authStatus === 'PASS') return <EmptyList iconName="master_auth" desc="已完成认证" />
  if (!authStatus) return placeholder
  if (!photo) return <PromptBlock onChoose={choosePhoto} />
  return <PreviewBlock uri={photo.uri} onChoose={choosePhoto} onSubmit={() => submit(photo)} />
}

function PromptBlock({ onChoose }: { onChoose(): void }) {
  return (
    <View style={styles.prompt}>
      <Image source={illustration} style={styles.illustration} />
      <Text style={styles.title}>名片，工卡，证书，OA截图</Text>
      <Text style={styles.subtitle}>保险、金融、移民、房产等任意从业材料</Text>
      <BlockButton
        text="上传凭证"
        iconName="master_camera"
        iconSize={{ width: '42px', height: '36px' }}
        btnCellStyle={styles.choose}
        onPress={() => void onChoose()}
      />
    </View>
  )
}

/**
 * The submit button receives the promise of onSubmit, while the result of onChoose is dropped.
 */
function PreviewBlock({ uri, onChoose, onSubmit }: { uri: string; onChoose(): void; onSubmit(): unknown }) {
  return (
    <>
      <View style={styles.stage}>
        <Image source={uri} accessibilityLabel="认证凭证" contentFit="contain" style={styles.photo} />
      </View>
      <View style={styles.panel}>
        <Text style={styles.advice}>
          请确保上传的照片清晰，<Text style={styles.bold}>姓名、公司、职位</Text> 等信息可辨识，方便工作人员进行审核。
        </Text>
        <View style={styles.buttons}>
          <BlockButton text="重选" btnCellStyle={[styles.button, styles.chooseAgain]} onPress={() => void onChoose()} />
          <BlockButton text="确认提交" btnCellStyle={styles.button} onPress={onSubmit} />
        </View>
      </View>
    </>
  )
}

/**
 * The panel has BOTTOM_INSET in both its height and its padding, which leaves px(360) for the text
 * and the buttons whatever the inset is. The stage takes the rest, and maxHeight shrinks the photo
 * when that is less than 640 units.
 */
const styles = StyleSheet.create({
  prompt: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: '160px' },
  illustration: { width: '429px', height: '439px' },
  title: { marginTop: '50px', fontSize: '38px', fontWeight: '600', color: Color.defaultTextColor },
  subtitle: { marginTop: '16px', fontSize: '24px', color: Color.lightTextColor },
  choose: { width: '554px', marginTop: '90px' },

  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  photo: { width: '640px', height: '640px', maxHeight: '100%' },
  panel: {
    height: BOTTOM_INSET + px(360),
    justifyContent: 'space-evenly',
    paddingHorizontal: '30px',
    paddingBottom: BOTTOM_INSET,
    backgroundColor: '#F9F9F9',
  },
  advice: { fontSize: '28px', lineHeight: '46px', color: Color.descTextColor },
  bold: { fontWeight: 'bold', color: Color.defaultTextColor },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  button: { width: '335px' },
  chooseAgain: { borderWidth: StyleSheet.hairlineWidth, borderColor: Color.brand, backgroundColor: Color._ffc900_10 },
})
