/*
 * Shows a full-page notice with the name of the route that led here and, except on Home, a button
 * that goes back.
 */
import { View } from 'react-native'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { NavigationService } from '@/navigation/NavigationService'

/** Stands for every route whose screen is not built yet. It goes when the last one stands. */
export default function ComingSoon({ route }: { route?: { name: string } }) {
  // The route is optional. Without it the name line stays empty and the button still shows, since
  // undefined is not 'Home'. Home itself gets no button.
  return (
    <View style={styles.page}>
      <Icon name="empty" size={{ width: '240px', height: '200px' }} />
      <Text style={styles.title}>页面建设中，敬请期待</Text>
      <Text style={styles.route}>{route?.name}</Text>
      {route?.name !== 'Home' && (
        <ThemeButton text="返回上一页" buttonWrapStyle={styles.button} onPress={() => NavigationService.back()} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Color.page },
  title: { marginTop: '32px', fontSize: '30px', color: Color.descTextColor },
  route: { marginTop: '12px', fontSize: '24px', color: Color.lightTextColor },
  button: { width: '300px', height: '80px' },
})
