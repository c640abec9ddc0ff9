/*
 * Answers requests about financial advisers: directory pages, the profile with its answers and
 * posts, following, and the edits of one's own card. Lists are cut to a page before their rows are
 * built. An edit is split between two stored records, the person and the person's resume, and is
 * written into them in place, so later reads of the profile and card see it. Handlers that change
 * something read `me` and thereby refuse a guest, while the reading ones take an optional
 * `viewer`.
 */
import type { BaseInfo, CircleItem } from '@/api/answers/adviser'
import type { Id } from '@/api/answers/common'
import type { BaseEdit, CardEdit } from '@/slices/adviserCard'
import {
  adviserOf,
  adviserProfileOf,
  certificates,
  directoryRowOf,
  expertsIn,
  follows,
  isFollowing,
  resumeOf,
} from '../data/advisers'
import { articleFor, articlesBy } from '../data/articles'
import { commentFor, firstLevelOn } from '../data/comments'
import { advisers, experts, personOf, type Person } from '../data/people'
import { answersBy, questionFor } from '../data/questions'
import { topics } from '../data/topics'
import { found, pageOf, type Endpoints, type Paging } from '../endpoint'

/** A page of what an adviser has written, in articles and on topics, before that time. */
function circleOf(adviser: Person, viewer?: Person, before = Infinity) {
  // `articleFor` and `commentFor` add the viewer's own like, which is why the viewer is passed
  // along.
  const articles = articlesBy(adviser.uid).map((article): CircleItem => {
    const { articleId, likeCount, commentCount, isLike } = articleFor(article, viewer)
    return { type: 'ARTICLE', momentId: articleId, likeCount, commentCount, isLike, postTime: article.releaseTime }
  })
  // Opinions have no list by writer, so the first-level comments of all topics are searched.
  // Writers are compared as objects, which works only while both sides hold the same stored
  // person.
  const opinions = topics()
    .flatMap(({ topicId }) => firstLevelOn('TOPIC', topicId))
    .filter(({ writer }) => writer === adviser)
    .map((comment): CircleItem => {
      const { commentId, likeCount, replyCount, isLike } = commentFor(comment, viewer)
      return { type: 'OPINION', commentId, likeCount, commentCount: replyCount, isLike, postTime: comment.createTime }
    })
  // Strictly earlier, so the post whose time serves as the cursor does not come back on the next
  // page. `master/get_circle` turns a `lastTime` of 0 into the default, which starts from the
  // newest post.
  const earlier = [...articles, ...opinions].filter(({ postTime }) => postTime < before)
  return earlier.sort((a, b) => b.postTime - a.postTime).slice(0, 10)
}

const rowsOf = (listed: readonly Person[], paging: Paging) => pageOf(listed, paging).list.map(directoryRowOf)

/**
 * An edit sends certificates as a list of ids, whereas `master/card` returns their names joined in
 * one text.
 */
type SentBaseEdit = Pick<BaseEdit, 'deleteType'> & { baseInfo: Omit<BaseInfo, 'pec'> & { pec: number[] } }

export const adviser: Endpoints = {
  'master/home': () => ({ recommend: rowsOf(experts(), { pageSize: 6 }) }),
  'master/list': (body: Paging & { tagId: Id }) => ({ masterList: rowsOf(expertsIn(body.tagId), body) }),
  'master/lcs_list': (paging: Paging) => ({
    masterList: rowsOf(
      advisers().filter(({ isMaster }) => !isMaster),
      paging,
    ),
  }),

  'master/detail': ({ uid }: { uid: Id }, { viewer }) => {
    const person = found(personOf(uid), '该理财师不存在')
    // The screens that share ask for the user's own detail, also when the user is no adviser.
    if (!person.isLCS) return { isFollow: false }
    // The mobile number goes only to its owner; for other viewers the field is undefined.
    return {
      profile: { ...adviserProfileOf(person), loginMobile: person === viewer ? person.mobile : undefined },
      isFollow: isFollowing(viewer, uid),
      quota: {
        getFrontList: pageOf(answersBy(uid), { pageSize: 2 }).list.map((answer) => questionFor(viewer, answer)),
      },
      masterCircle: circleOf(person, viewer),
    }
  },
  'master/get_circle': ({ uid, lastTime }: { uid: Id; lastTime?: number }, { viewer }) => ({
    masterCircle: circleOf(adviserOf(uid), viewer, lastTime || undefined),
  }),

  'follow/follow': ({ uidList }: { uidList: Id[] }, { me }) => {
    // Ids may be numbers or texts, so they are stored as texts: 7 and "7" are one entry.
    // Un-following has to convert them in the same way to find it.
    uidList.forEach((uid) => follows(me).add(String(uid)))
    return {}
  },
  'follow/un_follow': ({ uidList }: { uidList: Id[] }, { me }) => {
    uidList.forEach((uid) => follows(me).delete(String(uid)))
    return {}
  },

  'master/card': ({ uid }: { uid: Id }, { viewer }) => {
    const person = adviserOf(uid)
    // Someone without certificates has no `pecList`; the default makes `pec` an empty text.
    const { name, avatar, briefIntro, bestField, pecList = [], workExp, eduExp } = adviserProfileOf(person)
    const { intro, resumeCheckStatus } = resumeOf(person)
    const pec = pecList.map(({ selectName }) => selectName).join('、')
    const shown = { name, avatar, briefIntro, bestField, pec, workExp, eduExp, intro, resumeCheckStatus }
    return { ...shown, officePic: avatar, isFollow: isFollowing(viewer, uid) }
  },
  'master/get_pec_select_list': () => ({ selectList: certificates }),
  'master/resume_edit': ({ resume }: { resume: string }, { me }) => {
    // A new text puts the resume back to unchecked, whatever its state was.
    Object.assign(resumeOf(me), { intro: resume, resumeCheckStatus: 'RESUME_UNCHECK' })
    return {}
  },
  'master/card_edit': ({ cardInfo }: CardEdit, { me }) => {
    // `company` and `job` belong to the person and the other fields to the resume's card. An edit
    // with only a `job` keeps the company, because the defaults fill in what is undefined.
    const { company = me.company, job = me.position, ...others } = cardInfo
    // The old card is spread first, so fields that the edit leaves out survive.
    Object.assign(resumeOf(me), { cardInfo: { ...resumeOf(me).cardInfo, ...others } })
    Object.assign(me, { company, position: job })
    return {}
  },
  'master/base_edit': ({ baseInfo, deleteType }: SentBaseEdit, { me }) => {
    // `uid` is named only to keep it out of `written`, which is copied into the resume.
    const { uid, pec, username, avatar = me.avatar, gender = me.gender, birthday = me.birthday, ...written } = baseInfo
    // Every edit brings `pec`: an empty one counts only as a deletion.
    const pecList = pec.flatMap((id) => certificates.filter(({ selectId }) => selectId === id))
    // When the condition is false, `Object.assign` skips it and the stored certificates stay. Ids
    // that match no certificate have already dropped out of `pecList`.
    Object.assign(resumeOf(me), written, (pec.length > 0 || deleteType === 'PEC_DELETE') && { pecList })
    Object.assign(me, { nickname: username ?? me.nickname, avatar, gender, birthday })
    return {}
  },
}
