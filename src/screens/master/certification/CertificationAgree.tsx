/*
 * Collects the true name and an optional organisation for an applicant, then sends the approval.
 * It serves both a submitted credential and a user who has only registered; authType decides the
 * sourceType sent and the tab shown afterwards. The organisations come from the store, are
 * requested on opening and are requested again after a new one is created. Approval hands finish
 * to the action as its callback, which reports success and returns to the audit screen.
 */
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { isBlank } from '@/components/format/blank'
import Icon from '@/components/icons/Icon'
import { PickerPopup } from '@/components/popups/PickerPopup'
import { ScrollView } from '@/components/ScrollView'
import { GoneState } from '@/components/states/GoneState'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { numberParam, textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Toast } from '@/overlays/Toast'
import { dismissKeyboard } from '@/platform/keyboard'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useDispatch, useStore } from '@/store/hooks'
import { AuthType } from './AuthType'
import { NameInput } from './NameInput'
import { staffOnly } from './staffOnly'

/**
 * This object is both the initial state and the first choice in the picker. The field compares by
 * identity and shows its prompt as long as this very object is selected, so don't replace it with
 * a copy.
 */
const noOrganization = { selectId: 0, selectName: '不选择所属机构' }

/** Approves an applicant under their true name, and with their organisation if they have one. */
function CertificationAgree({ route }: ScreenProps<'CertificationAgree'>) {
  const uid = textParam(route.params.uid)
  const isRegistration = route.params.authType === AuthType.Register
  const companyList = useStore((state) => state.masterAudit.companyList)
  const dispatch = useDispatch()
  const [name, setName] = useState('')
  const [organization, setOrganization] = useState(noOrganization)

  useEffect(() => {
    dispatch(Actions.masterAudit.fetchCompanyList())
  }, [dispatch])

  const reloadOrganizations = () => void dispatch(Actions.masterAudit.fetchCompanyList())

  function pickOrganization() {
    dismissKeyboard()
    // With no organisations loaded, because the request failed or is still running, a tap asks
    // again and opens nothing; the user taps once more when the list is there.
    if (!companyList?.length) return reloadOrganizations()
    // The picker works with selectId and selectName, so companies are mapped to that shape. Id 0
    // stands for no organisation.
    const choices = companyList.map((company) => ({ selectId: company.companyId || 0, selectName: company.name }))
    PickerPopup.show({ list: [noOrganization, ...choices], onComplete: (choice) => setOrganization(choice) })
  }

  function finish() {
    Toast.show({ message: '⽤户已认证完成' })
    // Page 1 is the tab of registered users and page 0 the waiting credentials, so staff return to
    // the list they came from. That list reloads itself on focus.
    NavigationService.navigate('CertificationAudit', { initialPage: isRegistration ? 1 : 0 })
  }

  // For a registered user authId is absent and uid identifies them, with REGISTER as the source; a
  // credential sends SUBMIT. Without a chosen organisation companyId is 0. The button is disabled
  // while the name is blank, so this function does not check it.
  const approve = () =>
    dispatchAndWait(
      Actions.masterAudit.authOperate({
        authId: numberParam(route.params.authId),
        uid,
        authStatus: 'PASS',
        name,
        companyId: organization.selectId,
        sourceType: isRegistration ? 'REGISTER' : 'SUBMIT',
        callBack: finish,
      }),
    )

  // The check comes after the hooks, which must run in the same order on each render. Without a
  // uid there is nobody to approve.
  if (!uid) return <GoneState />
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <NameInput maxLength={30} placeholder="请输入真实姓名" value={name} onChangeText={setName} />
      <Hint
        text="若暂无法填写真实姓名，点此"
        link="使用昵称"
        onPress={() => setName(textParam(route.params.nickName) ?? '')}
      />
      <Touchable style={styles.organization} onPress={pickOrganization}>
        <Text numberOfLines={1} style={styles.organizationName}>
          {organization === noOrganization ? '请选择所属机构' : organization.selectName}
        </Text>
        <Icon name="course_downArrow" size={{ width: '24px', height: '12px' }} />
      </Touchable>
      <Hint
        text="选填项，若不在现有名单内，点此 "
        link="创建新机构"
        onPress={() => NavigationService.navigate('CreateOrganization', { onSave: reloadOrganizations })}
      />
      <BlockButton text="完成" disabled={isBlank(name)} btnCellStyle={styles.finish} onPress={approve} />
    </ScrollView>
  )
}

export default staffOnly(CertificationAgree)

/**
 * Text followed by a small link; the hitSlop widens the touch area of the link, whose text alone
 * would be hard to hit.
 */
const Hint = ({ text, link, onPress }: { text: string; link: string; onPress(): void }) => (
  <View style={styles.hint}>
    <Text style={styles.hintText}>{text}</Text>
    <Touchable hitSlop={slop(20)} onPress={onPress}>
      <Text style={styles.link}>{link}</Text>
    </Touchable>
  </View>
)

const styles = StyleSheet.create({
  hint: { flexDirection: 'row', alignItems: 'center', marginTop: '20px', marginHorizontal: '30px' },
  hintText: { fontSize: '24px', color: Color.lightTextColor },
  link: { fontSize: '24px', fontWeight: '600', color: Color.brand },
  organization: {
    height: '120px',
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: '40px',
    paddingHorizontal: '30px',
    backgroundColor: Color.card,
  },
  organizationName: { flex: 1, fontSize: '30px', color: Color.lightTextColor },
  finish: { marginTop: '60px', marginHorizontal: '30px' },
})
