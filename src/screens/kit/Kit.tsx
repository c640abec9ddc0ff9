// The widgets in all their states, for developers and browser tests: `tesk://Kit`, or `tesk://Kit?group=Icons`.
import { useRoute, type Route } from '@react-navigation/native'
import { useState, type ComponentType } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { textParam } from '@/navigation/params'
import { useVisit } from '@/navigation/useVisit'
import { Buttons } from './Buttons'
import { Headers } from './Headers'
import { Icons } from './Icons'
import { Inputs } from './Inputs'
import { Lists } from './Lists'
import { Overlays } from './Overlays'
import { Payments } from './Payments'
import { Pictures } from './Pictures'
import { Posters } from './Posters'
import { Rows } from './Rows'
import { Sharing } from './Sharing'
import { Tabs } from './Tabs'
import { WebViews } from './WebViews'

/**
 * The keys are the tab labels as well as the names that the group parameter accepts, with capitals
 * as written. Their order here is the order of the tabs.
 */
const groups: Record<string, ComponentType> = {
  Buttons,
  Headers,
  Tabs,
  Lists,
  Rows,
  Pictures,
  Posters,
  WebViews,
  Inputs,
  Overlays,
  Sharing,
  Payments,
  Icons,
}

export default function Kit() {
  // The parameter can come from a link, so it is typed as unknown and read through textParam.
  // Without a usable text the page opens with Buttons.
  const { params } = useRoute<Route<'Kit', { group?: unknown }>>()
  // A new key mounts Groups afresh, so that its state starts from firstGroup again. Without it, a
  // later link to another group would leave the old one showing, since useState reads its argument
  // only on the first render.
  return <Groups key={useVisit(params)} firstGroup={textParam(params.group) ?? 'Buttons'} />
}

function Groups({ firstGroup }: { firstGroup: string }) {
  const [shown, show] = useState(firstGroup)
  // A name that is not in the table falls back to Buttons. The tabs compare components instead of
  // names, so the Buttons tab is then marked as selected too.
  const Group = groups[shown] ?? Buttons

  // Choosing another tab changes the component type, so React unmounts the old group, and its
  // state, such as a search text, is lost.
  return (
    <View style={styles.page}>
      <View style={styles.index}>
        {Object.entries(groups).map(([name, group]) => (
          <Touchable
            key={name}
            role="tab"
            aria-selected={group === Group}
            style={[styles.chip, group === Group && styles.shownChip]}
            onPress={() => show(name)}
          >
            <Text style={styles.name}>{name}</Text>
          </Touchable>
        ))}
      </View>
      <Group />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  index: { flexDirection: 'row', flexWrap: 'wrap', gap: '12px', paddingHorizontal: '30px', paddingBottom: '20px' },
  chip: { paddingHorizontal: '20px', paddingVertical: '10px', borderRadius: '28px', backgroundColor: Color.card },
  shownChip: { backgroundColor: Color.brand },
  name: { fontSize: '24px', color: Color._000_85 },
})
