import type { Page } from '@playwright/test'

export const ROWS = 500
/** A brisk flick: about two screens a second. */
export const PIXELS_PER_MS = 1.5

/** Has the back end repeat the sample rows of a list until they are enough, as its only page. */
async function serveLongList(page: Page, origin: string, path: string, idName: string) {
  const sample = await page.request.post(`${origin}/api/${path}`, { data: { pageSize: ROWS } })
  const rows: object[] = (await sample.json()).data.list
  const list = Array.from({ length: ROWS }, (_, index) => ({ ...rows[index % rows.length], [idName]: index + 1 }))
  const body = { code: 0, data: { list, totalCount: ROWS, hasNext: false } }
  await page.request.post(`${origin}/preview/answers`, { data: { path, body } })
}

/** The list that lies in front, once the page has come to rest. */
async function frontList(page: Page) {
  await page.waitForLoadState('networkidle')
  const list = await page.waitForFunction(() =>
    document.elementsFromPoint(200, 600).find((view) => view.scrollHeight > view.clientHeight + 1000),
  )
  return list.asElement()!
}

export async function openHomeFeed(page: Page, origin: string) {
  await serveLongList(page, origin, 'recommend/we_share', 'id')
  await page.goto(`${origin}/app/?as=adviser`)
  await page.getByTestId('first-row').waitFor()
  return frontList(page)
}

/** The default list as most screens use it: its rows have a picture, and their height is not known beforehand. */
export async function openArticleList(page: Page, origin: string) {
  await serveLongList(page, origin, 'article/list', 'articleId')
  await page.goto(`${origin}/app/?as=adviser&link=tesk://SceneArticleList`)
  await page.getByRole('tab', { name: '精选' }).waitFor()
  return frontList(page)
}

export async function openBareList(page: Page, origin: string, rowHeight: number) {
  await page.goto(`${origin}/app/bareList.html?rows=${ROWS}&rowHeight=${rowHeight}`)
  return frontList(page)
}
