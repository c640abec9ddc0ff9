/*
 * Serves the home tab and the page of followed advisers. The feed, papers and banners are mostly
 * shared, with a few choices made by the viewer's role, while the following page is built around
 * the signed-in person.
 */
import type { BannerType } from '@/api/answers/home'
import { follows, isFollowing } from '../data/advisers'
import { feed } from '../data/feed'
import { banners, keyVisual, markers, papers, workbenchBanner } from '../data/home'
import { feedAdviserOf, momentsFor } from '../data/moments'
import { experts, type Person } from '../data/people'
import { questionFor, questions } from '../data/questions'
import { cursorPageOf, found, pageOf, type Endpoints, type Paging } from '../endpoint'

/**
 * Recommends up to six experts, leaving out the person themselves and those already followed.
 */
const strangersTo = (person: Person) =>
  experts()
    .filter((expert) => expert !== person && !isFollowing(person, expert.uid))
    .slice(0, 6)
    .map(feedAdviserOf)

export const home: Endpoints = {
  'recommend/we_share': (paging: Paging) => cursorPageOf(feed(), paging),
  // The promoter has no key visual, so that the home tab can be seen with its banners on top too.
  'recommend/home_for_agent': (_, { viewer }) => ({
    ...papers(),
    kv: viewer?.roleList.includes('RM') ? null : keyVisual,
  }),
  'recommend/home': (_, { viewer }) => {
    // Takes the front of the list, which relies on `questions()` having the newest first.
    const newest = questions().slice(0, 3)
    return { subjects: [{ items: newest.map((question) => ({ key: 'quota', quota: questionFor(viewer, question) })) }] }
  },
  'recommend/corner_marker_list_for_app': () => ({ list: markers }),
  'act/app_banner_list': ({ appBannerType }: { appBannerType: BannerType }, { viewer }) => {
    const list = found(banners[appBannerType])
    const isExpertsDrawer = viewer?.isMaster && appBannerType === 'USER_CENTER_CAROUSEL_BANNER'
    // Builds a new list with the workbench first; adding to the shared one would put another copy
    // in at every request.
    return { list: isExpertsDrawer ? [workbenchBanner, ...list] : list }
  },

  'follow/space': ({ page }: { page: number }, { me }) => {
    // The request gives only a page number, so the size is left to `pageOf`.
    const { list, hasNext } = pageOf(momentsFor(me), { pageNo: page })
    return { moments: list, hasNext, recommends: strangersTo(me), totalFollow: follows(me).size }
  },
  'follow/first_recommend': (_, { me }) => ({ recommends: strangersTo(me) }),
}
