/*
 * A single switch for the signed-in adviser's question service. The profile in the store gives its
 * first position; a change goes to the server first, and once accepted it is kept locally while
 * the profile is fetched again in the background.
 */
import { useState } from 'react'
import { mainApi, submitApi } from '@/api/client'
import { Color } from '@/components/Color'
import { QuickBar } from '@/components/lists/QuickBar'
import { signedInOnly } from '@/components/states/signedInOnly'
import { useRecordLoad } from '@/components/states/useRecordLoad'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { qaStatusOf } from '@/features/questions/states'
import { Toast } from '@/overlays/Toast'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { entry } from '@/store/slice'

const { fetchMasterDetail } = Actions.masterObj

/** Opens or closes the taking of questions. Only links lead here. */
export default signedInOnly(function QaManage() {
  const uid = useStore((state) => state.user.uid)
  const profile = useStore((state) => entry(state.masterObj, uid)?.profile)
  const dispatch = useDispatch()
  // The link names a setting too, but that may have changed since.
  const { placeholder } = useRecordLoad({
    id: uid,
    request: () => fetchMasterDetail({ uid, refresh: false, showLoading: true }),
  })
  // Undefined until a change has been accepted, then it outranks the profile. Without it the
  // switch would show the old position until the new profile arrives.
  const [accepted, setAccepted] = useState<boolean>()

  // A refused or failed submission returns before anything is set, so isOpen keeps its value.
  // After success, the refetch shows neither loading nor toast, since the user already gets the
  // success message.
  async function change(opens: boolean) {
    if (!(await submitApi(mainApi.master.open_qa, { params: { qaStatus: qaStatusOf(opens) } }))) return
    setAccepted(opens)
    dispatch(fetchMasterDetail({ uid, refresh: false, showLoading: false, showToast: false }))
    Toast.show({ message: '成功' })
  }

  if (!profile) return placeholder
  const isOpen = accepted ?? profile.subQaStatus === qaStatusOf(true)
  return (
    <>
      <QuickBar config={[{ title: '开启提问接单', switchValue: isOpen, switch: change }]} />
      <Text style={styles.note}>关闭问答服务后，他人将无法向我发起提问</Text>
    </>
  )
})

const styles = StyleSheet.create({
  note: { paddingHorizontal: '30px', paddingTop: '20px', fontSize: '24px', color: Color.lightTextColor },
})
