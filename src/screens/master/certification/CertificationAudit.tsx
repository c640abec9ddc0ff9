/*
 * Puts the two audit lists side by side as tabs, with the tab bar in place of the header's title.
 * Page 0 holds the waiting credentials and page 1 the registered users, an order that the titles,
 * renderPage and the initialPage sent by other screens must share.
 */
import { Color } from '@/components/Color'
import { PageHeader } from '@/components/headers/PageHeader'
import { px, StyleSheet } from '@/components/StyleSheet'
import { CustomTabBar } from '@/components/tabs/CustomTabBar'
import { TabView, type TabBarProps } from '@/components/tabs/TabView'
import { numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { CertificationRegisteredList, CertificationWaitList } from './AuditLists'
import { staffOnly } from './staffOnly'

const TABS_WIDTH = px(400)

function CertificationAudit({ route }: ScreenProps<'CertificationAudit'>) {
  // Only a value of 1 opens the second tab; a missing param, as after a rejection, or one like 7
  // opens the first.
  return (
    <TabView
      lazy={false}
      tabs={['待审核', '仅注册']}
      initialPage={numberParam(route.params.initialPage) === 1 ? 1 : 0}
      renderTabBar={(bar) => <Header {...bar} />}
      renderPage={(index) => (index === 0 ? <CertificationWaitList /> : <CertificationRegisteredList />)}
    />
  )
}

export default staffOnly(CertificationAudit)

const Header = (bar: TabBarProps) => (
  <PageHeader
    bottomLine
    background={Color.card}
    title={<CustomTabBar {...bar} tabContainerWidth={TABS_WIDTH} textStyle={styles.label} style={styles.tabs} />}
  />
)

const styles = StyleSheet.create({
  tabs: { width: TABS_WIDTH, height: '100%' },
  label: { fontSize: '32px' },
})
