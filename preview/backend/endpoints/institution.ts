/*
 * Answers the requests for institutions: a list, a detail page built from modules, and the paged
 * articles of one module. The detail page shows the start of each section through `articlesOf`,
 * and `article/institute_list` pages through the same section with the same helper, so both give
 * the same rows in the same order. The viewer is passed along because articles and the follow flag
 * depend on who is looking.
 */
import type { Id } from '@/api/answers/common'
import type { InstitutionModule } from '@/api/answers/institution'
import { fansCountOf, isFollowing } from '../data/advisers'
import { articleFor } from '../data/articles'
import { institutionOf, institutions, sectionOf, sectionsOf } from '../data/institutions'
import type { Person } from '../data/people'
import { pageOf, type Endpoints, type Paging } from '../endpoint'
import { pictureUrl } from '../pictures'
import { ORIGIN } from '../samples'

/**
 * `viewer` may be undefined for a visitor who has not signed in. `total` counts the whole section,
 * not the page.
 */
function articlesOf(moduleId: Id, paging: Paging, viewer?: Person) {
  const { list, total } = pageOf(sectionOf(moduleId).articles, paging)
  return { list: list.map((article) => articleFor(article, viewer)), total }
}

export const institution: Endpoints = {
  'institute/list': (paging: Paging) => ({
    list: pageOf(institutions, paging).list.map(({ uid, nickname, avatar, briefIntro }) => ({
      uid,
      identityType: 'INSTITUTE',
      name: nickname,
      avatar,
      briefIntro,
      fansCount: fansCountOf(uid),
    })),
  }),
  'institute/detail': ({ instituteId }: { instituteId: Id }, { viewer }) => {
    const { uid, nickname, avatar, briefIntro } = institutionOf(instituteId)
    const banner: InstitutionModule = {
      moduleType: 'BANNER_TYPE',
      moduleName: '年度资产配置展望',
      picUrl: pictureUrl('tallBanner', Number(uid), '年度资产配置展望'),
      routeKey: `${ORIGIN}/act/cms/${uid}`,
    }
    // Each section carries its `moduleId`, which the client sends back as `instituteModuleId` to
    // load more. With a page size of 3, a section of 8 articles shows 3 here.
    const sections = sectionsOf(uid).map(({ moduleId, moduleName }): InstitutionModule => ({
      moduleType: 'ARTICLE_TYPE',
      moduleId,
      moduleName,
      list: articlesOf(moduleId, { pageSize: 3 }, viewer),
    }))
    // The banner goes first, and the sections keep the order that `sectionsOf` gives.
    return {
      name: nickname,
      intro: `${nickname}${briefIntro}，坚持独立研究，定期发布市场观点与投资者教育内容。`,
      logo: avatar,
      picture: pictureUrl('greeting', Number(uid)),
      detail: [banner, ...sections],
      isFollow: isFollowing(viewer, uid),
      fansCount: fansCountOf(uid),
    }
  },
  'article/institute_list': (body: Paging & { instituteModuleId: Id }, { viewer }) =>
    articlesOf(body.instituteModuleId, body, viewer),
}
