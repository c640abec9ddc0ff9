/*
 * Covers the video with the message and buttons that fit the current `PlayerMode`.
 * `PlayerModeOverlay` draws the backdrop and `ModeView` picks the content. The playback and
 * purchase buttons do not act themselves: `send` checks the session and puts an event on the
 * action bus, where the focused screen's listener takes it up. The recommended course is the
 * exception, as it opens its page directly.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { View } from 'react-native'
import type { CollegeCourse } from '@/api/answers/college'
import { askToSignIn } from '@/api/feedback'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { substring } from '@/components/format/textCutting'
import { GradientTag } from '@/components/GradientTag'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { purchased } from '@/features/courses/course'
import type { Priced } from '@/features/courses/price'
import { buyLabel, fullPriceLabel } from '@/screens/college/courseLabels'
import { openCoursePage } from '@/screens/college/openCourse'
import { getLessons } from '@/slices/college'
import { isLogin } from '@/store/session'
import { emitAction, PlayerAction, type PlayerEvent } from './actionBus'

/**
 * Each value must repeat its key, because the type below is made from the keys: a value spelled
 * differently would not be accepted as a `PlayerMode`.
 */
export const PlayerMode = {
  Default: 'Default',
  /** Offers to go on with the lesson that was played last. */
  Continued: 'Continued',
  Next: 'Next',
  Finished: 'Finished',
  TryNext: 'TryNext',
  TryFinished: 'TryFinished',
} as const
export type PlayerMode = keyof typeof PlayerMode

/**
 * Returns the press handler, so the session is checked at the press and not at the render. Without
 * a sign-in the event is dropped: after signing in, the user has to press again. This holds for
 * the free try's buttons too.
 */
const send = (event: PlayerEvent) => () => (isLogin() ? emitAction(event) : void askToSignIn())

interface Props {
  courseId: number
  courseDetail: CollegeCourse
  mode: PlayerMode
}

/** Lies over the video before the first play, and when a lesson has ended and no other starts. */
export function PlayerModeOverlay(props: Props) {
  // The backdrop is half transparent before the first play, so the picture beneath shows through,
  // and nearly opaque in the other modes, where text has to be readable on it.
  return (
    <View style={styles.layer}>
      <LinearGradient
        colors={['#1C1C1E', '#2E2E33']}
        start={[0, 0.5]}
        end={[1, 0.5]}
        style={[StyleSheet.absoluteFill, { opacity: props.mode === PlayerMode.Default ? 0.5 : 0.9 }]}
      />
      <ModeView {...props} />
    </View>
  )
}

/**
 * `TryNext` and `TryFinished` share the default branch and differ in the button for another free
 * lesson. A mode added to `PlayerMode` would also land there, and show the purchase offer until it
 * gets a case of its own.
 */
function ModeView({ courseId, courseDetail, mode }: Props) {
  switch (mode) {
    case PlayerMode.Default:
      return <ActionButton text="播放" icon="video_pause" event={{ action: PlayerAction.Play }} />
    case PlayerMode.Continued:
      return <Continue courseId={courseId} lessonId={courseDetail.lastPlayLessonId} />
    case PlayerMode.Next:
      return <NextLesson />
    case PlayerMode.Finished:
      return <Finished {...courseDetail} />
    default:
      // The mode can outlast a purchase. Once `payState` counts as purchased, the offer goes and
      // the backdrop alone remains.
      if (purchased(courseDetail.payState)) return null
      return <TryEnded course={courseDetail.baseCourse ?? {}} hasNext={mode === PlayerMode.TryNext} />
  }
}

/**
 * The lesson is looked up among the course's stored lessons. If the id is missing or matches none
 * of them, there is neither title nor button. The event carries the lesson found, and `goOn` asks
 * to resume it rather than start it over.
 */
function Continue({ courseId, lessonId }: { courseId: number; lessonId: number | undefined }) {
  const lesson = getLessons(courseId).find((other) => other.lessonId === lessonId)
  if (!lesson) return null
  return (
    <>
      <Text numberOfLines={1} style={styles.lastLesson}>
        上次学到：《{substring(lesson.title, 24, true)}》
      </Text>
      <ActionButton text="继续学习" icon="video_pause" event={{ action: PlayerAction.Play, lesson, goOn: true }} />
    </>
  )
}

/**
 * Neither event names a lesson: the replay falls back to the current one, and which lesson comes
 * next is left to the listener.
 */
function NextLesson() {
  return (
    <>
      <Text style={styles.note}>本节已学完</Text>
      <ActionButton text="播放下一节" icon="video_next" event={{ action: PlayerAction.PlayNext }} />
      <Touchable hitSlop={slop(20)} style={styles.replay} onPress={send({ action: PlayerAction.Play })}>
        <Icon name="video_replay" size="small" />
        <Text style={styles.lightText}>重播</Text>
      </Touchable>
    </>
  )
}

/**
 * The recommendation depends on its title, and a press does nothing if the id is missing. It does
 * not go through `send`, so it opens for signed-out users as well.
 */
function Finished({ recommendCourseId, recommendCourseTitle }: CollegeCourse) {
  return (
    <>
      <Text style={styles.note}>已全部学习完毕</Text>
      <ActionButton text="重播" icon="video_replay" tint={Color._fff} event={{ action: PlayerAction.PlayRestart }} />
      {Boolean(recommendCourseTitle) && (
        <Touchable style={styles.recommendation} onPress={() => recommendCourseId && openCoursePage(recommendCourseId)}>
          <Text style={styles.note}>为您推荐：</Text>
          <Text numberOfLines={1} style={[styles.lightText, styles.recommendedTitle]}>
            《{recommendCourseTitle}》
          </Text>
        </Touchable>
      )}
    </>
  )
}

/**
 * `course` may be an empty object, and then there is no discount part. `Boolean` matters around
 * `isDiscount`: a plain `0 && …` would yield 0, which React Native would try to render as text
 * outside a `Text`.
 */
function TryEnded({ course, hasNext }: { course: Priced; hasNext: boolean }) {
  return (
    <>
      <View style={styles.tryTexts}>
        <Text style={styles.tryTitle}>课程试看结束</Text>
        <Text style={styles.note}>请购买完整课程后继续观看</Text>
      </View>
      <View style={styles.pills}>
        {hasNext && (
          <Touchable style={[styles.pill, styles.outlined]} onPress={send({ action: PlayerAction.PlayTryNext })}>
            <Text style={styles.outlinedText}>试看下一节</Text>
          </Touchable>
        )}
        <Touchable style={[styles.pill, styles.buy]} onPress={send({ action: PlayerAction.Buy })}>
          <Text style={styles.buyText}>{buyLabel(course)}</Text>
          {Boolean(course.isDiscount) && (
            <>
              <Text style={styles.fullPrice}>{fullPriceLabel(course)}</Text>
              <GradientTag tagName="特惠" cellStyle={styles.tag} />
            </>
          )}
        </Touchable>
      </View>
    </>
  )
}

/**
 * `tint` is optional and falls back to the brand colour; the replay button at the end of a course
 * passes white.
 */
interface ButtonProps {
  text: string
  icon: IconName
  tint?: string
  event: PlayerEvent
}

function ActionButton({ text, icon, tint = Color.brand, event }: ButtonProps) {
  return (
    <BlockButton
      text={text}
      iconName={icon}
      iconSize="small"
      tintColor={tint}
      btnCellStyle={styles.button}
      btnTextStyle={styles.buttonText}
      onPress={send(event)}
    />
  )
}

/**
 * One colour for the outline and text of one pill and the fill of the other, so that the pair
 * matches.
 */
const PILL_GOLD = '#EBCB9E'

/**
 * `recommendation` is positioned absolutely and so does not shift the centred message and button.
 * The negative margins of `lastLesson` take 60 of the layer's 110px side padding back, which
 * leaves 50px on either side.
 */
const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: '24px',
    paddingTop: STATUSBAR_HEIGHT,
    paddingHorizontal: '110px',
  },
  button: {
    width: '270px',
    height: '72px',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(255, 255, 255, 0.3)',
    backgroundColor: Color._000_10,
  },
  buttonText: { fontSize: '28px', color: Color._fff },
  note: { fontSize: '26px', color: Color.lightTextColor },
  lightText: { fontSize: '26px', color: Color._fff },
  // Wider than the layer's content, so that a title of full length keeps its closing bracket.
  lastLesson: { marginHorizontal: '-60px', fontSize: '26px', color: Color._fff },
  replay: { flexDirection: 'row', alignItems: 'center', gap: '8px' },
  recommendation: {
    position: 'absolute',
    right: '30px',
    bottom: '30px',
    left: '30px',
    height: '56px',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: '20px',
    borderRadius: '8px',
    backgroundColor: Color._000_45,
  },
  recommendedTitle: { flex: 1 },
  tryTexts: { alignItems: 'center', gap: '8px' },
  tryTitle: { fontSize: '36px', fontWeight: '500', color: Color._fff },
  pills: { flexDirection: 'row', gap: '24px', marginTop: '10px' },
  pill: { height: '72px', alignItems: 'center', justifyContent: 'center', borderRadius: '36px' },
  outlined: { width: '230px', borderWidth: 1, borderColor: PILL_GOLD },
  outlinedText: { fontSize: '26px', color: PILL_GOLD },
  buy: { width: '270px', backgroundColor: PILL_GOLD },
  buyText: { fontSize: '26px', lineHeight: '34px', fontWeight: '500', color: Color._000_85 },
  fullPrice: { fontSize: '18px', lineHeight: '24px', textDecorationLine: 'line-through', color: Color._000_45 },
  tag: { top: '-24px', right: 0, left: 'auto' },
})
