/*
 * Shows a graduation certificate, with the user's nickname printed over a background picture, and
 * offers to share it as a poster. The nickname is read from the store once and goes both onto the
 * screen and into the poster request, so the two agree.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import graduateBg from '@/assets/posters/graduateBg.png'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'
import { isLowVersionAndroid } from '@/platform/deviceTraits'
import { useStore } from '@/store/hooks'
import { isLogin } from '@/store/session'
import { askForScreenshot, sharePoster } from './sharePoster'

export default function Graduate() {
  const nickname = useStore(({ user }) => user.nickname)
  useHeader({ background: Color.card })

  // The order matters: an old Android gets the screenshot dialog even when nobody is logged in. A
  // poster is requested only with a login; otherwise a toast explains why and the screen closes.
  function share() {
    if (isLowVersionAndroid()) return askForScreenshot()
    if (isLogin()) return sharePoster({ template: 'GRADUATE', userName: nickname })
    Toast.show({ message: '请先登录' })
    NavigationService.pop()
  }

  return (
    <ScrollView style={styles.page}>
      <View style={styles.certificate}>
        <Image source={graduateBg} style={StyleSheet.absoluteFill} />
        <Text numberOfLines={1} style={styles.name}>
          {nickname}
        </Text>
      </View>
      <ThemeButton buttonTheme="green" text="分享毕业证书" buttonWrapStyle={styles.button} onPress={share} />
    </ScrollView>
  )
}

/**
 * The picture fills the certificate absolutely and does not push the name, so the name's top
 * margin alone sets its height on the picture.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: '#0C1020' },
  certificate: { width: '590px', height: '944px', margin: '80px', paddingHorizontal: '60px' },
  name: {
    marginTop: '450px',
    fontSize: '40px',
    lineHeight: '52px',
    fontWeight: 'bold',
    textAlign: 'center',
    color: '#f4dc81',
  },
  button: { marginTop: 0 },
})
