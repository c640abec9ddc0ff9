/*
 * Drives `NavigationService` through a rendered navigator and compares what is left open. Each
 * case is a list of steps that `start` runs in order. The outcome is the names of the open screens
 * from the bottom up, beginning with the selected tab, and the focused route's parameters. A case
 * begins with `tabs` unless it tests how a link leaves the splash screen.
 */
import { stringify } from 'qs'
import { isDrawerOpen } from '@/app/navigationChanges'
import { renderNavigator } from '@/testing/navigator'
import { addDrawerChangeSuccess } from './drawer'
import { NavigationService as go } from './NavigationService'

async function start(...steps: (() => unknown)[]) {
  const app = await renderNavigator()
  await app.run(...steps)
  return { open: app.openScreens(), params: app.currentRoute()?.params }
}

const tabs = () => go.reset()
/**
 * Returns a step rather than navigating at once, because nothing can open before the navigator has
 * rendered.
 */
const to = (name: string, params?: object) => () => go.navigateByName(name, params)
const pushArticle = () => go.push('ArticleDetail', { articleId: 1 })
const link = (url: string) => () => go.goTargetRouteByUrl(url)

// A step that makes several calls in one array leaves no wait between them, like a double tap.
// Where only the tabs are open, `pop` finds nothing to close, and `replace` falls back to opening
// `Setting` on top. `constructor` is among the unknown names because a plain lookup would find it
// on any object.
test.each([
  ['navigating to an open route brings it back to the top', [to('Help'), to('Setting'), to('Help')], 'Home Help'],
  ['a route opens right after a reset', [() => [go.reset(), go.navigate('Help')]], 'Home Help'],
  ['a push opens a second copy of an open route', [to('Help'), () => go.push('Help')], 'Home Help Help'],
  ['a double tap pushes one screen', [() => [pushArticle(), pushArticle()]], 'Home ArticleDetail'],
  ['a closed screen can be pushed at once', [() => [pushArticle(), go.back(), pushArticle()]], 'Home ArticleDetail'],
  ['navigating to a tab closes the screens above the tabs', [to('Help'), to('Product')], 'Product'],
  ['a modal stack opens over everything', [to('Help'), to('Search')], 'Home Help Search'],
  ['a modal stack takes the place of the sign-in', [to('SmsSignIn'), to('WriteArticle')], 'Home WriteArticle'],
  ['a double press opens it once', [() => [go.navigate('Search'), go.navigate('Search')]], 'Home Search'],
  ['navigating to a route beneath a modal stack closes the stack', [to('Search'), to('Help')], 'Home Help'],
  ['a pop at a modal stack’s first screen closes it', [to('Search'), () => go.pop()], 'Home'],
  [
    'dismissing closes every screen of a modal stack',
    [to('SmsSignIn'), to('SignPrivacy'), () => go.dismiss('SmsSignInStack')],
    'Home',
  ],
  ['several screens are popped at once', [to('Help'), to('Setting'), to('Account'), () => go.pop(2)], 'Home Help'],
  ['a replace takes the top screen’s place', [to('Help'), () => go.replace('Setting')], 'Home Setting'],
  ['nothing replaces or pops the tabs', [() => go.pop(), () => go.replace('Setting')], 'Home Setting'],
  ['a reset selects a tab and closes all else', [to('Help'), to('Search'), () => go.reset('Main/Client')], 'Client'],
  ['a stack’s parameters do not lead to an inner route', [to('SmsSignInStack', { screen: 'Token' })], 'Home SmsSignIn'],
  [
    'our own code opens an inner route',
    [to('SmsSignIn'), () => go.navigate('Token', { account: '13800138000' })],
    'Home SmsSignIn Token',
  ],
  ['unknown route names change nothing', [to('Nowhere'), to('constructor'), to('Splash'), link('tesk://x')], 'Home'],
])('%s', async (_, steps, open) => {
  expect(await start(tabs, ...steps)).toMatchObject({ open })
})

/** Screens that tell a result or show a given text, and forms that are filled in when they open. */
const innerRoutes = [
  'Token',
  'ConsultResult',
  'PayProcessing',
  'PayResult',
  'PaymentResult',
  'QuestionResult',
  'SignResult',
  'NoPassReason',
  'LectureNotes',
  'ConsultOrder',
  'WriteAssignment',
  'CertificationDetail',
  'CertificationReject',
  'CertificationAgree',
  'CFPInfoEdit',
  'CFPInfoRichEdit',
  'MasterInfoEdit',
  'PecEdit',
  'ExpEdit',
  'EditName',
  'AddOpinion',
  'ShareInfoEdit',
  'PostArticle',
  'AddOtherIndex',
  'AddProductList',
  'AddProductListStack',
]

// Each way in has its own check for inner routes, so all three are tried with the same names.
test.each([
  ['link, push or page', (name: string) => go.navigateByName(name)],
  ['link to a tab', (name: string) => go.resetByName(name)],
  ['link that starts the app', (name: string) => go.goTargetRouteByUrl(`tesk://${name}`)],
])('no %s opens a screen that trusts its parameters', async (_, open) => {
  expect(await start(tabs, () => innerRoutes.forEach(open))).toMatchObject({ open: 'Home' })
})

test.each([
  ['WriteArticle', { articleData: { articleId: '12', title: 'x' }, navFrom: 'articleList' }, {}],
  ['AddCustomProduct', { typeId: '3', product: { productId: '1' } }, { typeId: '3' }],
])('a link to %s cannot name what is published, or fill in the form', async (name, given, params) => {
  expect(await start(tabs, to(name, given))).toEqual({ open: `Home ${name}`, params })
  // The same parameters must survive both ways in: `typeId` is kept and `product` dropped.
  // `toEqual` also fails on a parameter too many.
  expect(await start(link(`tesk://${name}?${stringify(given)}`))).toEqual({ open: `Home ${name}`, params })
})

// `Help` lies beneath `Setting` in one stack and is removed from there. `Search` is the only
// screen of its modal stack, so the whole stack closes.
test.each([
  ['Help', 'Setting'],
  ['Search', 'SmsSignIn'],
])('a screen (%s) is left by its key also while another (%s) lies on top', async (name, top) => {
  let key: string | undefined
  // The key exists only once the screen is open, so it is noted in a step of its own and read when
  // `back` runs.
  const note = () => (key = go.currentKey())
  expect(await start(tabs, to(name), note, to(top), () => go.back(key))).toMatchObject({ open: `Home ${top}` })
})

// With new parameters, `a` is gone: they replace the old ones instead of being merged. Without
// any, the screens above are popped and the route itself is left untouched.
test.each([
  ['a route that is open gets only the new parameters', { b: 2 }, { b: 2 }],
  ['a route that is open keeps its parameters if none are given', undefined, { a: 1, b: 1 }],
])('%s', async (_, given, expected) => {
  const { params } = await start(tabs, to('Help', { a: 1, b: 1 }), to('Setting'), to('Help', given))
  expect(params).toEqual(expected)
})

// In the first link `+` becomes a space, `%3D` becomes `=`, and what follows the second `?` is
// lost. The last one has a broken escape, so only the tabs open.
test.each([
  [
    'tesk://Help?id=12&tags[]=a+b&source[uri]=x%3Dy?dropped=1',
    'Home Help',
    { id: '12', tags: ['a b'], source: { uri: 'x=y' } },
  ],
  ['https://example.com/a?b=1', 'Home WebView', { source: { uri: 'https://example.com/a?b=1' } }],
  ['tesk://Main/Product?a=1', 'Product', { a: '1' }],
  ['tesk://Search', 'Home Search', {}],
  ['tesk://Nowhere', 'Home', {}],
  ['tesk://Token?account=13800138000', 'Home', {}],
  ['tesk://Help?id=%E0%A4', 'Home', {}],
])('start-up that ends with %s leaves the splash', async (url, open, params) => {
  expect(await start(link(url))).toEqual({ open, params })
})

test('the drawer notifies its listeners when it opens, and closes when a screen opens beneath it', async () => {
  const opened = jest.fn()
  const listener = addDrawerChangeSuccess(opened)
  // Opening `Setting` closes the drawer first, so the single call that is expected comes from the
  // opening alone.
  await start(tabs, go.openDrawer, to('Setting'))
  expect(opened).toHaveBeenCalledTimes(1)
  expect(isDrawerOpen()).toBe(false)
  listener.remove()
})
