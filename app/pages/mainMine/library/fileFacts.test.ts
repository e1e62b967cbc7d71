/*
 * Checks how a library file is described and which screen it opens, with tables of inputs and
 * exact results.
 */
import { DOCUMENT_VIEWER, DOCUMENT_VIEWER_ID } from '../../../core/config'
import { fileIcon, fileName, fileTarget, librarySize } from './fileFacts'

// Decimals are cut, not rounded: 104857 / 1024 is 102.399 and reads 102.3MB. From 104857.6, a
// tenth of a gigabyte, the unit changes.
test.each([
  [512, '512KB'],
  [12.34, '12.3KB'],
  [1024, '1MB'],
  [1500, '1.4MB'],
  [104857, '102.3MB'],
  [104857.6, '0.1GB'],
  [1048576, '1GB'],
  [5000000, '4.7GB'],
  [undefined, '0KB'],
])('%s kilobytes read %s', (size, text) => expect(librarySize(size)).toBe(text))

test.each([
  ['价目表.v2.xlsx', 'x', '价目表.v2', 'sheet'],
  ['合同.PDF', 'x', '合同', 'video'],
  ['说明', 'x', '说明', 'video'],
  ['果园.of', 'x', '果园', 'panorama'],
  ['果园.of', undefined, '果园', 'place'],
  [undefined, 'x', '', 'video'],
])('%s at %s is named %s and gets the icon %s', (title, url, name, icon) => {
  expect([fileName(title), fileIcon({ title, url }, 'video')]).toEqual([name, icon])
})

/**
 * Built from the configuration, so the cases hold when the viewer's address changes.
 */
const viewer = `${DOCUMENT_VIEWER}?i=${DOCUMENT_VIEWER_ID}`
const page = (url: string) => ['HtmlContent', { content: { title: 't', url } }]
const location = { lng: 120.1, lat: 30.2, addr: '文三路128号', name: '定位导航' }

// A numeric typeId works like its text. A place without coordinates opens nothing, and spaces
// inside an address are dropped.
test.each([
  [{ typeId: '1', url: 'u' }, ['AliyunPlayView', { url: 'u' }]],
  [{ typeId: '1' }, null],
  [{ typeId: '2', url: 'u' }, ['MediaPageView', { list: ['u'], index: 0 }]],
  [{ typeId: '3', url: 'https://a/b?c=d' }, page(`https://${viewer}&ssl=1&furl=https://a/b?c=d`)],
  [{ typeId: '3', url: 'http://a/b' }, page(`http://${viewer}&furl=http://a/b`)],
  [{ typeId: '9', url: 'u' }, page('u')],
  [{ typeId: 5, address: ' 文三路 128号', lng: '120.1', lat: 30.2 }, ['LocationFullScreen', { location }]],
  [{ typeId: '5', address: '文三路' }, null],
])('%j opens %j', (file, target) => {
  expect(fileTarget({ id: 1, title: 't', fileSize: 1, modifiedTime: 0, ...file })).toEqual(target)
})
