// The rows of the card editor, and what a press on each does.
import type { AdviserProfile, BaseInfo, CardInfo } from '@/api/answers/adviser'
import type { Gender } from '@/api/answers/user'
import { generateImgFileName, getImgFileType, IMGTYPAVATAR } from '@/api/richTextImages'
import { saveImageToOss } from '@/api/upload'
import { Color } from '@/components/Color'
import type { QuickRow } from '@/components/lists/QuickBar'
import { choosePictures } from '@/components/pictures/pickPictures'
import { showActionSheet } from '@/components/popups/ActionSheet'
import { StyleSheet } from '@/components/StyleSheet'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'
import { cardStyleOf, CardStylePicker } from '@/screens/master/card/CardStylePicker'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { NOT_SET } from './cardFields'
import { isWeChatContact, pickQrCode } from './weChatCode'

/**
 * A group without a heading is just its rows, as with the mobile number, whose switch already
 * names the subject.
 */
export interface RowGroup {
  heading?: string
  rows: readonly QuickRow[]
}

/**
 * UNSET reads like any other field without a value, so that row also takes the notSet style in
 * basicRows.
 */
const genderTexts: Record<Gender, string> = { MALE: '男', FEMALE: '女', OTHER: '其他', UNSET: NOT_SET }

/**
 * The uid goes out twice, beside baseInfo and inside it, the same shape that saveActionOf builds
 * for the text fields.
 */
const saveBase = (uid: string, change: BaseInfo) =>
  dispatchAndWait(Actions.masterObj.masterBaseEdit({ uid, baseInfo: { uid, ...change } }))

const saveCard = (uid: string, cardInfo: CardInfo) => dispatchAndWait(Actions.masterCard.updateCard({ uid, cardInfo }))

/**
 * Each step needs the one before: no picture chosen means no upload, and an upload that yields
 * nothing leaves the stored avatar alone.
 */
async function changeAvatar(uid: string) {
  // The crop is square, 750 by 750, and only the first picture counts.
  const [picture] = await choosePictures({ crop: { width: 750, height: 750 }, quality: 0.8 })
  if (!picture) return
  const avatar = await saveImageToOss(generateImgFileName(IMGTYPAVATAR, getImgFileType(picture.uri) ?? ''), picture.uri)
  if (avatar) await saveBase(uid, { avatar })
}

/**
 * Closing the sheet without a choice saves nothing. With just two options, whatever is not 男 must
 * be 女.
 */
async function changeGender(uid: string) {
  const choice = await showActionSheet({ title: '选择性别', options: ['男', '女'] })
  if (choice) await saveBase(uid, { gender: choice === '男' ? 'MALE' : 'FEMALE' })
}

/**
 * What is saved is the text read from the code, not the picture. Undefined means the user
 * cancelled, so it ends silently; an empty text means no code was found, and falls through to the
 * toast, as it is no WeChat contact.
 */
async function changeQrCode(uid: string) {
  const qrCode = await pickQrCode()
  if (qrCode === undefined) return
  if (!isWeChatContact(qrCode)) return Toast.show({ message: '请上传正确的微信二维码图片' })
  // Success is announced only when the save reports it.
  if (await saveCard(uid, { qrCode })) Toast.show({ message: '上传成功' })
}

interface BasicInfo {
  uid: string
  profile: AdviserProfile
  gender?: Gender
}

/**
 * The gender comes separately from the profile. While it is missing, its row has no text at all,
 * unlike UNSET, which shows 未设置.
 */
export function basicRows({ uid, profile, gender }: BasicInfo): QuickRow[] {
  const cardType = profile.cardInfo?.cardShareType
  return [
    {
      title: '名片样式',
      rightTxt: cardStyleOf(cardType).label,
      margin: true,
      onPress: () => CardStylePicker.show(uid, cardType),
    },
    {
      title: '姓名',
      rightTxt: profile.name,
      onPress: () =>
        NavigationService.navigate('CFPInfoEdit', { title: '姓名', type: 'username', value: profile.name }),
    },
    // Not returned: the row must not stay dimmed behind its sheet.
    { title: '头像', wxAvatarUri: profile.avatar, showDefaultAvatar: true, onPress: () => void changeAvatar(uid) },
    {
      title: '性别',
      rightTxt: gender && genderTexts[gender],
      rightTxtStyle: gender && gender !== 'UNSET' ? styles.value : styles.notSet,
      onPress: () => void changeGender(uid),
    },
  ]
}

/**
 * These names serve twice: as keys of the card and as the `type` by which the editor's field rules
 * are looked up. A name added here needs a matching entry there, or it falls back to 15 characters
 * and the plain cut.
 */
type TextField = 'businessMobile' | 'weChatId' | 'company' | 'job' | 'city'

/**
 * What is shown follows from the profile passed in, with nothing remembered here, so a switch
 * moves and its rows appear once a changed profile is passed.
 */
export function cardGroups(uid: string, profile: AdviserProfile): RowGroup[] {
  const card = profile.cardInfo ?? {}
  const showsMobile = card.isShowMobile === 'SHOW_MOBILE'
  const showsWeChat = card.isShowWxInfo === 'SHOW_WX_INFO'

  // The row may show 未设置, but the editor gets the raw value, so that text can never be saved as if
  // somebody had typed it.
  const valueRow = (title: string, type: TextField, byValue?: string[]): QuickRow => ({
    title,
    rightTxt: card[type] || NOT_SET,
    rightTxtStyle: card[type] ? styles.value : styles.notSet,
    onPress: () =>
      NavigationService.navigate('CFPInfoEdit', { title: `设置${title}`, type, value: card[type], byValue }),
  })

  // Only SHOW_MOBILE counts as on; a card that lacks the setting shows the switch off.
  const mobileSwitch: QuickRow = {
    title: '对外展示手机号',
    switchValue: showsMobile,
    switch: (isOn) => saveCard(uid, { isShowMobile: isOn ? 'SHOW_MOBILE' : 'HIDE_MOBILE' }),
  }
  const weChatSwitch: QuickRow = {
    title: '对外展示微信',
    switchValue: showsWeChat,
    switch: (isOn) => saveCard(uid, { isShowWxInfo: isOn ? 'SHOW_WX_INFO' : 'HIDE_WX_INFO' }),
  }
  // The Set keeps one entry when the login number and the business number are equal; two different
  // numbers stay in this order, login first.
  const phoneNumbers = [...new Set([profile.loginMobile ?? '', card.businessMobile ?? ''])]
  const qrCodeRow: QuickRow = {
    title: '微信二维码',
    iconName: card.qrCode ? 'master_qrCode' : undefined,
    iconSize: styles.qrCode,
    rightTxt: card.qrCode ? '' : NOT_SET,
    rightTxtStyle: styles.notSet,
    onPress: () => void changeQrCode(uid),
  }

  // With its switch off, a group shrinks to the switch itself, which has to stay so that it can be
  // turned on again.
  return [
    { rows: showsMobile ? [mobileSwitch, valueRow('手机号', 'businessMobile')] : [mobileSwitch] },
    {
      heading: '业务微信号',
      rows: showsWeChat ? [weChatSwitch, valueRow('微信号', 'weChatId', phoneNumbers), qrCodeRow] : [weChatSwitch],
    },
    {
      heading: '目前任职信息',
      rows: [valueRow('所属公司', 'company'), valueRow('职位', 'job'), valueRow('工作城市', 'city')],
    },
  ]
}

const styles = StyleSheet.create({
  value: { color: Color._000_65 },
  notSet: { color: Color._207be4 },
  qrCode: { width: '28px', height: '28px' },
})
