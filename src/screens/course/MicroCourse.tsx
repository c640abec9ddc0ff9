/*
 * Shows one micro course: the player on top, then the introduction and the comments in one list,
 * and at the bottom either a comment box or the buy bar. MicroCourse checks the id, Micro loads
 * the course into the store, and MicroPage is mounted once the stored course has a payState. The
 * payState then decides, through isBought, whether notes, replies and the comment box are open to
 * the user. In landscape the player alone stays visible.
 */
import { useRef } from 'react'
import { StatusBar, View } from 'react-native'
import type { CommentRecord } from '@/api/answers/comment'
import { Color } from '@/components/Color'
import { PageHeader } from '@/components/headers/PageHeader'
import { BaseListComponent, type ListHandle, type PageLoad } from '@/components/lists/BaseListComponent'
import { ErrorState } from '@/components/states/ErrorState'
import { GoneState } from '@/components/states/GoneState'
import { useLoad } from '@/components/states/useLoad'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Comment } from '@/features/comments/Comment'
import { CommentRow } from '@/features/comments/CommentRow'
import { NoComments } from '@/features/comments/NoComments'
import { useCommentList } from '@/features/comments/useComments'
import { purchased } from '@/features/courses/course'
import { NavigationService } from '@/navigation/NavigationService'
import { flagParam, numberParam, textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { Toast } from '@/overlays/Toast'
import { lockToPortrait } from '@/platform/lifecycle'
import { emitVodState, EVodSceneType, EVodState } from '@/platform/player/bus'
import { ECommentTypeData, EOrderByTypeData } from '@/slices/commentKinds'
import type { StoredCourse } from '@/slices/course'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useDispatch, useStore } from '@/store/hooks'
import { CourseBuyBtn } from './buy/CourseBuyBtn'
import { MicroIntro } from './micro/MicroIntro'
import { useLandscape } from './micro/useLandscape'
import { openInstitution } from './openInstitution'
import { CourseItem } from './player/CourseItem'

/**
 * The list, its rows and the comment box all use this one kind, so that they speak of the same set
 * of comments.
 */
const commentType = ECommentTypeData.microCourse

/** Resolves to the server's message if it refuses the course. */
async function fetchDetail(courseId: number, showLoading: boolean) {
  // Stays undefined both after success and after a failure that brought no message, so a caller
  // has to look in the store to tell the two apart.
  let refusal: string | undefined
  const onRefused = (message: string) => void (refusal = message)
  await dispatchAndWait(Actions.courseObj.fetchMicroCourseDetail({ courseId, refresh: false, showLoading, onRefused }))
  return refusal
}

/**
 * Sent over the player's event bus, so this screen needs no reference to the player inside
 * CourseItem.
 */
const pauseVideo = () => emitVodState(EVodSceneType.video, EVodState.pause)

export default function MicroCourse({ route: { params } }: ScreenProps<'MicroCourse'>) {
  const courseId = numberParam(params.courseId)
  // Catches a missing id as well as 0. Returning early is allowed here because this component
  // calls no hooks; they are all in Micro, which gets an id that is not 0.
  if (!courseId) {
    return (
      <>
        <PageHeader />
        <GoneState />
      </>
    )
  }
  // The key mounts everything below anew for another course, so the scroll position, the comment
  // list and the load state do not carry over.
  return (
    <Micro key={courseId} courseId={courseId} isAutoPlay={flagParam(params.isAutoPlay)} from={textParam(params.from)} />
  )
}

interface Props {
  courseId: number
  isAutoPlay: boolean
  from?: string
}

function Micro(props: Props) {
  const course = useStore((state) => state.courseObj[props.courseId])
  const uid = useStore(({ user }) => user.uid)
  // Signing in or out changes uid and loads the course again. courseId is not needed among the
  // dependencies, since the key on Micro already covers it.
  const { isLoading, result: refusal, retry } = useLoad([uid], () => fetchDetail(props.courseId, true))

  // A stored course with a payState is shown at once, even while a load runs or after one has
  // failed. An entry without payState counts as not loaded and leads to the waiting or failure
  // view.
  if (course?.payState) return <MicroPage {...props} course={course} />
  const failure = refusal === undefined ? <ErrorState onRetry={retry} /> : <GoneState text={refusal} />
  return (
    <>
      <PageHeader />
      {isLoading ? <Waiting /> : failure}
    </>
  )
}

function MicroPage({ courseId, course, isAutoPlay, from }: Props & { course: StoredCourse }) {
  const { payState, author, consultId, microContent, discountPriceE2, discountEndTime } = course
  const comments = useCommentList({ commentType, outerId: courseId }, EOrderByTypeData.orderByTime)
  const dispatch = useDispatch()
  const isLandscape = useLandscape()
  const list = useRef<ListHandle>(null)
  // Height of the introduction, written by onLayout. As the introduction is the first thing in the
  // list, its height is also the offset of the comment heading: if it is 600 high, scrolling to
  // 600 puts the heading at the top. A ref is enough because nothing drawn depends on it.
  const commentSecPos = useRef(0)
  const isBought = purchased(payState)

  // A refresh also renews the course, quietly and without waiting for it, so the comments do not
  // depend on its outcome; a refusal is dropped here and the stored course stays. Loading more
  // pages fetches comments alone.
  function fetchData(load: PageLoad) {
    if (load.refresh) fetchDetail(courseId, false)
    comments.fetchData(load)
  }

  // The new comment goes into the store first, then the list scrolls to the heading so that the
  // user is taken to the start of the comments.
  function addComment(comment: CommentRecord) {
    dispatch(Actions.comment.commentListAdd(comment))
    list.current?.scrollToOffset(commentSecPos.current)
  }

  // Before the purchase a press gives just the toast: the video plays on and no page opens. After
  // it, the video is paused first, because navigating does not by itself stop the player on this
  // screen.
  function goLectureNotes() {
    if (!isBought) return void Toast.show({ message: '购买讲堂后才可以查看' })
    pauseVideo()
    NavigationService.navigate('LectureNotes', { microContent })
  }

  // Called from the player as well as from the introduction, so it can run in landscape. The lock
  // to portrait then comes before the institution is opened, which keeps that page from appearing
  // sideways.
  function goMasterIndex() {
    pauseVideo()
    if (isLandscape) lockToPortrait()
    openInstitution(course)
  }

  // A course without a consultId ignores the press.
  function goConsultationDetail() {
    if (consultId) NavigationService.navigate('ConsultationDetail', { consultId })
  }

  const listHeader = (
    <>
      {/* The heading's own layout does not fire in a browser when it only moves. */}
      <View onLayout={({ nativeEvent }) => (commentSecPos.current = nativeEvent.layout.height)}>
        <MicroIntro courseId={courseId} course={course} goMasterIndex={goMasterIndex} goLectureNotes={goLectureNotes} />
      </View>
      <Text role="heading" style={styles.heading}>
        学员留言
      </Text>
    </>
  )

  // CourseItem stands outside the View that gets hidden, so turning the phone does not unmount the
  // player or restart its video.
  return (
    <View style={styles.page}>
      <StatusBar hidden={isLandscape} barStyle="light-content" />
      <CourseItem
        courseId={courseId}
        payState={payState}
        from={from}
        isAutoPlay={isAutoPlay}
        isLandscape={isLandscape}
        headPic={course.headPic}
        lastPlayedDuration={course.lastPlayedDuration}
        userScore={course.userScore}
        author={author}
        authorType={course.authorType}
        consultTitle={course.consultTitle}
        goMasterIndex={goMasterIndex}
        goConsultationDetail={goConsultationDetail}
      />
      {/* Hidden, not removed: the list keeps its pages, and the discount its countdown. */}
      <View style={[styles.page, isLandscape && styles.hidden]}>
        <BaseListComponent
          {...comments}
          ref={list}
          fetchData={fetchData}
          waitsForScroll
          onEndReachedThreshold={0.4}
          ListHeaderComponent={listHeader}
          ListEmptyComponent={<NoComments />}
          renderItem={({ item }) => (
            <CommentRow
              commentId={item}
              commentType={commentType}
              authorUid={author?.uid}
              canReply={isBought}
              showLike={false}
            />
          )}
        />
        {isBought ? (
          <Comment
            commentType={commentType}
            outerId={courseId}
            placeholder="说说我的感受"
            showLikeIcon={false}
            showCommentIcon={false}
            updateComment={addComment}
          />
        ) : (
          <CourseBuyBtn
            isMicroCourse
            courseId={courseId}
            payState={payState}
            from={from}
            priceE2={course.priceE2}
            isDiscount={course.isDiscount}
            discountData={{ discountPriceE2, discountEndTime }}
            nowTimeStamp={course.nowTime}
          />
        )}
      </View>
    </View>
  )
}

/**
 * Serves the whole screen and also the part under the player, where flex lets it fill the height
 * the player leaves. In the style array hidden comes after page and adds display none.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  hidden: { display: 'none' },
  heading: {
    paddingTop: '30px',
    paddingHorizontal: '30px',
    fontSize: '30px',
    fontWeight: 'bold',
    color: Color.defaultTextColor,
  },
})
