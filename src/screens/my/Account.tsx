/*
 * Shows the user's avatar, name and gender, read-only for a certified adviser and editable for the
 * others. Each visit refreshes the user in the store, from which both versions read. In the
 * editable one, a picked avatar or gender is laid over the stored user while it is sent, then
 * taken away so that the store decides what shows. The nickname and the investment profile are
 * edited on screens of their own.
 */
import { useFocusEffect } from '@react-navigation/native'
import { Image } from 'expo-image'
import { useCallback, useState } from 'react'
import { View } from 'react-native'
import type { Gender } from '@/api/answers/user'
import { askToSignIn } from '@/api/feedback'
import { generateImgFileName, getImgFileType, IMGTYPAVATAR } from '@/api/richTextImages'
import { saveImageToOss } from '@/api/upload'
import becomeMaster from '@/assets/my/becomeMaster.png'
import { Color } from '@/components/Color'
import { getCampaignUrl } from '@/components/format/addresses'
import { useHeader } from '@/components/headers/useHeader'
import { ListItem } from '@/components/lists/ListItem'
import { Avatar, MASTER } from '@/components/pictures/Avatar'
import { choosePictures } from '@/components/pictures/pickPictures'
import { showActionSheet } from '@/components/popups/ActionSheet'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { handleNotificationUri } from '@/navigation/openLink'
import { settings } from '@/settings'
import type { ProfileChange } from '@/slices/user'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useDispatch, useStore } from '@/store/hooks'

const genderTexts: Partial<Record<Gender, string>> = { MALE: '男', FEMALE: '女', OTHER: '其他' }
const genderByText = { 男: 'MALE', 女: 'FEMALE', 其他: 'OTHER' } as const

export default function Account() {
  const isMaster = useStore(({ user }) => user.isMaster)
  const dispatch = useDispatch()

  // `useCallback` keeps the effect from running again on each render while the screen has focus.
  // `void` turns the result into undefined, since React Navigation takes a returned value for a
  // cleanup function.
  useFocusEffect(useCallback(() => void dispatch(Actions.user.refresh(false)), [dispatch]))
  // Compared with `false`, so an undefined `isMaster` shows no button, though it does show the
  // editable rows.
  useHeader({ right: isMaster === false && <BecomeMasterButton /> })

  return <View style={styles.page}>{isMaster ? <CertifiedProfile /> : <EditableProfile />}</View>
}

function BecomeMasterButton() {
  const openPage = () => handleNotificationUri(getCampaignUrl(settings.becomeMasterPageId))
  return (
    <Touchable aria-label="成为达人" hitSlop={slop(20)} onPress={openPage}>
      <Image source={becomeMaster} style={styles.becomeMaster} />
    </Touchable>
  )
}

function CertifiedProfile() {
  const { avatar, nickname, gender = 'OTHER' } = useStore((state) => state.user)
  return (
    <View style={styles.section}>
      <ListItem noArrow label="头像">
        <Avatar imgUri={avatar} avatarSize="68px" type={MASTER} />
      </ListItem>
      <ListItem noArrow label="姓名" text={nickname} textStyle={styles.value} />
      <ListItem noArrow noBorder label="性别" text={genderTexts[gender] ?? '其他'} textStyle={styles.value} />
    </View>
  )
}

function EditableProfile() {
  const user = useStore((state) => state.user)
  // Shown while it is being saved. After that the store has it, or the stored value shows again.
  const [unsaved, setUnsaved] = useState<ProfileChange>()
  // Later spreads win, and spreading undefined adds nothing. 'UNSET' has no entry in
  // `genderTexts`, so `valueProps` shows 请填写 instead of a gender.
  const { avatar, nickname, gender = 'UNSET' } = { ...user, ...unsaved }

  async function changeAvatar() {
    const [picture] = await choosePictures({ crop: { width: 300, height: 300, round: true }, quality: 0.3 })
    // An empty list of pictures leaves the profile alone.
    if (!picture) return
    // The local file shows at once, before the upload has given it a link.
    setUnsaved({ avatar: picture.uri })
    const link = await saveImageToOss(generateImgFileName(IMGTYPAVATAR, getImgFileType(picture.uri) ?? ''), picture.uri)
    // Without a link nothing is sent, and the next line brings the stored avatar back.
    if (link) await dispatchAndWait(Actions.user.setProfile({ avatar: link }))
    setUnsaved(undefined)
  }

  async function changeGender() {
    const choice = await showActionSheet({ title: '选择性别', options: ['男', '女', '其他'] })
    if (!choice) return
    const change = { gender: genderByText[choice] }
    setUnsaved(change)
    await dispatchAndWait(Actions.user.setProfile(change))
    // Cleared only after the wait; clearing sooner would flash the old gender until the store has
    // the new one.
    setUnsaved(undefined)
  }

  const editName = () => NavigationService.navigate('EditName', { nickname })
  // Wraps a row's handler: the check for `uid` is made on the press, and a user without one is
  // asked to sign in instead.
  const whenSignedIn = (edit: () => unknown) => () => void (user.uid ? edit() : askToSignIn())

  return (
    <>
      <View style={styles.section}>
        <ListItem label="头像" onPress={whenSignedIn(changeAvatar)}>
          <Avatar imgUri={avatar} avatarSize="68px" />
        </ListItem>
        <ListItem label="昵称" {...valueProps(nickname)} onPress={whenSignedIn(editName)} />
        <ListItem noBorder label="性别" {...valueProps(genderTexts[gender])} onPress={whenSignedIn(changeGender)} />
      </View>
      {!user.isLCS && (
        <View style={styles.section}>
          <ListItem
            noBorder
            label="投资情况简述"
            text={user.hasKyc ? '' : '请填写'}
            textStyle={styles.missing}
            onPress={() => NavigationService.navigate('CompleteInfo')}
          />
        </View>
      )}
    </>
  )
}

const valueProps = (text?: string) =>
  text ? { text, textStyle: styles.value } : { text: '请填写', textStyle: styles.missing }

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.page },
  section: { marginTop: '20px', backgroundColor: Color.card },
  value: { fontSize: '28px', color: Color.descTextColor },
  missing: { fontSize: '28px', color: Color.gold },
  becomeMaster: { width: '152px', height: '48px' },
})
