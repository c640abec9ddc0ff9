/*
 * Draws one comment or reply with its writer, text, pictures, first replies and footer, and starts
 * what the user asks for. The comment comes in through `commentData` and is not changed here: a
 * finished delete or a posted reply goes out to the owner through a callback, and likes are left
 * to `Like`. Replying opens the shared comment input, while the writer's name and the reply
 * preview lead to other screens, after `onJumpCallBack` has run. Switches hide or restyle single
 * parts, so the same item can serve both levels.
 */
import { Image } from 'expo-image'
import { memo } from 'react'
import { Pressable, View } from 'react-native'
import type { CommentRecord } from '@/api/answers/comment'
import hotTag from '@/assets/topic/hotTag.png'
import { Color } from '@/components/Color'
import { commentTimeFormat } from '@/components/format/timeFormats'
import { Avatar } from '@/components/pictures/Avatar'
import { ImageViewer } from '@/components/pictures/ImageViewer'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { confirm } from '@/overlays/confirm'
import type { StoredComment } from '@/slices/comment'
import { ECommentTypeData, EOrderByTypeData, type CommentType } from '@/slices/commentKinds'
import { rowsOf } from '@/store/merge'
import { CommenterNames, type Author } from './CommenterNames'
import { deleteComment, replyIdsFor, replyPlaceholder } from './commentRequests'
import { Like } from './Like'
import { ReplyPreview } from './ReplyPreview'
import { useCommentInput } from './useCommentInput'
import { useCanDelete } from './useComments'

/**
 * The level decides one thing in the item: at level two the name line also gets `replyUserInfo`.
 */
export const COMMENT_LEVEL_ONE = 'CommentLevelOne'
export const COMMENT_LEVEL_TWO = 'CommentLevelTwo'
export const COMMENT_TYPE_ARTICLE = ECommentTypeData.article
export const COMMENT_TYPE_TOPIC = ECommentTypeData.topic
export const COMMENT_TYPE_LESSON = ECommentTypeData.lesson
export const COMMENT_TYPE_MICRO_COURSE = ECommentTypeData.microCourse

/**
 * Asks the image host for a square of 234 by 234, filled and cropped, which is one and a half
 * times the 156 of the thumbnail style. It is appended as it stands, so the picture's address must
 * not have a query of its own.
 */
const THUMBNAIL_QUERY = '?x-oss-process=image/resize,m_fill,h_234,w_234'

export interface CommentItemProps extends Author {
  commentData: StoredComment
  commentType: CommentType
  /** A reply also names whom it answers. */
  commentLevel?: typeof COMMENT_LEVEL_ONE | typeof COMMENT_LEVEL_TWO
  showLike?: boolean
  showDelete?: boolean
  /** The preview of the first replies. */
  showSecondLevel?: boolean
  canReply?: boolean
  /** Hides "置顶". */
  disableSelection?: boolean
  isHot?: boolean
  /** The last of its list has no divider. */
  isEnd?: boolean
  /** Lets a highlight beneath the item show through. */
  commentBgOpacity?: boolean
  /**
   * Runs only after the user has confirmed and `deleteComment` has reported success. It gets the
   * comment as it was shown.
   */
  onDeleteComment?(comment: StoredComment): void
  onAddComment?(reply: CommentRecord): void
  /** Runs before the item opens another screen. */
  onJumpCallBack?(): void
}

/**
 * Lessons and micro courses share the same rules for comments, so ask this instead of comparing
 * with one of the two.
 */
export const isCourseComment = (commentType: CommentType) =>
  commentType === COMMENT_TYPE_LESSON || commentType === COMMENT_TYPE_MICRO_COURSE

/**
 * Picks the order in which a thread lists its replies. Course comments go by time in either case.
 * Quota comments go by time when the thread is opened as a whole, but by likes when it is opened
 * from one of its replies. The other kinds go by likes.
 */
function threadOrder(commentType: CommentType, isFromReply: boolean) {
  const isByTime = isCourseComment(commentType) || (commentType === ECommentTypeData.quota && !isFromReply)
  return isByTime ? EOrderByTypeData.orderByTime : EOrderByTypeData.orderByLike
}

/** One comment or reply. For a row of a stored list, see `CommentRow`. */
export const CommentItem = memo(function CommentItem({
  commentData,
  commentType,
  commentLevel = COMMENT_LEVEL_ONE,
  authorUid,
  authorTagTxt,
  showLike = true,
  showDelete = true,
  showSecondLevel = true,
  canReply = true,
  disableSelection = false,
  isHot = false,
  isEnd = false,
  commentBgOpacity = false,
  onDeleteComment,
  onAddComment,
  onJumpCallBack,
}: CommentItemProps) {
  // `memo` compares props shallowly. A changed comment therefore has to arrive as a new object,
  // and callbacks created anew in each render of the parent make the item render again as well.
  const { commentId, outerId, userInfo, likeType, likeCount, isLike } = commentData
  const canDelete = useCanDelete(commentData)
  const openInput = useCommentInput()
  const imageUrls = rowsOf(commentData.imageList)

  // `replyIdsFor` works out from the comment which ids the reply must carry. They are spread last,
  // so they win over the fields before them.
  function reply() {
    const address = { commentType, outerId, ...replyIdsFor(commentData) }
    openInput({ address, placeholder: replyPlaceholder(userInfo.nickname), onPosted: onAddComment })
  }

  async function remove() {
    if (!(await confirm({ title: '确认删除吗？' }))) return
    // The owner hears of the delete only when it has succeeded; after a failure the item stays as
    // it is.
    if (await deleteComment(commentType, commentId)) onDeleteComment?.(commentData)
  }

  // Reached only for a writer with an identity, since the button around the avatar and name is
  // disabled for others.
  function openWriter() {
    onJumpCallBack?.()
    NavigationService.navigate('MasterIndex', { uid: userInfo.uid })
  }

  // Without an argument this opens the whole thread; with a reply's id, the thread with that reply
  // highlighted. Any argument other than undefined counts as a reply, so do not pass this function
  // directly as a press handler, which would receive the event.
  function openThread(highlightCommentId?: number) {
    onJumpCallBack?.()
    const orderBy = threadOrder(commentType, highlightCommentId !== undefined)
    // Carries ids and switches but none of the callbacks, so what happens in the thread does not
    // reach this item's owner through them.
    const thread = { commentId, commentType, outerId, showLike, canReply, orderBy, highlightCommentId }
    NavigationService.push('ReplyCommentList', thread)
  }

  // Master is asked first, so a writer with both flags counts as 'master'. A writer with neither
  // gets no identity, and the button to their page is disabled.
  const identity = userInfo.isMaster ? 'master' : userInfo.isLCS ? 'lcs' : ''
  return (
    <View style={[styles.item, !commentBgOpacity && styles.opaque]}>
      {isHot && <Image source={hotTag} alt="热评" style={styles.hotTag} />}
      <View style={styles.head}>
        <Touchable disabled={!identity} style={styles.writer} onPress={openWriter}>
          <Avatar imgUri={userInfo.avatar} avatarSize="72px" tagSize="20px" identityType={identity} />
          <View style={styles.names}>
            <Text style={styles.nameLine}>
              <CommenterNames
                writer={userInfo}
                answered={commentLevel === COMMENT_LEVEL_TWO ? commentData.replyUserInfo : undefined}
                maxNameWidth={6}
                authorUid={authorUid}
                authorTagTxt={authorTagTxt}
                nameStyle={styles.name}
              />
            </Text>
            {Boolean(userInfo.briefIntro) && (
              <Text numberOfLines={1} style={styles.note}>
                {userInfo.briefIntro}
              </Text>
            )}
          </View>
        </Touchable>
        {showLike && <Like likeType={likeType} outerId={commentId} likeCount={likeCount} isLike={isLike} />}
      </View>

      <View style={[styles.body, isEnd && styles.lastBody]}>
        <Touchable disabled={!canReply} onPress={reply}>
          <Text style={styles.content}>{commentData.content}</Text>
        </Touchable>
        {imageUrls.length > 0 && <Thumbnails imageUrls={imageUrls} onPressBeside={canReply ? reply : undefined} />}
        {showSecondLevel && (
          <ReplyPreview
            commentType={commentType}
            comment={commentData}
            authorUid={authorUid}
            authorTagTxt={authorTagTxt}
            onOpen={openThread}
          />
        )}
        <View style={styles.footer}>
          {Boolean(commentData.selection) && !disableSelection && <Text style={styles.pinned}>置顶</Text>}
          <Text style={styles.note}>{commentTimeFormat(commentData.createTime)}</Text>
          {showDelete && canDelete && (
            <Touchable hitSlop={slop(20)} onPress={remove}>
              <Text style={styles.delete}>删除</Text>
            </Touchable>
          )}
        </View>
      </View>
    </View>
  )
})

/**
 * A press on a picture opens the viewer at that picture, and a press on the gaps or the space
 * beside them replies, as on the text above. The outer area is hidden from screen readers and from
 * keyboard focus, because it would only repeat that reply button and would swallow the pictures as
 * separate elements. The viewer gets the plain addresses, without the thumbnail query. Keys are
 * positions, so the same address may occur twice.
 */
function Thumbnails({ imageUrls, onPressBeside }: { imageUrls: readonly string[]; onPressBeside?(): void }) {
  return (
    <Pressable accessible={false} tabIndex={-1} style={styles.thumbnails} onPress={onPressBeside}>
      {imageUrls.map((url, index) => (
        <Touchable key={index} aria-label="查看图片" onPress={() => ImageViewer.show({ imageUrls, index })}>
          <Image source={url + THUMBNAIL_QUERY} style={styles.thumbnail} />
        </Touchable>
      ))}
    </Pressable>
  )
}

/**
 * The body's left margin of 90 is the avatar's 72 plus the gap of 18, which puts the text right
 * under the names; change the three together. `writer` and `names` may shrink, so that a long
 * introduction gives way to the like button. `lastBody` works only because it stands after `body`
 * in the style list and overrides its padding and divider.
 */
const styles = StyleSheet.create({
  item: { paddingTop: '30px', paddingHorizontal: '30px' },
  opaque: { backgroundColor: Color.card },
  hotTag: { position: 'absolute', top: 0, left: 0, width: '64px', height: '64px' },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: '20px' },
  writer: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: '18px' },
  names: { flexShrink: 1, gap: '2px' },
  nameLine: { fontSize: '28px', lineHeight: '40px', color: Color.lightTextColor },
  name: { fontWeight: '500', color: Color.defaultTextColor },
  note: { fontSize: '22px', color: Color.lightTextColor },
  body: {
    marginLeft: '90px',
    paddingTop: '12px',
    paddingBottom: '28px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  lastBody: { paddingBottom: '40px', borderBottomWidth: 0 },
  content: { fontSize: '28px', lineHeight: '46px', color: Color.defaultTextColor },
  thumbnails: { flexDirection: 'row', flexWrap: 'wrap', gap: '10px', marginTop: '16px' },
  thumbnail: { width: '156px', height: '156px', borderRadius: '8px', backgroundColor: Color.page },
  footer: { flexDirection: 'row', alignItems: 'center', gap: '24px', marginTop: '18px' },
  pinned: { fontSize: '22px', color: Color.priceColor },
  delete: { fontSize: '22px', color: Color.gold },
})
