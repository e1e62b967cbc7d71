import { failed, succeeded } from '../../core/answer'
import { httpClient } from '../../core/httpClient'
import { wechat } from '../../core/native/wechat'
import { toast } from '../../core/toast'
import { ProductShareWorker } from './ProductShareWorker'

jest.mock('../../core/toast')

const PICTURE = 'https://shop.example/orange.jpg'
const worker = (imgUrl = PICTURE) => new ProductShareWorker({ imgUrl, eventCode: 'E1', titleString: '脐橙' })
const platform = jest.spyOn(httpClient, 'get')
const toChat = jest.spyOn(wechat, 'shareToSession')

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  jest.spyOn(wechat, 'isWXAppInstalled').mockResolvedValue(true)
  toChat.mockResolvedValue({ errCode: 0 })
  platform.mockResolvedValue(succeeded({ path: 'goods?eventCode=E1' }, '', ''))
})

test.each([
  ['the snapshot', async () => 'file:///card.png', 'file:///card.png'],
  ['the picture when the snapshot fails', () => Promise.reject(new Error('no view')), PICTURE],
])('a friend gets a card with %s', async (_, taking, thumbImage) => {
  const sharing = worker()
  sharing.cover.current = { capture: taking }
  await sharing.shareProductView()
  const path = expect.stringMatching(/^goods\?eventCode=E1&fromApp=true&wxAppId=[^&]+$/)
  expect(toChat).toHaveBeenCalledWith(expect.objectContaining({ title: '脐橙', thumbImage, path }))
})

test.each([
  ['', '没有可分享内容'],
  [PICTURE, '分享失败，请稍后再试！'],
])('without a link, and with the picture %p, nothing is sent', async (imgUrl, text) => {
  platform.mockResolvedValue(failed(500, 'http.error', ''))
  await worker(imgUrl).getShareUrlInfoFriend()
  expect(jest.mocked(toast).mock.calls).toEqual([[text]])
  expect(toChat).not.toHaveBeenCalled()
})
