import { useRef, useState } from 'react'
import { View, type ViewProps } from 'react-native'
import type { Evaluation } from '@/api/answers/consultation'
import { mainApi, submitApi } from '@/api/client'
import { Color } from '@/components/Color'
import { isBlank } from '@/components/format/blank'
import { withoutLineBreaks } from '@/components/format/lineBreaks'
import { dayTimeFormat } from '@/components/format/timeFormats'
import { Stars } from '@/components/Stars'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { showCommentInput } from '@/features/comments/CommentInput'
import { Toast } from '@/overlays/Toast'
import { useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { CommentTags } from './CommentTags'

interface Props extends Pick<ViewProps, 'onLayout'> {
  comment: Evaluation
  /** The adviser looks at it, who may reply once. */
  fromMaster?: boolean
}

/** The evaluation of an order, with the adviser's reply. */
export function MyComment({ comment, fromMaster = false, onLayout }: Props) {
  const masterName = useStore((state) => state.user.nickname) ?? ''
  const [sentReplies, setSentReplies] = useState<Evaluation['repeatList']>()
  const typed = useRef('')
  const replies = rowsOf(comment.repeatList?.length ? comment.repeatList : sentReplies)

  async function post() {
    const content = withoutLineBreaks(typed.current)
    if (isBlank(content)) {
      Toast.show({ message: '未输入评论内容, 不能发表' })
      return false
    }
    if (!(await submitApi(mainApi.consult.repeat, { params: { commentId: comment.commentId, content } }))) return false
    setSentReplies([{ name: masterName, content }])
    return true
  }

  function reply() {
    showCommentInput({
      post,
      getCommentTxt: () => typed.current,
      updateCommentTxt: (text) => (typed.current = text),
    })
  }

  return (
    <View style={styles.card} onLayout={onLayout}>
      <View style={styles.row}>
        <View style={styles.mark} />
        <Text role="heading" style={styles.title}>
          {fromMaster ? '买家评价' : '我的评价'}
        </Text>
      </View>
      <CommentTags tags={comment.tags} />
      <View style={styles.row}>
        <Stars score={comment.star ?? 0} size="32px" />
        <Text style={styles.note}>{comment.starDesc}</Text>
      </View>
      {Boolean(comment.content) && <Text style={styles.content}>{comment.content}</Text>}
      {replies.map(({ name, content }, index) => (
        <Text key={index} style={styles.reply}>
          {name}：{content}
        </Text>
      ))}
      {fromMaster && replies.length === 0 && (
        <View style={[styles.row, styles.spread]}>
          <Text style={styles.note}>{dayTimeFormat(comment.createTime)}</Text>
          <Touchable hitSlop={slop(24)} onPress={reply}>
            <Text style={styles.link}>回复TA</Text>
          </Touchable>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    gap: '24px',
    marginTop: '24px',
    marginHorizontal: '30px',
    padding: '30px',
    borderRadius: '12px',
    backgroundColor: Color.card,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: '16px' },
  spread: { justifyContent: 'space-between' },
  mark: { width: '6px', height: '30px', borderRadius: '3px', backgroundColor: Color.themeColor },
  title: { fontSize: '32px', fontWeight: 'bold', color: Color.defaultTextColor },
  note: { fontSize: '24px', color: Color.lightTextColor },
  content: { fontSize: '28px', lineHeight: '42px', fontWeight: 'bold', color: Color.defaultTextColor },
  reply: {
    padding: '20px',
    fontSize: '26px',
    lineHeight: '40px',
    color: Color.descTextColor,
    backgroundColor: Color._f8f8f8,
  },
  link: { fontSize: '26px', color: Color.lightBlue },
})
