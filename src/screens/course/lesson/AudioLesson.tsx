/*
 * Shows the text of an audio lesson as the header of its comment list, and can start the sound
 * when the page opens. On mount it may ask for the course, then hands the lesson and the course's
 * lessons to AudioPlayerManager; the button beside the title gets the same lesson data and list.
 * The course comes from the store, so the page draws at once from lessonData and is completed when
 * the course arrives. LessonText keeps a placeholder under the web view until the page inside
 * first reports its size.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { Avatar } from '@/components/pictures/Avatar'
import { CustomFade, Placeholder } from '@/components/states/Placeholder'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { FitContentWebView } from '@/components/webViews/FitContentWebView'
import { articlePage } from '@/components/webViews/RichTextWebView'
import { tapScript } from '@/components/webViews/taps.page'
import { usePictureTaps } from '@/components/webViews/usePictureTaps'
import { AudioButton } from '@/features/audio/AudioButton'
import { AudioPlayerManager } from '@/features/audio/AudioPlayerManager'
import { getCourseLessons } from '@/features/courses/lessons'
import { NavigationService } from '@/navigation/NavigationService'
import { useIsOnTop } from '@/navigation/useIsOnTop'
import type { StoredLesson } from '@/slices/course'
import { ECourseForm } from '@/slices/courseKinds'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { LessonComments } from './LessonComments'
import { openLecturer } from './openLecturer'

/**
 * Goes into the web view along with the html of articlePage. The selectors for p and span inside
 * #article-box carry an id, so they outrank plain tag rules in the article and hold the text at
 * 16px on 24px lines. Pictures are capped at the page's width, because the view does not scroll
 * and a wider one would be cut off.
 */
const pageStyle = `
  * { font-family: PingFangSC-Regular, sans-serif; }
  #article-box { padding: 0 15px 10px; color: #333333; overflow-wrap: break-word; }
  #article-box, #article-box p, #article-box span { margin: 0; font-size: 16px; line-height: 24px; text-align: justify; }
  #article-box p, #article-box span { padding: 0; }
  img { display: block; max-width: 100%; }`

interface Props {
  courseId: number
  lessonId: number
  lessonData: StoredLesson
  fromCourseDetail: boolean
  isAutoPlay: boolean
  fromHomePage: boolean
}

/** An audio lesson's text and comments. The sound belongs to the floating player, and outlasts this screen. */
export function AudioLesson({ courseId, lessonId, lessonData, fromCourseDetail, isAutoPlay, fromHomePage }: Props) {
  const dispatch = useDispatch()
  const isOnTop = useIsOnTop()
  const course = useStore((state) => state.courseObj[courseId])
  // Empty until the course has loaded.
  const courseLessons = getCourseLessons(courseId)
  // bgPic comes last in the spread, so the course's picture replaces one in the lesson data, and
  // is undefined until the course is in the store.
  const audioData = { ...lessonData, bgPic: course?.bgPic }

  // What follows the lesson depends on the course's chapters and on the purchase, which a sign-out removes. The end of
  // a lesson from the home page offers the course instead.
  const isCourseMissing = !fromHomePage && !(course?.chapterLesson && course.payState)

  // As an effect event this reads the props and store values of the latest render without being a
  // dependency of the effect. The fetch is not awaited: play gets whatever lessons are known at
  // that moment, which may be an empty list. For example, a course that has its chapters but a
  // falsy payState is requested again, while playback starts regardless.
  const start = useEffectEvent(() => {
    if (isCourseMissing) dispatch(Actions.course.fetchCourseDetail({ courseId, showLoading: false, showToast: false }))
    // A new sign-in also mounts the lessons beneath other screens anew.
    if (isAutoPlay && isOnTop()) AudioPlayerManager.play({ audioData: { ...audioData, fromHomePage }, courseLessons })
  })
  // The empty dependency list ties the start to the mount. Adding courseLessons or lessonData here
  // would call play again whenever the store delivers new data, and interrupt what is being heard.
  useEffect(() => start(), [])

  // Passed to LessonComments as one element, so that the text and the comments share a single
  // scroll. The course row is left out when the user came from the course's own page, where it
  // would only lead back.
  const header = (
    <View>
      {!fromCourseDetail && <CourseRow courseId={courseId} lessonData={lessonData} />}
      <Text role="heading" style={styles.heading}>
        本节内容
      </Text>
      <View style={styles.titleBox}>
        <Text style={styles.title}>{lessonData.title}</Text>
        <AudioButton audioData={audioData} courseLessons={courseLessons} />
      </View>
      <LessonText content={lessonData.content ?? ''} />
    </View>
  )

  // A pull reloads both halves of the page: onRefresh fetches the lesson again, and LessonComments
  // fetches its comments in the same step. Lessons of the class form get neither a comment bar nor
  // delete buttons.
  return (
    <LessonComments
      lessonId={lessonId}
      header={header}
      isReadOnly={lessonData.courseForm === ECourseForm.class}
      onRefresh={() => dispatch(Actions.course.fetchCourseLessonDetail({ lessonId, courseId, showLoading: false }))}
    />
  )
}

/**
 * Two separate press areas: the avatar leads to the lecturer and does nothing when the lesson has
 * no author, the rest leads to the course with this lesson selected. The byline drops empty parts
 * before joining, so a name without a subtitle gives just the name, with no dangling dash.
 */
function CourseRow({ courseId, lessonData }: Pick<Props, 'courseId' | 'lessonData'>) {
  const { lessonId, author, authorType, courseTitle, courseSubTitle } = lessonData

  return (
    <View style={styles.courseRow}>
      <Touchable aria-label={author?.name} style={styles.avatar} onPress={() => openLecturer(lessonData)}>
        <Avatar imgUri={author?.avatar} type={authorType} avatarSize="84px" tagSize="20px" />
      </Touchable>
      <Touchable
        style={styles.course}
        onPress={() => NavigationService.navigate('CourseDetail', { courseId, selectedLessonId: lessonId })}
      >
        <View style={styles.courseTexts}>
          <Text numberOfLines={1} style={styles.courseTitle}>
            {courseTitle}
          </Text>
          <Text numberOfLines={1} style={styles.byline}>
            {[author?.name, courseSubTitle].filter(Boolean).join(' - ')}
          </Text>
        </View>
        <View style={styles.enter}>
          <Text style={styles.enterText}>进入讲堂</Text>
          <Icon name="arrow" size={styles.arrow} fill={Color.themeColor} />
        </View>
      </Touchable>
    </View>
  )
}

/**
 * The web view does not scroll by itself and takes its height from its content. tapScript runs
 * inside the page and its messages come back through onMessage to the handler that usePictureTaps
 * made for this same content, so the script and the handler have to stay paired.
 */
function LessonText({ content }: { content: string }) {
  // Turns false at the first size report and is not set back, so a later change of content in a
  // mounted LessonText does not bring the placeholder back.
  const [isBlank, setBlank] = useState(true)
  const openTappedPicture = usePictureTaps(content)

  return (
    <View style={styles.text}>
      <FitContentWebView
        scrollEnabled={false}
        source={{ html: articlePage(content) }}
        customStyle={pageStyle}
        customScript={tapScript}
        onSizeUpdated={() => setBlank(false)}
        onMessage={openTappedPicture}
      />
      {isBlank && (
        <View style={styles.skeleton}>
          <CustomFade>
            {[0, 1, 2, 3, 4].map((line) => (
              <Placeholder key={line} style={[styles.line, line === 2 && styles.shortLine]} />
            ))}
          </CustomFade>
        </View>
      )}
    </View>
  )
}

/**
 * The arrow entry is handed to Icon as its size and not as a style, so it should hold nothing but
 * width and height.
 */
const styles = StyleSheet.create({
  courseRow: {
    height: '168px',
    flexDirection: 'row',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  avatar: { justifyContent: 'center', paddingLeft: '30px' },
  course: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: '20px',
    paddingLeft: '20px',
    paddingRight: '30px',
  },
  courseTexts: { flex: 1, gap: '8px' },
  courseTitle: { fontSize: '30px', fontWeight: '500', color: Color.defaultTextColor },
  byline: { fontSize: '24px', color: Color.lightTextColor },
  enter: {
    height: '56px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '8px',
    paddingHorizontal: '20px',
    borderWidth: 1,
    borderRadius: '28px',
    borderColor: Color.themeColor,
  },
  enterText: { fontSize: '24px', color: Color.themeColor },
  arrow: { width: '10px', height: '18px' },
  heading: {
    marginTop: '36px',
    marginLeft: '30px',
    fontSize: '34px',
    fontWeight: '600',
    color: Color.defaultTextColor,
  },
  titleBox: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: '24px',
    margin: '30px',
    padding: '30px',
    borderRadius: '12px',
    backgroundColor: Color._f6f6f6,
  },
  title: { flex: 1, fontSize: '30px', lineHeight: '44px', fontWeight: 'bold', color: Color.defaultTextColor },
  text: { paddingBottom: '20px', borderBottomWidth: '16px', borderColor: Color.page },
  skeleton: { height: '900px', gap: '24px', paddingHorizontal: '30px' },
  line: { height: '32px', borderRadius: '6px' },
  shortLine: { width: '50%' },
})
