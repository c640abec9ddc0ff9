/*
 * Lets the user choose a category for a question, and opens the question form with its id. The
 * categories are loaded into the store on mount, and by the same function on a retry. At first
 * only a few are shown, as coloured tiles that appear one after another. Expanding swaps the tiles
 * for a grid of all categories, and also changes the key under which a choice is recorded.
 */
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { useCallback, useEffect, useLayoutEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import { EEventId, stats } from '@/api/analytics'
import type { Category } from '@/api/answers/question'
import wantToAsk from '@/assets/qa/wantToAsk.png'
import { Color } from '@/components/Color'
import { backButton } from '@/components/headers/headerItems'
import { PageHeader } from '@/components/headers/PageHeader'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { ErrorState } from '@/components/states/ErrorState'
import { px, slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'
import { isIPhoneX } from '@/platform/deviceTraits'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { useTimeline } from './useTimeline'

/**
 * The length of this list is also the number of tiles shown before expanding, so a fifth pair of
 * colours would add a fifth tile.
 */
const tileColors = [
  ['#DEBE96', '#EED5A3'],
  ['#7878A3', '#9AA9CE'],
  ['#6CA9A6', '#9FCFD7'],
  ['#EC6B74', '#F6A1A9'],
] as const

const SERVER_BUSY = '系统服务忙，请稍后再试'

/**
 * The key becomes part of the property name: "click" is sent as "quickQuestionPage-click", with
 * the label as its value.
 */
const record = (key: 'visits' | 'click' | 'moretages-click', label: string) =>
  stats(EEventId.QuickQuestion, { [`quickQuestionPage-${key}`]: label })

/** The user picks a category to ask in. The server then picks the adviser. */
export default function QuickQuestion() {
  const { categoryList, isFetching, isError } = useStore((state) => state.quickQuestion.quickQuestion)
  const dispatch = useDispatch()
  const [showsAll, setShowsAll] = useState(false)

  // Must keep its identity between renders, since the layout effect below depends on it. A new
  // function each time would send the request again after every render.
  const load = useCallback(() => {
    // An answer with no categories is not an error to the request, so the user is told here.
    const callback = (loaded: readonly Category[]) => {
      if (loaded.length === 0) Toast.show({ message: SERVER_BUSY })
    }
    dispatch(Actions.quickQuestion.fetchFastQuotaCategory({ showLoading: true, callback }))
  }, [dispatch])
  useLayoutEffect(load, [load])

  // With no dependencies, this records one entry when the page mounts and one exit when it
  // unmounts, not on each render.
  useEffect(() => {
    record('visits', '进⼊')
    return () => record('visits', '退出')
  }, [])

  function goBack() {
    NavigationService.back()
    record('click', '快速提问标签⻚页-点击返回按钮')
  }

  function showAll() {
    setShowsAll(true)
    record('click', '快速提问标签⻚页-点击展开更更多按钮')
  }

  // The key depends on showsAll, so a category counts as picked from the full grid even if it was
  // also among the first tiles.
  function choose({ categoryId, categoryName }: Category) {
    NavigationService.push('QaOnline', { categoryId })
    if (showsAll) record('moretages-click', `快速提问标签页-点击展开后的标签-${categoryName}`)
    else record('click', `快速提问标签页-点击推荐的标签-${categoryName}`)
  }

  // The error state waits until fetching has ended, and never hides categories that are already
  // stored. With 4 categories there are 4 tiles and no link to expand; with 5, the link appears,
  // and the grid then shows all 5.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <PageHeader left={{ ...backButton(goBack), iconSize: styles.back }} />
      <Image source={wantToAsk} alt="你想问哪方面？" style={styles.picture} />
      {!isFetching && categoryList.length === 0 && (
        <ErrorState text={isError ? undefined : SERVER_BUSY} onRetry={load} />
      )}
      {showsAll ? (
        <QuickQuestionTags categories={categoryList} onItemClick={choose} />
      ) : (
        categoryList
          .slice(0, tileColors.length)
          .map((item, index) => (
            <QuickQuestionTile key={item.categoryId} item={item} index={index} onItemClick={choose} />
          ))
      )}
      {!showsAll && categoryList.length > tileColors.length && (
        <Touchable hitSlop={slop(24)} style={styles.more} onPress={showAll}>
          <Text style={styles.moreText}>展开更多</Text>
        </Touchable>
      )}
    </ScrollView>
  )
}

interface Choosing {
  onItemClick(category: Category): void
}

function QuickQuestionTile({ item, index, onItemClick }: Choosing & { item: Category; index: number }) {
  // Each tile starts 200 after the one before, and its timeline grows by 400. Tile 0 runs from 0
  // to 400. Tile 3 fades in from 600 to 900, rests at a scale of 0.95 until 1500 and reaches full
  // size at 1600.
  const delay = 200 * index
  const end = 2 * delay + 400
  const through = useTimeline(end)
  const opacity = through([delay, 0], [delay + 300, 1])
  // The times must not run backwards. For tile 0 the two middle points both fall on 300, which
  // causes no jump because they have the same value.
  const scale = through([delay, 1.08], [delay + 300, 0.95], [end - 100, 0.95], [end, 1])

  return (
    <Animated.View style={{ opacity, transform: [{ scale }] }}>
      <Touchable activeOpacity={0.8} onPress={() => onItemClick(item)}>
        <LinearGradient colors={tileColors[index] ?? tileColors[0]} start={[0, 0.5]} end={[1, 0.5]} style={styles.tile}>
          <Text numberOfLines={1} style={styles.tileText}>
            {item.categoryName}
          </Text>
        </LinearGradient>
      </Touchable>
    </Animated.View>
  )
}

/**
 * Mounted only on expanding, so its timeline starts then. The grid is opaque by 200 but goes on
 * rising until 500.
 */
function QuickQuestionTags({ categories, onItemClick }: Choosing & { categories: readonly Category[] }) {
  const through = useTimeline(500)
  const entrance = { opacity: through([0, 0], [200, 1]), transform: [{ translateY: through([0, 10], [500, 0]) }] }

  // The rows hold three tags and spread them to the edges. With 5 tags the last row has two, and
  // the filler takes the third place, so the second tag stays in the middle. A single leftover tag
  // already stands on the left.
  return (
    <Animated.View style={[styles.tags, entrance]}>
      {categories.map((category) => (
        <Touchable key={category.categoryId} style={styles.tag} onPress={() => onItemClick(category)}>
          <Text numberOfLines={1} style={styles.tagText}>
            {category.categoryName}
          </Text>
        </Touchable>
      ))}
      {categories.length % 3 === 2 && <View style={styles.filler} />}
    </Animated.View>
  )
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const

/**
 * The filler must be as wide as a tag, or the last row no longer lines up with those above.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: px(40) + BOTTOM_INSET },
  back: { width: '48px', height: '48px' },
  picture: { width: '460px', height: '192px', alignSelf: 'center', marginBottom: isIPhoneX() ? '100px' : '40px' },
  tile: { ...centred, height: '192px', marginBottom: '30px', marginHorizontal: '30px', borderRadius: '16px' },
  tileText: { fontSize: '42px', fontWeight: 'bold', color: Color._fff },
  more: { alignSelf: 'center', marginTop: '20px' },
  moreText: { fontSize: '28px', textDecorationLine: 'underline', color: Color.lightTextColor },
  tags: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: '30px',
    marginHorizontal: '30px',
  },
  tag: { ...centred, width: '210px', height: '96px', borderRadius: '8px', backgroundColor: Color.card },
  tagText: { fontSize: '28px', color: Color.descTextColor },
  filler: { width: '210px' },
})
