/*
 * Lists the institutions and builds the sections of their pages. Publishers of articles and
 * further made-up institutions share one list, and sections are computed from the articles at each
 * call.
 */
import type { Id } from '@/api/answers/common'
import { found } from '../endpoint'
import { pictureUrl } from '../pictures'
import { pick } from '../samples'
import { articles, articlesBy, publishers } from './articles'

const others = [
  '瑞峰家族办公室',
  '青禾资产',
  '远汀信托',
  '华屹证券',
  '安禾人寿',
  '东澜私人银行',
  '知衡税务',
  '望川养老研究',
]

const missions = ['专注家庭资产配置研究', '为长期投资者提供专业服务', '致力于让金融知识更好懂']

/** Those that publish articles come first. */
export const institutions = [
  ...publishers,
  ...others.map((nickname, index) => ({
    uid: String(41001 + index),
    nickname,
    avatar: pictureUrl('square', 41001 + index, nickname.slice(0, 2)),
  })),
].map((institution, index) => ({ ...institution, briefIntro: pick(missions, index) }))

/**
 * Uids are kept as text, so a numeric one is converted before the comparison.
 */
export const institutionOf = (uid: Id) =>
  found(
    institutions.find((institution) => institution.uid === String(uid)),
    '该机构不存在',
  )

/** The sections of an institution's page. A section's id begins with the institution's. */
export const sectionsOf = (uid: Id) =>
  [
    { moduleId: Number(`${uid}1`), moduleName: '最新观点', articles: articlesBy(uid) },
    { moduleId: Number(`${uid}2`), moduleName: '精选阅读', articles: articles().filter(({ selection }) => selection) },
  ].filter((section) => section.articles.length > 0)

/**
 * Dropping the last digit gives back the institution: 410012 leads to 41001 and its second
 * section. This works only while section numbers have one digit. A section left out for having no
 * articles is not found here either.
 */
export const sectionOf = (moduleId: Id) =>
  found(sectionsOf(String(moduleId).slice(0, -1)).find((section) => section.moduleId === Number(moduleId)))
