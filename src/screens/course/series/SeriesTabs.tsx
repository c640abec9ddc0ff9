import { useState, type ReactNode } from 'react'
import { View } from 'react-native'
import type { SourceType } from '@/api/answers/course'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { ECourseSourceType } from '@/slices/courseKinds'

const labels = { intro: '讲堂介绍', syllabus: '讲堂大纲' } as const
type Tab = keyof typeof labels
const tabs: readonly Tab[] = ['intro', 'syllabus']

interface Props extends Record<Tab, ReactNode> {
  /** Selected at first, and again whenever it changes. */
  defaultTab: Tab
  sourceType?: SourceType
}

/** The introduction and the syllabus. Both stay mounted: one keeps its loaded page, the other follows the players. */
export function SeriesTabs({ defaultTab, sourceType, ...pages }: Props) {
  const [selectedTab, setSelectedTab] = useState(defaultTab)
  const [lastDefaultTab, setLastDefaultTab] = useState(defaultTab)
  if (defaultTab !== lastDefaultTab) {
    setLastDefaultTab(defaultTab)
    setSelectedTab(defaultTab)
  }

  const mediaTag = sourceType === ECourseSourceType.audio ? 'course_audioTag' : 'course_videoTag'

  return (
    <View style={styles.block}>
      <View role="tablist" style={styles.bar}>
        {tabs.map((tab) => (
          <Touchable
            key={tab}
            role="tab"
            aria-label={labels[tab]}
            aria-selected={tab === selectedTab}
            style={styles.tab}
            onPress={() => setSelectedTab(tab)}
          >
            <View style={styles.labelBox}>
              <Text style={[styles.label, tab === selectedTab && styles.selectedLabel]}>{labels[tab]}</Text>
              {tab === selectedTab && <View style={styles.underline} />}
            </View>
            {tab === 'intro' && Boolean(sourceType) && <Icon name={mediaTag} size={styles.mediaTag} />}
          </Touchable>
        ))}
      </View>
      {tabs.map((tab) => (
        <View key={tab} aria-hidden={tab !== selectedTab} style={tab === selectedTab ? styles.page : styles.collapsed}>
          {pages[tab]}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { marginTop: '20px', backgroundColor: Color.card },
  bar: {
    height: '96px',
    flexDirection: 'row',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  tab: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: '10px' },
  labelBox: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: '30px', color: Color.lightTextColor },
  selectedLabel: { fontWeight: 'bold', color: Color.defaultTextColor },
  underline: { position: 'absolute', bottom: 0, width: '60px', height: '8px', backgroundColor: Color.brand },
  mediaTag: { width: '54px', height: '30px' },
  page: { paddingBottom: '20px' },
  collapsed: { height: 0, overflow: 'hidden' },
})
