/*
 * Shows three tab bars, each inside a TabView with simple placeholder pages. TabView gives its bar
 * props through renderTabBar, and each sample spreads them into the bar it wants to show. The
 * scrollable bar also gets a grouped menu, built from the same data as its tabs.
 */
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { CloseType } from '@/components/popups/ChoiceMenus'
import { StyleSheet } from '@/components/StyleSheet'
import { BlueTabBar } from '@/components/tabs/BlueTabBar'
import { CustomScrollableTabBar } from '@/components/tabs/CustomScrollableTabBar'
import { CustomTabBar } from '@/components/tabs/CustomTabBar'
import { TabView } from '@/components/tabs/TabView'
import { Text } from '@/components/Text'
import { Sample, Section, Sections } from './Section'

const coupons = ['未使用', '已使用', '已过期']

/**
 * Turns lists of names into groups of { sceneName } objects, five in the first group and four in
 * the second.
 */
const menusData = [
  { groupName: '投资', names: ['推荐', '基金', '资产配置', '海外置业', '私募'] },
  { groupName: '保障', names: ['保险', '养老规划', '子女教育金', '税务'] },
].map(({ groupName, names }) => ({ groupName, groups: names.map((sceneName) => ({ sceneName })) }))

/**
 * The same nine scenes without their groups, in menu order: '推荐' is tab 0 and '保险', first of the
 * second group, is tab 5. Deriving the tabs keeps every menu entry matched by a tab of the same
 * name.
 */
const scenes = menusData.flatMap(({ groups }) => groups.map(({ sceneName }) => sceneName))

/**
 * Returns the tabs and the page renderer together, so both come from one array and an index means
 * the same in each.
 */
const pagesOf = (tabs: string[]) => ({ tabs, renderPage: (index: number) => <Page name={tabs[index]} /> })

export function Tabs() {
  return (
    <Sections>
      <Section title="CustomTabBar">
        <Sample wide style={styles.screen}>
          <TabView {...pagesOf(coupons)} renderTabBar={(bar) => <CustomTabBar {...bar} />} />
        </Sample>
      </Section>
      <Section title="CustomScrollableTabBar">
        <Sample wide style={styles.screen}>
          <TabView
            {...pagesOf(scenes)}
            renderTabBar={(bar) => (
              <CustomScrollableTabBar
                {...bar}
                endWhiteMask
                showChoiceMenu
                menusData={menusData}
                closeType={CloseType.AnotherLine}
              />
            )}
          />
        </Sample>
        <Sample wide note="标签不多时铺满" style={styles.screen}>
          <TabView
            {...pagesOf(['要闻', '全部', '公司'])}
            initialPage={1}
            renderTabBar={(bar) => <BlueTabBar {...bar} />}
          />
        </Sample>
      </Section>
    </Sections>
  )
}

/**
 * The name is optional because an index outside the tabs yields undefined; the page then shows
 * only the fixed part of its text.
 */
function Page({ name }: { name?: string }) {
  return (
    <View style={styles.page}>
      <Text style={styles.name}>{name}的页面</Text>
    </View>
  )
}

/**
 * The fixed height is needed because the samples sit in a scroll view, where the page's flex: 1
 * has no bounded height to fill.
 */
const styles = StyleSheet.create({
  screen: { height: '260px' },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Color._f8f8f8 },
  name: { fontSize: '28px', color: Color._000_45 },
})
