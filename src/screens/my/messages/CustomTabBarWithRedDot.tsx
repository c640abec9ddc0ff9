import { View } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { CustomTabBar } from '@/components/tabs/CustomTabBar'
import type { TabBarProps } from '@/components/tabs/TabView'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

interface Props extends TabBarProps {
  /** For each tab, whether it has unread messages. */
  redDots: readonly (boolean | undefined)[]
}

export function CustomTabBarWithRedDot({ redDots, ...bar }: Props) {
  const renderTab = (label: string, index: number, isActive: boolean) => (
    <Touchable role="tab" aria-selected={isActive} style={styles.tab} onPress={() => bar.goToPage(index)}>
      <View>
        <Text style={[styles.label, isActive && styles.active]}>{label}</Text>
        {redDots[index] && <View role="img" aria-label="未读" style={styles.dot} />}
      </View>
    </Touchable>
  )

  return <CustomTabBar {...bar} backgroundColor="#f9f9f9" line={styles.line} renderTab={renderTab} />
}

const styles = StyleSheet.create({
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: '30px', fontWeight: 'bold', color: Color.descTextColor },
  active: { color: Color.gold },
  dot: {
    position: 'absolute',
    top: 0,
    right: '-14px',
    width: '14px',
    height: '14px',
    borderWidth: '1px',
    borderRadius: '7px',
    borderColor: Color._fff,
    backgroundColor: '#FF3139',
  },
  line: { width: '30px', borderRadius: '4px', backgroundColor: Color.gold },
})
