import { useEffect } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { DrawerHeader } from '@/components/headers/DrawerHeader'
import { StyleSheet } from '@/components/StyleSheet'
import { NavigationService } from '@/navigation/NavigationService'
import { addLoginOutSuccess } from '@/store/session'
import { ClientList } from './ClientList'

/** The bottom tab of a promoter. */
export default function Client() {
  // A sign-out hides this tab's button, so the user must not stay on it.
  useEffect(() => addLoginOutSuccess(() => NavigationService.reset('Main')).remove, [])

  return (
    <View style={styles.page}>
      <DrawerHeader headerTxt="客户" />
      <ClientList />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.page },
})
