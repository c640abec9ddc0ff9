/*
 * Runs the real navigator on a prepared answer, to check that a message from an article's page
 * opens the picture viewer only while the article is the screen in front.
 */
import { screen } from '@testing-library/react-native'
import { NavigationService } from '@/navigation/NavigationService'
import { answer } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { shownPage } from '@/testing/page'

test('a script in an article cannot open a picture over another screen', async () => {
  answer('article/info', { article: { articleId: 12, title: '标题', content: '<img src="a.png">' } })
  const { run } = await renderNavigator({ as: 'adviser' })
  await run(NavigationService.reset, () => NavigationService.navigate('ArticleDetail', { articleId: 12 }))
  // Kept for later, because the same page posts both while covered and after the return.
  const article = shownPage()

  await run(() => NavigationService.navigate('Asset'))
  await article.post({ clickImgIndex: 0 })
  expect(screen.queryByLabelText('图片 1/1')).toBeNull()

  await run(NavigationService.back)
  // Opening now shows that the message itself works, so the earlier null was due to the covering
  // screen.
  await article.post({ clickImgIndex: 0 })
  expect(screen.getByLabelText('图片 1/1')).toBeTruthy()
})
