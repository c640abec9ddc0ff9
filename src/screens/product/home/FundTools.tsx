/*
 * Renders a row of fund tools on the product home, each of which opens a web page in the shared
 * web view screen. A constant table describes the tools, and a single press handler works out from
 * an entry whether a role is needed and which address to open. Users without a role still see the
 * whole row and get a toast when they press a partner tool.
 */
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { getFundToolUrl } from '@/components/format/addresses'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { SectionTitle } from '@/components/lists/SectionTitle'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'
import { fundSelectionUrl } from '@/screens/product/funds/fundLinks'
import { useRole } from '@/screens/product/useRole'
import { getSkey } from '@/store/session'

/**
 * The title serves as label, React key and heading of the opened page, so it must be unique.
 */
interface Tool {
  title: string
  icon: IconName
  /** The page among the partner's tools, which need a role. The tool without one is our own fund selection. */
  partnerPage?: string
}

/**
 * The order here is the order on screen. The tools share the width equally, so a further entry
 * narrows them all.
 */
const tools: readonly Tool[] = [
  { title: 'Tavik基金', icon: 'product_funcSelection' },
  { title: '自选基金', icon: 'product_funcCustom', partnerPage: 'favor' },
  { title: '指标选基', icon: 'product_funcIndex', partnerPage: 'filter' },
  { title: '一键选基', icon: 'product_funcOnekey', partnerPage: 'autoFilter' },
  { title: '基金诊断', icon: 'product_funcDiagnose', partnerPage: 'home' },
]

export function FundTools() {
  // Read during render because hooks cannot be called from a press handler; open uses the value of
  // the latest render.
  const { isRoleUser } = useRole()

  function open({ title, partnerPage }: Tool) {
    // Returning here keeps the partner address from being built without a role. For example,
    // 'favor' ends in the toast for such a user, while the entry without a partnerPage goes on to
    // the fund selection.
    if (partnerPage && !isRoleUser) return void Toast.show({ message: '签约成为推广官后可用' })
    // The session key is fetched at the press, so the address carries the one held at that moment.
    const uri = partnerPage ? getFundToolUrl(partnerPage, getSkey()) : fundSelectionUrl()
    NavigationService.navigate('ProductWebView', { title, source: { uri } })
  }

  return (
    <View style={styles.block}>
      <SectionTitle
        title="展业工具"
        subtitle="集合产品工具助力展业"
        showMore={false}
        cellStyle={styles.heading}
        titleStyle={styles.title}
      />
      <View style={styles.row}>
        {tools.map((tool) => (
          <Touchable key={tool.title} style={styles.tool} onPress={() => open(tool)}>
            <Icon name={tool.icon} size="big" />
            <Text style={styles.label}>{tool.title}</Text>
          </Touchable>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { marginHorizontal: '30px' },
  heading: { paddingTop: '48px', paddingBottom: '24px', paddingHorizontal: 0 },
  title: { fontSize: '32px' },
  row: { flexDirection: 'row', borderRadius: '8px', backgroundColor: Color.card },
  tool: { flex: 1, alignItems: 'center', gap: '12px', paddingVertical: '30px' },
  label: { fontSize: '20px', color: Color._000_65 },
})
