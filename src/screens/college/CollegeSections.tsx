import { Fragment, type ReactNode } from 'react'
import { View } from 'react-native'
import type { ChannelModule } from '@/api/answers/college'
import type { Course } from '@/api/answers/course'
import { Color } from '@/components/Color'
import { LineHeng } from '@/components/Line'
import { SectionTitle } from '@/components/lists/SectionTitle'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { rowsOf } from '@/store/merge'
import { CourseCover, LessonBadge } from './CourseCover'
import { CourseRow } from './CourseRow'
import { CoverCaption } from './CoverCaption'
import { openCourse } from './openCourse'
import { PriceOrStudy } from './PriceRow'

interface Props {
  title: string
  courseList: readonly Course[]
}

/** One section of the tab, in the layout that the server names. An empty or unknown one takes no space. */
export function CollegeSection({ title, formatType, courses }: ChannelModule) {
  const courseList = rowsOf(courses)
  if (courseList.length === 0) return null

  switch (formatType) {
    case 'BIG_PICTURE':
      return <CollegeBigPictureSection title={title} courseList={courseList} />
    case 'LEFT_RIGHT':
      return <CollegeLeftRightSection title={title} courseList={courseList} />
    case 'LIST':
      return <CollegeListSection title={title} courseList={courseList} />
    default:
      return null
  }
}

function CollegeBigPictureSection({ title, courseList: [course] }: Props) {
  if (!course) return null
  return (
    <Card title={title} hasDivider={false}>
      <Touchable activeOpacity={0.8} onPress={() => openCourse(course)}>
        <CourseCover picture={course.headPic} resizeTo={690} style={styles.bigCover}>
          <CoverCaption course={course} />
        </CourseCover>
      </Touchable>
    </Card>
  )
}

function CollegeLeftRightSection({ title, courseList }: Props) {
  return (
    <Card title={title}>
      <View style={styles.grid}>
        {courseList.map((course, index) => (
          <Touchable key={index} style={styles.cell} onPress={() => openCourse(course)}>
            <CourseCover picture={course.headPic} resizeTo={304} style={styles.cellCover}>
              <LessonBadge course={course} />
            </CourseCover>
            <Text numberOfLines={1} style={styles.cellTitle}>
              {course.shortTitle}
            </Text>
            {Boolean(course.subTitle) && (
              <Text numberOfLines={1} style={styles.cellSubTitle}>
                {course.subTitle}
              </Text>
            )}
            <PriceOrStudy course={course} />
          </Touchable>
        ))}
      </View>
    </Card>
  )
}

function CollegeListSection({ title, courseList }: Props) {
  return (
    <Card title={title}>
      {courseList.map((course, index) => (
        <Fragment key={index}>
          {index > 0 && <LineHeng style={styles.separator} />}
          <CourseRow course={course} resizeTo={304} titleLines={1} onPress={() => openCourse(course)} />
        </Fragment>
      ))}
    </Card>
  )
}

function Card({ title, hasDivider = true, children }: { title: string; hasDivider?: boolean; children: ReactNode }) {
  return (
    <View style={styles.card}>
      <SectionTitle title={title} titleStyle={styles.title} showMore={false} hiddenLine={!hasDivider} />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    marginTop: '30px',
    marginHorizontal: '30px',
    borderRadius: '8px',
    backgroundColor: Color.card,
    overflow: 'hidden',
  },
  title: { fontSize: '32px', color: Color.black },
  bigCover: { width: '690px', height: '388px' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: '60px', padding: '30px' },
  cell: { width: '304px', gap: '8px' },
  cellCover: { height: '171px', marginBottom: '8px', borderRadius: '8px' },
  cellTitle: { fontSize: '28px', fontWeight: 'bold', color: Color.defaultTextColor },
  cellSubTitle: { fontSize: '24px', color: Color.lightTextColor },
  separator: { marginHorizontal: '30px' },
})
