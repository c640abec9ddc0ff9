/*
 * Checks the page built from an article's body: the markup placed in the article box, the sheet
 * chosen for it, and the way a tapped picture's number leads to a place in the list of addresses.
 * All inputs are plain HTML strings, so nothing is rendered.
 */
import { px } from '@/components/StyleSheet'
import { tappedPicture } from '@/components/webViews/tappedPicture'
import { articleDocument } from './articleDocument'

const width = Math.trunc(px(690))
const player = (query: string) => `<iframe width="500" src='https://v.example/?${query}'></iframe>`

test.each([
  ['replacement patterns are kept literally', "<p>$& $1 $' $$</p>", "<p>$& $1 $' $$</p>"],
  [
    'a picture is requested at a reduced size',
    '<img src="a.png">',
    '<img src="a.png?x-oss-process=image/resize,w_1125">',
  ],
  [
    'a player gets the width of the page',
    player('width=500&id=7&height=300'),
    player(`width=${width}&id=7&height=${Math.trunc(width * 0.6)}`),
  ],
  ['a player without a width is left alone', player('width=0&height=300'), player('width=0&height=300')],
])('%s', (_, body, shown) => {
  expect(articleDocument(body).source.html).toContain(`<div id="article-box">${shown}</div>`)
})

test.each([
  ['<p style="color:\nred">文</p>', 'padding: 0 16px 10px'],
  ["<p style='color: red'>文</p>", 'padding: 0 22px 10px'],
])('the sheet for %j has %s', (body, rule) => {
  expect(articleDocument(body).customStyle).toContain(rule)
})

test.each([
  ['after one without a link', 2, 1],
  ['whose tag spans lines', 3, 2],
  ['beyond the list', 9, 0],
])('a tap on a picture %s', (_, number, index) => {
  // The page numbers its pictures from 0 and counts the second one, although it has no src. The
  // list holds addresses only, so number 2 is b at index 1. The commented-out picture counts in
  // neither.
  const body = `<img src="a"><img data-src="x"><!-- <img src="y"> --><IMG SRC='b'><img\ndata-src="z" src="c">`
  expect(tappedPicture(body, number)).toEqual({ imageUrls: ['a', 'b', 'c'], index })
})
