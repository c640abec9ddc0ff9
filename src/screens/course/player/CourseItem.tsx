/*
 * Decides what stands at the top of a micro course's page: the cover, the video, or the end screen
 * over it. A press on the cover runs watch, which tests payment, campaign and sign-in before the
 * video is mounted; mounting it is what starts it. The end of the video raises a flag that brings
 * up the end screen, whose replay restarts the same player through a ref. Both the first showing
 * and a replay are counted as plays.
 */
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { View } from 'react-native'
import { askToSignIn } from '@/api/feedback'
import banner from '@/assets/course/banner.png'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import Icon from '@/components/icons/Icon'
import { STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { px, slop, StyleSheet } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { purchased } from '@/features/courses/course'
import { showCourseUpgradeDialog } from '@/features/updates/upgrade'
import { Toast } from '@/overlays/Toast'
import { os } from '@/platform/device'
import { isIPhoneX } from '@/platform/deviceTraits'
import { lockToPortrait } from '@/platform/lifecycle'
import { ECourseType } from '@/slices/courseKinds'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useDispatch } from '@/store/hooks'
import { isLogin } from '@/store/session'
import { AliyunVideo, type AliyunVideoHandle } from './AliyunVideo'
import { EndScreen, type EndScreenProps } from './EndScreen'
import { microPlay } from './MicroPlayback'
import { VideoBackButton } from './VideoBackButton'

/**
 * Goes into both the height and the top padding of the card, so the video's room stays px(422)
 * with or without it.
 */
const TOP_INSET = os === 'android' || isIPhoneX() ? STATUSBAR_HEIGHT : 0

interface Props extends Omit<EndScreenProps, 'onReplay'> {
  payState?: string
  /** "putinmarket" after a store campaign's link: the course is then claimed for nothing. */
  from?: string
  isAutoPlay?: boolean
  headPic?: string
  /** Where the video goes on, in seconds. */
  lastPlayedDuration?: number
}

/** The top of a micro course's page: the cover, and after a press the video. Key it by the course's id. */
export function CourseItem({ payState, from, isAutoPlay, headPic, lastPlayedDuration = 0, ...course }: Props) {
  const { courseId, isLandscape } = course
  const dispatch = useDispatch()
  const [isVideoShown, setVideoShown] = useState(false)
  const [hasComplete, setComplete] = useState(false)
  const video = useRef<AliyunVideoHandle>(null)

  const countPlay = () => dispatch(Actions.course.reportPlayCount(microPlay(courseId)))

  function showVideo() {
    countPlay()
    setVideoShown(true)
  }

  // The order matters: a paid course skips the campaign and sign-in tests, and a campaign visitor
  // who isn't signed in is asked to do so instead of claiming.
  function watch() {
    // A canPlay of false leaves the cover in place and counts no play.
    if (purchased(payState)) return showCourseUpgradeDialog().then((canPlay) => canPlay && showVideo())
    if (from !== 'putinmarket') return Toast.show({ message: '购买后可查看' })
    if (!isLogin()) return void askToSignIn()
    return dispatchAndWait(
      Actions.course.addInMyCourse({ courseId, courseType: ECourseType.micro, callback: showVideo }),
    )
  }

  function replay() {
    // Without a position it starts from 0 and not from lastPlayedDuration.
    video.current?.startPlay()
    countPlay()
    setComplete(false)
  }

  const autoPlay = useEffectEvent(() => isAutoPlay && watch())
  // Runs once on mount, so an isAutoPlay that turns true later starts nothing. It goes through
  // watch, and so through the same tests as a press.
  useEffect(() => void autoPlay(), [])

  // Turning the phone changes styles and not the tree: the video keeps its place, so it isn't
  // mounted anew and plays on. Separate trees for portrait and landscape would put that at risk.
  // The back button comes last to stay above the end screen; in landscape it turns the screen
  // upright.
  return (
    <View style={isLandscape ? styles.fullScreen : styles.card}>
      {isVideoShown ? (
        <AliyunVideo
          ref={video}
          courseId={courseId}
          startPosition={lastPlayedDuration}
          onCompletion={() => setComplete(true)}
        />
      ) : (
        <View style={styles.cover}>
          <Image source={headPic ? resizeImgUrl(headPic, 750) : banner} style={StyleSheet.absoluteFill} />
          {/* Keeps the white back arrow visible on a light cover. */}
          <LinearGradient colors={[Color._000_45, 'transparent']} style={styles.shade} />
          <Touchable aria-label="播放" hitSlop={slop(86)} onPress={watch}>
            <Icon name="coursePlay" size={styles.playIcon} />
          </Touchable>
        </View>
      )}
      {hasComplete && purchased(payState) && <EndScreen {...course} onReplay={replay} />}
      <VideoBackButton
        style={isLandscape ? styles.fullScreenBack : styles.back}
        onPress={isLandscape ? lockToPortrait : undefined}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  card: { height: px(422) + TOP_INSET, paddingTop: TOP_INSET, backgroundColor: Color.black },
  fullScreen: { flex: 1, backgroundColor: Color.black },
  cover: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  shade: { position: 'absolute', top: 0, right: 0, left: 0, height: '160px' },
  playIcon: { width: '86px', height: '86px' },
  back: { top: STATUSBAR_HEIGHT },
  fullScreenBack: { top: '20px', left: '60px' },
})
