/*
 * Checks that a width is added to links on a host and to nothing else, first for a single link and
 * then for the pictures inside HTML.
 */
import { processImgUrls, resizeImgUrl } from './imageLinks'

const resize = '?x-oss-process=image/resize,w_'

test.each([
  ['a plain link gets the width parameter', 'https://i/a.png', `https://i/a.png${resize}300`],
  ['a link that already has a width is unchanged', `https://i/a.png${resize}90`, `https://i/a.png${resize}90`],
  ['a data URI is unchanged', 'data:image/png;base64,AAAA', 'data:image/png;base64,AAAA'],
  ['a local file is unchanged', 'file:///a.png', 'file:///a.png'],
  ['a missing link stays missing', '', ''],
])('%s', (_, link, resized) => expect(resizeImgUrl(link, 300)).toBe(resized))

test('in HTML only the sources of pictures change', () => {
  // The function used as replacer keeps `$&` as it is; in a replacement string it would insert the
  // whole match. 1125 is the default width.
  expect(processImgUrls(`<a href="a.png"><IMG alt="a.png" src='a.png'></a><img src="b$&.png" />`)).toBe(
    `<a href="a.png"><IMG alt="a.png" src='a.png${resize}1125'></a><img src="b$&.png${resize}1125" />`,
  )
})

// The pattern wants a blank or tab before `src=`, which rules out `data-src`, and it cannot pass a
// ">", so the video's source is out of reach.
test.each([
  ['a data-src before the source', '<img data-src="a" src="b">', `<img data-src="a" src="b${resize}1125">`],
  ['the tag after a picture without a source', '<img alt="a"><video src="b">', '<img alt="a"><video src="b">'],
  ['an empty source, and what follows it,', '<img src="" alt="a">', '<img src="" alt="a">'],
])('%s is left alone', (_, html, shown) => expect(processImgUrls(html)).toBe(shown))
