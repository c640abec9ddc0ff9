/*
 * Turns three lists of a topic into titled sections, one below the other. Each list is mapped to
 * rows and handed to a shared section component, which adds the heading and the dividers. Courses
 * and questions are drawn by components of their own, while the article row is defined here.
 */
import { Children, type ReactNode } from 'react'
import { View } from 'react-native'
import type { RelatedArticle, TopicExtras } from '@/api/answers/topic'
import { Color } from '@/components/Color'
import { LineHeng } from '@/components/Line'
import { Avatar } from '@/components/pictures/Avatar'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { StoredQaItem } from '@/features/questions/QaItem'
import { NavigationService } from '@/navigation/NavigationService'
import { rowsOf } from '@/store/merge'
import { RelativeRecommendCourse } from './RelativeRecommendCourse'

/** The courses, questions and articles that belong to a topic. */
export function RelativeRecommend({ topic: { courses, quotaList, articles } }: { topic: TopicExtras }) {
  // Several lessons of one course may be listed, so a course's key joins courseId and lessonId.
  // Questions are passed on by id alone.
  return (
    <>
      <Section title="相关讲堂">
        {rowsOf(courses).map((course) => (
          <RelativeRecommendCourse key={`${course.courseId}/${course.lessonId}`} course={course} />
        ))}
      </Section>
      <Section title="相关问答">
        {rowsOf(quotaList).map(({ quotaId }) => (
          <StoredQaItem key={quotaId} quotaId={quotaId} hasMastIcon />
        ))}
      </Section>
      <Section title="相关文章">
        {rowsOf(articles).map((article) => (
          <ArticleCell key={article.articleId} article={article} />
        ))}
      </Section>
    </>
  )
}

/**
 * Children must be an array, which a mapped list is when it stands as the only child. A single
 * element written out by hand has no length to test and does not fit the type.
 */
function Section({ title, children }: { title: string; children: readonly ReactNode[] }) {
  // Drops the heading together with the rows, so an empty list leaves no bare title on the page.
  if (children.length === 0) return null
  // A divider goes before every row but the first, so three rows get two dividers and none at the
  // ends. Children.map derives the key of each wrapping fragment from its row, which is why the
  // fragments carry none.
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <View style={styles.mark} />
        <Text role="heading" style={styles.heading}>
          {title}
        </Text>
      </View>
      {Children.map(children, (row, index) => (
        <>
          {index > 0 && <LineHeng style={styles.divider} />}
          {row}
        </>
      ))}
    </View>
  )
}

function ArticleCell({ article }: { article: RelatedArticle }) {
  // The Avatar field is left out here because it shares its name with the imported component. A
  // local variable of that name would hide the component, and the tag below would render the
  // field's value instead.
  const { articleId, title, showName } = article
  // Boolean() turns an empty avatar link into false, so that no bare string ends up as a child of
  // the View.
  return (
    <Touchable style={styles.article} onPress={() => NavigationService.navigate('ArticleDetail', { articleId })}>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <View style={styles.author}>
        {Boolean(article.Avatar) && <Avatar imgUri={article.Avatar} avatarSize="40px" />}
        <Text numberOfLines={1} style={styles.name}>
          {showName}
        </Text>
      </View>
    </Touchable>
  )
}

/**
 * The name may shrink, so a long one is cut to its single line instead of pushing past the row's
 * edge.
 */
const styles = StyleSheet.create({
  section: { marginTop: '30px', backgroundColor: Color.card },
  head: { flexDirection: 'row', alignItems: 'center', gap: '14px', paddingTop: '32px', paddingHorizontal: '30px' },
  mark: { width: '6px', height: '28px', borderRadius: '3px', backgroundColor: Color.themeColor },
  heading: { fontSize: '32px', fontWeight: 'bold', color: Color.defaultTextColor },
  divider: { marginHorizontal: '30px' },
  article: { gap: '18px', padding: '30px' },
  title: { fontSize: '32px', lineHeight: '46px', color: Color.defaultTextColor },
  author: { flexDirection: 'row', alignItems: 'center', gap: '12px' },
  name: { flexShrink: 1, fontSize: '24px', color: Color.lightTextColor },
})
