/*
 * Shows a dialog over the app that names the finished lesson and its course, and leads to the
 * course page. It fades in once and has three ways out: the button, 取消 and the back press. Each of
 * them removes the popup, but only the button navigates and calls `callback`, with which
 * `AudioPlayer` closes itself. After the other two the player stays.
 */
import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import auditionBg from '@/assets/audio/auditionBg.png'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { useBackPress } from '@/overlays/backPress'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import { useNativeDriver } from '@/platform/animation'
import { dismissKeyboard } from '@/platform/keyboard'

interface Props extends LayerProps {
  /**
   * Required, since the button navigates with it. `handleCompletion` shows no popup for a lesson
   * without one.
   */
  courseId: number
  courseTitle?: string
  /** Of the lesson. */
  title?: string
  /** Of the lecturer. */
  name?: string
  lessonCount?: number
  score?: string
  /** The user has gone on to the course. */
  callback(): void
}

/**
 * The defaults keep the word "undefined" out of the line below the course title; a missing count
 * reads 0讲.
 */
function AuditionEnd({ courseId, courseTitle, title, name = '', lessonCount = 0, score, ...props }: Props) {
  // Created by the initialiser and kept in state, so that a new render does not begin again with
  // an invisible popup.
  const [opacity] = useState(() => new Animated.Value(0))
  useEffect(() => Animated.timing(opacity, { toValue: 1, duration: 100, useNativeDriver }).start(), [opacity])
  // The end of a lesson can come at any moment, even while the user is typing on the screen below.
  useEffect(() => dismissKeyboard(), [])
  useBackPress(props.removeComponent)

  // The popup goes first, so that it does not lie over the course page. The player closes last,
  // through `callback`.
  function openCourse() {
    props.removeComponent()
    NavigationService.navigateByName('CourseDetail', { courseId })
    props.callback()
  }

  // With 12 lessons and no score the line ends in `12讲  暂无评分`; with a score of 9.5 it ends in
  // `评分9.5`.
  const rating = score ? `评分${score}` : '暂无评分'
  return (
    <Animated.View style={[styles.backdrop, { opacity }]}>
      <View role="dialog" style={styles.card}>
        <View style={styles.top}>
          <Image source={auditionBg} style={StyleSheet.absoluteFill} />
          <Text style={styles.note}>该系列小节课已听完</Text>
          <Text numberOfLines={2} style={styles.course}>
            {courseTitle}
          </Text>
          <Text numberOfLines={1} style={styles.note}>{`${name}  ${lessonCount}讲  ${rating}`}</Text>
        </View>
        <View style={styles.bottom}>
          <View style={styles.lesson}>
            <Icon name="master_tick" size="small" />
            <Text numberOfLines={2} style={styles.title}>
              {title}
            </Text>
          </View>
          <BlockButton
            text="查看完整讲堂"
            gColors={['#42A6FC', '#0B5EFF']}
            btnCellStyle={styles.button}
            btnTextStyle={styles.buttonText}
            onPress={openCourse}
          />
          <Touchable hitSlop={slop(20)} onPress={props.removeComponent}>
            <Text style={styles.cancel}>取消</Text>
          </Touchable>
        </View>
      </View>
    </Animated.View>
  )
}

/** Offers the whole course when a lesson that was started from the home page has ended. */
export const AuditionEndPopup = FixedComponent(AuditionEnd)

/**
 * `overflow: 'hidden'` on the card cuts the blue top and its image to the rounded corners.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  card: { width: '580px', borderRadius: '16px', backgroundColor: Color.card, overflow: 'hidden' },
  top: {
    alignItems: 'center',
    gap: '20px',
    paddingHorizontal: '40px',
    paddingVertical: '56px',
    backgroundColor: '#2782FD',
  },
  note: { fontSize: '24px', color: Color._fff_85 },
  course: { fontSize: '38px', lineHeight: '52px', fontWeight: '600', textAlign: 'center', color: Color._fff },
  bottom: { alignItems: 'center', gap: '32px', padding: '40px' },
  lesson: { flexDirection: 'row', alignItems: 'center', gap: '12px' },
  title: { flexShrink: 1, fontSize: '28px', color: Color.defaultTextColor },
  button: { alignSelf: 'stretch', borderRadius: '44px' },
  buttonText: { color: Color._fff },
  cancel: { fontSize: '28px', color: Color.lightTextColor },
})
