/*
 * Serves articles to readers and lets advisers write, change and delete their own. Lists are
 * filtered first, then paged, and only the rows of that page are fitted to the viewer. Changes go
 * straight into the shared list behind `allArticles`, so the next request sees them. The writing
 * handlers make their checks before they touch that list, so a refused request leaves it as it
 * was. Bedtime lessons come from a separate list with categories of its own.
 */
import type { ArticleType } from '@/api/answers/article'
import type { Id } from '@/api/answers/common'
import { isFollowing } from '../data/advisers'
import {
  allArticles,
  articleFor,
  articleOf,
  articles,
  IMPORTED_ARTICLE,
  opinions,
  type SampleArticle,
} from '../data/articles'
import { bedtimeCategories, bedtimeLessons } from '../data/bedtimeClass'
import type { Person } from '../data/people'
import { categories, scenes } from '../data/scenes'
import { forbiddenPassageOf, keepWritten, type Written } from '../data/writing'
import { cursorPageOf, found, pageOf, refuse, type Endpoints, type Paging } from '../endpoint'

/** The scene "推荐" of the forwarding list. */
const MOST_FORWARDED = 1000

/**
 * No scene means all articles, and the forwarding scene sorts them by shares, counting a missing
 * number as 0. Other ids are matched as numbers, so "3" finds category 3.
 */
function articlesIn(sceneId?: Id) {
  if (sceneId === undefined) return articles()
  if (Number(sceneId) === MOST_FORWARDED) return articles().sort((a, b) => (b.shareNum ?? 0) - (a.shareNum ?? 0))
  return articles().filter(({ category }) => category?.some(({ categoryId }) => categoryId === Number(sceneId)))
}

function listOf(rows: readonly SampleArticle[], paging: Paging, viewer?: Person) {
  const page = cursorPageOf(rows, paging)
  return { ...page, list: page.list.map((article) => articleFor(article, viewer)) }
}

/**
 * Searches `allArticles`, as drafts are wanted here too. The filter returns a new array, which
 * lets the caller delete while going through it.
 */
const writtenBy = ({ uid }: Person, type: ArticleType) =>
  allArticles().filter(({ authorInfo, articleType }) => authorInfo.uid === uid && articleType === type)

/**
 * The article must be an element of the list itself, not a copy: for an unknown one `indexOf`
 * gives -1, and `splice` would take the last article.
 */
function remove(article: SampleArticle) {
  allArticles().splice(allArticles().indexOf(article), 1)
}

/**
 * Derived from the id, so both handlers that use it agree: article 25 has 7.
 */
const praiseOn = ({ articleId }: SampleArticle) => ({ praiseCount: articleId % 9 })

export const article: Endpoints = {
  'article/info': ({ articleId }: { articleId: Id }, { viewer }) => {
    const article = found(articleOf(articleId), '文章不存在或已删除')
    const { authorInfo } = article
    // The order of the spreads matters: the viewer's fields replace the stored ones, and the
    // author gains `isFollow` last. A guest, or a reader who has written nothing, gets an empty
    // opinion.
    return {
      article: {
        ...article,
        ...articleFor(article, viewer),
        authorInfo: { ...authorInfo, isFollow: isFollowing(viewer, authorInfo.uid) },
        userOpinion: (viewer && opinions(viewer).get(article.articleId)) ?? '',
      },
      praiseInfo: praiseOn(article),
      productList: [],
    }
  },
  // Every link brings the same article; one that mentions a video loses it, and one that says "deleted" is gone.
  'article/article_import': ({ url }: { url: string }) =>
    url.includes('deleted')
      ? refuse(9000404, '该文章已被发布者删除')
      : { articleId: IMPORTED_ARTICLE, isDeleteRichMedia: url.includes('video') },
  'article/praise_info': ({ articleId }: { articleId: Id }) => praiseOn(found(articleOf(articleId))),
  'article/save_user_opinion': ({ articleId, opinion }: { articleId: Id; opinion: string }, { me }) => {
    // The key must be a number, because `article/info` looks it up by the article's numeric id and
    // a `Map` tells 5 from "5".
    opinions(me).set(Number(articleId), opinion)
    return {}
  },

  'article/list': (body: Paging & { sceneId?: Id }, { viewer }) => listOf(articlesIn(body.sceneId), body, viewer),
  'article/selection_list': (paging: Paging, { viewer }) =>
    listOf(
      articles().filter(({ selection }) => selection),
      paging,
      viewer,
    ),
  'tag/get_custom_scene_list': () => ({ sceneList: scenes }),
  'tag/category_list': () => ({ categoryList: categories }),

  'article/master_list': (body: Paging & { articleType: ArticleType }, { me }) => {
    const { list, total } = pageOf(writtenBy(me, body.articleType), body)
    // The author's own list also carries the content, so that it can be edited from there.
    return { list: list.map((article) => ({ ...articleFor(article, me), content: article.content })), total }
  },
  'article/master_add': ({ articleId, ...written }: Written & { articleId?: Id }, { me }) => {
    // With an id this is a change to an existing article, which must exist and be the caller's
    // own; without one a new article is made.
    const old = articleId ? found(articleOf(articleId), '文章不存在或已删除') : undefined
    if (old && old.authorInfo.uid !== me.uid) refuse(9000403, '只能修改自己的文章')
    // Only articles of type `MASTER` are searched for forbidden promises; a draft may still
    // contain them.
    const passage = written.articleType === 'MASTER' && forbiddenPassageOf(written)
    if (passage) refuse(1000010, `内容含收益承诺违禁词:${passage}`)
    return { articleId: keepWritten(written, me, old).articleId }
  },
  'article/master_delete': ({ articleId }: { articleId: Id }, { me }) => {
    const article = found(articleOf(articleId), '文章不存在或已删除')
    if (article.authorInfo.uid !== me.uid) refuse(9000403, '只能删除自己的文章')
    remove(article)
    return {}
  },
  'article/master_delete_all_draft': (_, { me }) => {
    writtenBy(me, 'MASTER_DRAFT').forEach(remove)
    return {}
  },

  'article/bedtime_class_category_list': () => ({ categoryList: bedtimeCategories }),
  'article/bedtime_class_list': (body: Paging & { categoryId?: Id }) => {
    // A missing or unknown category matches nothing, and then all lessons are listed.
    const category = bedtimeCategories.find(({ categoryId }) => categoryId === Number(body.categoryId))
    const lessons = bedtimeLessons.filter(({ categoryName }) => !category || categoryName === category.name)
    const { list, total } = pageOf(lessons, body)
    // `bedtimeClass` is the first lesson of the category, whichever page is asked for.
    return { list, total, bedtimeClass: lessons[0] }
  },
}
