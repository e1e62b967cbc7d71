import { dialogs } from './dialog'
import { listen } from './events'
import {
  exchangeData,
  getDataFormJson,
  getPlayVolumeString,
  openShortVideoManager,
} from './mediaContentUtils'
import { permissions } from './native/permissions'
import type { GoodsEvent } from './types/goods'
import { videoShotImg } from './utils/mediaAddress'

const VIDEO = 'https://a.com/v.mp4'
const json = (...blocks: object[]) => ({ jsonUrl: JSON.stringify(blocks) })

test.each([
  [0, '0'],
  [9999, '9999'],
  [10000, '1w'],
  [12345, '1.2w'],
  [99999, '10w'],
])('%i plays show as %s', (count, text) => expect(getPlayVolumeString(count)).toBe(text))

test.each([
  [
    'the last of a type',
    json(
      { type: 'text', value: 'a' },
      { type: 'video', value: VIDEO, image: 'c' },
      { type: 'text', value: 'b' },
    ),
    'b',
    VIDEO,
    'c',
  ],
  ['a video without a cover', json({ type: 'video', value: VIDEO }), '', VIDEO, videoShotImg(VIDEO)],
  ['unreadable text', { jsonUrl: '{' }, '', '', ''],
  ['no list', { jsonUrl: '{"type":"text"}' }, '', '', ''],
  ['nothing', null, '', '', ''],
])('a media summary of %s', (_, record, title, videoUrl, videoImg) =>
  expect(getDataFormJson(record)).toEqual({ title, videoUrl, videoImg }),
)

test('goods become a video only when their media end in one', () => {
  const goods = (illustration: string[]) => ({ fileJson: JSON.stringify({ illustration }) }) as GoodsEvent
  expect(exchangeData(goods(['a.jpg', VIDEO]))).toMatchObject({
    url: VIDEO,
    ...json({ type: 'video', value: VIDEO }),
  })
  expect(exchangeData(goods([VIDEO, 'a.jpg']))).toMatchObject({ url: null, ...json() })
  expect(exchangeData({ title: 't' } as GoodsEvent)).toMatchObject({ title: 't', ...json() })
})

test('the recorder opens only with every permission; the first refusal is explained', async () => {
  const open = jest.fn()
  listen('NavView', open)
  const ask = jest.spyOn(permissions, 'ask').mockResolvedValueOnce(['microphone']).mockResolvedValueOnce([])
  await openShortVideoManager()
  expect(dialogs()[0].title).toBe('录音权限被禁止')
  expect(open).not.toHaveBeenCalled()
  await openShortVideoManager()
  expect(ask).toHaveBeenCalledWith(['album', 'camera', 'microphone'])
  expect(open).toHaveBeenCalledWith({ func: 'navigate', name: 'ShortVideoManager' })
})
