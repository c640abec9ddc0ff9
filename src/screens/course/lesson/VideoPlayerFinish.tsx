/*
 * Lays a dark layer over a finished video, with the lecturer's avatar, a follow button and a
 * replay button. Replay only sends a play event on the video bus; the layer goes when the player
 * reports its start and the parent stops drawing it. Whether the lecturer is followed is read from
 * the store, while the button remembers on its own that it was pressed.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { askToSignIn } from '@/api/feedback'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { Avatar } from '@/components/pictures/Avatar'
import { HEADER_HEIGHT } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { emitVodEvent, EVodEventType, EVodSceneType } from '@/platform/player/bus'
import type { StoredLesson } from '@/slices/course'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import { openLecturer } from './openLecturer'

/** Covers a lesson's video from its end until the next start. */
export function VideoPlayerFinish({ lessonData }: { lessonData: StoredLesson }) {
  const { author } = lessonData

  return (
    <View style={styles.layer}>
      <Touchable aria-label={author?.name} onPress={() => openLecturer(lessonData)}>
        <Avatar imgUri={author?.avatar} avatarSize="124px" />
      </Touchable>
      {author && <VideoFocusBtn selectedUid={author.uid} />}
      <BlockButton
        text="重播"
        btnCellStyle={[styles.button, styles.outlined]}
        btnTextStyle={styles.buttonText}
        onPress={() => emitVodEvent(EVodSceneType.video, EVodEventType.play, { lessonData })}
      />
    </View>
  )
}

function VideoFocusBtn({ selectedUid }: { selectedUid: string }) {
  const uid = useStore(({ user }) => user.uid)
  const isFollow = useStore(({ followObject }) => followObject[selectedUid]?.isFollow)
  // Tells a follow made on this layer from an older one. It is lost when the layer unmounts, so
  // after a replay a followed lecturer shows no button.
  const [hasPressed, setPressed] = useState(false)

  // A signed-out user is sent to sign in before hasPressed is set, so that attempt does not count
  // as a press.
  function follow() {
    if (!uid) return askToSignIn()
    setPressed(true)
    return dispatchAndWait(Actions.followObject.masterFollow([selectedUid]))
  }

  // Nothing is shown for the user's own lesson or for a lecturer followed earlier. After a press,
  // the follow button stays until the store reports isFollow, then the label without a press
  // handler takes its place. If the request fails, isFollow stays unset and the user can press
  // again.
  if (uid === selectedUid || (isFollow && !hasPressed)) return null
  if (isFollow) {
    return (
      <BlockButton
        text="已关注"
        iconName="followed"
        iconSize="small"
        tintColor={Color._fff}
        btnCellStyle={[styles.button, styles.followed]}
        btnTextStyle={styles.buttonText}
      />
    )
  }
  return (
    <BlockButton
      text="关注"
      iconName="master_simpleplus"
      iconSize="tiny"
      tintColor={Color._fff}
      btnCellStyle={styles.button}
      btnTextStyle={styles.buttonText}
      onPress={follow}
    />
  )
}

/**
 * px turns the design size into a number, which the sum with HEADER_HEIGHT needs. The outlined and
 * followed entries stand after button in the style arrays, and so override its background.
 */
const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    gap: '30px',
    paddingTop: HEADER_HEIGHT + px(272),
    backgroundColor: 'rgba(0, 0, 0, 0.82)',
  },
  button: { width: '196px', height: '72px', borderRadius: '36px', backgroundColor: Color.themeColor },
  outlined: { borderWidth: 1, borderColor: Color._fff_85, backgroundColor: 'transparent' },
  followed: { backgroundColor: 'transparent' },
  buttonText: { fontSize: '28px', color: Color._fff },
})
