import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { QuickBar, type QuickRow } from '@/components/lists/QuickBar'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { NavigationService } from '@/navigation/NavigationService'
import { os } from '@/platform/device'
import { onAppStateChange } from '@/platform/lifecycle'
import { openAppSettings } from '@/platform/linking'
import { Push } from '@/platform/push'
import { quietly } from '@/platform/quietly'
import { GroupTitle, ReminderPage, Switches, type SwitchRow } from './ReminderPage'

const notifications: readonly SwitchRow[] = [
  { key: 'newsOpen', title: '快讯通知', subTitle: '重要或紧急的快讯要闻' },
  { key: 'morningPaperOpen', title: '早报通知', subTitle: '今日早报，每日7:00发送' },
]

export default function MessageSetting() {
  const isBlocked = useAlertsBlocked()

  const visitorRow: QuickRow = {
    title: '访客微信提醒和PUSH提醒',
    rightTxt: '去设置',
    rightTxtStyle: styles.gold,
    style: styles.row,
    onPress: () => NavigationService.navigate('VisitorInfoSetting'),
  }

  return (
    <ReminderPage>
      <GroupTitle title="希望收到以下通知" />
      {isBlocked && <PermissionTip />}
      <Switches rows={notifications} disabled={isBlocked} />
      <GroupTitle title="访客消息提醒" />
      <QuickBar config={[visitorRow]} />
    </ReminderPage>
  )
}

/** Whether iOS keeps the app's notifications from showing. It is asked again when the user returns to the app. */
function useAlertsBlocked() {
  const [isBlocked, setBlocked] = useState(false)

  useEffect(() => {
    if (os !== 'ios') return
    const check = () => quietly(async () => setBlocked(!(await Push.allowsAlerts())))
    check()
    const appState = onAppStateChange((state) => state === 'active' && check())
    return () => appState.remove()
  }, [])

  return isBlocked
}

function PermissionTip() {
  return (
    <View style={styles.tip}>
      <View style={styles.tipTexts}>
        <View style={styles.tipHeading}>
          <Icon name="message_tip" size={styles.tipIcon} />
          <Text style={styles.tipTitle}>你已在系统中关闭Varnolo通知权限</Text>
        </View>
        <Text style={styles.tipText}>如需打开，请在“系统设置-通知”中找到Varnolo并开启权限。</Text>
      </View>
      <BlockButton
        text="去设置"
        btnCellStyle={styles.button}
        btnTextStyle={styles.buttonText}
        onPress={() => void openAppSettings()}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { height: '120px' },
  gold: { color: Color.gold },
  tip: { flexDirection: 'row', alignItems: 'center', gap: '30px', padding: '30px', backgroundColor: Color._fff7d9 },
  tipTexts: { flex: 1, gap: '10px' },
  tipHeading: { flexDirection: 'row', alignItems: 'center', gap: '10px' },
  tipIcon: { width: '32px', height: '32px' },
  tipTitle: { flexShrink: 1, fontSize: '28px', fontWeight: 'bold', color: Color.defaultTextColor },
  tipText: { fontSize: '24px', lineHeight: '36px', color: Color.descTextColor },
  button: { width: '128px', height: '56px' },
  buttonText: { fontSize: '26px' },
})
