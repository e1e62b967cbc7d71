import { OBJECTS } from '../config'
import {
  extensionOf,
  fileNameOf,
  getFileUrls,
  isImage,
  isVideo,
  resizeImg,
  resizeImgUnResize,
  thumbnailImg,
  toUrl,
  videoShotImg,
} from './mediaAddress'

const BLOB = 'blob:http://localhost:8600/3c1e-42'

test.each([
  ['https://a.com/x/photo.JPG?x=1.mp4', 'photo.JPG', '.JPG', 'image'],
  ['/data/com.x.app/cache/img', 'img', '', ''],
  [`${BLOB}#${encodeURIComponent('猫/a#1.mov')}`, '猫/a#1.mov', '.mov', 'video'],
  [BLOB, '3c1e-42', '', ''],
  ['file:///cache/100%.png', '100%.png', '.png', 'image'],
])('%s is called %s and ends in "%s"', (address, name, extension, kind) => {
  expect(fileNameOf(address)).toBe(name)
  expect(extensionOf(address)).toBe(extension)
  expect([isImage(address), isVideo(address)]).toEqual([kind === 'image', kind === 'video'])
})

const PACKED = 'x-oss-process=image/format,jpg/quality,q_70'

test.each([
  [resizeImg('https://a.com/p.jpg', 16), `https://a.com/p.jpg?${PACKED}/resize,m_mfit,w_16,`],
  [
    resizeImg('https://a.com/p.jpg?v=1', 0, 0, 'fill'),
    `https://a.com/p.jpg?v=1&${PACKED}/resize,m_fill,w_80,h_80,`,
  ],
  [
    resizeImg('https://a.com/p.jpg?x-oss-process=image/resize,w_9', 16),
    'https://a.com/p.jpg?x-oss-process=image/resize,w_9',
  ],
  [resizeImg(undefined, 16), ''],
  [resizeImg(`${BLOB}#a.png`, 16), `${BLOB}#a.png`],
  [thumbnailImg('https://a.com/p.jpg', 100), `https://a.com/p.jpg?${PACKED}/resize,m_fill,w_100,h_100,`],
  [resizeImgUnResize('https://a.com/p.jpg', 800), `https://a.com/p.jpg?${PACKED}`],
  [
    videoShotImg('https://a.com/v.mp4?v=1'),
    'https://a.com/v.mp4?v=1&x-oss-process=video/snapshot,t_1000,f_jpg,w_0,h_0,m_fast',
  ],
  [toUrl('/upload/a.png'), `${OBJECTS}/upload/a.png`],
  [toUrl(`${BLOB}#a.png`), `${BLOB}#a.png`],
  [toUrl(null), ''],
])('%s', (address, expected) => expect(address).toBe(expected))

test('the previews of a media list are its pictures and the covers of the rest', () => {
  const list = [
    { type: 'text', value: 'a.png' },
    { type: 'image', value: 'a.png' },
    { type: 'image', value: 'a.mp4', image: 'a-cover' },
    { type: 'video', value: 'b.mp4', image: 'b-cover' },
    { type: 'video', value: 'c.mp4' },
    { type: 'link', image: 'link' },
    { type: 'web', value: { value: 'https://w', image: 'web' } },
    { type: 'web', value: { image: 'no address' } },
    null,
  ]
  expect(getFileUrls(JSON.stringify(list), ['first'])).toEqual([
    'first',
    'a.png',
    'a-cover',
    'b-cover',
    'link',
    'web',
  ])
  expect(getFileUrls('{broken')).toEqual([])
})
