/*
 * Draws the title, lecturer and buttons over a playing video, and opens the notes or the comments
 * in a popup panel. Both panels share one set of sheet options and one ref, which holds the handle
 * of the panel opened last. Data for a panel travels as route parameters, which the page
 * components at the end read from nav.params. Leaving for the course page pauses the video first
 * through the video bus.
 */
import { useEffect, useRef } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { addPaddingInsetForiPhoneX, INSETBOTTOM } from '@/components/notchPadding'
import { Avatar } from '@/components/pictures/Avatar'
import { PopupPanel } from '@/components/popups/PopupPanel'
import type { PanelPageProps } from '@/components/popups/SwitchPanel'
import { ScrollView } from '@/components/ScrollView'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import type { LayerHandle } from '@/overlays/FixedComponent'
import { emitVodEvent, EVodEventType, EVodSceneType } from '@/platform/player/bus'
import { WebViewCollapseExpand } from '@/screens/course/WebViewCollapseExpand'
import type { StoredLesson } from '@/slices/course'
import { useStore } from '@/store/hooks'
import { LessonComments } from './LessonComments'
import { openLecturer } from './openLecturer'

interface Props {
  courseId: number
  lessonId: number
  lessonData: StoredLesson
  fromCourseDetail: boolean
}

/** What lies over the foot of a lesson's video: its title and lecturer, and the way to its notes and comments. */
export function VideoPlayerMenu({ courseId, lessonId, lessonData, fromCourseDetail }: Props) {
  const { title, content, author } = lessonData
  // Undefined until the store has a comment list for this lesson; the count is then blank, and the
  // minHeight of the small text style keeps the button from changing its height.
  const commentTotal = useStore((state) => state.comment.lesson?.[lessonId]?.total)
  const panel = useRef<LayerHandle>(null)

  // The effect does nothing on mount and only returns a cleanup. That reads panel.current when it
  // runs, so it closes the panel opened last, also when a new lesson's key replaces this menu.
  // Without it the panel would stay open with the old lesson's notes or comments.
  useEffect(() => () => PopupPanel.hide(panel.current), [])

  // The pause is sent before the navigation, so that the sound does not run on while the course
  // page is in front.
  function openCourse() {
    emitVodEvent(EVodSceneType.video, EVodEventType.pause)
    NavigationService.navigate('CourseDetail', { courseId, selectedLessonId: lessonId })
  }

  // The panel has a fixed height and its page fills it, which gives the list or the notes inside a
  // bounded area to scroll in.
  const sheet = { style: styles.panel, pageStyle: styles.panelPage, enableOverlayClose: true }

  // The content is handed over once, at opening, so an open panel keeps the text it was given even
  // if the lesson data changes. The button for it is drawn only when there is content.
  function showNotes() {
    panel.current = PopupPanel.show({ ...sheet, routes: { LessonNote }, initRouteParams: { content: content ?? '' } })
  }

  // Passes just the id. LessonComments reads the rest from the store, so comments that arrive
  // while the panel is open still appear.
  function showComments() {
    panel.current = PopupPanel.show({ ...sheet, routes: { LessonComment }, initRouteParams: { lessonId } })
  }

  // The two blocks are positioned separately over the video, with no full-size wrapper around
  // them, so touches between them are not caught by this menu.
  return (
    <>
      <View style={styles.about}>
        <Text numberOfLines={3} style={styles.title}>
          {title}
        </Text>
        {!fromCourseDetail && (
          <Touchable style={styles.pill} onPress={openCourse}>
            <Icon name="triangle" size={styles.triangle} fill={Color._fff} />
            <Text style={styles.small}>查看完整内容</Text>
          </Touchable>
        )}
        {author && (
          <Touchable style={styles.lecturer} onPress={() => openLecturer(lessonData)}>
            <Avatar imgUri={author.avatar} avatarSize="42px" />
            <Text numberOfLines={1} style={styles.name}>
              {author.name}
            </Text>
            <Icon name="arrow" size={styles.arrow} fill={Color._fff} />
          </Touchable>
        )}
      </View>
      <View style={styles.buttons}>
        {Boolean(content) && (
          <Touchable hitSlop={slop(20)} style={styles.button} onPress={showNotes}>
            <Icon name="course_note" size={styles.noteIcon} fill={Color._fff} />
            <Text style={styles.small}>讲义</Text>
          </Touchable>
        )}
        <Touchable aria-label="学员留言" hitSlop={slop(20)} style={styles.button} onPress={showComments}>
          <Icon name="course_comment" size={styles.commentIcon} fill={Color._fff} />
          <Text style={styles.small}>{commentTotal}</Text>
        </Touchable>
      </View>
    </>
  )
}

/**
 * Shows the notes in the collapsible web view, with 560px as its target height. The ScrollView
 * around it lets the expanded text run beyond the panel.
 */
function LessonNote({ nav }: PanelPageProps<{ content: string }>) {
  return (
    <ScrollView contentContainerStyle={styles.notes}>
      <WebViewCollapseExpand targetHeight="560px" htmlContent={nav.params.content} />
    </ScrollView>
  )
}
LessonNote.navOptions = { title: '本节内容' }

/**
 * Passes no onRefresh, so this list cannot be pulled, and no isReadOnly, so the comment bar is
 * present. When a comment is about to open another screen, nav.close takes the panel away first,
 * so that it does not cover the new screen.
 */
function LessonComment({ nav }: PanelPageProps<{ lessonId: number }>) {
  return <LessonComments lessonId={nav.params.lessonId} androidOpenKeyboardAvoid onJumpCallBack={nav.close} />
}
LessonComment.navOptions = { title: '学员留言' }

/**
 * Both blocks hang from the bottom edge, and addPaddingInsetForiPhoneX adjusts their distance with
 * INSETBOTTOM. The notes panel does the same with its bottom padding, so that the last lines can
 * scroll clear of the edge.
 */
const styles = StyleSheet.create({
  about: {
    position: 'absolute',
    bottom: addPaddingInsetForiPhoneX('119px', INSETBOTTOM),
    left: '30px',
    width: '488px',
    alignItems: 'flex-start',
    gap: '24px',
  },
  title: { fontSize: '34px', lineHeight: '48px', fontWeight: '600', color: Color._fff },
  pill: {
    height: '52px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '10px',
    paddingHorizontal: '22px',
    borderRadius: '26px',
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  triangle: { width: '10px', height: '18px' },
  small: { minHeight: '34px', fontSize: '24px', lineHeight: '34px', color: Color._fff },
  lecturer: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: '12px' },
  name: { flexShrink: 1, fontSize: '26px', color: Color._fff },
  arrow: { width: '8px', height: '16px' },
  buttons: {
    position: 'absolute',
    right: '30px',
    bottom: addPaddingInsetForiPhoneX('184px', INSETBOTTOM),
    gap: '44px',
  },
  button: { alignItems: 'center', gap: '8px' },
  noteIcon: { width: '53px', height: '45px' },
  commentIcon: { width: '54px', height: '51px' },
  panel: { height: '1014px' },
  panelPage: { height: '100%' },
  notes: { paddingTop: '30px', paddingBottom: addPaddingInsetForiPhoneX('30px', INSETBOTTOM) },
})
