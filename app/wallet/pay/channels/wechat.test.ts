import { wxMinIdPay } from '../../../core/appConstants'
import { listen } from '../../../core/events'
import { wechat } from '../../../core/native/wechat'
import type { PaySubmitResult } from '../../../core/types/payment'
import type { Channel, Outcome } from '../PayAttempt'
import { wechatApp, wechatPrepaid, wechatToken } from './wechat'

jest.mock('../../../core/native/wechat', () => ({
  wechat: {
    registerApp: jest.fn(),
    isWXAppInstalled: jest.fn(),
    pay: jest.fn(),
    launchMiniProgram: jest.fn(),
  },
}))

const { isWXAppInstalled, pay, launchMiniProgram } = jest.mocked(wechat)
const said: string[] = []
listen('toast', ({ message }) => said.push(message))

const launch = (channel: Channel, params: object | null): Promise<Outcome> =>
  channel.launch(
    { orderNo: 'P1', orderType: 'pay_package', needPay: 1, params } as PaySubmitResult,
    () => true,
  )

beforeEach(() => {
  said.length = 0
  jest.clearAllMocks()
  isWXAppInstalled.mockResolvedValue(true)
  pay.mockResolvedValue({ errCode: '0' })
  launchMiniProgram.mockResolvedValue({ errCode: 0 })
})

test('the app is handed the prepaid order under its own names', async () => {
  const params = {
    appid: 'a',
    partnerid: 'b',
    prepayid: 'c',
    noncestr: 'd',
    timestamp: 1766793600,
    package: 'f',
    sign: 'g',
  }
  expect(await launch(wechatApp, params)).toBe('paid')
  expect(pay).toHaveBeenCalledWith({
    partnerId: 'b',
    prepayId: 'c',
    nonceStr: 'd',
    timeStamp: '1766793600',
    package: 'f',
    sign: 'g',
  })
})

test.each([
  [
    'the prepaid order',
    wechatPrepaid,
    { app_id: 'A', prepay_id: 'P', original_id: 'gh' },
    { userName: 'gh', path: 'pages/index/index?appId=A&prepayId=P' },
  ],
  [
    'the prepaid order, without naming a mini program',
    wechatPrepaid,
    { app_id: 'A', prepay_id: 'P' },
    { userName: wxMinIdPay, path: 'pages/index/index?appId=A&prepayId=P' },
  ],
  [
    'the pay token',
    wechatToken,
    { original_id: 'gh', rc_Result: 'T' },
    { userName: 'gh', path: 'pages/payIndex/payIndex?rc_result=T' },
  ],
] as const)('a mini program is handed %s', async (_, channel, params, target) => {
  expect(await launch(channel, params)).toBe('paid')
  expect(launchMiniProgram).toHaveBeenCalledWith(target)
})

test('half a pay token opens nothing', async () => {
  expect(await launch(wechatToken, { original_id: 'gh' })).toBe('nothing')
  expect(launchMiniProgram).not.toHaveBeenCalled()
})

test.each([
  ['missing', () => isWXAppInstalled.mockResolvedValue(false)],
  ['silent', () => isWXAppInstalled.mockRejectedValue(new Error())],
])('a WeChat that is %s leaves the payment open', async (_, arrange) => {
  arrange()
  expect(await launch(wechatApp, {})).toBe('nothing')
  expect(said).toEqual(['请先安装微信!'])
})

test.each([
  ['cancels', () => pay.mockResolvedValue({ errCode: -2 })],
  ['ends without a word', () => pay.mockResolvedValue({ errCode: null as never })],
  ['breaks', () => pay.mockRejectedValue(new Error())],
])('a payment that %s has failed', async (_, arrange) => {
  arrange()
  expect(await launch(wechatApp, {})).toMatchObject({
    success: false,
    status: 500,
    resultCode: 'wechat.error',
  })
})
