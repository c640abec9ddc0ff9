import { STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { px } from '@/components/StyleSheet'
import { NavigationService } from '@/navigation/NavigationService'
import { PageHeader } from './PageHeader'

const size = { height: STATUSBAR_HEIGHT + px(88) }

/** The header of a bottom tab: its title, and the button that opens the personal centre. */
export function DrawerHeader({ headerTxt }: { headerTxt: string }) {
  return (
    <PageHeader
      largeTitle
      title={headerTxt}
      left={{ icon: 'home_drawer', 'aria-label': '个人中心', onPress: NavigationService.openDrawer }}
      style={size}
    />
  )
}
