/*
 * Edits the nickname in a one-field form and saves it to the profile, for signed-in users only.
 * The input's limit is worked out again after each change, since ideographs weigh double.
 */
import { useState } from 'react'
import { SignInFirst } from '@/components/states/SignInFirst'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import { SingleFieldForm } from './SingleFieldForm'

/** A Chinese character takes two of these places. */
const MAX_PLACES = 16

const countIdeographs = (text: string) => text.match(/[\u4E00-\u9FA5]/g)?.length ?? 0

export default function EditName({ route }: ScreenProps<'EditName'>) {
  const uid = useStore(({ user }) => user.uid)
  const [name, setName] = useState(textParam(route.params.nickname)?.trim() ?? '')
  const [maxLength, setMaxLength] = useState(MAX_PLACES)

  // Each ideograph lowers the limit by one: 4 ideographs and 8 letters have length 12, and the
  // limit is 16 - 4 = 12, so the field is full.
  function changeName(typed: string) {
    setName(typed.trim())
    // A nickname from WeChat can exceed the limit, and Android would show only its beginning.
    setMaxLength(Math.max(typed.length, MAX_PLACES - countIdeographs(typed)))
  }

  if (!uid) return <SignInFirst />
  return (
    <SingleFieldForm
      placeholder="请输入昵称"
      value={name}
      maxLength={maxLength}
      buttonText="保存"
      onChangeText={changeName}
      onSubmit={() => dispatchAndWait(Actions.user.setProfile({ nickname: name }))}
    />
  )
}
