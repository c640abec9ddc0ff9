import { useRef, useState } from 'react'
import { mainApi, submitApi } from '@/api/client'
import { Color } from '@/components/Color'
import { QuickBar } from '@/components/lists/QuickBar'
import { signedInOnly } from '@/components/states/signedInOnly'
import { useRecordLoad } from '@/components/states/useRecordLoad'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { qaStatusOf } from '@/features/questions/states'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { entry } from '@/store/slice'

const { fetchMasterDetail } = Actions.masterObj

/** The adviser opens or closes the taking of questions. */
export default signedInOnly(function ServiceManage() {
  const uid = useStore((state) => state.user.uid)
  const profile = useStore((state) => entry(state.masterObj, uid)?.profile)
  const dispatch = useDispatch()
  const { placeholder } = useRecordLoad({
    id: uid,
    request: () => fetchMasterDetail({ uid, refresh: false, showLoading: true }),
  })
  // The switch follows a press at once. Once the server has answered, it shows what that has accepted.
  const [pressed, setPressed] = useState<{ readonly isOpen: boolean }>()
  const [accepted, setAccepted] = useState<boolean>()
  const requests = useRef(Promise.resolve())

  if (!profile) return placeholder

  const isOpen = pressed?.isOpen ?? accepted ?? profile.subQaStatus === qaStatusOf(true)

  function change(opens: boolean) {
    const press = { isOpen: opens }
    setPressed(press)
    // One after the other, so that the server ends up with the last press.
    requests.current = requests.current.then(async () => {
      if (await submitApi(mainApi.master.open_qa, { params: { qaStatus: qaStatusOf(opens) }, showLoading: false })) {
        setAccepted(opens)
        dispatch(fetchMasterDetail({ uid, refresh: true, showLoading: false, showToast: false }))
      }
      setPressed((last) => (last === press ? undefined : last))
    })
  }

  return (
    <>
      <Text style={styles.section}>问答服务（{isOpen ? '接单中' : '休息中'}）</Text>
      <QuickBar config={[{ title: '开启问答服务接单', switchValue: isOpen, switch: change }]} />
    </>
  )
})

const styles = StyleSheet.create({
  section: { paddingHorizontal: '30px', paddingVertical: '24px', fontSize: '26px', color: Color.lightTextColor },
})
