/*
 * Takes the last step before publishing: the user picks a cover and a category for the text that
 * came with the route params. Both start from the params, live in local state and are copied out
 * on each change for the editor beneath. The header's button runs post, which checks the input,
 * publishes and, on success, closes the whole writing stack.
 */
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { setParamCatagoryListAndCover } from '@/api/richTextImages'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { withoutAsking } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import type { ScreenProps } from '@/navigation/routes'
import { Toast } from '@/overlays/Toast'
import { rowsOf } from '@/store/merge'
import { PillButton } from './PillButton'
import { CategoryGroups } from './writing/CategoryGroups'
import { CoverBlock } from './writing/CoverBlock'
import { publish } from './writing/saveArticle'

export default function PostArticle({ route: { params } }: Pick<ScreenProps<'PostArticle'>, 'route'>) {
  // The defaults apply to undefined alone, so the cover block is shown unless useCover arrives as
  // false.
  const { title = '', contentHtml, useCover = true } = params
  const [cover, setCover] = useState(params.cover ?? null)
  const [category, setCategory] = useState(rowsOf(params.category))

  // For the editor beneath, which may save a draft or come here again.
  useEffect(() => setParamCatagoryListAndCover({ category, cover, useCover }), [category, cover, useCover])

  // The checks stop at the first thing missing, so the user gets one message at a time: body, then
  // cover, then category.
  async function post() {
    if (!contentHtml) return Toast.show({ message: '内容不能为空' })
    if (!cover) return Toast.show({ message: '请添加一张封面' })
    if (category.length === 0) return Toast.show({ message: '请选择一项文章类别' })
    const imgUriList = rowsOf(params.imgUriList)
    // Taken before publishing starts, since the user can move elsewhere while it runs.
    const isStillHere = NavigationService.rememberScreen()
    // The local values stand after the spread, so they replace the older cover and category in
    // params. A falsy result ends here and leaves the screen with its choices in place for another
    // try.
    if (!(await publish({ ...params, title, contentHtml, imgUriList, cover, useCover, category }))) return
    // The user may have followed a push meanwhile.
    const showsList = isStillHere()
    // Has to come after the question above, because dismissing the stack takes this screen away
    // too. The editor's leave guard is skipped, as a published text needs no offer to save a
    // draft.
    withoutAsking(() => NavigationService.dismiss('ArticlePostStack'))
    if (showsList) NavigationService.navigate('ArticleMasterList')
  }

  // A new button is handed over on each render, because post closes over the current cover and
  // category.
  useHeader({ background: Color._f8f8f8, bottomLine: true, right: <PillButton text="发布" onPress={post} /> })

  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.page}>
        <Text role="heading" style={styles.title}>
          添加文章封面
        </Text>
        {useCover && <CoverBlock cover={cover} onChange={setCover} />}
        <View style={styles.section}>
          <Text role="heading" style={styles.title}>
            选择文章分类
          </Text>
          <Text style={styles.subTitle}>最多1项</Text>
        </View>
        <CategoryGroups selected={category} onChange={setCategory} />
      </ScrollView>
    </View>
  )
}

/**
 * The bottom padding is a sum, so it needs px to get a number; adding the inset to a '60px' string
 * would join the two as text.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Color._f8f8f8 },
  page: { paddingHorizontal: '30px', paddingTop: '60px', paddingBottom: px(60) + BOTTOM_INSET },
  section: { marginTop: '70px', flexDirection: 'row', alignItems: 'baseline', gap: '20px' },
  title: { fontSize: '42px', fontWeight: 'bold', color: Color.defaultTextColor },
  subTitle: { fontSize: '24px', color: Color.lightTextColor },
})
