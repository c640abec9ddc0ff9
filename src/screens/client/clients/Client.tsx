import { CommonActions, useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { DrawerHeader } from '@/components/headers/DrawerHeader'
import { StyleSheet } from '@/components/StyleSheet'
import { NavigationService } from '@/navigation/NavigationService'
import { hasClientTab } from '@/slices/roles'
import { useStore } from '@/store/hooks'
import { addLoginOutSuccess, isLogin } from '@/store/session'
import { ClientList } from './ClientList'

/** The bottom tab of a promoter. */
export default function Client() {
  // A sign-out hides this tab's button, so the user must not stay on it.
  useEffect(() => addLoginOutSuccess(() => NavigationService.reset('Main')).remove, [])
  useLeavingWithoutRole()

  return (
    <View style={styles.page}>
      <DrawerHeader headerTxt="客户" />
      <ClientList />
    </View>
  )
}

/** Whoever signs in on this tab may be no promoter, which is known once their roles have been loaded. */
function useLeavingWithoutRole() {
  const navigation = useNavigation()
  const isFocused = useIsFocused()
  const roleList = useStore(({ user }) => user.roleList)
  const lastRoles = useRef(roleList)

  useEffect(() => {
    // Going to another tab closes what is open over this one. It waits until the user comes back.
    // The end of a session clears the roles, which is no reason to leave after the next sign-in.
    if (!isFocused && isLogin()) return
    const hasChanged = roleList !== lastRoles.current
    lastRoles.current = roleList
    if (hasChanged && isLogin() && !hasClientTab(roleList)) navigation.dispatch(CommonActions.navigate('Home'))
  }, [isFocused, navigation, roleList])
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.page },
})
