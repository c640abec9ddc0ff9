/*
 * The step in which a question gets its category. It holds no state: the parent owns selectedId, a
 * press reports the id through onSelect, and the mark moves once the parent passes the new value
 * back. Going back and submitting are left to the parent too.
 */
import { View } from 'react-native'
import type { Category } from '@/api/answers/question'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { ScrollView } from '@/components/ScrollView'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'

/**
 * An undefined selectedId means that nothing is chosen yet. onSubmit gets no argument, since the
 * parent already knows the selection.
 */
interface Props {
  categories: readonly Category[]
  selectedId: number | undefined
  onSelect(categoryId: number): void
  onBack(): void
  onSubmit(): unknown
}

/**
 * The submit button is compared with undefined and not tested for truth, so a category with id 0
 * would still count as chosen.
 */
export function CategoryPage({ categories, selectedId, onSelect, onBack, onSubmit }: Props) {
  return (
    <>
      <View style={styles.header}>
        <Text role="heading" style={styles.title}>
          选择问题分类
        </Text>
        <Text style={styles.subtitle}>帮助平台对问答进行归类</Text>
        <Touchable aria-label="上一步" hitSlop={slop(20)} style={styles.back} onPress={onBack}>
          <Icon name="backCircleShadow" size="big" />
        </Touchable>
      </View>
      <ScrollView role="radiogroup" contentContainerStyle={styles.grid}>
        {categories.map(({ categoryId, categoryName }) => {
          // Ids are compared, not objects, so the selection survives a newly fetched list. The ids
          // also serve as keys and must be unique.
          const isSelected = categoryId === selectedId
          return (
            <Touchable
              key={categoryId}
              role="radio"
              aria-checked={isSelected}
              style={[styles.cell, isSelected && styles.selectedCell]}
              onPress={() => onSelect(categoryId)}
            >
              <Text numberOfLines={1} style={[styles.name, isSelected && styles.selectedName]}>
                {categoryName}
              </Text>
              {isSelected && <Icon name="article_selected" style={styles.check} />}
            </Touchable>
          )
        })}
      </ScrollView>
      <ThemeButton text="提交" disabled={selectedId === undefined} buttonWrapStyle={styles.submit} onPress={onSubmit} />
    </>
  )
}

/**
 * Two cells and their gap take 332 + 24 + 332 = 688px, with the side padding 748px; a narrower
 * grid would wrap to one column. Unselected cells have a border in their own background colour, so
 * selecting one changes colours but not its size. The back button is positioned absolutely and
 * leaves the title centred; the check mark sits in the cell's corner, clipped by overflow.
 */
const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: '10px', paddingVertical: '44px' },
  title: { fontSize: '34px', fontWeight: 'bold', color: Color.defaultTextColor },
  subtitle: { fontSize: '24px', color: Color.lightTextColor },
  back: { position: 'absolute', top: '44px', left: '30px' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: '24px', paddingHorizontal: '30px' },
  cell: {
    width: '332px',
    height: '96px',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: '2px',
    borderRadius: '8px',
    borderColor: Color._f8f8f8,
    backgroundColor: Color._f8f8f8,
    overflow: 'hidden',
  },
  selectedCell: { borderColor: Color.gold, backgroundColor: Color._fffefa },
  name: { fontSize: '28px', color: Color.defaultTextColor },
  selectedName: { fontWeight: '500', color: Color.gold },
  check: { position: 'absolute', top: 0, right: 0 },
  submit: { marginTop: '20px', marginBottom: '30px', marginHorizontal: '30px' },
})
