/*
 * Answers the client-list calls of the signed-in promoter out of the sample shares and contacts. A
 * list starts as the promoter's audience, is turned into rows, filtered on the fields of those
 * rows and cut into a page last, so its totals count what the filter left. The binding state is
 * worked out first of all, because it decides whether a real name appears in a row. The basic info
 * of one person rests on the same helpers, so it agrees with the lists.
 */
import type { Client, ClientBinding, PageDTO } from '@/api/answers/client'
import type { VisitorSort } from '@/api/answers/ifa'
import type { BindFilter } from '@/slices/client'
import type { Person } from '../data/people'
import { newClientsOf } from '../data/promoters'
import { audienceOf, contacts, remarksOf, sorted, unionIdOf, visitorOf } from '../data/shares'
import { found, pageOf, type Endpoints } from '../endpoint'
import { pick } from '../samples'

interface Paged {
  pageDTO: PageDTO
}

/** Five in eight are bound, which makes 45. */
const bindings: ClientBinding[] = [
  'BOUND',
  'BOUND',
  'NOT_BOUND',
  'BOUND',
  'BOUND',
  'BOUND_WITH_OTHER',
  'NOT_BOUND',
  'BOUND',
]
/**
 * New clients count as bound whatever the table says. For others the place in `contacts()` picks
 * the state, so it holds between calls as long as that order does.
 */
const bindingOf = (promoter: Person, person: Person) =>
  newClientsOf(promoter).has(person) ? 'BOUND' : pick(bindings, contacts().indexOf(person))

/**
 * Goes by the last digit of the uid: 1029 % 10 is 9, which makes the channel FERRO, while 1030
 * gives VARNO.
 */
const isOfFerro = ({ uid }: Person) => Number(uid) % 10 === 9

/** Only a client who is bound has told their real name. */
const nameOf = (promoter: Person, person: Person) => (bindingOf(promoter, person) === 'BOUND' ? person.nickname : '')

const clientsOf = (promoter: Person, sort?: VisitorSort) =>
  sorted(audienceOf(promoter), sort).map(({ person, lastViewed }): Client => {
    // `mobile` and `remark` are dropped so that they don't reach the list rows.
    const { mobile, remark, ...visitor } = visitorOf(promoter, person)
    return {
      ...visitor,
      uid: person.uid,
      name: nameOf(promoter, person),
      investorChannelId: isOfFerro(person) ? 'FERRO' : 'VARNO',
      investorChannelIdAbbreviation: isOfFerro(person) ? 'Ferro' : 'Varno',
      bindStateDetailEnum: bindingOf(promoter, person),
      contentType: lastViewed.contentType,
      subContentType: lastViewed.subContentType,
      lastViewTitle: lastViewed.title,
    }
  })

/**
 * The request and the answer both call the page `curPage` where `pageOf` wants `pageNo`, so it is
 * renamed on the way in and echoed on the way out.
 */
function brioPageOf(rows: Client[], { pageDTO: { curPage, pageSize } }: Paged) {
  const { list, total, hasNext } = pageOf(rows, { pageNo: curPage, pageSize })
  return { userIfaList: list, pageDTO: { curPage, pageSize, totalRow: total, hasNext } }
}

export const client: Endpoints = {
  'crm/user_list': (body: Paged & { bindState: BindFilter }, { me }) => {
    // Every filter but HARD_BIND means NOT_BOUND, so clients who are BOUND_WITH_OTHER turn up
    // under neither.
    const binding = body.bindState === 'HARD_BIND' ? 'BOUND' : 'NOT_BOUND'
    const rows = clientsOf(me).filter(({ bindStateDetailEnum }) => bindStateDetailEnum === binding)
    return brioPageOf(rows, body)
  },
  'crm/get_visitor_list': (body: Paged & { sort: VisitorSort }, { me }) => {
    const { userIfaList, pageDTO } = brioPageOf(clientsOf(me, body.sort), body)
    return { visitorItemDTOList: userIfaList, pageDTO }
  },
  'crm/query_user_by_ifa_and_name': (body: Paged & { name: string }, { me }) => {
    // Unbound clients have an empty name and match no real search text. A blank search is trimmed
    // to nothing, which every name includes, so it lists the whole audience.
    const rows = clientsOf(me).filter(({ name }) => name?.includes(body.name.trim()))
    return brioPageOf(rows, body)
  },
  'crm/query_customer_basic_info': ({ unionId }: { unionId: string }, { me }) => {
    // Searches all contacts, not just the promoter's audience.
    const person = found(contacts().find((other) => unionIdOf(other) === unionId))
    // `mobile` hangs on the name: with an empty name the `&&` stops there, and the number stays
    // out of the answer.
    return {
      avatar: person.avatar,
      name: nameOf(me, person),
      remarkName: remarksOf(me).get(unionId),
      wechatNickName: person.nickname,
      mobile: nameOf(me, person) && person.mobile,
      customerSource: pick(['文章分享', '名片分享', '获客活动', '邀请链接'], Number(person.uid)),
      bind: bindingOf(me, person),
      channel: isOfFerro(person) ? 'FERRO' : 'VARNO',
    }
  },
}
