/*
 * Lets a signed-in user choose the picture and the title prefix used when an edition is shared,
 * with a live preview above the two rows. `useShareConfig` holds the settings: `config` is what is
 * shown, and `getStored` is awaited before a change so that it builds on the stored values. The
 * picture is saved here, while the title is edited on another screen.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import background from '@/assets/news/shareSettingBg.png'
import { Color } from '@/components/Color'
import { PageHeader } from '@/components/headers/PageHeader'
import { QuickBar } from '@/components/lists/QuickBar'
import { showActionSheet } from '@/components/popups/ActionSheet'
import { SignInFirst } from '@/components/states/SignInFirst'
import { StyleSheet } from '@/components/StyleSheet'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { confirm } from '@/overlays/confirm'
import { useStore } from '@/store/hooks'
import { ChatPreview } from './ChatPreview'
import { editionOf, hostedPicture, joinTitle } from './dailyKinds'
import { useShareConfig } from './useShareConfig'

type Props = ScreenProps<'MorningPageShareSetting'>

/** The picture and the title prefix of the WeChat card of a morning paper or a market review. */
export default function MorningPageShareSetting(props: Props) {
  const uid = useStore((state) => state.user.uid)
  const { name, configType } = editionOf(props.route.params.dataSource)

  // `Settings` mounts only with a user id. Its key holds the id and the kind of settings, so a
  // change of account or edition starts it afresh.
  return (
    <View style={styles.page}>
      <Image source={background} style={styles.background} />
      <PageHeader title={`${name}分享设置`} background="transparent" />
      {uid ? <Settings key={`${uid} ${configType}`} {...props} /> : <SignInFirst />}
    </View>
  )
}

function Settings({ route, navigation }: Props) {
  const dataSource = textParam(route.params.dataSource)
  const edition = editionOf(dataSource)
  // `||` makes an empty title fall back too, so the preview has text to show.
  const pageTitle = textParam(route.params.title) || edition.fallbackTitle
  const avatar = useStore((state) => state.user.avatar)
  const { config, getStored, save } = useShareConfig(edition.configType)

  // Spreading the stored settings keeps the title prefix when the picture changes. Nothing opens
  // if they cannot be had or the user has gone to another screen meanwhile.
  async function choosePicture() {
    const stored = await getStored()
    if (!stored || !navigation.isFocused()) return
    const options = ['默认图标', '个人头像'] as const
    // Resolves to the label that was pressed, so the checks below compare with the texts above. A
    // falsy choice saves nothing. Choosing the avatar without having one leaves the settings alone
    // and asks for it instead.
    const choice = await showActionSheet({ title: '选择微信分享图标', options, tintColor: Color.gold })
    if (choice === '默认图标') save({ ...stored, iconType: 'DEFAULT_PICTURE' })
    else if (choice && avatar) save({ ...stored, iconType: 'USER_AVATAR' })
    else if (choice) askForAvatar()
  }

  // The stored values travel as route params, so the edit screen starts from them and not from
  // what is on display.
  async function editTitle() {
    const stored = await getStored()
    if (stored && navigation.isFocused()) NavigationService.navigate('ShareInfoEdit', { dataSource, ...stored })
  }

  // Without an `iconType` both label and picture stay empty instead of showing a guess. Any value
  // other than `DEFAULT_PICTURE` counts as the avatar.
  function chosenPicture() {
    if (!config.iconType) return {}
    if (config.iconType !== 'DEFAULT_PICTURE') return { label: '个人头像', uri: avatar }
    return { label: '默认图标', uri: edition.icon && hostedPicture(edition.icon) }
  }

  // The preview and the row take the same result, so they cannot show different pictures.
  const picture = chosenPicture()
  const look = { style: styles.row, titleStyle: styles.rowTitle, rightTxtStyle: styles.rowValue }
  return (
    <>
      <ChatPreview
        title={joinTitle(config.startTitle, pageTitle)}
        description={edition.description}
        picture={picture.uri}
        avatar={avatar}
      />
      <QuickBar
        config={[
          {
            ...look,
            title: '微信分享图标',
            rightTxt: picture.label,
            wxAvatarUri: picture.uri,
            hideRadius: true,
            onPress: choosePicture,
          },
          { ...look, title: '微信分享标题', rightTxt: config.startTitle, onPress: editTitle },
        ]}
      />
    </>
  )
}

/**
 * Goes to the card editor only if the user confirms; a refusal changes nothing.
 */
async function askForAvatar() {
  const question = { title: '尚未设置头像', message: '请在名片编辑中完成头像设置', confirmText: '去设置' }
  if (await confirm(question)) NavigationService.navigate('CardEdit')
}

/**
 * The background is positioned absolutely and takes up no room, so the transparent header and the
 * settings lie over it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.page },
  background: { position: 'absolute', top: 0, width: '750px', height: '600px' },
  row: { height: '120px' },
  rowTitle: { fontWeight: 'bold' },
  rowValue: { color: Color.lightTextColor },
})
