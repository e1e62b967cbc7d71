import { w1 } from '../../component/screenScale'
import type { NewsRecord } from '../../core/types/news'
import { tileWidth } from './blocks/NewsSingleMediaTile'
import { defaultNewItemHeight, getNewsItemViewHeight } from './itemHeights'
import { menuOptions } from './menuOptions'
import {
  auditLabel,
  canEditNews,
  getExhibitionImg,
  getShareFileUrls,
  postTimeText,
  shareImageOf,
} from './postFacts'

const merchant = { userId: 'owner', status: 1, headimg: 'logo.png' }
const post = (blocks: unknown[], more = {}) =>
  ({ json: JSON.stringify(blocks), status: 1, merchant, ...more }) as NewsRecord
const text = (value = '桃') => ({ type: 'text', value })
const image = { type: 'image', value: 'a.png' }
const video = { type: 'video', value: 'https://x/a.mp4' }
const link = { type: 'link', value: 'https://x', image: 'c.png' }
const web = { type: 'web', value: { value: 'https://x', image: 'w.png' } }

test.each([
  ['26 characters', post([text('字'.repeat(26))]), 2, 0],
  ['line breaks, capped', post([text(`字${'\n'.repeat(9)}`)]), 6, 0],
  ['one video', post([video]), 0, w1(224)],
  ['four media', post([image, video, link, web]), 0, 2 * w1(105)],
  ['twelve pictures', post(Array(12).fill(image)), 0, 3 * w1(105)],
  [
    'blocks that show nothing',
    post([null, { type: 'image', value: 'a.pdf' }, { type: 'web', value: { value: 'x' } }]),
    0,
    0,
  ],
  ['only files', post([], { json: '', fileUrls: ['a.png', 'b.png'], description: '字' }), 0, w1(105)],
  ['unreadable content', post([], { json: '{', fileUrls: ['a.png'] }), 0, 0],
])('lines and media height of %s', (_, record, lineNum, imageViewTotalHeight) => {
  expect(defaultNewItemHeight(record)).toMatchObject({ lineNum, imageViewTotalHeight })
})

test.each([
  ['unknown', w1(60) + w1(8) + w1(16) + w1(60)],
  ['merchant', w1(60) + w1(8)],
  ['event', w1(60) + w1(8) + w1(16) + w1(50)],
  ['h5', w1(47) + 1 + 2 * w1(12) + w1(16)],
])('an entry of the action %s adds its own parts to text, media and bar', (action, own) => {
  const common = w1(22) + w1(224) + w1(16) + 1 + w1(41)
  expect(getNewsItemViewHeight(post([text(), image], { action, eventList: [{}] }))).toBe(common + own)
})

test('a single picture keeps within its limits', () => {
  expect([tileWidth(4), tileWidth(0.25), tileWidth(4, { imageWidth: w1(260) })]).toEqual([
    w1(311),
    w1(101),
    w1(260),
  ])
})

test.each([
  [post([text(), image, { ...link, is3D: true }, web]), ''],
  [post([], { json: '', fileUrls: ['a.png', 'b.mp4'] }), ''],
  [post([text()], { syncId: '7' }), '分店'],
  [post([text()], { platform: 1 }), '此条'],
  [post([text(), link]), '此条'],
  [post([text(), text()]), '此条'],
  [post([image, video]), '此条'],
  [post([], { json: '{' }), '此条'],
])('the app edits only what its form can write: %#', (record, refusal) => {
  const { result, message } = canEditNews(record)
  expect([result, message.slice(0, 2)]).toEqual([!refusal, refusal])
})

test('the pictures that stand for a post', () => {
  const film = post([text(), video, link])
  expect(shareImageOf(film)).toBe('logo.png')
  expect(getShareFileUrls(film)).toEqual([expect.stringContaining('video/snapshot'), 'c.png'])
  expect(getShareFileUrls(post([text()]), film.merchant)).toEqual(['logo.png'])
  expect([getExhibitionImg(film), getExhibitionImg(post([video]))]).toEqual(['c.png', video.value])
})

test.each([
  ['2026-01-01T09:05', '2026-01-01T23:00', '09:05'],
  ['2025-12-31T23:50', '2026-01-01T00:10', '昨天23:50'],
  ['2026-03-01T08:00', '2026-03-03T07:00', '前天08:00'],
  ['2026-03-01T08:00', '2026-03-04T07:00', '03月01日08:00'],
  ['2025-12-20T08:00', '2026-01-04T07:00', '2025年12月20日08:00'],
  ['2026-01-05T08:00', '2026-01-04T07:00', ''],
])('changed at %s, seen at %s', (changed, now, shown) => {
  expect(postTimeText({ createdTime: 1, modifiedTime: Date.parse(changed) }, Date.parse(now))).toBe(shown)
})

test.each([
  [{}, { userId: 'owner' }, '名片展示'],
  [{ clerk: 1, status: -1 }, { userId: 'owner', screen: 'GuideRealEstate' }, '取消展示,编辑,删除'],
  [{ status: -1 }, { userId: 'owner' }, ''],
  [
    {},
    {
      userId: 'delegate',
      permissionData: { code: 'M1', userId: 'owner', status: 1 as const },
      screen: 'MerchantNewsManager',
    },
    '名片展示,编辑,删除',
  ],
  [{}, { userId: 'reader', screen: 'GuideRealEstate', isCollected: true }, ' 取消收藏,投诉'],
  [{ merchant: undefined }, {}, '投诉'],
])('the menu of %j for %j', (more, viewer, labels) => {
  expect(
    menuOptions(post([], more), { isCollected: false, ...viewer })
      .map(({ label }) => label)
      .join(),
  ).toBe(labels)
})

test('a post says 总店审核 only while its main store has to agree', () => {
  const labels = [1, 2, -1, 0, undefined].map(status => auditLabel({ status } as NewsRecord))
  expect(labels).toEqual([undefined, '总店审核', '审核失败', undefined, undefined])
})
