/*
 * Draws the bottom tab bar from the navigator's routes. `AuditTabBar` gives nothing in review
 * mode, otherwise the real bar inside an error boundary, which swaps in a plain text bar once the
 * real one throws while rendering. The real bar reads the user from the store to decide which tabs
 * show. A press there goes out as a `tabPress` event first, and navigates only if the tab is not
 * focused and no listener has prevented it. Both bars take their labels from `tabs`, whose keys
 * have to equal the route names.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { EEventId, stats } from '@/api/analytics'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { addRocketStateListener } from '@/navigation/rocket'
import { hasClientTab } from '@/slices/roles'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { isAndroidAudit, isAudit } from '@/store/reviewMode'
import { ErrorBoundary } from './ErrorBoundary'

export const tabs = {
  Home: { label: '获客', focused: 'tab_home', idle: 'tab_homeA', size: { width: '39px', height: '39px' } },
  KezCollege: { label: '学习', focused: 'tab_college', idle: 'tab_collegeA', size: { width: '34px', height: '39px' } },
  Client: { label: '客户', focused: 'tab_client', idle: 'tab_clientA', size: { width: '37px', height: '40px' } },
  Product: { label: '产品', focused: 'tab_product', idle: 'tab_productA', size: { width: '37px', height: '41px' } },
} as const

/** The analytics names of the tabs whose presses are tracked. */
const statsLabels = { Home: 'A端首页', KezCollege: '商学院', Client: undefined, Product: '产品' }

/**
 * Stands in for the Home entry while that tab is focused and the rocket state is on, so it needs
 * the same members as an entry of `tabs`.
 */
const rocket = {
  label: '顶部',
  focused: 'tab_rocket',
  idle: 'tab_rocket',
  size: { width: '40px', height: '40px' },
} as const

/** In review mode an iPhone shows no tab bar at all. */
export function AuditTabBar(props: BottomTabBarProps) {
  if (isAudit()) return null
  return (
    <ErrorBoundary fallback={(retry) => <PlainTabBar {...props} onPress={retry} />}>
      <MainTabBar {...props} />
    </ErrorBoundary>
  )
}

/** Fallback for a crashed tab bar: the tabs that need no role, as text. Each press retries the real bar. */
function PlainTabBar({ navigation, onPress }: BottomTabBarProps & { onPress(): void }) {
  // Product follows the same rule here as in `isShown` of the real bar, so the two have to change
  // together.
  const names: (keyof typeof tabs)[] = isAndroidAudit() ? ['Home', 'KezCollege'] : ['Home', 'KezCollege', 'Product']
  return (
    <View role="tablist" aria-label="主导航" style={styles.bar}>
      {names.map((name) => (
        <Touchable
          key={name}
          role="tab"
          style={styles.item}
          onPress={() => {
            // Goes straight to the tab without emitting `tabPress` or counting the press, so
            // listeners for that event hear nothing from this bar.
            navigation.navigate(name)
            onPress()
          }}
        >
          <Text style={styles.plainLabel}>{tabs[name].label}</Text>
        </Touchable>
      ))}
    </View>
  )
}

function MainTabBar({ state, navigation }: BottomTabBarProps) {
  // Roles alone are not enough: without a uid the tab stays hidden, whatever the role list holds.
  const hasClients = useStore(({ user }) => Boolean(user.uid) && hasClientTab(user.roleList))
  const uid = useStore(({ user }) => user.uid)
  const dispatch = useDispatch()
  const [showRocket, setShowRocket] = useState(false)

  // The cleanup is `remove` itself, handed over without its object, so it must work without
  // `this`.
  useEffect(() => addRocketStateListener(setShowRocket).remove, [])
  // Fetches on mount if there is a uid, and again when the uid changes. Signing out requests
  // nothing.
  useEffect(() => {
    if (uid) dispatch(Actions.message.fetchRedDot())
  }, [dispatch, uid])

  const isShown = { Home: true, KezCollege: true, Client: hasClients, Product: !isAndroidAudit() }

  return (
    <View role="tablist" aria-label="主导航" style={styles.bar}>
      {state.routes.map((route, index) => {
        const name = route.name as keyof typeof tabs
        // A route that `isShown` does not list gives undefined here and is skipped too, before
        // `tabs[name]` is read.
        if (!isShown[name]) return null
        // The index counts hidden routes as well. With routes in the order of `tabs` and Client
        // hidden, Product still has index 3 and matches `state.index`. Filtering the routes
        // beforehand would make it 2, and the wrong tab would light up.
        const isFocused = index === state.index
        const { label, focused, idle, size } = showRocket && isFocused && name === 'Home' ? rocket : tabs[name]

        function press() {
          // The tab's screen listens to this event, and scrolls to the top if it is already focused.
          const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true })
          if (!isFocused && !event.defaultPrevented) navigation.navigate(name, route.params)
          const statsLabel = statsLabels[name]
          // `isFocused` is still the value from before the press, although the line above may have
          // navigated. Home sends `TabClick` when it is opened and `FocusedClick` when pressed
          // again. Client has no label and sends nothing.
          if (statsLabel) stats(EEventId.AppBottomTab, { [isFocused ? 'FocusedClick' : 'TabClick']: statsLabel })
        }

        return (
          <Touchable
            key={name}
            role="tab"
            aria-selected={isFocused}
            activeOpacity={0.5}
            style={styles.item}
            onPress={press}
          >
            <View style={styles.icon}>
              <Icon name={isFocused ? focused : idle} size={size} />
            </View>
            <Text style={[styles.label, isFocused && styles.focusedLabel]}>{label}</Text>
          </Touchable>
        )
      })}
    </View>
  )
}

/**
 * The bottom inset is added to the bar's height and taken off again as padding, so the tabs keep
 * the same room on every phone.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    height: px(96) + BOTTOM_INSET,
    paddingBottom: BOTTOM_INSET,
    borderTopWidth: '1px',
    borderTopColor: Color.divider,
    backgroundColor: Color.card,
  },
  item: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: '4px' },
  icon: { height: '44px', justifyContent: 'center', pointerEvents: 'none' },
  label: { fontSize: '20px', lineHeight: '28px', color: Color.descTextColor },
  plainLabel: { fontSize: '28px', color: Color.defaultTextColor },
  focusedLabel: { color: Color.defaultTextColor },
})
