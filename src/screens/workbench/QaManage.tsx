import { useState } from 'react'
import { execApi, mainApi } from '@/api/client'
import { Color } from '@/components/Color'
import { QuickBar } from '@/components/lists/QuickBar'
import { SignInFirst } from '@/components/states/SignInFirst'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { qaStatusOf } from '@/features/questions/states'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Toast } from '@/overlays/Toast'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

/** Opens or closes the taking of questions. The link that leads here carries the present setting. */
export default function QaManage({ route }: ScreenProps<'QaManage'>) {
  const ownUid = useStore((state) => state.user.uid)
  const dispatch = useDispatch()
  const [isOpen, setIsOpen] = useState(route.params.subQaStatus === qaStatusOf(true))

  async function change(opens: boolean) {
    if (!(await execApi(mainApi.master.open_qa, { params: { qaStatus: qaStatusOf(opens) } }))) return
    setIsOpen(opens)
    const uid = textParam(route.params.uid) || ownUid
    dispatch(Actions.masterObj.fetchMasterDetail({ uid, refresh: false, showLoading: false }))
    Toast.show({ message: '成功' })
  }

  if (!ownUid) return <SignInFirst />
  return (
    <>
      <QuickBar config={[{ title: '开启提问接单', switchValue: isOpen, switch: change }]} />
      <Text style={styles.note}>关闭问答服务后，他人将无法向我发起提问</Text>
    </>
  )
}

const styles = StyleSheet.create({
  note: { paddingHorizontal: '30px', paddingTop: '20px', fontSize: '24px', color: Color.lightTextColor },
})
