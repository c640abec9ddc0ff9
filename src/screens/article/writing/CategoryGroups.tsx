/*
 * Shows the article categories as groups of tiles and reports the choice to the parent, which owns
 * the selection. The list itself lives in the store: mounting requests it, and the groups are
 * worked out again on each render. An empty list shows either nothing, while loading, or an error
 * with a retry that repeats the same request.
 */
import { useCallback, useLayoutEffect } from 'react'
import { View } from 'react-native'
import type { ArticleCategory } from '@/api/answers/article'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { ErrorState } from '@/components/states/ErrorState'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'

interface Props {
  selected: readonly ArticleCategory[]
  /**
   * Receives the whole new selection: one category, or an empty array after deselecting.
   */
  onChange(selected: readonly ArticleCategory[]): void
}

const GROUP_COLOR = '#CAA85D'

/**
 * A type that isn't listed here still gets a group of its own, under the fallback heading.
 */
const titles: Partial<Record<string, string>> = {
  WEALTH_PLAN: '财务规划',
  WEALTH_INVEST: '投资理财',
  MARKET_INSIGHT: '市场洞察',
}

/** Loads the categories and groups them by type, the last type first. At most one is selected. */
export function CategoryGroups({ selected, onChange }: Props) {
  const { categoryList, isFetching } = useStore((state) => state.tag)
  const categories = rowsOf(categoryList)
  const dispatch = useDispatch()

  // Kept stable so that the effect below runs on mount and not after every render, which would
  // request the list again and again.
  const load = useCallback(() => void dispatch(Actions.tag.fetchCatagoryList()), [dispatch])
  // A layout effect starts the request before the first paint. Until then the list may be empty
  // with nothing being fetched, which is the state that shows the error.
  useLayoutEffect(load, [load])

  // Categories that are already in the store stay visible during a new request, and also if it
  // fails.
  if (categories.length === 0) {
    // The request brings the loading overlay with it.
    return isFetching ? null : <ErrorState text="文章分类加载失败" onRetry={load} />
  }

  // A Set keeps the order of first appearance, so types A, B, A, C become C, B, A.
  const types = [...new Set(categories.map(({ categoryType }) => categoryType))].reverse()

  function renderCategory(category: ArticleCategory) {
    // Compared by id, because the selected category may be a different object from the one in the
    // list, for example one that came with a saved article.
    const isSelected = selected.some(({ categoryId }) => categoryId === category.categoryId)
    return (
      <Touchable
        key={category.categoryId}
        aria-selected={isSelected}
        style={[styles.category, isSelected && styles.selected]}
        onPress={() => onChange(isSelected ? [] : [category])}
      >
        <Text numberOfLines={2} style={[styles.name, isSelected && styles.selectedName]}>
          {category.categoryName}
        </Text>
        {isSelected && <Icon name="article_selected" size={styles.mark} style={styles.mark} />}
      </Touchable>
    )
  }

  return types.map((type) => (
    <View key={type} style={styles.group}>
      <Text role="heading" style={styles.title}>
        {titles[type] ?? '其他'}
      </Text>
      <View style={styles.row}>
        {categories.filter(({ categoryType }) => categoryType === type).map(renderCategory)}
      </View>
    </View>
  ))
}

/**
 * A tile takes 210 plus two margins of 10, so three need 690 of the row's 691.
 */
const styles = StyleSheet.create({
  group: { marginTop: '40px' },
  title: { marginLeft: '10px', fontSize: '25px', fontWeight: 'bold', color: GROUP_COLOR },
  // Three fill a row exactly. The spare pixel keeps the third from wrapping by a rounding error.
  row: { width: '691px', flexDirection: 'row', flexWrap: 'wrap' },
  category: {
    width: '210px',
    height: '88px',
    marginTop: '20px',
    marginHorizontal: '10px',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: '8px',
    borderColor: Color.divider,
    backgroundColor: Color._eee,
    overflow: 'hidden',
  },
  selected: { borderColor: GROUP_COLOR, backgroundColor: Color.card },
  name: { fontSize: '26px', fontWeight: 'bold', color: Color.descTextColor, textAlign: 'center' },
  selectedName: { color: GROUP_COLOR },
  mark: { position: 'absolute', top: 0, right: 0, width: '36px', height: '33px' },
})
