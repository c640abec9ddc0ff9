/*
 * Floats a button above the bottom edge that opens the comment input for a topic, and passes the
 * posted comment on to the store.
 */
import type { Id } from '@/api/answers/common'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { COMMENT_TYPE_TOPIC } from '@/features/comments/CommentItem'
import { useCommentInput } from '@/features/comments/useCommentInput'
import { Actions } from '@/store/actions'
import { useDispatch } from '@/store/hooks'

/** The floating button with which the user states their view on a topic. */
export function SayMyTopic({ topicId }: { topicId: Id }) {
  const openInput = useCommentInput()
  const dispatch = useDispatch()

  // The address pairs the id with a comment type, because outerId alone does not say what kind of
  // thing it belongs to.
  const write = () =>
    openInput({
      address: { commentType: COMMENT_TYPE_TOPIC, outerId: topicId },
      placeholder: '说说我的观点',
      keepsLineBreaks: true,
      // Runs with the new comment once it is posted. This component keeps no comments itself, so
      // the store is how others get to see it.
      onPosted: (comment) => dispatch(Actions.comment.addTopicNewComment(comment)),
    })

  return (
    <BlockButton
      text="说说我的观点"
      iconName="topic_say"
      btnCellStyle={styles.button}
      btnTextStyle={styles.text}
      onPress={write}
    />
  )
}

/**
 * The button is positioned absolutely and takes up no room, so the content beneath has to leave
 * space for it. Its offset is a sum with BOTTOM_INSET, which needs px(40) as a number; the string
 * '40px' could not be added.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    bottom: px(40) + BOTTOM_INSET,
    alignSelf: 'center',
    paddingHorizontal: '56px',
    borderRadius: '44px',
    backgroundColor: Color.themeColor,
    boxShadow: [{ offsetX: 0, offsetY: '8px', blurRadius: '24px', color: 'rgba(22, 114, 250, 0.3)' }],
  },
  text: { fontSize: '30px', color: Color._fff },
})
