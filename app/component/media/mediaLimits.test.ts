import { PICTURE_LIMITS, refusalNotice, refusalOf } from './pictureLimits'
import { longestOf, videoRefusal } from './videoLimits'

const picture = (width: number, height: number, size = 1000) => ({ width, height, size })

test.each([
  [picture(500, 200, 10485760), ''],
  [picture(5000, 5000), 'doubleWidth'],
  [picture(17000, 100), 'miniHeight'],
  [picture(17000, 300), 'singleWidth'],
  [picture(300, 300), 'miniWidth'],
  [{ ...picture(400, 400), uncut: { width: 1200, height: 1200 } }, ''],
  [picture(10, 10, 12 * 1024 * 1024), 'maxSize'],
  [{ width: 0, height: 0 }, ''],
])('%j is refused by "%s"', (file, code) => expect(refusalOf(file)).toBe(code))

test('callers set limits of their own', () => {
  expect(refusalOf(picture(300, 300), { ...PICTURE_LIMITS, miniWidth: 300 })).toBe('')
})

test('one notice counts the reasons', () => {
  expect(refusalNotice(['maxSize', 'miniWidth', 'miniHeight', 'miniWidth'], PICTURE_LIMITS, '请修改!')).toBe(
    '您有2张图片像素宽度小于500，有1张图片像素高度小于200，有1张图片经过压缩后仍大于10M，请修改!',
  )
  expect(refusalNotice(['singleWidth'], PICTURE_LIMITS, '')).toBe('您有1张图片像素宽或高大于16384，')
})

const limits = { uptime: 60_000, uptimePublic: 300_000 }

test.each([
  [4900, false, '视频长度需大于5秒'],
  [5000, false, '视频长度需大于5秒'],
  [5001, false, null],
  [59_900, false, null],
  [60_000, false, '视频长度需小于 60 秒'],
  [299_999, true, null],
  [300_000, true, '视频长度需小于300秒'],
  [undefined, false, ''],
])('a video of %s ms (public: %s): %s', (duration, isPublic, message) =>
  expect(videoRefusal(duration, limits, isPublic)).toBe(message),
)

test('an enterprise can only gain time', () => {
  expect([longestOf(60_000, 120), longestOf(60_000, 30), longestOf(60_000)]).toEqual([
    120_000, 60_000, 60_000,
  ])
})
