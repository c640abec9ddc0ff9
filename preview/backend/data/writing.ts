import type { ArticleCategory, ArticleType } from '@/api/answers/article'
import { now } from '../samples'
import { allArticles, authorOf, type SampleArticle } from './articles'
import type { Person } from './people'

/** What an adviser posts of an article or a draft. */
export interface Written {
  articleType: ArticleType
  title: string
  content: string
  cover: string | null
  category: readonly ArticleCategory[]
}

const textOf = (html: string) => html.replace(/<[^>]*>|&nbsp;/g, '')

/** The first promise of a sure gain, with the words around it. */
export const forbiddenPassageOf = ({ title, content }: Written) =>
  /.{0,30}(稳赚不赔|保本保息|零风险).{0,30}/.exec(`${title} ${textOf(content)}`)?.[0]

/** Stores it over the `old` version, or as a new article. Only a revised published one keeps its position. */
export function keepWritten(
  { articleType, title, content, cover, category }: Written,
  author: Person,
  old?: SampleArticle,
) {
  const all = allArticles()
  const revised = old?.articleType === 'MASTER' ? old : undefined
  const article: SampleArticle = {
    articleId: Math.max(...all.map(({ articleId }) => articleId)) + 1,
    authorInfo: authorOf(author),
    createTime: now(),
    pageView: 0,
    shareNum: 0,
    ...old,
    articleType,
    title,
    content,
    category,
    cover: cover ?? '',
    brief: textOf(content).slice(0, 60),
    releaseTime: revised?.releaseTime ?? now(),
    updateTime: now(),
  }
  const position = revised ? all.indexOf(revised) : 0
  if (old) all.splice(all.indexOf(old), 1)
  all.splice(position, 0, article)
  return article
}
