// Where the shared links and the QR codes of courses lead.
import { Hono, type Context } from 'hono'
import { onSale, ownCourses, type SampleCourse } from '../data/courses'
import { people, profileOf } from '../data/people'
import { cardStyle, escaped, page, pagePicture } from './page'

/**
 * The `a.main` rules make a link look like the main button, without the underline and with its
 * text centred.
 */
const style = `${cardStyle} h1 { margin: 0; font-size: 19px; } h3 { margin: 10px 0 2px; font-size: 15px; }
  b { color: #ff6400; font-size: 17px; } a.main { border-radius: 22px; line-height: 44px; text-align: center; text-decoration: none; }`

/**
 * Compared as text, so a missing `courseId` finds nothing. Only courses on sale are searched: the
 * link of a withdrawn one leads to `gonePage`.
 */
const courseIn = ({ req }: Context) => onSale().find(({ card }) => String(card.courseId) === req.query('courseId'))

/**
 * The parameter's name differs between the links: `inviter` for a shared course, `inviterId` for a
 * group. The signature is checked against the same person's invitation.
 */
function inviterIn({ req }: Context, key: string) {
  return people().find((person) => {
    const { invite } = profileOf(person)
    return invite?.inviter === req.query(key) && invite?.sign === req.query('sign')
  })
}

/**
 * `lead` and `action` are inserted as markup, so callers must escape a nickname first.
 */
function coursePage({ card, page: { briefIntro } }: SampleCourse, lead: string, action: string) {
  // In hundredths: 1990 is shown as 19.9. A price of 0, or none at all, reads as free.
  const priceE2 = (card.isDiscount ? card.discountPriceE2 : card.priceE2) ?? 0
  return page(
    card.title,
    style,
    `<img src="${pagePicture('cover', card.courseId)}" alt="">
    <section><h1>${card.title}</h1><p>${card.subTitle}</p><b>${priceE2 ? `${priceE2 / 100}Varno币` : '免费'}</b><p>${lead}</p>${action}</section>
    <section>${briefIntro}</section>`,
  )
}

/**
 * Sent with the usual status 200, like any other page.
 */
const gonePage = page('课程已下架', style, '<section><h2>该课程已下架</h2><p>去Varnolo看看其他课程吧。</p></section>')

/**
 * By the course's shelf. A new shelf needs its screen here, or the app link would contain
 * `undefined`.
 */
const appRoutes = { series: 'CourseDetail', micro: 'MicroCourse', college: 'KezCourseDetail' }

function sharedCourse(context: Context) {
  const course = courseIn(context)
  if (!course) return context.html(gonePage)
  // `hideHeader=1` keeps the inviter's name off the page; the course itself is still shown.
  const inviter = context.req.query('hideHeader') === '1' ? undefined : inviterIn(context, 'inviter')
  const link = `tesk://${appRoutes[course.shelf]}?courseId=${course.card.courseId}`
  const lead = inviter ? `${escaped(inviter.nickname)} 向你推荐` : ''
  return context.html(coursePage(course, lead, `<a class="main" href="${link}">打开Varnolo学习</a>`))
}

/** The friend who joins completes the group, and the course becomes the inviter's. */
function groupBuy(context: Context) {
  const course = courseIn(context)
  const inviter = inviterIn(context, 'inviterId')
  // Covers both a course that isn't found and one that isn't sold to groups.
  if (course?.page.groupType !== 'GROUP') return context.html(gonePage)
  if (!inviter) return context.html(coursePage(course, '邀请已失效', ''))

  // Joining comes before the check below, so the same request already answers with success, and so
  // does a later visit.
  if (context.req.method === 'POST') ownCourses(inviter).add(course.card.courseId)
  if (ownCourses(inviter).has(course.card.courseId)) return context.html(coursePage(course, '拼团成功', ''))
  const lead = `${escaped(inviter.nickname)} 邀你一起免费领取`
  // A form without an `action` posts to the page's own address, so the course, inviter and
  // signature in the query arrive again.
  return context.html(coursePage(course, lead, '<form method="post"><button class="main">立即参团</button></form>'))
}

export const coursePages = new Hono()
  .get('/pages/course/index', sharedCourse)
  .get('/pages/businessCourse/index', sharedCourse)
  .on(['GET', 'POST'], '/pages/courseGroupPurchase/index', groupBuy)
