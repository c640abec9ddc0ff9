// What the two screens of reminder settings are made of.
import type { ReactNode } from 'react'
import { Color } from '@/components/Color'
import { QuickBar } from '@/components/lists/QuickBar'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { ErrorState } from '@/components/states/ErrorState'
import { SignInFirst } from '@/components/states/SignInFirst'
import { useLoad } from '@/components/states/useLoad'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import type { Switch } from '@/slices/message'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useDispatch, useStore } from '@/store/hooks'
import { isEmpty } from '@/store/merge'

/** Loads the user's settings. */
export function ReminderPage({ children }: { children: ReactNode }) {
  const uid = useStore(({ user }) => user.uid)
  const hasSettings = useStore(({ message }) => !isEmpty(message.cfgList))
  const load = () => dispatchAndWait(Actions.message.getMsgCfg())
  const { isLoading, retry } = useLoad([uid], load, { enabled: uid !== '' })

  if (!uid) return <SignInFirst />
  // Without the saved settings, every switch would read "off".
  if (!hasSettings) return isLoading ? <Waiting /> : <ErrorState onRetry={retry} />
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
  )
}

export function GroupTitle({ title }: { title: string }) {
  return (
    <Text role="heading" style={styles.groupTitle}>
      {title}
    </Text>
  )
}

export interface SwitchRow {
  key: Switch
  title: string
  subTitle: string
}

export function Switches({ rows, disabled }: { rows: readonly SwitchRow[]; disabled?: boolean }) {
  const cfgList = useStore(({ message }) => message.cfgList)
  const dispatch = useDispatch()

  const config = rows.map(({ key, ...texts }) => ({
    ...texts,
    style: styles.row,
    switchValue: cfgList[key],
    switch: (isOn: boolean) => dispatch(Actions.message.modMsgCfg(key, isOn)),
  }))
  return <QuickBar config={config} disabled={disabled} />
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.page },
  content: { paddingBottom: BOTTOM_INSET },
  groupTitle: { padding: '30px', paddingBottom: '16px', fontSize: '26px', color: Color.lightTextColor },
  row: { height: '120px' },
})
