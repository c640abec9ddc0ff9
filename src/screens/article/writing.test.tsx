/*
 * Runs the two steps of writing an article, the editor and the publishing screen, against a
 * simulated server, phone and web page. The editor tests go through the real navigator and a page
 * script that answers requests for its content, while most publishing tests render that screen
 * alone with ready-made parameters. Answers, refusals and dropped or held requests are set up
 * before the press that triggers them. The results are read from toasts, sent requests, the store
 * and the open screens.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import type { ArticleCategory } from '@/api/answers/article'
import { getParamCatagoryListAndCover, setParamCatagoryListAndCover } from '@/api/richTextImages'
import { Navigator } from '@/app/Navigator'
import { NavigationService } from '@/navigation/NavigationService'
import type { Routes } from '@/navigation/routes'
import { phone } from '@/platform/phone.web'
import { Actions } from '@/store/actions'
import { callsOf, renderInApp, settle } from '@/testing/app'
import { answer, drop, hold, refuse, sentTo } from '@/testing/backEnd'
import { renderNavigator } from '@/testing/navigator'
import { shownPage } from '@/testing/page'
import { press as pressButton } from '@/testing/steps'
import PostArticle from './PostArticle'

const category: ArticleCategory[] = [{ categoryId: 1, categoryName: '基金', categoryType: 'WEALTH_INVEST' }]
const articleData = {
  articleId: 3,
  title: '旧文',
  content: '旧',
  cover: 'https://a.test/c.jpg',
  category,
  createTime: 7,
  releaseTime: 8,
  likeCount: 9,
}
const picture = { uri: 'file:///a.png', width: 10, height: 10, fileSize: 1, mimeType: 'image/png', base64: 'AAAA' }

const routeWith = <Params,>(params: Params) => ({ key: 'screen', name: 'Screen', params })

/**
 * Waits for the work that the press starts, so a test can check its outcome on the next line.
 */
async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }))
  await settle()
}

/**
 * What the app has sent to the page so far, oldest first, parsed from JSON.
 */
const commands = () => shownPage().received.map((text): { type: string; data: { id: string } } => JSON.parse(text))

/** Simulates an editor page that holds this body. */
async function loadEditor(html: string) {
  await shownPage().load()
  // The body is encoded twice: the inner call makes the JSON message, the outer one turns that
  // text into a string literal inside the script.
  shownPage().run(`document.addEventListener('message', function (event) {
    if (event.data.includes('GET_CONTENT_HTML')) postMessage(${JSON.stringify(JSON.stringify({ type: 'CONTENT_HTML_RESPONSE', data: html }))})
  })`)
  // Sent last, so the page can already answer when the app learns that the editor is ready.
  await shownPage().post({ type: 'ZSS_INITIALIZED' })
}

async function write(html: string, params: Routes['WriteArticle'] = { articleData }) {
  const app = await renderInApp(<Navigator />, { as: 'adviser' })
  await act(async () => NavigationService.navigate('WriteArticle', params))
  await settle()
  await loadEditor(html)
  return app
}

/**
 * Without overrides this is a complete new article that can be published, so each test changes
 * just the part it is about.
 */
const post = (params: Routes['PostArticle'] = {}) =>
  renderInApp(
    <PostArticle
      route={routeWith({ title: '题', contentHtml: '文', cover: { uri: articleData.cover }, category, ...params })}
    />,
    { as: 'adviser' },
  )

let dismiss: jest.SpyInstance
beforeEach(() => {
  jest.useFakeTimers()
  // The spy still calls the real function; it only records that the screen was asked to close.
  dismiss = jest.spyOn(NavigationService, 'dismiss')
})

describe('writing', () => {
  // The limit applies to the text alone. If the tags or the trailing &nbsp; counted, the body of
  // 20,000 characters would already be refused.
  test.each([
    [20_000, 1, []],
    [20_001, 0, ['正文字数超限制']],
  ])('a body of %i characters opens the next step %i times', async (length, steps, toasts) => {
    const app = await write(`<p>${'字'.repeat(length)}&nbsp;</p>`)
    const navigate = jest.spyOn(NavigationService, 'navigate')
    await press('下一步')
    expect(navigate).toHaveBeenCalledTimes(steps)
    expect(app.toasts()).toEqual(toasts)
  })

  // A draft is saved under its own id, 3, and keeps its createTime. A published article is sent
  // with id 0, so the draft becomes a separate entry. In both cases the store takes the id from
  // the answer, 44.
  test.each([
    ['a draft is updated', 'draftList', 3, 7],
    ['a published article gets a new draft', 'articleList', 0, expect.any(String)],
  ] as const)('%s, with a title cut to its limit', async (_, navFrom, articleId, createTime) => {
    const app = await write('<p>新</p>', { articleData, navFrom })
    answer('article/master_add', { articleId: 44 })
    fireEvent.changeText(screen.getByPlaceholderText('请输入文章标题'), '题'.repeat(60))
    await press('关闭')
    await press('保存草稿')
    expect(sentTo('article/master_add')).toMatchObject([
      { articleId, title: '题'.repeat(50), cover: articleData.cover, category },
    ])
    expect(app.state().articleMasterList.draft.list).toMatchObject([{ articleId: 44, brief: '新', createTime }])
    expect(NavigationService.isOpen('ArticlePostStack')).toBe(false)
  })

  test('a blank title blocks the next step, and a blank body is passed on as empty', async () => {
    const navigate = jest.spyOn(NavigationService, 'navigate')
    await write('<p>&nbsp;</p><p><br></p>')
    const title = screen.getByPlaceholderText('请输入文章标题')
    fireEvent.changeText(title, ' \u3000')
    expect(screen.getByRole('button', { name: '下一步' })).toBeDisabled()

    fireEvent.changeText(title, ' 题 ')
    await press('下一步')
    expect(navigate).toHaveBeenCalledWith('PostArticle', expect.objectContaining({ title: '题', contentHtml: '' }))
  })

  // Closing here would lose the text, so the editor must stay open, and without the loading
  // overlay that would block it.
  test('a draft whose save gets no response stays open', async () => {
    const app = await write('文')
    drop('article/master_add')
    await press('关闭')
    await press('保存草稿')
    expect(app.toasts()).toEqual(['网络不给力，请稍后再试'])
    expect(screen.queryByLabelText('加载中')).toBeNull()
    expect(NavigationService.isOpen('ArticlePostStack')).toBe(true)
  })

  // These values are held outside the screen's own state, so the next article would start with
  // them if unmounting didn't clear them.
  test('cover and category do not outlive their article', async () => {
    await write('', {})
    setParamCatagoryListAndCover({ cover: { uri: articleData.cover }, useCover: true, category })
    screen.unmount()
    expect(getParamCatagoryListAndCover()).toMatchObject({ cover: null, category: [] })
  })

  // The last case changes the address to .heic but keeps the mimeType image/png, so it is the
  // address that decides whether the size is checked.
  test.each([
    ['the 50th picture is inserted', 49, picture, [], 1],
    ['the 51st picture is refused', 50, picture, ['富文本最多只允许插入50张图片'], 0],
    ['a large PNG is refused', 0, { ...picture, fileSize: 5_120_001 }, ['图片大于5M，无法上传'], 0],
    ['another file type is not checked for its size', 0, { ...picture, uri: 'file:///a.heic', fileSize: 9e6 }, [], 1],
  ])('%s', async (_, pictureCount, picked, toasts, inserted) => {
    phone.answers['Photos.pick'] = [picked]
    const app = await write('<img src="a">'.repeat(pictureCount))
    await press('插入图片')
    // With 50 pictures the refusal comes at the first button, before there is a choice between
    // album and camera.
    if (pictureCount < 50) await press('相册')
    expect(app.toasts()).toEqual(toasts)
    expect(commands().filter(({ type }) => type === 'INST_IMAGE')).toHaveLength(inserted)
  })

  test('a refused camera is explained, and does not open', async () => {
    phone.answers['Permissions.check'] = 'blocked'
    await write('')
    await press('插入图片')
    await press('拍照')
    expect(screen.getByText('请在设置中开启存储权限')).toBeTruthy()
    expect(callsOf('Photos.pick')).toEqual([])
  })

  // The app has to keep its own copy of the text and of the picture data, since the page loses
  // both when it is killed.
  test('a page that the system has killed is restored with its text and pictures', async () => {
    phone.answers['Photos.pick'] = [picture]
    await write('')
    await press('插入图片')
    await press('相册')
    const id = commands().at(-1)?.data.id
    // The page reports the picture with an empty src. The id from the insert command is what leads
    // back to the data, AAAA, when the text is restored.
    await shownPage().post({ type: 'CONTENT_CHANGE', data: `新<img id="${id}" src="">` })
    await shownPage().kill()
    // The new page starts empty, so the restored text can only come from the app.
    await loadEditor('')
    expect(commands()).toContainEqual({
      type: 'SET_CONTENT_HTML',
      data: `新<img id="${id}" src="data:image/png;base64,AAAA">`,
    })
  })
})

describe('publishing', () => {
  // Each case spoils one part of a complete article. The check happens before sending, so no
  // request may go out.
  test.each([
    [{ contentHtml: '' }, '内容不能为空'],
    [{ cover: null }, '请添加一张封面'],
    [{ category: [] }, '请选择一项文章类别'],
  ])('%j is not sent', async (params, toast) => {
    const app = await post(params)
    await press('发布')
    expect(app.toasts()).toEqual([toast])
    expect(sentTo('article/master_add')).toEqual([])
  })

  // The heading belongs to the type WEALTH_INVEST, so seeing it proves that the second request
  // filled the list.
  test('categories that failed to load offer a retry', async () => {
    drop('tag/category_list')
    await post()
    await press('重试')
    expect(screen.getByText('投资理财')).toBeTruthy()
    expect(screen.queryByText('重试')).toBeNull()
  })

  // The distinct types in order of appearance are WEALTH_PLAN, NEW and MARKET_INSIGHT. Reversed,
  // they give the ids 3, then 1, then 0 and 2, as the order within a group is kept.
  test('the groups are in reverse order, and a second press deselects', async () => {
    const types = ['WEALTH_PLAN', 'NEW', 'WEALTH_PLAN', 'MARKET_INSIGHT']
    answer('tag/category_list', {
      categoryList: types.map((categoryType, id) => ({ categoryId: id, categoryName: `类${id}`, categoryType })),
    })
    await post()
    expect(screen.getAllByText(/^类/).map(({ children }) => children[0])).toEqual(['类3', '类1', '类0', '类2'])
    // The article already has category 1, so this first press in the test is the one that
    // deselects it.
    await press('类1')
    expect(screen.queryByRole('button', { selected: true })).toBeNull()
  })

  // The message is split at the last marker: the part before it, less its opening words, joins the
  // title, and the part after it is the passage. Without a marker the whole message is the
  // passage.
  test.each([
    ['内容含A违禁词:B违禁词:C', '敏感词涉及A违禁词:B', 'C'],
    ['不予发布', '敏感词涉及', '不予发布'],
  ])('the refusal "%s" is shown, and the screen stays open', async (message, title, passage) => {
    await post()
    refuse('article/master_add', 1000010, message)
    await press('发布')
    expect(screen.getByText(title)).toBeTruthy()
    expect(screen.getByText(passage)).toBeTruthy()
    expect(dismiss).not.toHaveBeenCalled()
  })

  // The server answers with an id only, so times and counts must come from the earlier article. A
  // count it lacks, pageView, becomes 0.
  test('a revised article is sent once, and keeps its times and counts', async () => {
    const app = await post({ articleId: 3, articleData, navFrom: 'articleList' })
    answer('article/master_add', { articleId: 3 })
    const button = screen.getByRole('button', { name: '发布' })
    fireEvent.press(button)
    // The second press comes before the first request has been answered, and must not send
    // another.
    fireEvent.press(button)
    await settle()
    expect(sentTo('article/master_add')).toMatchObject([{ articleId: 3, articleType: 'MASTER' }])
    expect(app.state().articleMasterList.master.list).toMatchObject([
      { title: '题', createTime: 7, releaseTime: 8, likeCount: 9, pageView: 0 },
    ])
  })

  // The answer arrives only after the user may have moved on. The writing screens are removed
  // either way, but a screen opened in the meantime stays on top instead of giving way to the
  // list.
  test.each([
    ['the list of articles', () => {}, 'Home ArticleMasterList'],
    ['a link that the user has followed meanwhile', () => NavigationService.navigateByName('Setting'), 'Home Setting'],
  ])('the writing closes, and leads to %s', async (_, leave, after) => {
    const app = await renderNavigator({ as: 'adviser' })
    const manuscript = { title: '题', contentHtml: '文', cover: { uri: articleData.cover }, category }
    const release = hold('article/master_add')
    await app.run(
      NavigationService.reset,
      () => NavigationService.navigate('WriteArticle'),
      () => NavigationService.navigate('PostArticle', manuscript),
      pressButton('发布'),
      leave,
      release,
    )
    expect(app.openScreens()).toBe(after)
  })

  // The draft is put into the store first, so the test can show that publishing takes it out of
  // one list and adds it to the other.
  test('a published draft leaves the drafts', async () => {
    const app = await post({ articleId: 801, navFrom: 'draftList' })
    await app.dispatch(
      Actions.article.addMasterListArticle({ articleType: 'MASTER_DRAFT', articleId: 801, title: '稿' }),
    )
    await press('发布')
    expect(app.state().articleMasterList).toMatchObject({ draft: { list: [] }, master: { list: [{ articleId: 801 }] } })
  })
})
