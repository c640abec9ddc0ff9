/*
 * Serves what an adviser shares and what came of it: shares, visitors, views, forwards and the
 * notice of new ones. Everything is derived from the visits kept with each share; a visit holds
 * one person's totals for that share and, in `via`, whoever passed it on to them. The lists
 * flatten or sum those visits, then sort, then page. The single actions in the detail views are
 * made up from the totals, so that both agree.
 */
import type { Id } from '@/api/answers/common'
import type {
  Footprint,
  PosterType,
  Share,
  ShareConfigType,
  SharedContent,
  ShareTotals,
  UserShareConfig,
  VisitorSort,
} from '@/api/answers/ifa'
import { articleFor, articleOf, articles } from '../data/articles'
import { personOf, type Person } from '../data/people'
import { posters } from '../data/posters'
import {
  attentionOf,
  audienceOf,
  hasLeftMobile,
  newEvents,
  registerShare,
  remarksOf,
  shareConfigsOf,
  sharesOf,
  sorted,
  unionIdOf,
  visitorOf,
  visitsBy,
  type SampleShare,
  type Visit,
} from '../data/shares'
import { found, pageOf, type Endpoints, type Paging } from '../endpoint'
import { HOUR, pick, startOfDay, times } from '../samples'

interface OneVisit {
  unionId: string
  shareId: Id
}

/**
 * Ids are compared as text, so 12 and '12' match. Only the adviser's own shares are searched, so
 * an id from somebody else finds nothing.
 */
const shareOf = (adviser: Person, id: Id) => found(sharesOf(adviser).find(({ shareId }) => `${shareId}` === `${id}`))

const cardShareOf = (adviser: Person) => registerShare(adviser, { contentType: 'CARD', contentId: adviser.uid })

function totalsOf(visits: readonly Visit[]): ShareTotals {
  // Somebody who visited three shares counts once among the visitors and clues, while the views
  // and forwards of all three are added up.
  const people = [...new Set(visits.map(({ person }) => person))]
  const { viewTimes: viewTotal, forwardTimes: forwardTotal } = attentionOf(visits)
  return { visitorTotal: people.length, viewTotal, forwardTotal, clueNum: people.filter(hasLeftMobile).length }
}

function summaryOf({ shareId, content, visits }: SampleShare): Share {
  // `viewDuration` is taken out so that only the average is answered: 100 over 3 views gives 33.
  // With no views it divides by 1 and not by 0.
  const { viewDuration, ...attention } = attentionOf(visits)
  return { shareId, ...content, ...attention, averageDuration: Math.round(viewDuration / (attention.viewTimes || 1)) }
}

/** The latest first, grouped by the day in China. */
function byDay<Event extends { viewTime: number }>(events: readonly Event[]) {
  // A Map keeps the order in which keys come in, so sorting the events first also puts the days in
  // order, latest first. The sort works on a copy, because the events are the caller's.
  const days = new Map<number, Event[]>()
  for (const event of [...events].sort((a, b) => b.viewTime - a.viewTime)) {
    const viewDate = startOfDay(event.viewTime)
    days.set(viewDate, [...(days.get(viewDate) ?? []), event])
  }
  return [...days]
}

/**
 * Spreads the totals of one visit out into single actions, as many views and forwards as it
 * counts. Nothing is random: the same visit gives the same footprints each time, with its duration
 * choosing the article.
 */
function footprintsOf(adviser: Person, { viewTimes, viewDuration, forwardTimes, lastViewTime }: Visit) {
  const { articleId, title } = pick(articles(), viewDuration)
  const sources = [
    { src: 'SOURCE_ARTICLE', srcContentId: articleId, srcTitle: title },
    { src: 'SOURCE_CARD', srcContentId: adviser.uid },
    { src: 'SOURCE_POSTER' },
    { src: 'SOURCE_MORNING_PAPER', srcContentId: '0', srcTitle: '财经早报' },
    { subType: 'CARD_COPY' },
  ]
  const duration = Math.round(viewDuration / viewTimes)
  // Each step goes back 15 hours: three views lie 0, 30 and 15 hours before the last view time in
  // some order of index, so they fall on more than one day.
  const timeOf = (index: number) => lastViewTime - index * 15 * HOUR
  // Each view takes its source by its index. A forward comes one `duration` after the view with
  // the same index, so it sorts above that view.
  return [
    ...times<Footprint>(viewTimes, (n) => ({ actionType: 'VIEW', viewTime: timeOf(n), duration, ...pick(sources, n) })),
    ...times<Footprint>(forwardTimes, (n) => ({ actionType: 'FORWARD', viewTime: timeOf(n) + duration })),
  ]
}

/** Every visit to every share of the adviser's, as the lists of views and forwards have it. */
const visitRowsOf = (adviser: Person) =>
  sharesOf(adviser).flatMap(({ shareId, content, visits }) =>
    visits.map(({ person, via, ...attention }) => ({
      shareId,
      ...content,
      ...attention,
      uid: person.uid,
      visitor: visitorOf(adviser, person),
      forwardedViews: visits.filter((other) => other.via === person).length,
    })),
  )

export const ifa: Endpoints = {
  'ifa/share': ({ contentType, subContentType, contentId, content }: SharedContent & { content?: string }, { me }) => {
    // Registering gives the share its id. `opinionId` is non-zero only when text was sent along:
    // share 15 gives 2015.
    const { shareId } = registerShare(me, { contentType, subContentType, contentId })
    return { shareId, opinionId: content ? Number(shareId) + 2000 : 0, lcsShareId: cardShareOf(me).shareId }
  },
  'ifa/get_card_share_id_by_uid': ({ uid }: { uid: Id }) => ({ shareId: cardShareOf(found(personOf(uid))).shareId }),
  'ifa/poster_loc_save': () => ({}),
  'news/news_statistic': () => ({}),
  'article/get_share_config': ({ configType }: { configType: ShareConfigType }, { me }) =>
    shareConfigsOf(me).get(configType) ?? { iconType: 'USER_AVATAR', startTitle: '' },
  'article/set_share_config': ({ config }: { config: UserShareConfig & { configType: ShareConfigType } }, { me }) => {
    // The whole config replaces the earlier one of its type; until one is set, the default above
    // is answered.
    shareConfigsOf(me).set(config.configType, config)
    return {}
  },

  'ifa/my_share': (paging: Paging, { me }) => {
    // Totals cover every share, while only one page of shares is listed.
    const totals = totalsOf(sharesOf(me).flatMap(({ visits }) => visits))
    // Once the clues have been read the count shows 0, overriding the one in `totals`.
    const clueNum = newEvents(me).hasReadClues ? 0 : totals.clueNum
    return { ...totals, clueNum, shares: pageOf(sharesOf(me), paging).list.map(summaryOf) }
  },
  'ifa/visitors': (body: Paging & { sort?: VisitorSort; visitorType?: string }, { me }) => {
    const wantsClues = body.visitorType === 'VISITOR_TYPE_CLUE'
    // Asking for the clue list is itself what marks the clues as read, and `ifa/my_share` then
    // stops counting them.
    if (wantsClues) newEvents(me).hasReadClues = true
    const audience = audienceOf(me).filter(({ person }) => !wantsClues || hasLeftMobile(person))
    const { list, total } = pageOf(sorted(audience, body.sort), body)
    // The content fields belong to what the visitor viewed last, so its id and title are renamed
    // to say so.
    const visitors = list.map(({ person, lastViewed: { contentId, title, ...content }, ...attention }) => ({
      ...content,
      ...attention,
      visitor: visitorOf(me, person),
      lastViewContentId: contentId,
      lastViewTitle: title,
    }))
    return { visitors, total }
  },
  'ifa/view_list': (body: Paging & { sort?: VisitorSort }, { me }) => {
    // The rows are sorted in full before paging, and `total` counts views, not rows: two rows with
    // 3 and 4 views make 7.
    const rows = sorted(visitRowsOf(me), body.sort)
    return { viewList: pageOf(rows, body).list, total: attentionOf(rows).viewTimes }
  },
  'ifa/forward_list': (body: Paging & { sort?: VisitorSort | 'FORWARD_TIME' }, { me }) => {
    // Here `viewTimes` means the visits a forward brought in, not the person's own views: somebody
    // who viewed 5 times and brought 2 visitors gets 2. The time of the last view also serves as
    // that of the last forward.
    const forwards = visitRowsOf(me)
      .filter(({ forwardTimes }) => forwardTimes > 0)
      .map(({ forwardedViews, ...row }) => ({ ...row, viewTimes: forwardedViews, lastForwardTime: row.lastViewTime }))
    // Since both times are equal, sorting by view time gives the order by forward time too.
    const rows = sorted(forwards, body.sort === 'FORWARD_TIME' ? 'VIEW_TIME' : body.sort)
    return { forwardList: pageOf(rows, body).list, total: attentionOf(rows).forwardTimes }
  },
  'ifa/share_articles': (paging: Paging, { me }) => {
    // Shares of other kinds, and articles that can't be found, return an empty list, which
    // `flatMap` drops. That happens before paging, so `total` counts only real articles.
    const shared = sharesOf(me).flatMap(({ content: { contentType, contentId = 0 }, shareTime }) => {
      const article = contentType === 'ARTICLE' && articleOf(contentId)
      return article ? { article: articleFor(article, me), shareTime } : []
    })
    const { list, total } = pageOf(shared, paging)
    return { articles: list, total }
  },
  'ifa/poster_list_for_app': (body: Paging & { posterType: PosterType }) => {
    const { list, total } = pageOf(found(posters[body.posterType]), body)
    return { list, total }
  },
  'ifa/new_num': (_, { viewer }) => (viewer ? newEvents(viewer) : { num: 0 }),
  'ifa/clear_new_num': (_, { viewer }) => {
    // Without a viewer there is nothing to clear. `hasReadClues` is left as it was.
    if (viewer) newEvents(viewer).num = 0
    return {}
  },

  'ifa/share_detail': ({ shareId, sort }: { shareId: Id; sort?: VisitorSort }, { me }) => {
    const { content, visits } = shareOf(me, shareId)
    // Only an activity has takers, one for each visit. For other content `takeNum` is 0 and, as
    // spreading false adds nothing, the visitors lack those fields.
    const isActivity = content.contentType === 'ACTIVITY'
    return {
      ...totalsOf(visits),
      subContentType: content.subContentType,
      takeNum: isActivity ? visits.length : 0,
      visitors: sorted(visits, sort).map(({ person, via, ...attention }) => ({
        ...attention,
        visitor: visitorOf(me, person),
        ...(isActivity && { takeNum: 1, mobileClue: hasLeftMobile(person) }),
      })),
    }
  },
  'ifa/view_detail': ({ unionId, shareId }: OneVisit, { me }) => {
    // `unionId` picks the visitor within this one share; their visits to other shares stay out.
    const visit = found(shareOf(me, shareId).visits.find(({ person }) => unionIdOf(person) === unionId))
    return { records: byDay(footprintsOf(me, visit)).map(([viewDate, actions]) => ({ viewDate, actions })) }
  },
  'ifa/forward_detail': ({ unionId, shareId }: OneVisit, { me }) => {
    // Keeps the visits that came through this person, so the viewers listed are those they
    // brought. Direct visits have no `via` and drop out.
    const views = shareOf(me, shareId)
      .visits.filter(({ via }) => via && unionIdOf(via) === unionId)
      .map(({ person, lastViewTime }) => ({ viewer: visitorOf(me, person), viewTime: lastViewTime }))
    return { records: byDay(views).map(([viewDate, records]) => ({ viewDate, records })) }
  },

  'ifa/visitor_detail': ({ unionId }: { unionId: string }, { me }) => {
    // With no visits, `visitor` is undefined and `views` is empty. Otherwise the first visit
    // supplies the person, and the attention is taken over all of them.
    const visits = visitsBy(me, unionId)
    return {
      visitor: visits[0] && { visitor: visitorOf(me, visits[0].person), ...attentionOf(visits) },
      views: visits.map(({ share, person, via, ...attention }) => ({
        shareId: share.shareId,
        ...share.content,
        ...attention,
      })),
    }
  },
  'ifa/visitor_track_list': ({ unionId }: { unionId: string }, { me }) => ({
    list: visitsBy(me, unionId).flatMap(({ share, via, lastViewTime }) =>
      via ? { ...share.content, visitor: visitorOf(me, via), trackTime: lastViewTime } : [],
    ),
  }),
  'ifa/update_visitor_remark': ({ unionId, remark }: { unionId: string; remark: string }, { me }) => {
    // Kept per adviser under the visitor's `unionId`, where the basic info of a customer reads it
    // too.
    remarksOf(me).set(unionId, remark)
    return {}
  },
}
