/*
 * Follows an article's pictures from the editor's HTML to the posted links, against a fake back
 * end that records the uploads and can be told how to answer them or to drop them. The tests that
 * upload start a store first, and the others call the helpers directly.
 */
import { startStore } from '@/testing/app'
import { answer, drop, sentTo } from '@/testing/backEnd'
import {
  generateImgFileName,
  getImgFileType,
  getValidImgUriListFromHtml,
  processMasterAddApiParams,
  replaceHtmlImgWithOssImgUrl,
} from './richTextImages'

const uri = 'data:image/png;base64,AAAA'
const picturesOf = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ fileId: `img_${index}`, fileName: `${index}.png`, uri }))

test('pictures are uploaded five at a time, then the cover, and each tag gets its own link', async () => {
  await startStore({ as: 'adviser' })
  const pictures = picturesOf(11)
  const html = pictures.map(({ fileId }) => `<img id="${fileId}" src="${uri}">`).join('')
  const posted = await processMasterAddApiParams(html, pictures, { fileName: 'cover.png', uri })

  // 11 pictures make batches of 5, 5 and 1. The last 1 is the cover, in a request of its own.
  expect(sentTo('cloud/upload')).toMatchObject([5, 5, 1, 1].map((length) => ({ type: 'userImage', file: { length } })))
  expect(posted?.content.match(/\d+\.png/g)).toEqual(pictures.map(({ fileName }) => fileName))
  expect(posted?.cover).toMatch(/^http.*cover\.png$/)
})

test('posting stops when a batch returns fewer links than pictures', async () => {
  const { toasts } = await startStore({ as: 'adviser' })
  answer('cloud/upload', { links: ['a', 'b', 'c', 'd'] })
  // The upload does not look at the HTML, so six pictures make two batches even for an empty text.
  // Four links for the first five pictures end it before the second.
  expect(await processMasterAddApiParams('', picturesOf(6))).toBeNull()
  expect(sentTo('cloud/upload')).toHaveLength(1)
  expect(toasts()).toEqual(['富文本图片上传失败, 请稍后再试'])
})

test.each([
  ['one that is online stays', 'https://example.com/a.png', { content: '<p>', cover: 'https://example.com/a.png' }],
  ['one that cannot be uploaded stops the posting', uri, null],
])('the cover: %s', async (_, address, posted) => {
  await startStore({ as: 'adviser' })
  // Only the second case notices this: an `https` cover is posted as it is, without an upload.
  drop('cloud/upload')
  expect(await processMasterAddApiParams('<p>', [], { fileName: 'a.png', uri: address })).toEqual(posted)
})

// The `$&` in the link must come out unchanged, though a plain replacement string would expand it.
// `img_12` must not take the link of `img_1`, nor a tag without an id that of the tag before it.
test.each([
  [`<IMG ID='img_1' alt="" SRC='data:x'>`, `<IMG ID='img_1' alt="" onerror="imgOnError()" SRC='https://a/$&'>`],
  [`<img id="img_12" src="data:x">`, `<img id="img_12" onerror="imgOnError()" src="data:x">`],
  [
    `<img id="img_1" src="https://b"><img src="data:x">`,
    `<img id="img_1" src="https://b"><img onerror="imgOnError()" src="data:x">`,
  ],
])('%s', (html, rewritten) => {
  expect(replaceHtmlImgWithOssImgUrl(html, [{ fileId: 'img_1', uri: 'https://a/$&' }])).toBe(rewritten)
})

test('a picture that was deleted from the text is not uploaded', () => {
  expect(getValidImgUriListFromHtml(`<img id='img_10'>`, picturesOf(11))).toMatchObject([{ fileId: 'img_10' }])
})

test('pictures that are chosen together get different names', () => {
  // The clock stands still, so each name has to count one up from the last. A name made earlier in
  // this file at the real time would break the expected numbers.
  jest.useFakeTimers({ now: 1700000000000 })
  const names = ['.jpg', '.jpg', '.png'].map((extension) => generateImgFileName('img_cover', extension))
  expect(names).toEqual(['img_cover_1700000000000.jpg', 'img_cover_1700000000001.jpg', 'img_cover_1700000000002.png'])
})

test.each([
  ['https://a.example/b.png?w=200', '.png'],
  ['content://media/42', ''],
  ['', null],
])('the extension of "%s"', (address, extension) => expect(getImgFileType(address)).toBe(extension))
