/*
 * Plays a video lesson over the full screen, with a menu on top and a closing layer once the video
 * has ended. The first onLayout gives the height that the player needs, and nothing but the back
 * button is drawn before it. From then on the player's onStart and onCompletion switch the closing
 * layer, and a change of lesson reaches the player as a play event on the video bus.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StatusBar, View } from 'react-native'
import { Color } from '@/components/Color'
import { HEADER_HEIGHT, STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { emitVodEvent, EVodEventType, EVodSceneType } from '@/platform/player/bus'
import { VideoBackButton } from '@/screens/course/player/VideoBackButton'
import { VideoPlayer } from '@/screens/course/player/VideoPlayer'
import type { StoredLesson } from '@/slices/course'
import { VideoPlayerFinish } from './VideoPlayerFinish'
import { VideoPlayerMenu } from './VideoPlayerMenu'

interface Props {
  courseId: number
  lessonId: number
  lessonData: StoredLesson
  fromCourseDetail: boolean
}

/** A video lesson on the whole screen. It plays as soon as it opens. */
export function CourseDetailLessonVideoScreen({ courseId, lessonId, lessonData, fromCourseDetail }: Props) {
  const [showFinish, setShowFinish] = useState(false)
  const [layoutHeight, setLayoutHeight] = useState(0)
  // Starts at the first lesson's id, so the effect sends nothing on mount, when the player starts
  // by itself. Going from lesson 5 to lesson 6 finds 5 here, sends play with the data of lesson 6
  // and stores 6.
  const playedLessonId = useRef(lessonId)

  const playLesson = useEffectEvent(() => emitVodEvent(EVodSceneType.video, EVodEventType.play, { lessonData }))
  useEffect(() => {
    if (playedLessonId.current !== lessonId) playLesson()
    playedLessonId.current = lessonId
  }, [lessonId])

  // A reported height of 0 keeps the last real one, otherwise the player would unmount and lose
  // its place. The menu is keyed by lesson, so a new lesson mounts it afresh, and its cleanup
  // closes a panel left open for the old one.
  return (
    <View
      style={styles.screen}
      // In the browser, a screen beneath another has no height.
      onLayout={({ nativeEvent }) => setLayoutHeight(nativeEvent.layout.height || layoutHeight)}
    >
      {layoutHeight > 0 && (
        <>
          <StatusBar hidden />
          <VideoPlayer
            lessonData={lessonData}
            layoutHeight={layoutHeight}
            onStart={() => setShowFinish(false)}
            onCompletion={() => setShowFinish(true)}
          />
          <VideoPlayerMenu
            key={lessonId}
            courseId={courseId}
            lessonId={lessonId}
            lessonData={lessonData}
            fromCourseDetail={fromCourseDetail}
          />
          {showFinish && <VideoPlayerFinish lessonData={lessonData} />}
        </>
      )}
      <VideoBackButton style={styles.back} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Color.black, overflow: 'hidden' },
  back: { top: STATUSBAR_HEIGHT, height: HEADER_HEIGHT - STATUSBAR_HEIGHT },
})
