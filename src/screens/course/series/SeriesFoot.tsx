import { View } from 'react-native'
import { Arrow } from '@/components/Arrow'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { CommentRow } from '@/features/comments/CommentRow'
import { NavigationService } from '@/navigation/NavigationService'
import { ECommentTypeData } from '@/slices/commentKinds'
import type { StoredCourse } from '@/slices/course'

/** What follows the tabs of a series: the author's consultation service, and the selected comments. */
export function SeriesFoot({
  course: { consultId, consultTitle, commentList = [], author },
}: {
  course: StoredCourse
}) {
  const openConsultation = () => consultId && NavigationService.navigate('ConsultationDetail', { consultId })

  return (
    <>
      {Boolean(consultTitle) && (
        <Touchable style={[styles.block, styles.consultation]} onPress={openConsultation}>
          <Text style={styles.title}>TA的咨询服务</Text>
          <Text numberOfLines={1} style={styles.service}>
            {consultTitle}
          </Text>
          <Arrow />
        </Touchable>
      )}
      {commentList.length > 0 && (
        <View style={styles.block}>
          <Text role="heading" style={[styles.title, styles.heading]}>
            精选留言
          </Text>
          {commentList.map((commentId, index) => (
            <CommentRow
              key={commentId}
              commentId={commentId}
              commentType={ECommentTypeData.lesson}
              authorUid={author?.uid}
              showLike={false}
              showDelete={false}
              canReply={false}
              disableSelection
              isEnd={index === commentList.length - 1}
            />
          ))}
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  block: { marginTop: '20px', backgroundColor: Color.card },
  consultation: {
    height: '104px',
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: '30px',
    paddingRight: '12px',
  },
  title: { fontSize: '30px', fontWeight: 'bold', color: Color.defaultTextColor },
  service: { flex: 1, marginLeft: '30px', fontSize: '26px', textAlign: 'right', color: Color.lightTextColor },
  heading: { paddingTop: '30px', paddingHorizontal: '30px' },
})
