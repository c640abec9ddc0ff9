import type { Id } from '@/api/answers/common'
import { postFor, posts, type SamplePost } from '../data/community'
import { industries, industryByUid } from '../data/industries'
import type { Person } from '../data/people'
import { found, pageOf, refuse, type Endpoints } from '../endpoint'

type Cursor = { lastId?: number; pageSize?: number }

function pageAfter({ lastId, pageSize }: Cursor, rows: readonly SamplePost[], viewer: Person) {
  const { list, hasNext } = pageOf(
    rows.filter(({ communityId }) => !lastId || communityId < lastId),
    { pageSize },
  )
  return { list: list.map((post) => postFor(post, viewer)), hasNext }
}

const postOf = (id: Id) =>
  found(
    posts().find(({ communityId }) => communityId === Number(id)),
    '该内容已被删除',
  )

export const community: Endpoints = {
  'comment/app_community_list': (cursor: Cursor, { me }) => pageAfter(cursor, posts(), me),
  'comment/my_community_list': (cursor: Cursor, { me }) => {
    const mine = posts().filter(({ writer }) => writer === me)
    return pageAfter(cursor, mine, me)
  },
  'comment/app_community_detail': ({ communityId }: { communityId: Id }, { viewer }) => ({
    detail: postFor(postOf(communityId), viewer),
  }),
  'comment/app_community_del': ({ communityId }: { communityId: Id }, { me }) => {
    const post = postOf(communityId)
    if (!postFor(post, me).canDelete) refuse(9000403, '只能删除自己发布的内容')
    posts().splice(posts().indexOf(post), 1)
    return {}
  },

  'comment/community_has_tag': (_, { me }) => ({ has: industryByUid().has(me.uid), tag: industryByUid().get(me.uid) }),
  'comment/get_community_tags': () => ({ tags: industries }),
  'comment/community_tag_bind': ({ tagId }: { tagId: number }, { me }) => {
    industryByUid().set(me.uid, found(industries.find((tag) => tag.tagId === tagId)))
    return {}
  },
}
