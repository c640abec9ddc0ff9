// A fallback page, so that no link is dead, for every address of the H5 hosts that has none of its own.
import { Hono } from 'hono'
import { anyCampaign } from './campaigns'
import { cardStyle, page, pagePicture } from './page'

/** By the first part of the path. */
const subjects = new Map([
  ['article', ['精选文章', '读懂市场，从一篇好文章开始']],
  ['insure', ['保险产品', '为家人准备一份从容']],
  ['shop', ['理财师小店', '为你精选的产品与服务']],
])

function anyPage(seed: number, subject: string) {
  const [title = 'Varnolo', motto = '理财师的展业获客助手'] = subjects.get(subject) ?? []
  return page(
    title,
    cardStyle,
    `<img src="${pagePicture('cover', seed, `${title}\n${motto}`)}" alt="${title}">
    <section><h2>先规划，再投资</h2><p>把家庭的钱分成日常开销、保障、稳健增值和长期投资四份，每一份都有自己的期限和任务，市场起伏时也就不必慌张。</p></section>
    <section><h2>找一位懂你的理财师</h2><p>好的建议从倾听开始。理财师会先了解你的目标和能承受的风险，再和你一起挑选合适的方案，并定期回顾。</p></section>
    <section><h2>温馨提示</h2><p>以上内容仅供参考，不构成投资建议。市场有风险，投资需谨慎。</p></section>`,
  )
}

const seedOf = (path: string) => [...path].reduce((sum, letter) => sum + letter.charCodeAt(0), 0)

export const otherPages = new Hono()
  .get('/act/cms/*', ({ req, html }) => html(anyCampaign(seedOf(req.path), req.query())))
  .get('/pages/*', ({ req, html }) => html(anyPage(seedOf(req.path), req.path.split('/')[2] ?? '')))
