/*
 * Pages through the articles of one module, which the route names by moduleId and which the store
 * keeps under that same id.
 */
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { GoneState } from '@/components/states/GoneState'
import { StyleSheet } from '@/components/StyleSheet'
import { NewsItem } from '@/features/articles/NewsItem'
import { numberParam, textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

/** All articles of one section of an institution's page. */
export default function InsArticleList({ route }: ScreenProps<'InsArticleList'>) {
  // A param that is not a number becomes 0, and 0 stands for no module at all: GoneState is shown
  // and nothing is fetched.
  const instituteModuleId = numberParam(route.params.moduleId) ?? 0
  const section = useStore((state) => state.instArticleList[instituteModuleId])
  const dispatch = useDispatch()

  useHeader({ title: textParam(route.params.moduleName) })

  // Stays below the hooks, which have to run in the same order on every render.
  if (!instituteModuleId) return <GoneState />
  // The list adds its paging fields to each request; reloadKey ties what is loaded to the module.
  return (
    <BaseListComponent
      dataList={section?.articleList}
      paging={section}
      fetchData={(load) =>
        dispatch(Actions.instArticleList.fetchList({ ...load, pageSize: PAGE_SIZE, instituteModuleId }))
      }
      reloadKey={instituteModuleId}
      keyExtractor={({ articleId }) => String(articleId)}
      renderItem={({ item }) => <NewsItem showTime topicData={item} />}
      emptyText="暂无文章"
      style={styles.list}
    />
  )
}

const styles = StyleSheet.create({
  list: { backgroundColor: Color.card },
})
