/*
 * Generates the sample articles: published ones, drafts and one import, each derived from an id, a
 * subject and an author. newArticle sets all the fields, and newDraft and newImported then
 * override some of them. The lookups all read the one list in allArticles, which is never sorted:
 * published ids must keep rising with age for it to be newest first. articleFor makes the list
 * form for a viewer.
 */
import type { Article, ArticleAuthor, ArticleType, FullArticle } from '@/api/answers/article'
import { showing, type MotifName } from '../drawing/motifs'
import { memory, personalMemory } from '../memory'
import { pictureUrl } from '../pictures'
import { hoursAgo, pick, scatter, times } from '../samples'
import * as texts from './articleTexts'
import { commentCountOf } from './comments'
import { likesOf } from './likes'
import { experts, personOf, samplePeople, type Person } from './people'
import { categories } from './scenes'

/**
 * Declares type, author and release time anew as required, since the filters below read the type
 * and the author's uid without a check.
 */
export interface SampleArticle extends FullArticle {
  readonly articleType: ArticleType
  readonly authorInfo: ArticleAuthor
  readonly releaseTime: number
}

/** Imported from WeChat by the sample adviser. */
export const IMPORTED_ARTICLE = 900

/** The institutions that publish articles. */
export const publishers = ['恒岳财富研究院', '澜舟资本', '启元基金', '嘉禾保险观察'].map((nickname, index) => ({
  uid: String(40001 + index),
  nickname,
  avatar: pictureUrl('square', 40001 + index, nickname.slice(0, 2)),
}))

/**
 * Picks three fields by name, so that a whole Person can be passed in without its mobile number
 * and the rest ending up in the article.
 */
export const authorOf = ({ uid, nickname, avatar }: ArticleAuthor): ArticleAuthor => ({ uid, nickname, avatar })

/**
 * A uid that personOf does not find adds nothing, so no undefined author gets into the list.
 */
const sampleAuthors = () => [samplePeople.adviser, samplePeople.expert].flatMap((uid) => personOf(uid) ?? [])

/** What the pictures of each scene show. */
const motifsByScene: readonly (readonly MotifName[])[] = [
  ['chart', 'savings', 'summit'],
  ['umbrella', 'shield'],
  ['shares', 'wallet', 'plan'],
  ['book'],
  ['savings', 'sailing'],
  ['house'],
  ['plan', 'wallet'],
  ['shield', 'bank'],
  ['bank', 'chart', 'sailing'],
]

/**
 * Scene ids start at 1, hence the - 1. The seed serves twice: scattered, to choose among the
 * scene's motifs, and unchanged, for showing.
 */
const pictureOf = (sceneId: number, seed: number) =>
  pictureUrl('cover', showing(pick(pick(motifsByScene, sceneId - 1), scatter(seed, 0, 5)), seed))

/** Its body has a table that is wider than a phone. */
const ARTICLE_WITH_TABLE = 9

function wideTable() {
  // The nowrap keeps the cells from breaking their text, which is what makes the table wide.
  const style = 'padding: 4px 12px; border: 1px solid #e5e5e5; font-size: 14px; white-space: nowrap'
  const row = (tag: string, cells: readonly string[]) =>
    `<tr>${cells.map((cell) => `<${tag} style='${style}'>${cell}</${tag}>`).join('')}</tr>`
  // The first row of the table holds the column headings.
  const [head, ...rows] = texts.indexTable
  return `<table style='margin: 12px 0; border-collapse: collapse'>
    <thead style='background: #f7f7f7'>${row('th', head)}</thead>${rows.map((cells) => row('td', cells)).join('')}
  </table>`
}

/**
 * The seed is the article's id. The picture adds 1000 to it where the cover adds 4, so the two are
 * drawn from different seeds. The three pieces of advice are read at the seed plus 0, 2 and 4.
 */
function bodyOf(seed: number, [sceneId, name, , , point]: texts.Subject) {
  const heading = (text: string) => `<p><br></p><p><strong>${text}</strong></p>`
  return [
    `<p>${texts.about(name, pick(texts.openings, seed))}</p>`,
    heading('一、先弄清楚关键在哪里'),
    `<p>${point}</p>`,
    seed === ARTICLE_WITH_TABLE ? wideTable() : '<p><br></p>',
    `<p><img src="${pictureOf(sceneId, seed + 1000)}"></p>`,
    heading('二、一个身边的例子'),
    `<p>${pick(texts.stories, seed)}</p>`,
    heading('三、给你的三条建议'),
    ...times(3, (index) => `<p>${index + 1}. ${pick(texts.advice, seed + index * 2)}</p>`),
    `<p><br></p><p>${pick(texts.closings, seed)}</p>`,
  ].join('')
}

/** The higher its id, the older an article. Each subject has its own title once, then recurs under other titles. */
function newArticle(articleId: number, author: ArticleAuthor, articleType: ArticleType): SampleArticle {
  const index = articleId - 1
  const subject = pick(texts.subjects, index)
  const [sceneId, name, newest, brief] = subject
  // Counts the passes through the subjects. With 20 subjects, index 45 would be in round 2 and
  // take the angle at 2 + 5 = 7; the position within the round is added so that neighbours get
  // different angles.
  const round = Math.floor(index / texts.subjects.length)
  // The age grows with the square of the index up to index 45, where both terms are 810 hours, and
  // by 18 hours an article after that. It never falls, which keeps the order of ids the order of
  // age.
  const releaseTime = hoursAgo(0.6 + Math.min(index * index * 0.4, index * 18))
  // Ids 5, 42, 79 and so on get the same very high count. Of the others, ids 1, 4, 7 and so on
  // draw from a much wider range.
  const pageView = articleId % 37 === 5 ? 128_000 : scatter(articleId, 60, articleId % 3 === 1 ? 42_000 : 6000)
  // Values are empty at regular ids: the brief at multiples of 5, the cover at multiples of 13,
  // the opinions at 3, 8, 13 and so on. Article 65 has neither brief nor cover.
  return {
    articleId,
    articleType,
    title: round === 0 ? newest : texts.about(name, pick(texts.angles, round + (index % texts.subjects.length))),
    brief: articleId % 5 === 0 ? '' : brief,
    content: bodyOf(articleId, subject),
    cover: articleId % 13 === 0 ? '' : pictureOf(sceneId, articleId + 4),
    selectionCover: '',
    selection: articleId % 4 === 0 ? 1 : 0,
    category: categories.filter(({ categoryId }) => categoryId === sceneId),
    authorInfo: authorOf(author),
    createTime: releaseTime,
    releaseTime,
    updateTime: articleId % 7 === 0 ? releaseTime + 3 * 3600 : releaseTime,
    pageView,
    shareNum: Math.floor(pageView / scatter(articleId, 6, 14)),
    source: articleId % 6 === 0 ? '财富研究周刊' : '',
    opinionList: articleId % 5 === 3 ? [] : texts.opinions.map((opinion) => texts.about(name, opinion)),
  }
}

function newPublished(index: number) {
  const articleId = index + 1
  // Indexes 6, 15, 24 and so on go to the institutions in turn, as the quotient rises by one each
  // time. This test must stay first: index 24 also meets the next one, and would otherwise go to a
  // sample author.
  if (index % 9 === 6) return newArticle(articleId, pick(publishers, Math.floor(index / 9)), 'INSTITUTE')
  if (index % 11 === 2) return newArticle(articleId, pick(sampleAuthors(), index), 'MASTER')
  return newArticle(articleId, pick(experts(), scatter(index, 0, 999)), 'MASTER')
}

function newDraft(index: number): SampleArticle {
  const draft = newArticle(801 + index, pick(sampleAuthors(), index), 'MASTER_DRAFT')
  // From its id, newArticle would date the first draft some 14,400 hours back, so all three times
  // are replaced: the drafts are 5, 25, 85 hours old and so on.
  const time = hoursAgo(5 + index * index * 20)
  return { ...draft, createTime: time, releaseTime: time, updateTime: time, pageView: 0, shareNum: 0, selection: 0 }
}

/** A body that is copied from WeChat brings its own styles. */
function newImported(): SampleArticle {
  const article = newArticle(IMPORTED_ARTICLE, pick(sampleAuthors(), 0), 'LCS_IMPORT')
  return {
    ...article,
    content: article.content?.replaceAll('<strong>', '<strong style="color: #b8893c; font-size: 17px">'),
    source: '每日财经观察',
    sourceAuthorName: '沈知行',
    opinionList: [],
  }
}

/** Every article of every type. The published ones have the ids from 1, the drafts from 801. */
export const allArticles = memory(() => [
  ...times(texts.subjects.length * (texts.angles.length + 1), newPublished),
  ...times(24, newDraft),
  newImported(),
])

/** What everybody can read, newest first. */
export const articles = () =>
  allArticles().filter(({ articleType }) => articleType === 'MASTER' || articleType === 'INSTITUTE')

/** What an adviser or an institution has published. */
export const articlesBy = (uid: number | string) =>
  articles().filter(({ authorInfo }) => authorInfo.uid === String(uid))

/**
 * Finds drafts and the import too, unlike articles. The first match wins, so the ids of the kinds
 * must not overlap: published ones have to stay below 801, and the 24 drafts end at 824, before
 * the import's 900.
 */
export const articleOf = (articleId: number | string) =>
  allArticles().find((article) => article.articleId === Number(articleId))

/** A person's opinions, by the id of the article. */
export const opinions = personalMemory(
  () => new Map([[2, '定投贵在坚持。如果你的账户也在浮亏，先别急着停，我们一起看看标的。']]),
  () => new Map(),
)

/** An article as the given user sees it in a list. */
export function articleFor(
  { content, source, sourceAuthorName, opinionList, ...article }: SampleArticle,
  viewer?: Person,
): Article {
  // The fields named in the parameter are left out here. The comment count is taken at each call,
  // so a new comment shows without a change to the stored article.
  return {
    ...article,
    ...likesOf('LIKE_TYPE_ARTICLE', article.articleId, viewer),
    commentCount: commentCountOf('ARTICLE', article.articleId),
  }
}
