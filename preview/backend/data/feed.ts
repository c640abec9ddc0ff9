/*
 * Mixes articles with posters, bedtime lessons and activities into one home feed. The other items
 * are prepared once when the module loads, while the articles are read at each call to `feed`,
 * which fits the others in at fixed places.
 */
import type { FeedItem } from '@/api/answers/home'
import { showing } from '../drawing/motifs'
import { pictureUrl, titleOn } from '../pictures'
import { pick, scatter } from '../samples'
import { activities } from './activities'
import { articles } from './articles'
import { bedtimeLessons } from './bedtimeClass'
import { posters } from './posters'

const lessonItems = bedtimeLessons.map(({ bedtimeClassId: id, title }): FeedItem => ({
  id,
  type: 'ITEM_BED_TIME',
  title,
  imgUrl: pictureUrl('cover', showing('book', id)),
  shareNum: scatter(id, 20, 900),
  viewNum: scatter(id, 900, 9000),
}))

const posterItems = [
  ...posters.POSTER_TYPE_INVESTMENT.slice(0, 9),
  ...posters.POSTER_TYPE_POSITIVE_ENERGY.slice(0, 7),
].map(({ posterId: id, pic }): FeedItem => {
  // The caption on the picture supplies the text: its first line is the title and its second the
  // content, which stays undefined if there is only one line.
  const [title = '', content] = titleOn(pic).split('\n')
  return { id, type: 'ITEM_POSTER', title, content, imgUrl: pic, shareNum: scatter(id, 300, 16_000) }
})

const activityItems = activities
  .filter((_, index) => index % 4 === 2)
  .map(({ activityId: id, title = '', frontImg, takeNum }): FeedItem => ({
    id,
    type: 'ITEM_GET_USER',
    title,
    imgUrl: frontImg,
    shareNum: scatter(id, 120, 3000),
    joinNum: takeNum,
  }))

/** The articles, with other kinds of item mixed in until those run out. */
export function feed() {
  // One slot for each of seven articles in a row; an empty list means that nothing follows that
  // article.
  const between = [[], [], posterItems, [], lessonItems, activityItems, []]
  // The app knows an item by its id alone.
  const taken = new Set(between.flat().map(({ id }) => id))
  return articles()
    .filter(({ articleId, cover }) => cover && !taken.has(articleId))
    .flatMap(({ articleId: id, title, cover, releaseTime: publishTime, shareNum, pageView }, index): FeedItem[] => {
      // The remainder by seven chooses the list, and the quotient the item in it. Article 2 is
      // followed by poster 0, article 9 by poster 1, and article 4 by lesson 0. Past the end of a
      // list this is undefined, and the article stands alone. The item takes over the article's
      // time, so the feed's order by time is not disturbed.
      const other = pick(between, index)[Math.floor(index / between.length)]
      return [
        { id, type: 'ITEM_ARTICLE', title, imgUrl: cover, publishTime, shareNum, viewNum: pageView },
        ...(other ? [{ ...other, publishTime }] : []),
      ]
    })
}
