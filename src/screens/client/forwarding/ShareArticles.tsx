/*
 * Lists the adviser's forwarded articles with the time of each share, and opens an article on a
 * press. One store object supplies both the rows and the paging state, and the list's load
 * requests are dispatched as they come. Entries without an article are filtered out before
 * rendering, which the cell relies on.
 */
import { Image } from 'expo-image'
import { memo } from 'react'
import { View } from 'react-native'
import type { SharedArticle } from '@/api/answers/ifa'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { commentTimeFormat } from '@/components/format/timeFormats'
import { LineHeng } from '@/components/Line'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { signedInOnly } from '@/components/states/signedInOnly'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

/** The articles that the adviser has forwarded. */
export default signedInOnly(function ShareArticles() {
  const history = useStore((state) => state.ifa.articleObj)
  const dispatch = useDispatch()

  // The filter must stay in front of the cell, which destructures the article at once and would
  // throw on a missing one. Before the first answer articles may be undefined, and so is the
  // list's data.
  return (
    <BaseListComponent
      dataList={history.articles?.filter(({ article }) => article)}
      paging={history}
      fetchData={(load) => dispatch(Actions.ifa.fetchShareArticles(load))}
      // An article may have been forwarded more than once.
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => <SharedArticleCell {...item} />}
      ItemSeparatorComponent={LineHeng}
      contentContainerStyle={styles.list}
    />
  )
})

/**
 * The item is spread into props, so memo compares its fields one by one; a new item object with
 * the same article and share time does not render again.
 */
const SharedArticleCell = memo(function SharedArticleCell({ article, shareTime }: SharedArticle) {
  const { articleId, articleType, title, cover } = article
  // Imported articles have a page of their own; both routes take the same articleId.
  const route = articleType === 'LCS_IMPORT' ? 'OnlyShareArticleDetail' : 'ArticleDetail'

  return (
    <Touchable style={styles.row} onPress={() => NavigationService.navigate(route, { articleId })}>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <Text style={styles.time}>{commentTimeFormat(shareTime)}</Text>
      </View>
      <Image source={resizeImgUrl(cover, 236)} alt="" style={styles.cover} />
    </Touchable>
  )
})

/**
 * The cover's width of 236px is also the size given to resizeImgUrl, so change both together.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: BOTTOM_INSET },
  row: {
    flexDirection: 'row',
    gap: '30px',
    paddingVertical: '40px',
    paddingHorizontal: '30px',
    backgroundColor: Color.card,
  },
  texts: { flex: 1, justifyContent: 'space-between' },
  title: { fontSize: '30px', lineHeight: '44px', fontWeight: '600', color: Color._000_85 },
  time: { fontSize: '22px', color: Color.lightTextColor },
  cover: { width: '236px', height: '144px', borderRadius: '12px', backgroundColor: Color.page },
})
