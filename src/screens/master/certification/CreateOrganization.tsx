/*
 * Form for staff that adds an institution by name: it turns down a name already in the loaded
 * list, posts the new one, hands it to the caller's onSave and goes back.
 */
import { useState } from 'react'
import { mainApi, submitApi } from '@/api/client'
import { BlockButton } from '@/components/buttons/BlockButton'
import { isBlank } from '@/components/format/blank'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { NavigationService } from '@/navigation/NavigationService'
import { functionParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Toast } from '@/overlays/Toast'
import { useStore } from '@/store/hooks'
import { NameInput } from './NameInput'
import { staffOnly } from './staffOnly'

function CreateOrganization({ route }: ScreenProps<'CreateOrganization'>) {
  const onSave = functionParam(route.params.onSave)
  const companyList = useStore((state) => state.masterAudit.companyList)
  const [name, setName] = useState('')

  async function save() {
    // Without a loaded list the test yields undefined and the name goes on to the server. The
    // comparison is exact, so "ABC" and "Abc" count as two names.
    if (companyList?.some((company) => company.name === name)) return Toast.show({ message: '机构已存在' })
    // A falsy answer leaves the form open with its text, and onSave is not called.
    if (!(await submitApi(mainApi.master.company_add_for_app, { params: { name } }))) return
    onSave?.(name)
    NavigationService.back(route.key)
  }

  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <NameInput maxLength={20} placeholder="请输入机构名称" value={name} onChangeText={setName} />
      <BlockButton text="保存" disabled={isBlank(name)} btnCellStyle={styles.save} onPress={save} />
    </ScrollView>
  )
}

export default staffOnly(CreateOrganization)

const styles = StyleSheet.create({
  save: { marginTop: '60px', marginHorizontal: '30px' },
})
