/*
 * Tells the user that the application is in, offers a WeChat id to copy and leads back to the top
 * of the stack. It keeps no state and loads nothing: FileImage shows it for as long as the stored
 * authStatus is UNCHECK.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import { copyForWeChat } from '@/api/weChatJump'
import weChatIcon from '@/assets/master/authentication/iconWX.png'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { NavigationService } from '@/navigation/NavigationService'
import { settings } from '@/settings'

/**
 * The id is read from the settings at the press, and the two texts go along with it to say that it
 * was copied and where to paste it.
 */
function copyAssistantId() {
  return copyForWeChat(settings.serviceWeChatId, {
    title: '微信号已复制',
    subTitle: '请打开微信，在搜索框内“粘贴”后添加“私人助理”为好友',
  })
}

/** For an application that waits for its review. */
export function SubmittedBlock() {
  // popToTop is handed over as a bare function, so it has to work without its object as "this".
  return (
    <View>
      <View style={styles.panel}>
        <Icon name="master_time" size={{ width: '128px', height: '128px' }} />
        <Text style={styles.title}>已提交，待审核</Text>
        <Text style={styles.note}>预计1个工作日后完成，审核结果将以短信通知您。</Text>
      </View>
      <View style={styles.assistant}>
        <Image source={weChatIcon} style={styles.weChat} />
        <View style={styles.texts}>
          <Text style={styles.assistantTitle}>添加「私人助理」微信</Text>
          <Text style={styles.assistantNote}>及时获得认证结果通知</Text>
        </View>
        <BlockButton
          text="复制微信号"
          btnCellStyle={styles.copy}
          btnTextStyle={styles.copyText}
          onPress={copyAssistantId}
        />
      </View>
      <BlockButton text="完成" btnCellStyle={styles.finish} onPress={NavigationService.popToTop} />
    </View>
  )
}

/**
 * In the assistant row the icon (72), the button (166), two gaps of 20 and 30 of padding on each
 * side take 338 units. The texts get the rest through flex, which pushes the button to the right.
 * The button's radius of 27 is half its height, so its ends are round.
 */
const styles = StyleSheet.create({
  panel: { alignItems: 'center', paddingTop: '120px', paddingBottom: '100px', backgroundColor: Color.card },
  title: { marginTop: '40px', fontSize: '38px', fontWeight: '600', color: Color.defaultTextColor },
  note: { marginTop: '20px', fontSize: '26px', color: Color.lightTextColor },
  assistant: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: '20px',
    marginTop: '20px',
    padding: '30px',
    backgroundColor: Color.card,
  },
  weChat: { width: '72px', height: '72px' },
  texts: { flex: 1, gap: '4px' },
  assistantTitle: { fontSize: '28px', fontWeight: '500', color: Color.defaultTextColor },
  assistantNote: { fontSize: '24px', color: Color.lightTextColor },
  copy: { width: '166px', height: '54px', borderRadius: '27px', backgroundColor: Color._f0f0f0 },
  copyText: { fontSize: '24px', color: Color.descTextColor },
  finish: { marginTop: '60px', marginHorizontal: '30px' },
})
