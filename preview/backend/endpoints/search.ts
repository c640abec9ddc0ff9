/*
 * Searches the preview's sample data for a keyword and returns hits in which each match is wrapped
 * in marks. Each kind of content has its own finder, which builds hits for all its rows through a
 * marking function and then drops those left without a mark. The endpoints differ only in how they
 * cut the result: a few rows per section for the combined search, pages for a single kind, and
 * distinct words for suggestions.
 */
import type { ArticleHit, MasterHit, NewsHit } from '@/api/answers/search'
import { adviserProfileOf } from '../data/advisers'
import { articles } from '../data/articles'
import { subjects } from '../data/articleTexts'
import { services } from '../data/consultations'
import { onSale } from '../data/courses'
import { institutions } from '../data/institutions'
import { news } from '../data/news'
import { advisers } from '../data/people'
import { questions } from '../data/questions'
import { scenes } from '../data/scenes'
import { topics } from '../data/topics'
import { pageOf, type Endpoints } from '../endpoint'

/**
 * Stands on both sides of a match: the keyword 基金 turns 基金定投 into |||基金|||定投. Its presence is also
 * how a hit is recognised.
 */
const MARK = '|||'

type Mark = (text?: string) => string

/** Makes the hits of a kind with every match marked, and keeps those that have one. */
const finder =
  <Hit>(hitsOf: (mark: Mark) => Hit[]) =>
  (keyword = '') => {
    const word = keyword.trim()
    // Splitting and joining takes the word literally, so characters special to regular expressions
    // need no escaping, and case matters. A blank keyword has to stop here, because splitting by
    // an empty string would cut the text at every character and mark everything.
    const hits = word ? hitsOf((text = '') => text.split(word).join(MARK + word + MARK)) : []
    // Looking through the whole serialised hit lets a match in one marked field suffice, whichever
    // it is. A field that did not go through the mark function cannot make a row a hit.
    return hits.filter((hit) => JSON.stringify(hit).includes(MARK))
  }

const masters = finder((mark): MasterHit[] => [
  ...institutions.map(({ uid, nickname, avatar, briefIntro }): MasterHit => ({
    uid,
    userType: 'UserTypeInstitute',
    avatar,
    username: mark(nickname),
    briefIntro: mark(briefIntro),
  })),
  ...advisers().map((adviser): MasterHit => {
    const { name, avatar, briefIntro, bestField } = adviserProfileOf(adviser)
    // The best field is marked for masters only, so other advisers are not found by it.
    return {
      uid: adviser.uid,
      userType: 'UserTypeMaster',
      masterType: adviser.isMaster ? 'MASTER' : 'LCS',
      avatar,
      username: mark(name),
      briefIntro: mark(briefIntro),
      bestFields: adviser.isMaster ? mark(bestField) : '',
    }
  }),
])

const writings = finder((mark) =>
  articles().map(({ articleId, articleType, title, authorInfo }): ArticleHit => {
    const author = mark(authorInfo.nickname)
    // The author's name fills one of the two fields, depending on the article's type, and the
    // other stays empty.
    const [masterName, instituteName] = articleType === 'INSTITUTE' ? ['', author] : [author, '']
    return { articleId, articleType, title: mark(title), masterName, instituteName }
  }),
)

const flashes = finder((mark) =>
  news().map(({ newsId, content, time }): NewsHit => ({ newsId, content: mark(content), newsTime: Number(time) })),
)

const answers = finder((mark) => questions().map(({ quotaId, title }) => ({ quotaId, title: mark(title) })))
const courses = finder((mark) => onSale().map(({ card }) => ({ courseId: card.courseId, title: mark(card.title) })))
const consultations = finder((mark) => services().map(({ consultId, title }) => ({ consultId, title: mark(title) })))
const debates = finder((mark) => topics().map(({ topicId, title }) => ({ topicId, title: mark(title) })))

/**
 * These hits are bare strings. The same word from two sources is marked identically, which lets
 * the suggestions remove duplicates with a Set.
 */
const words = finder((mark) =>
  [
    ...scenes.map(({ sceneName }) => sceneName),
    ...subjects.map(([, name]) => name),
    ...advisers().map(({ nickname }) => nickname),
  ].map(mark),
)

/**
 * The total is taken before the cut, so it can exceed the number of rows.
 */
const firstFew = <Hit>(hits: Hit[]) => ({ total: hits.length, data: hits.slice(0, 3) })

const paged =
  <Hit>(find: (keyword: string) => Hit[]) =>
  ({ keyword, page }: { keyword: string; page: number }) => {
    // The request calls the page number `page`, while pageOf expects `pageNo`.
    const { list, total } = pageOf(find(keyword), { pageNo: page })
    return { result: { total, data: list } }
  }

export const search: Endpoints = {
  'search/suggestions': ({ input }: { input: string }) => ({ suggestions: [...new Set(words(input))].slice(0, 10) }),
  'search/hot_keywords': () => ({ hotKeywords: ['个人养老金', '基金定投', '黄金', '重疾险', '提前还贷', '资产配置'] }),
  'search/all': ({ keyword }: { keyword: string }) => {
    const sections = {
      masterResult: firstFew(masters(keyword)),
      articleResult: firstFew(writings(keyword)),
      newsResult: firstFew(flashes(keyword)),
      quotaResult: firstFew(answers(keyword)),
    }
    // Adds the full totals, not the rows sent: sections with 5, 2, 0 and 1 hits give 8, although
    // only 6 rows are in the answer.
    return { ...sections, total: Object.values(sections).reduce((sum, { total }) => sum + total, 0) }
  },
  'search/master': paged(masters),
  'search/article': paged(writings),
  'search/news': paged(flashes),
  'search/quota': paged(answers),
  'search/course': paged(courses),
  'search/consult': paged(consultations),
  'search/topic': paged(debates),
}
