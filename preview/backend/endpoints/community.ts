/*
 * Serves the community: its posts, the alias a person writes under and the industry tag they
 * choose. Lists are paged by the id of the last post seen instead of a page number. Adding,
 * deleting and tagging change the shared sample data, which later reads then show.
 */
import type { Id } from '@/api/answers/common'
import { aliasOf, commentsOn } from '../data/comments'
import { addPost, postFor, posts, type SamplePost } from '../data/community'
import { industries, industryByUid } from '../data/industries'
import type { Person } from '../data/people'
import { found, pageOf, refuse, type Endpoints } from '../endpoint'

type Cursor = { lastId?: number; pageSize?: number }

/**
 * With a `lastId` of 40, only unpinned posts with ids below 40 are left. Pinned posts come on the
 * first page alone, or they would repeat on each one. What has been seen is already filtered out,
 * so `pageOf` gets no page number. This needs `rows` to run from the highest id down, pinned ones
 * aside.
 */
function pageAfter({ lastId, pageSize }: Cursor, rows: readonly SamplePost[], viewer: Person) {
  const { list, hasNext } = pageOf(
    rows.filter(({ communityId, isPinned }) => !lastId || (communityId < lastId && !isPinned)),
    { pageSize },
  )
  return { list: list.map((post) => postFor(post, viewer)), hasNext }
}

const postOf = (id: Id) =>
  found(
    posts().find(({ communityId }) => communityId === Number(id)),
    '该内容已被删除',
  )

const identityOf = (person: Person) => ({ nicknameId: Number(person.uid), ...aliasOf(person) })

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
    // Asks the same `canDelete` that the viewer is shown, so the button and the check can't
    // disagree.
    if (!postFor(post, me).canDelete) refuse(9000403, '只能删除自己发布的内容')
    // Cuts the post out in place, which relies on `posts()` handing out the stored array itself.
    posts().splice(posts().indexOf(post), 1)
    return {}
  },
  'comment/community_add': ({ content, imageList }: Pick<SamplePost, 'content' | 'imageList'>, { me }) => {
    addPost({ content, imageList, writer: me })
    return {}
  },

  'comment/get_nickname': (_, { me }) => ({ nicknameAvatar: identityOf(me) }),
  'comment/free_nickname': () => ({}),
  'comment/get_community_nickname_avatar': ({ communityId }: { communityId: Id }, { me }) => {
    // The alias is told only to somebody who wrote the post or commented on it; others get an
    // empty answer.
    const written = [
      ...posts().filter((post) => post.communityId === Number(communityId)),
      ...commentsOn('COMMUNITY', communityId),
    ]
    return written.some(({ writer }) => writer === me) ? { nicknameAvatar: identityOf(me) } : {}
  },

  'comment/community_has_tag': (_, { me }) => ({ has: industryByUid().has(me.uid), tag: industryByUid().get(me.uid) }),
  'comment/get_community_tags': () => ({ tags: industries }),
  'comment/community_tag_bind': ({ tagId }: { tagId: number }, { me }) => {
    // A person has one tag at a time: setting it again replaces the earlier one.
    industryByUid().set(me.uid, found(industries.find((tag) => tag.tagId === tagId)))
    return {}
  },
}
