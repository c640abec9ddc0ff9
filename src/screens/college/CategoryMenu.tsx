import { View } from 'react-native'
import type { CourseCategory } from '@/api/answers/college'
import type { Id } from '@/api/answers/common'
import { Color } from '@/components/Color'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { isSameId } from '@/slices/paging'

interface Props {
  categoryList: readonly CourseCategory[]
  /** The first category is highlighted when this matches none. */
  currentId: Id
  onSelect(categoryId: number): void
}

export function CategoryMenu({ categoryList, currentId, onSelect }: Props) {
  const current = categoryList.find(({ categoryId }) => isSameId(categoryId, currentId)) ?? categoryList[0]

  return (
    <ScrollView role="tablist" aria-label="课程分类" style={styles.menu}>
      {categoryList.map((category, index) => (
        <Touchable
          key={index}
          role="tab"
          aria-selected={category === current}
          style={[styles.entry, category === current && styles.currentEntry]}
          onPress={() => onSelect(category.categoryId)}
        >
          {category === current && <View style={styles.bar} />}
          <Text numberOfLines={2} style={[styles.name, category === current && styles.currentName]}>
            {category.categoryName}
          </Text>
        </Touchable>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  menu: { width: '162px', flexGrow: 0, flexShrink: 0 },
  entry: { height: '120px', justifyContent: 'center', paddingHorizontal: '16px' },
  currentEntry: { backgroundColor: Color.card },
  bar: { position: 'absolute', top: '44px', left: 0, width: '6px', height: '32px', backgroundColor: Color.gold },
  name: { fontSize: '26px', textAlign: 'center', color: Color.descTextColor },
  currentName: { fontWeight: '500', color: Color.gold },
})
