/*
 * Builds the news card for sharing an article. The share is registered first, because the ids in
 * the answer become part of the link, and the card is complete only once that request has ended. A
 * missing record changes the link but doesn't stop the share.
 */
import type { FullArticle } from '@/api/answers/article'
import type { Profile } from '@/api/answers/user'
import { getH5Url } from '@/components/format/addresses'
import { EContentType, getShareParams } from '@/features/share/shareConfig'
import type { ShareContent } from '@/features/share/ShareItem'
import { settings } from '@/settings'
import { plainText } from './plainText'

const DESCRIPTION_LENGTH = 40

/**
 * An empty brief falls back to the content as well as a missing one. Spreading the string splits
 * it by code points, so the cut can't leave half an emoji.
 */
export const getShareDesc = (brief?: string, content?: string) =>
  [...plainText(brief || content)].slice(0, DESCRIPTION_LENGTH).join('')

interface Sharer extends Pick<Profile, 'invite' | 'userType'> {
  isAr?: 0 | 1
}

/** Links to the page with the sharer's opinion and card. Without a share record, links to the bare article. */
async function registerLink({ articleId, userOpinion }: FullArticle, { invite, isAr, ...sharer }: Sharer) {
  const ids = await getShareParams({ contentId: articleId, contentType: EContentType.article, content: userOpinion })
  // A sharer without an invite yields undefined for both values instead of an error.
  const { inviter, sign } = invite ?? {}
  const userType = sharer.userType?.toLowerCase()
  const source = { articleId, s: 'article', s2: articleId }
  if (!ids) return getH5Url('/pages/article/articleDetail', { ...source, inviter, sign, userType })

  const { shareId, opinionId, lcsShareId } = ids
  const record = { eid: inviter, eidSign: sign, shareId, opinionId, lcsShareId }
  return getH5Url('/pages/lcs/articleDetail', { ...source, ...record, inviter, sign, isAr, userType })
}

/** Registers a share of the article, and returns the card that goes to WeChat. */
export const prepareShare = async (article: FullArticle, sharer: Sharer, picture?: string): Promise<ShareContent> => ({
  type: 'news',
  title: article.title,
  description: getShareDesc(article.brief, article.content),
  webpageUrl: await registerLink(article, sharer),
  imageUrl: picture || article.cover || settings.articleShareIconUrl,
})
