import { setStringAsync } from 'expo-clipboard'
import { failed } from '../answer'
import { listen } from '../events'
import { httpClient } from '../httpClient'
import { openApp } from '../native/openApp'
import { wechat } from '../native/wechat'
import { shareContentToWx } from './shareContentToWx'

jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn(async () => true) }))
jest.mock('../native/openApp', () => ({ openApp: jest.fn(async () => true) }))
jest.mock('../native/wechat', () => ({
  wechat: {
    registerApp: jest.fn(async () => true),
    isWXAppInstalled: jest.fn(),
    shareToSession: jest.fn(),
    shareToTimeline: jest.fn(),
  },
}))

const { isWXAppInstalled, shareToSession, shareToTimeline } = jest.mocked(wechat)
const onHandOver = jest.fn()
const said: string[] = []
listen('toast', ({ message }) => said.push(message))

const page = { title: '苹果 & 梨 #1', webpageUrl: 'https://a/b?batchId=1', onHandOver }

beforeEach(() => {
  said.length = 0
  jest.clearAllMocks()
  isWXAppInstalled.mockResolvedValue(true)
  shareToSession.mockResolvedValue({ errCode: 0 })
  shareToTimeline.mockResolvedValue({ errCode: 0 })
})

test.each(['Url', 'Friend', 'message', 'poster'] as const)(
  'without WeChat %s does nothing',
  async shareType => {
    isWXAppInstalled.mockResolvedValue(false)
    await shareContentToWx({ ...page, shareType })
    expect(said).toEqual(['没有安装微信，请您安装微信后重试！'])
    for (const act of [setStringAsync, openApp, shareToSession, onHandOver])
      expect(act).not.toHaveBeenCalled()
  },
)

test('a link is copied and goes into a chat', async () => {
  await shareContentToWx({ ...page, shareType: 'Url' })
  expect(setStringAsync).toHaveBeenCalledWith(page.webpageUrl)
  expect(said).toEqual(['已复制分享链接'])
  expect(shareToSession).toHaveBeenCalledWith(expect.objectContaining({ type: 'news', title: page.title }))
})

test.each([
  [0, true],
  ['0', true],
  [-2, false],
])('the sender hears that WeChat answered %p', async (errCode, sent) => {
  shareToTimeline.mockResolvedValue({ errCode })
  const answered = new Promise(onAnswer => {
    shareContentToWx({ ...page, shareType: 'PYQ', onAnswer })
  })
  expect(await answered).toBe(sent)
})

test('in Moments a post is known by its text, when it has one', async () => {
  await shareContentToWx({ ...page, shareType: 'PYQ', type: 'dynamic', description: '开张了' })
  await shareContentToWx({ ...page, shareType: 'PYQ', type: 'dynamic', description: '' })
  expect(shareToTimeline.mock.calls.map(([{ title }]) => title)).toEqual(['开张了', page.title])
})

test('a text message keeps every sign of the title, and the short link', async () => {
  const answer = { success: true, status: 200, resultCode: '', message: '', data: 'https://s/1' } as const
  const post = jest.spyOn(httpClient, 'post').mockResolvedValue(answer)
  await shareContentToWx({ ...page, shareType: 'message' })
  const [address] = jest.mocked(openApp).mock.calls[0]
  const body = new URL(address).searchParams.get('body')
  expect(body).toBe('苹果 & 梨 #1,查看企业详情可点击https://s/1')
  expect(onHandOver).toHaveBeenCalledTimes(1)

  post.mockResolvedValue(failed(500, 'http.error', ''))
  await shareContentToWx({ ...page, shareType: 'message' })
  expect(said).toEqual(['分享失败，请稍后再试！'])
  expect(onHandOver).toHaveBeenCalledTimes(1)
  post.mockRestore()
})
