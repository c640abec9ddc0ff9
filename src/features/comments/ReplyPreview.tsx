/*
 * Shows the replies that are stored with a comment as short lines in a box, and reports presses
 * through `onOpen`. A press on a line passes the id of that reply, while the box around it and the
 * link at the end pass none. The comment holds just the ids of its replies, so each line looks up
 * its own record in the store.
 */
import { Pressable, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { Arrow } from '@/components/Arrow'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import type { StoredComment } from '@/slices/comment'
import type { CommentType } from '@/slices/commentKinds'
import { CommenterNames, type Author } from './CommenterNames'
import { useComment } from './useComments'

/** The server sends this many replies with their comment. */
const PREVIEW_SIZE = 2

interface Props extends Author {
  commentType: CommentType
  comment: StoredComment
  /** With the id of the reply that was pressed, if any. */
  onOpen(replyId?: number): void
  style?: StyleProp<ViewStyle>
  linkStyle?: StyleProp<TextStyle>
}

/** The first replies under a comment, which lead to its thread. */
export function ReplyPreview({ comment, style, linkStyle, ...lineProps }: Props) {
  // `replyCount` is the total, whereas `replyList` holds the ids at hand, which may be fewer. The
  // link compares the total with the preview size: 2 replies give no link, 3 give one that
  // mentions 3.
  const { replyList, replyCount = 0 } = comment
  // Both are needed: a total without ids would leave an empty box, and a total of 0 hides the box
  // even if ids are present.
  if (!replyCount || !replyList?.length) return null

  // The wrapper drops the press event, which `onOpen` would otherwise receive as its `replyId`.
  const openThread = () => lineProps.onOpen()
  return (
    <Pressable accessible={false} tabIndex={-1} style={[styles.box, style]} onPress={openThread}>
      {replyList.map((replyId) => (
        <ReplyLine key={replyId} replyId={replyId} {...lineProps} />
      ))}
      {replyCount > PREVIEW_SIZE && (
        <Touchable style={styles.link} onPress={openThread}>
          <Text style={[styles.linkText, linkStyle]}>查看{replyCount}条全部回复</Text>
          <Arrow />
        </Touchable>
      )}
    </Pressable>
  )
}

type LineProps = Author & Pick<Props, 'commentType' | 'onOpen'> & { replyId: number }

/**
 * A component of its own because it calls a hook for one reply; the number of replies varies, so
 * the hook could not be called in the parent's loop.
 */
function ReplyLine({ commentType, replyId, onOpen, ...author }: LineProps) {
  const reply = useComment(commentType, replyId)
  // An id without a record yields no line. The total in the link is not affected by that.
  if (!reply) return null
  return (
    <Touchable onPress={() => onOpen(replyId)}>
      <Text style={styles.line}>
        <CommenterNames writer={reply.userInfo} answered={reply.replyUserInfo} nameStyle={styles.name} {...author} />：
        {reply.content}
      </Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  box: { gap: '18px', marginTop: '20px', padding: '20px', borderRadius: '12px', backgroundColor: Color._f8f8f8 },
  line: { fontSize: '26px', lineHeight: '38px', color: Color.descTextColor },
  name: { color: Color.black },
  link: { flexDirection: 'row', alignItems: 'center', marginVertical: '-8px' },
  linkText: { marginRight: '-8px', fontSize: '24px', color: Color.lightTextColor },
})
