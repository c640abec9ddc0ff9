import { processImgUrls, resizeImgUrl } from './imageLinks'

const resize = '?x-oss-process=image/resize,w_'

test.each([
  ['a plain link asks for the width', 'https://i/a.png', `https://i/a.png${resize}300`],
  ['one that asks already stays', `https://i/a.png${resize}90`, `https://i/a.png${resize}90`],
  ['a picture inside its link stays', 'data:image/png;base64,AAAA', 'data:image/png;base64,AAAA'],
  ['a file of the phone stays', 'file:///a.png', 'file:///a.png'],
  ['no link stays none', '', ''],
])('%s', (_, link, resized) => expect(resizeImgUrl(link, 300)).toBe(resized))

test('in HTML only the sources of pictures change', () => {
  expect(processImgUrls(`<a href="a.png"><IMG alt="a.png" src='a.png'></a><img src="b$&.png" />`)).toBe(
    `<a href="a.png"><IMG alt="a.png" src='a.png${resize}1125'></a><img src="b$&.png${resize}1125" />`,
  )
})
