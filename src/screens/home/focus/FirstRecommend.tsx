/*
 * Offers a list of advisers in a popup sheet and records the person's answer. useFirstRecommend
 * waits until the screen is focused, someone is signed in, no answer is stored and the list has
 * arrived, then shows the sheet with a callback in its parameters. Following and the sheet's left
 * button both end in finish, which runs that callback and closes the sheet. The callback stores
 * the answer under the uid and then tells the calling screen, which can reload.
 */
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import type { FeedAdviser } from '@/api/answers/home'
import { mainApi, submitApi } from '@/api/client'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { addPadForiPhoneX } from '@/components/notchPadding'
import { Avatar, MASTER } from '@/components/pictures/Avatar'
import { PopupPanel } from '@/components/popups/PopupPanel'
import type { PanelNav, PanelPageProps } from '@/components/popups/SwitchPanel'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

interface Params {
  firstRecommend: readonly FeedAdviser[]
  /** The person has followed, or has declined. The back key is neither. */
  callBack(): void
}

/** Offers the top advisers to a person who has not answered the offer yet, once in the life of the screen. */
export function useFirstRecommend(onAnswered: () => void) {
  const uid = useStore((state) => state.user.uid)
  const wasAnswered = useStore((state) => state.global.isFirstRecommendShowed[uid])
  const firstRecommend = useStore((state) => state.home.firstRecommend)
  const isFocused = useIsFocused()
  const dispatch = useDispatch()
  const panel = useRef<ReturnType<typeof PopupPanel.show>>(undefined)
  // Kept in a ref because adding to it must not cause a render. It holds uids and not a flag, so a
  // second person who signs in on the same mounted screen still gets the offer.
  const offeredTo = useRef(new Set<string>())

  useEffect(() => {
    if (!isFocused || !uid || wasAnswered || !firstRecommend?.length || offeredTo.current.has(uid)) return
    // Marked before the sheet opens, since the effect runs again whenever a dependency changes. A
    // sheet closed without an answer therefore stays away until the screen is mounted anew.
    offeredTo.current.add(uid)

    function callBack() {
      // Uses the uid captured when the sheet was shown, so the answer is stored for the person who
      // was asked.
      dispatch(Actions.home.setIsFirstRecommendShowed(true, uid))
      onAnswered()
    }
    const initRouteParams = { firstRecommend, callBack }
    panel.current = PopupPanel.show({ routes: { FirstRecommend }, initRouteParams, style: styles.panel })
  }, [dispatch, firstRecommend, isFocused, onAnswered, uid, wasAnswered])

  // A link or a push can open another screen, which the sheet must not cover.
  useEffect(() => {
    // The sign-in stack is the exception: while it is open, losing focus leaves the sheet in
    // place.
    if (!isFocused && !NavigationService.isOpen('SmsSignInStack')) PopupPanel.hide(panel.current)
  }, [isFocused])
  // Reads the ref at unmount and not when the effect is set up, so it hides the sheet that was
  // shown last.
  useEffect(() => () => PopupPanel.hide(panel.current), [])
}

/**
 * Shared by following and declining, which both count as an answer.
 */
function finish(nav: PanelNav<Params>) {
  nav.params.callBack()
  nav.close()
}

function FirstRecommend({ nav }: PanelPageProps<Params>) {
  const { firstRecommend } = nav.params
  // Everyone is ticked at the start, so pressing follow at once takes the whole list.
  const [uidList, setUidList] = useState(() => firstRecommend.map(({ uid }) => uid))

  // Works from the stored list, so quick presses build on each other. With a and b ticked,
  // pressing a leaves b, and pressing it again gives b, a.
  const toggle = (uid: string) =>
    setUidList((stored) => (stored.includes(uid) ? stored.filter((other) => other !== uid) : [...stored, uid]))

  async function follow() {
    // A falsy result leaves the sheet open with the ticks as they were, and no answer is recorded.
    if (!(await submitApi(mainApi.follow.follow, { params: { uidList } }))) return
    Toast.show({ message: '关注成功' })
    // An empty selection disables the button while the sheet closes.
    setUidList([])
    finish(nav)
  }

  return (
    <>
      <ScrollView contentContainerStyle={styles.grid}>
        {firstRecommend.map(({ uid, avatar, name, description }) => (
          <Touchable
            key={uid}
            role="checkbox"
            aria-checked={uidList.includes(uid)}
            activeOpacity={0.8}
            style={styles.card}
            onPress={() => toggle(uid)}
          >
            <Avatar imgUri={avatar} type={MASTER} avatarSize="96px" tagSize="20px" />
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            <Text numberOfLines={2} style={styles.description}>
              {description}
            </Text>
            {uidList.includes(uid) && <Icon name="article_selected" size={styles.tick} style={styles.tick} />}
          </Touchable>
        ))}
      </ScrollView>
      <View style={{ marginBottom: addPadForiPhoneX('30px') }}>
        <ThemeButton text="立即关注" disabled={uidList.length === 0} buttonWrapStyle={styles.follow} onPress={follow} />
      </View>
    </>
  )
}

// The left button declines the offer through finish, so the person is not asked again.
FirstRecommend.navOptions = (nav: PanelNav<Params>) => ({ title: '金牌理财师关注推荐', leftBtn: () => finish(nav) })

const styles = StyleSheet.create({
  panel: { height: '1107px' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingBottom: '30px' },
  card: {
    width: '330px',
    height: '308px',
    alignItems: 'center',
    marginTop: '30px',
    marginLeft: '30px',
    paddingTop: '40px',
    paddingHorizontal: '30px',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  name: { marginTop: '20px', fontSize: '30px', fontWeight: '700', color: Color.defaultTextColor },
  description: {
    marginTop: '12px',
    fontSize: '22px',
    lineHeight: '28px',
    textAlign: 'center',
    color: Color.lightTextColor,
  },
  tick: { position: 'absolute', top: 0, right: 0, width: '48px', height: '44px' },
  follow: { height: '96px', marginTop: '20px', marginBottom: 0, marginHorizontal: '30px' },
})
